/*
 * Opens the purchasing windows: a bare flag for a new order, and for the details the number of the
 * first document of their kind. Orders and changes share the key `strSo`, but each looks in its
 * own set, so the numbers aren't interchangeable.
 */
import { factoryReturn } from '../../demo/tenant/purchasing/factory-returns.ts'
import { purchaseChange } from '../../demo/tenant/purchasing/purchase-changes.ts'
import { purchaseOrder } from '../../demo/tenant/purchasing/purchase-orders.ts'
import { newest, type Samples } from './sample.ts'

export const samples: Samples = {
  PchsOrder_Add: () => [{ hqj_li: true }],
  PchsOrderdetails: (business) => [{ strSo: newest(purchaseOrder, business) }],
  PurchaseChangeOrderdetails: (business) => [{ strSo: newest(purchaseChange, business) }],
  returndetails_details: (business) => [{ strStkRetNo: newest(factoryReturn, business) }],
}
