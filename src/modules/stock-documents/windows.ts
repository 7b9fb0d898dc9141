import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    warehouseentryOrder: { calls: { pulldownRefresh: () => void } }
    warehouseentryOrder_details: { extras: { strStkMoveInNo: string } }
    customerReturnNote: { calls: { pulldownRefresh: () => void } }
    customerReturnNote_Details: { extras: { strStkRetNo: string } }
  }
  interface OtherWindows {
    StkCustReturn_Add: unknown
    StkCustReturn_Modify: unknown
    StkInMst_Add: unknown
    PrintCode_detail: unknown
  }
}

export default {
  warehouseentryOrder: () => import('./goodsInList'),
  warehouseentryOrder_details: () => import('./goodsInDetail'),
  customerReturnNote: () => import('./customerReturnList'),
  customerReturnNote_Details: () => import('./customerReturnDetail'),
} satisfies WindowRegister
