import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    warehouseentryOrder: { calls: { pulldownRefresh: () => void } }
    warehouseentryOrder_details: { extras: { strStkMoveInNo: string } }
    customerReturnNote: { calls: { pulldownRefresh: () => void } }
    customerReturnNote_Details: { extras: { strStkRetNo: string } }
    miscellaneous: { calls: { pulldownRefresh: () => void } }
    otherstorage_details: { extras: { strStkInNo: string } }
    otherstorage: { calls: { pulldownRefresh: () => void } }
    otherstorageOut_details: { extras: { strStkOutNo: string } }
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
  miscellaneous: () => import('./otherGoodsInList'),
  otherstorage_details: () => import('./otherGoodsInDetail'),
  otherstorage: () => import('./otherGoodsOutList'),
  otherstorageOut_details: () => import('./otherGoodsOutDetail'),
} satisfies WindowRegister
