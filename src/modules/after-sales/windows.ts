import type { WindowRegister } from '@/host/windows'

/** What is read of a customer whose page opens a new order. */
interface HandedCustomer {
  CustName: string
  CustMob?: string | null
  CustCode?: string | null
  CustAddress?: string | null
  Comname?: string | null
  Comcode?: string | null
}

declare module '@/host/windows' {
  interface Windows {
    AfterSales_add: { extras: { userInfo?: HandedCustomer[]; hqj_liorder?: boolean } }
    AfterSales_modify: { extras: { strfsso: string } }
  }
  interface OtherWindows {
    AfterSales: unknown
    AfterSales_detail: unknown
    customer_details: unknown
  }
}

export default {
  AfterSales_add: () => import('./addForm'),
  AfterSales_modify: () => import('./modifyForm'),
} satisfies WindowRegister
