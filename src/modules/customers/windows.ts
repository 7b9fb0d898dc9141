import type { WindowRegister } from '@/host/windows'

/** What kind of customers a list shows (0, -1 or 2), and from which figure it was opened. */
export interface CustomerListExtras {
  datatype?: string | number
  custgrade?: string
  /** Whose anniversaries, and when. */
  followDataType?: string | number
  folowDayType?: string
}

/** Which opportunities of a period are listed: valid, deal or loss. */
export interface OutcomeExtras {
  CustStateType?: string
  datatype?: string
  DtdType?: number
  DtdTypeIndex?: number
  DTimeS?: string
  DTimeE?: string
  pageIndex?: number
  pagesize?: number
}

declare module '@/host/windows' {
  interface Windows {
    customer_prelist: { extras: CustomerListExtras; calls: { pulldownRefresh: () => void } }
    'CustomTagFilter/customer': { extras: { searchTags?: string | null } }
    CustomTagFilter_20190306: { extras: { searchTags?: string | null } }
    sign: object
    customer_list: { extras: CustomerListExtras; calls: { pulldownRefresh: () => void } }
    customer_list_is: { extras: CustomerListExtras }
    customer_listbydealloss: { extras: OutcomeExtras }
    HighSeasCustomers: { extras: CustomerListExtras; calls: { pulldownRefresh: () => void } }
    recent: object
    'customer_prelist-Origin': { extras: CustomerListExtras }
    customer_prelist_20190529: { extras: CustomerListExtras }
    customer_prelist_error: { extras: CustomerListExtras }
    customer_prelist_old: { extras: CustomerListExtras }
    'customer_list-Origin': { extras: CustomerListExtras }
    customer_list_20190218: { extras: CustomerListExtras }
    customer_list_20190306: { extras: CustomerListExtras }
    customer_list_20190719: { extras: CustomerListExtras }
    'customer_listbydealloss-Origin': { extras: OutcomeExtras }
    customer_listbydealloss_20190529: { extras: OutcomeExtras }
  }
}

const earlierOpportunities = () => import('./earlier/opportunityLists')
const earlierCustomers = () => import('./earlier/customerLists')
const earlierOutcomes = () => import('./earlier/outcomeLists')

export default {
  customer_list: () => import('./oldCustomerList'),
  customer_list_is: () => import('./designerList'),
  customer_listbydealloss: () => import('./outcomeList'),
  customer_prelist: () => import('./opportunityList'),
  'CustomTagFilter/customer': () => import('./customerTagFilter'),
  CustomTagFilter_20190306: () => import('./earlier/tagFilter'),
  HighSeasCustomers: () => import('./CustomerPool.vue'),
  recent: () => import('./RecentCustomers.vue'),
  sign: () => import('./earlier/TagMaintenance.vue'),
  'customer_prelist-Origin': async () => (await earlierOpportunities()).firstOpportunities,
  customer_prelist_20190529: async () => (await earlierOpportunities()).opportunitiesOfStores,
  customer_prelist_error: async () => (await earlierOpportunities()).opportunitiesByLastFollowUp,
  customer_prelist_old: async () => (await earlierCustomers()).customersToGreet,
  'customer_list-Origin': async () => (await earlierCustomers()).firstCustomers,
  customer_list_20190218: async () => (await earlierCustomers()).customersByKind,
  customer_list_20190306: async () => (await earlierCustomers()).customersToRing,
  customer_list_20190719: async () => (await earlierCustomers()).customersOfStores,
  'customer_listbydealloss-Origin': async () => (await earlierOutcomes()).firstOutcomes,
  customer_listbydealloss_20190529: async () => (await earlierOutcomes()).outcomesOfStores,
} satisfies WindowRegister
