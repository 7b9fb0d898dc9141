import type { WindowRegister } from '@/host/windows'
import type { PaidOrder } from './records'

declare module '@/host/windows' {
  interface Windows {
    receipt: { calls: { pulldownRefresh: () => void } }
    /** Changes a receipt from its detail; the last two say nothing that it needs. */
    receipt_add: { extras: { productInfo: PaidOrder; strComCode: string; hqj_fromTo?: boolean; fpic?: string } }
    receipt_detail: { extras: { strStkMoveInNo: string } }
    /**
     * `hqj_fromTo` is true where a receipt is changed; otherwise the order is paid, and `hqj_Info` is false where nothing
     * of what it brings concerns the payment.
     */
    gathering_add: {
      extras: { productInfo: PaidOrder; strComCode: string; hqj_fromTo?: boolean; hqj_Info?: boolean; fpic?: string }
    }
  }
}

export default {
  receipt: () => import('./receiptList'),
  receipt_add: () => import('./receiptEditForm'),
  receipt_detail: () => import('./receiptDetail'),
  gathering_add: () => import('./orderReceiptForm'),
} satisfies WindowRegister
