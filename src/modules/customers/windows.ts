import type { WindowRegister } from '@/host/windows'

/** What kind of customers a list shows (0, -1 or 2), and from which figure it was opened. */
export interface CustomerListExtras {
  datatype?: string | number
  custgrade?: string
  /** Whose anniversaries, and when. */
  followDataType?: string | number
  folowDayType?: string
}

declare module '@/host/windows' {
  interface Windows {
    customer_prelist: { extras: CustomerListExtras; calls: { pulldownRefresh: () => void } }
    'CustomTagFilter/customer': { extras: { searchTags?: string | null } }
    CustomTagFilter_20190306: { extras: { searchTags?: string | null } }
    sign: object
  }
  interface OtherWindows {
    Advance_collection: unknown
    change_state: unknown
    customer_add: unknown
    customer_details: unknown
    customer_newpage: unknown
    order_create_mui1: unknown
  }
}

export default {
  customer_prelist: () => import('./opportunityList'),
  'CustomTagFilter/customer': () => import('./customerTagFilter'),
  CustomTagFilter_20190306: () => import('./earlierTagFilter'),
  sign: () => import('./TagMaintenance.vue'),
} satisfies WindowRegister
