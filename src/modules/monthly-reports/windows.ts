import type { WindowRegister } from '@/host/windows'
import type { MonthlyReport } from './records'

declare module '@/host/windows' {
  interface Windows {
    Add_Monthly: { calls: { pulldownRefresh: () => void } }
    Add_Monthly_detail: { extras: { billno: string }; opener: { pulldownRefresh: () => void } }
    /** `hqj_li` makes a new report; otherwise `datacodeA` is changed. */
    Add_Monthly_add: { extras: { hqj_li: boolean; datacodeA?: MonthlyReport } }
  }
}

export default {
  Add_Monthly: () => import('./reportList'),
  Add_Monthly_detail: () => import('./reportDetail'),
  Add_Monthly_add: () => import('./reportForm'),
} satisfies WindowRegister
