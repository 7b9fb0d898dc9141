import type { WindowRegister } from '@/host/windows'
import type { StoredLines } from './payment'
import type { FactoryPayment } from './records'

declare module '@/host/windows' {
  interface Windows {
    FactoryPayment: { calls: { pulldownRefresh: () => void } }
    FactoryPayment_details: { extras: { strBillNo: string } }
    FactoryPayment_Add: { extras: { hqj_li: boolean; datacodeA?: FactoryPayment[] } & StoredLines }
  }
}

export default {
  FactoryPayment: () => import('./paymentList'),
  FactoryPayment_details: () => import('./paymentDetail'),
  FactoryPayment_Add: () => import('./paymentForm'),
} satisfies WindowRegister
