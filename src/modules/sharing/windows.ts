import type { WindowRegister } from '@/host/windows'
import type { ActivityRow, CaseRow, CustomerActivity, ProductRow, SharedProduct } from './records'

declare module '@/host/windows' {
  interface Windows {
    ActivitySharing: { calls: { pulldownRefresh: () => void } }
    CaseSharing: { calls: { pulldownRefresh: () => void } }
    share_case: { calls: { pulldownRefresh: () => void } }
    'CustomTagFilter/share': { extras: { searchTags?: string | null } }
    ActivitySharing_details: { extras: { datacodeB: ActivityRow } }
    CaseSharing_details: { extras: { datacodeB: CaseRow } }
    share_case_details: { extras: { datacodeB: ProductRow } }
    /** `hqj_li` is 1 for the first share of a customer activity, and 2 to change a share. */
    ActivitySharing_add: { extras: { datacodeA: CustomerActivity; hqj_li: 1 } | { datacodeA: ActivityRow; hqj_li: 2 } }
    CaseSharing_add: { extras: { hqj_li: 1 } | { hqj_li: 2; billNo: string } }
    /** Try out what the phone can share. */
    share: object
    share_details: object
    /** Changes the share that the product has, or makes its first. */
    ShareProducts: { extras: { datacodeA: SharedProduct } }
  }
}

const lists = () => import('./lists')

export default {
  ActivitySharing: async () => (await lists()).activities,
  CaseSharing: async () => (await lists()).cases,
  share_case: async () => (await lists()).products,
  'CustomTagFilter/share': () => import('./tagFilter'),
  ActivitySharing_details: () => import('./activityDetail'),
  CaseSharing_details: () => import('./caseDetail'),
  share_case_details: () => import('./productDetail'),
  ActivitySharing_add: () => import('./activityForm'),
  CaseSharing_add: () => import('./caseForm'),
  ShareProducts: () => import('./ShareProducts.vue'),
  share: () => import('./TrialPage.vue'),
  share_details: () => import('./earlier/TrialPicture.vue'),
} satisfies WindowRegister
