import type { WindowRegister } from '@/host/windows'

/** Whom a form changes: their code, and what kind of customer it names (0, -1 or 2). */
interface Edited {
  custcode?: string
  custType?: string | number
}

declare module '@/host/windows' {
  interface Windows {
    customer_add: { extras: Edited & { datatype?: string | number } }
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
  interface OtherWindows {
    Advance_collection: unknown
    AfterSales_add: unknown
    customer_details_nav: unknown
    customer_listbydealloss: unknown
    customer_lose: unknown
    designer_add: unknown
    order_create_mui1: unknown
    order_details: unknown
    record_add: unknown
    record_details: unknown
    ReturnVisit_add: unknown
    ReturnVisit_detail: unknown
    SendMessage: unknown
    ServiceRecord_add: unknown
    track_add: unknown
    track_details: unknown
    visit_add: unknown
    visit_details: unknown
  }
}

export default {
  customer_add: () => import('./opportunityForm'),
  customer_details: () => import('./hub/CustomerHub.vue'),
} satisfies WindowRegister
