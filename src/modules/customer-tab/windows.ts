import { h } from 'vue'
import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    customer: object
    customer_predeallosslist: object
    customer_preJDTimeList: object
    customer_prefromlist: object
    customer_pretotallist: object
    customer_20190718: object
    customer_pretotallist_table: object
  }
}

const gradeReport = () => import('./GradeReport.vue')

export default {
  customer: () => import('./CustomerTab.vue'),
  customer_predeallosslist: () => import('./DealLossReport.vue'),
  customer_preJDTimeList: () => import('./ContactReport.vue'),
  customer_prefromlist: () => import('./SourceReport.vue'),
  customer_pretotallist: gradeReport,
  customer_20190718: () => import('./earlier/FirstCustomerTab.vue'),
  customer_pretotallist_table: async () => {
    const { default: page } = await gradeReport()
    return () => h(page, { storesOnly: true })
  },
} satisfies WindowRegister
