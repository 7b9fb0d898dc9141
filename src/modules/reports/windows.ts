import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    saletotalreport: object
    SalesProgress: object
  }
}

export default {
  saletotalreport: () => import('./StoreBusiness.vue'),
  SalesProgress: () => import('./TargetRanking.vue'),
} satisfies WindowRegister
