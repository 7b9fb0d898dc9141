import type { WindowRegister } from '@/host/windows'

interface ReportOfDay {
  extras: {
    /** The report of that day, where there is one already. */
    dataid?: number
    /** yyyy-MM-dd */
    datadate: string
  }
}

declare module '@/host/windows' {
  interface Windows {
    daily_addCustFrom: ReportOfDay
    daily_add: ReportOfDay
  }
}

export default {
  daily_addCustFrom: () => import('./reportForm'),
  daily_add: () => import('./shortForm'),
} satisfies WindowRegister
