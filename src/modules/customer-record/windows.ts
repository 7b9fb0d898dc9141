import type { WindowRegister } from '@/host/windows'

/** Whom a form changes: their code, and what kind of customer it names (0, -1 or 2). */
interface Known {
  custcode: string
  custType: string | number
}

declare module '@/host/windows' {
  interface Windows {
    customer_add: { extras: Partial<Known> & { datatype?: string | number } }
    customer_details_20190221: { extras: { datacode: string; custtype: string | number } }
    customer_details_20190529: { extras: { datacode: string; custtype: string | number } }
    customer_details_nav: { extras: Known }
    customer_lose: { extras: Known & { CustStateType?: string } }
    customer_lose_20190529: { extras: Known & { CustStateType?: string } }
    HighSeasCustomers_details: { extras: { datacode: string; custtype: string | number } }
    designer_add: { extras: Partial<Known> }
    designer_details: { extras: { datacode: string; custtype: string | number } }
    customer_details: {
      extras: {
        datacode: string
        custtype: string | number
        /** False where the list of deals and losses opened it. */
        hqj_li?: boolean
        CustStateType?: string
        follow?: string
      }
      calls: {
        /** The customer has been lost, or won back. */
        turnedOver: (isLost: boolean) => void
      }
    }
  }
}

export default {
  customer_add: () => import('./opportunityForm'),
  customer_details: () => import('./hub/customerPage'),
  customer_details_20190221: () => import('./earlier/pages').then(({ february }) => february),
  customer_details_20190529: () => import('./earlier/pages').then(({ may }) => may),
  customer_details_nav: () => import('./oldCustomerForm'),
  customer_lose: () => import('./lossForm'),
  customer_lose_20190529: () => import('./earlier/lossForm'),
  HighSeasCustomers_details: () => import('./hub/poolPage'),
  designer_add: () => import('./designerForm'),
  designer_details: () => import('./designerDetail'),
} satisfies WindowRegister
