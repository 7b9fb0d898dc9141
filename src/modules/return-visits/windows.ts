import type { HandedCustomer } from '@/business/customer/handed'
import type { WindowRegister } from '@/host/windows'
import type { ReturnVisit } from './records'

declare module '@/host/windows' {
  interface Windows {
    ReturnVisit: { calls: { pulldownRefresh: () => void } }
    ReturnVisit_detail: { extras: { strStkOutNo: string } }
    ReturnVisit_add: {
      extras: {
        /** False changes the visit that comes along. */
        hqj_li?: boolean
        datacodeA?: ReturnVisit
        /** False adds one for the customer that comes along. */
        hqj_liorder?: boolean
        userInfo?: HandedCustomer[]
      }
    }
  }
}

export default {
  ReturnVisit: () => import('./visitList'),
  ReturnVisit_add: () => import('./visitForm'),
  ReturnVisit_detail: () => import('./visitDetail'),
} satisfies WindowRegister
