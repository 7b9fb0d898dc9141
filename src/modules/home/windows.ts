import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    index: { calls: { UnProcesslist: () => void } }
  }
  interface OtherWindows {
    customer_prelist: unknown
    pending: unknown
    SalesProgress: unknown
    task: unknown
    task_details: unknown
  }
}

export default {
  index: () => import('./Home.vue'),
} satisfies WindowRegister
