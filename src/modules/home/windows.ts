import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    index: { calls: { UnProcesslist: () => void } }
    customer_prelist: object
    pending: object
    SalesProgress: object
    task: object
    task_details: { extras: { dataid: number } }
  }
}

export default {
  index: () => import('./Home.vue'),
} satisfies WindowRegister
