import type { WindowRegister } from '@/host/windows'
import type { HandedCustomer } from '@/kit/customer/handed'

declare module '@/host/windows' {
  interface Windows {
    AfterSales: { calls: { pulldownRefresh: () => void } }
    AfterSales_detail: { extras: { strStkOutNo: string } }
    AfterSales_nav: { extras: { strfsso: string; fCstAddress: string } }
    AfterSales_add: { extras: { userInfo?: HandedCustomer[]; hqj_liorder?: boolean } }
    AfterSales_modify: { extras: { strfsso: string } }
  }
  interface OtherWindows {
    customer_details: unknown
  }
}

export default {
  AfterSales: () => import('./afterSalesList'),
  AfterSales_detail: () => import('./caseDetail'),
  AfterSales_nav: () => import('./processForm'),
  AfterSales_add: () => import('./addForm'),
  AfterSales_modify: () => import('./modifyForm'),
} satisfies WindowRegister
