import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    FactoryPayment: { calls: { pulldownRefresh: () => void } }
    FactoryPayment_details: { extras: { strBillNo: string } }
  }
  interface OtherWindows {
    FactoryPayment_Add: unknown
  }
}

export default {
  FactoryPayment: () => import('./paymentList'),
  FactoryPayment_details: () => import('./paymentDetail'),
} satisfies WindowRegister
