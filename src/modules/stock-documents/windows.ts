import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    warehouseentryOrder: { calls: { pulldownRefresh: () => void } }
    warehouseentryOrder_details: { extras: { strStkMoveInNo: string } }
  }
  interface OtherWindows {
    StkInMst_Add: unknown
    PrintCode_detail: unknown
  }
}

export default {
  warehouseentryOrder: () => import('./goodsInList'),
  warehouseentryOrder_details: () => import('./goodsInDetail'),
} satisfies WindowRegister
