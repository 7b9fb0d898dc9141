import type { HandedCustomer } from '@/business/customer/handed'
import type { WindowRegister } from '@/host/windows'
import type { ServiceRecord } from './records'

declare module '@/host/windows' {
  interface Windows {
    ServiceRecord: { calls: { pulldownRefresh: () => void } }
    ServiceRecord_detail: { extras: { strStkOutNo: string } }
    ServiceRecord_add: {
      extras: {
        /** False changes the record that comes along. */
        hqj_li?: boolean
        datacodeA?: ServiceRecord
        orderdealinfo?: string
        /** False adds one for the customer that comes along. */
        hqj_liorder?: boolean
        userInfo?: HandedCustomer[]
      }
    }
  }
}

export default {
  ServiceRecord: () => import('./serviceList'),
  ServiceRecord_add: () => import('./serviceForm'),
  ServiceRecord_detail: () => import('./serviceDetail'),
} satisfies WindowRegister
