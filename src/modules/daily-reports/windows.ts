import type { WindowRegister } from '@/host/windows'
import type { PeriodSelector } from '@/kit/period/period'
import type { FormLayout } from './records'

interface ReportOfDay {
  extras: {
    /** The report of that day, where there is one already. */
    dataid?: number
    /** yyyy-MM-dd */
    datadate: string
    /** How the tenant wants a new one. */
    layout?: FormLayout
  }
}

declare module '@/host/windows' {
  interface Windows {
    daily: object
    daily_details: { extras: { dataid: number } }
    daily_listbycom: { extras: PeriodSelector & { ComCode: string; ComName: string; currentTime: string } }
    daily_addCustFrom: ReportOfDay
    daily_add: ReportOfDay
  }
}

export default {
  daily: () => import('./DailyReports.vue'),
  daily_details: () => import('./ReportDetail.vue'),
  daily_listbycom: () => import('./StoreReports.vue'),
  daily_addCustFrom: () => import('./reportForm'),
  daily_add: () => import('./shortForm'),
} satisfies WindowRegister
