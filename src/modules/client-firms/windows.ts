import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    ZWInsiderCRM: { calls: { pulldownRefresh: () => void } }
    ZWInsiderCRM_details: { extras: { struserId: string } }
    /** What a firm's own server tells, which lies at `CRMurls`. */
    ZWInsiderCRM_branch: { extras: { CRMurls: string } }
    ZWInsiderCRM_Operate: { extras: { CRMurls: string } }
    ZWInsiderCRM_Analysis: { extras: { CRMurls: string; CCustName: string } }
  }
}

export default {
  ZWInsiderCRM: () => import('./firmList'),
  ZWInsiderCRM_details: () => import('./firmDetail'),
  ZWInsiderCRM_branch: () => import('./firmStores'),
  ZWInsiderCRM_Operate: () => import('./operationLog'),
  ZWInsiderCRM_Analysis: () => import('./UsagePage.vue'),
} satisfies WindowRegister
