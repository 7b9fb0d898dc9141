/*
 * Opens the details of prepayments and other receivables by number.
 */
import { otherReceivables } from '../../demo/business/other-receivables.ts'
import { receipts } from '../../demo/business/receipts.ts'
import { newestOf, type Samples } from './sample.ts'

export const samples: Samples = {
  // A receipt without an order is what counts as a prepayment here, so receipts that belong to an
  // order are skipped.
  PrePayForOrder_details: ({ all }) => [{ strBillNo: all(receipts).find(({ order }) => !order)?.id ?? '' }],
  CustomerPayable_details: (business) => [{ strBillNo: newestOf(business, otherReceivables) }],
}
