import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    receipt: { calls: { pulldownRefresh: () => void } }
    receipt_detail: { extras: { strStkMoveInNo: string } }
  }
  interface OtherWindows {
    receipt_add: unknown
  }
}

export default {
  receipt: () => import('./receiptList'),
  receipt_detail: () => import('./receiptDetail'),
} satisfies WindowRegister
