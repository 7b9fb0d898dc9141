import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    customer: object
    customer_predeallosslist: object
    customer_preJDTimeList: object
    customer_prefromlist: object
    customer_pretotallist: object
  }
  interface OtherWindows {
    customer_add: unknown
    customer_list: unknown
    customer_list_is: unknown
    customer_listbydealloss: unknown
    customer_prelist: unknown
    customer_staff: unknown
    HighSeasCustomers: unknown
  }
}

export default {
  customer: () => import('./CustomerTab.vue'),
  customer_predeallosslist: () => import('./DealLossReport.vue'),
  customer_preJDTimeList: () => import('./ContactReport.vue'),
  customer_prefromlist: () => import('./SourceReport.vue'),
  customer_pretotallist: () => import('./GradeReport.vue'),
} satisfies WindowRegister
