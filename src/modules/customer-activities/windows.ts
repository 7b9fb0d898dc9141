import type { WindowRegister } from '@/host/windows'
import type { PickedCustomer, ShownCustomer } from './records'

/** Under which codes an activity is kept. */
interface Codes {
  FPreCode?: string | null
  CustCode?: string | null
}
type Detail = Codes & { fId: string | number; data?: ShownCustomer }

declare module '@/host/windows' {
  interface Windows {
    CancelLoss: { extras: { datacodeB: PickedCustomer; hqj_CustType?: string } }
    change_state: { extras: { datacodeB: PickedCustomer; hqj_CustType?: string; hqj_li?: boolean } }
    customer_newpage: {
      extras: {
        /** Under which the activities are kept: an opportunity's own code, or an old customer's. */
        CustCode: string
        /** The customer's code, where that is another one. */
        fPreCode?: string | null
        datacodeB?: PickedCustomer
        hqj_Li?: boolean
        hqj_false?: number
      }
    }
    customer_staff: { extras: { followDataType: number; folowDayType?: string; datatype?: string } }
    follow: { extras: { datatype?: string } }
    follow_add: { extras: { fId?: string | number; CustCode?: string } }
    follow_details: { extras: { fId: string | number; data?: ShownCustomer } }
    newpage: {
      extras: { fPreCode: string; CustCode: string; datacodeB?: PickedCustomer; hqj_Li?: boolean }
      calls: { getOrdersByCustCode: () => void }
    }
    record_add: { extras: Codes & { ids?: string | number } }
    record_details: { extras: Detail }
    track_add: { extras: Codes & { fId?: string | number } }
    track_details: { extras: Detail }
    visit_add: { extras: Codes & { ids?: string | number } }
    visit_details: { extras: Detail }
  }
}

export default {
  CancelLoss: () => import('./cancelLossForm'),
  change_state: () => import('./ActivityEntry.vue'),
  customer_newpage: () => import('./CustomerHistory.vue'),
  customer_staff: () => import('./staffBirthdays'),
  follow: () => import('./earlier/CustomerFollowing.vue'),
  follow_add: () => import('./earlier/returnVisitForm'),
  follow_details: () => import('./earlier/returnVisitDetail'),
  newpage: () => import('./VisitorHistory.vue'),
  record_add: () => import('./receptionForm'),
  record_details: () => import('./receptionDetail'),
  track_add: () => import('./followUpForm'),
  track_details: () => import('./followUpDetail'),
  visit_add: () => import('./measurementForm'),
  visit_details: () => import('./measurementDetail'),
} satisfies WindowRegister
