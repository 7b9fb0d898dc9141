/*
 * Opens the form with no values at all and the detail with the number of the first order change.
 */
import { orderChange } from '../../demo/tenant/orders/changes.ts'
import { newest, type Samples } from './sample.ts'

export const samples: Samples = {
  OrderChange_Add: () => [{}],
  OrderChange_detail: (business) => [{ strSo: newest(orderChange, business) }],
}
