import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    PchsOrder: { calls: { pulldownRefresh: () => void } }
    PchsOrderdetails: { extras: { strSo: string } }
    PurchaseChangeOrder: { calls: { pulldownRefresh: () => void } }
    /** `strSo` is the number of the change. */
    PurchaseChangeOrderdetails: { extras: { strSo: string } }
    returndetails: { calls: { pulldownRefresh: () => void } }
    returndetails_details: { extras: { strStkRetNo: string } }
  }
}

export default {
  PchsOrder: () => import('./purchaseList'),
  PchsOrderdetails: () => import('./purchaseDetail'),
  PurchaseChangeOrder: () => import('./changeList'),
  PurchaseChangeOrderdetails: () => import('./changeDetail'),
  returndetails: () => import('./factoryReturnList'),
  returndetails_details: () => import('./factoryReturnDetail'),
} satisfies WindowRegister
