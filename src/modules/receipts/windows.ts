import type { WindowRegister } from '@/host/windows'
import type { AdvancePayer, PaidOrder } from './records'

declare module '@/host/windows' {
  interface Windows {
    receipt: { calls: { pulldownRefresh: () => void } }
    /** Changes a receipt from its detail; the last two say nothing that it needs. */
    receipt_add: { extras: { productInfo: PaidOrder; strComCode: string; hqj_fromTo?: boolean; fpic?: string } }
    receipt_detail: { extras: { strStkMoveInNo: string } }
    /** `hqj_Info` is true where an offset is changed: `strid` names it. */
    AdvancePayment_add: { extras: { orderNo: string; CustCode: string; hqj_Info: boolean; strid?: string } }
    /** `hqj_if` is false where a list opens it, `hqj_fromTo` true where such a payment is changed. */
    Advance_collection: {
      extras: { productInfo: AdvancePayer; strComCode: string; hqj_if?: boolean; hqj_fromTo?: boolean }
    }
    Collection_statement: unknown
    /**
     * `hqj_fromTo` is true where a receipt is changed; otherwise the order is paid, and `hqj_Info` is false where nothing
     * of what it brings concerns the payment. `unconfirmed` is the money that was taken for the order and isn't confirmed.
     */
    gathering_add: {
      extras: {
        productInfo: PaidOrder
        strComCode: string
        hqj_fromTo?: boolean
        hqj_Info?: boolean
        fpic?: string
        unconfirmed?: number
      }
    }
  }
}

export default {
  receipt: () => import('./receiptList'),
  receipt_add: () => import('./receiptEditForm'),
  receipt_detail: () => import('./receiptDetail'),
  AdvancePayment_add: () => import('./offsetForm'),
  Advance_collection: () => import('./customerAdvanceForm'),
  Collection_statement: () => import('./earlier/CollectionReport.vue'),
  gathering_add: () => import('./orderReceiptForm'),
} satisfies WindowRegister
