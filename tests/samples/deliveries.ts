/*
 * Chooses the delivery papers that the delivery and receipt windows open with. Three small helpers
 * each look up one paper and are shared by the windows that take the same arguments; the remaining
 * entries build theirs in place. All lookups wait until the business is handed in.
 */
import type { Business } from '../../demo/business/business.ts'
import { deliveries } from '../../demo/business/deliveries.ts'
import { deliveryPlans } from '../../demo/business/delivery-plans.ts'
import { deliveryReceipts } from '../../demo/business/delivery-receipts.ts'
import { afterSalesCase } from '../../demo/tenant/after-sales/cases.ts'
import { newest, newestOf, type Samples } from './sample.ts'

/**
 * The tuple in the return type matters: without it the literal would be inferred as an array of
 * any length, which doesn't fit a fixed list of arguments.
 */
const receipt = (business: Business): [{ strStkOutNo: string }] => [
  { strStkOutNo: newestOf(business, deliveryReceipts) },
]
/** A note that has a receipt, and one that has none yet. */
const signed = ({ all }: Business): [{ strStkOutNo: string; hqj_li: number }] => [
  { strStkOutNo: all(deliveryReceipts)[0]?.delivery.id ?? '', hqj_li: 1 },
]
/**
 * Takes the first delivery without looking for a receipt, so it stands for an unsigned note as
 * long as the demo's first delivery has none.
 */
const unsigned = (business: Business): [{ strStkOutNo: string }] => [{ strStkOutNo: newestOf(business, deliveries) }]

export const samples: Samples = {
  'warehouseSendOuttryOrder_details/driver': unsigned,
  DeliveryMaster_details1: signed,
  DeliveryMaster_details2: unsigned,
  DeliveryMaster_details3: signed,
  DeliveryReceipt_details: receipt,
  SalesReceipt_details: receipt,
  DeliveryReceiptApproval: signed,
  Delivery_details: signed,
  DeliveryReceipt_nav: signed,
  GetStoSendPlanList_details: ({ all }) => {
    // With no plans `plan` is undefined, and both numbers become ''.
    const [plan] = all(deliveryPlans)
    return [{ fID: plan?.id ?? '', strSO: plan?.order.id ?? '', strtype: 'unSend' }]
  },
  GetStoSendPlanList_add: () => [{ hqj_li: true }],
  // The number is that of an after-sales case, although the key is the one that carries a delivery
  // number elsewhere here.
  SalesReceiptApproval: (business) => [{ strStkOutNo: newest(afterSalesCase, business) }],
  pack_details: (business) => [{ getstkOutNo: newestOf(business, deliveries) }],
  pack_finish: (business) => [{ getstkOutNo: newestOf(business, deliveries) }],
}
