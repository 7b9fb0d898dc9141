import type { HandedCustomer } from '@/business/customer/handed'
import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    AfterSales: { calls: { pulldownRefresh: () => void } }
    AfterSales_detail: { extras: { strStkOutNo: string } }
    AfterSales_nav: { extras: { strfsso: string; fCstAddress: string } }
    AfterSales_add: { extras: { userInfo?: HandedCustomer[]; hqj_liorder?: boolean } }
    AfterSales_modify: { extras: { strfsso: string } }
  }
}

export default {
  AfterSales: () => import('./afterSalesList'),
  AfterSales_detail: () => import('./caseDetail'),
  AfterSales_nav: () => import('./processForm'),
  AfterSales_add: () => import('./addForm'),
  AfterSales_modify: () => import('./modifyForm'),
} satisfies WindowRegister
