import type { Business } from '../../demo/business/business.ts'
import { orders } from '../../demo/business/orders.ts'
import { receipts } from '../../demo/business/receipts.ts'
import { customerReceipt } from '../../demo/tenant/receipts/receipts.ts'
import type { PaidOrder } from '../../src/modules/receipts/records.ts'
import { newestOf, type Samples } from './sample.ts'

/** A receipt as its detail hands it on. */
function handedReceipt(business: Business) {
  const [receipt] = business.all(receipts)
  if (!receipt) throw new Error('The demo has no receipts.')
  return {
    productInfo: customerReceipt.shows?.(receipt, business, receipt.by) as PaidOrder,
    strComCode: receipt.store.id,
  }
}

export const samples: Samples = {
  gathering_add: (business) => {
    const [order] = business.all(orders)
    const productInfo = { SO: order?.id, CustCode: order?.customer.id, TotalAmount: 9600, PayedAmount: null }
    return [{ productInfo, strComCode: order?.store.id ?? '', hqj_Info: false }]
  },
  receipt_add: (business) => [{ ...handedReceipt(business), hqj_fromTo: true }],
  receipt_detail: (business) => [{ strStkMoveInNo: newestOf(business, receipts) }],
}
