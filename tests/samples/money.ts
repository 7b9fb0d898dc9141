/*
 * Puts together the arguments of the windows for receipts and advance payments from the first
 * matching record in the demo. Most samples make do with undefined or '' when a record is missing.
 * `handedReceipt` throws instead, because it has to run a receipt through the same `shows` that
 * belongs to its kind of document.
 */
import type { Business } from '../../demo/business/business.ts'
import { customers } from '../../demo/business/customers.ts'
import { orders } from '../../demo/business/orders.ts'
import { advanceOffsets, receipts } from '../../demo/business/receipts.ts'
import { customerReceipt } from '../../demo/tenant/receipts/receipts.ts'
import type { PaidOrder } from '../../src/modules/receipts/records.ts'
import { newestOf, type Samples } from './sample.ts'

/** A receipt as its detail hands it on. */
function handedReceipt(business: Business) {
  const [receipt] = business.all(receipts)
  // Stops with a clear message here, since the lines below read the receipt's store and maker.
  if (!receipt) throw new Error('The demo has no receipts.')
  return {
    productInfo: customerReceipt.shows?.(receipt, business, receipt.by) as PaidOrder,
    strComCode: receipt.store.id,
  }
}

export const samples: Samples = {
  AdvancePayment_add: ({ all }) => {
    const [offset] = all(advanceOffsets)
    // `orderNo` falls back to '' without an offset, whereas `strid` is then left undefined.
    return [{ orderNo: offset?.order.id ?? '', CustCode: '', strid: offset?.id, hqj_Info: true }]
  },
  Advance_collection: ({ all }) => {
    const [customer] = all(customers)
    // The store's code isn't in the row, where `Comcode` is null; it travels beside it as
    // `strComCode`.
    const productInfo = { CustCode: customer?.id, CustName: customer?.name, Comcode: null }
    return [{ productInfo, strComCode: customer?.store.id ?? '' }]
  },
  gathering_add: (business) => {
    const [order] = business.all(orders)
    // The amounts are fixed: the window is told 9600 whatever the order really comes to, and null
    // for what has been paid.
    const productInfo = { SO: order?.id, CustCode: order?.customer.id, TotalAmount: 9600, PayedAmount: null }
    return [{ productInfo, strComCode: order?.store.id ?? '', hqj_Info: false }]
  },
  receipt_add: (business) => [{ ...handedReceipt(business), hqj_fromTo: true }],
  receipt_detail: (business) => [{ strStkMoveInNo: newestOf(business, receipts) }],
}
