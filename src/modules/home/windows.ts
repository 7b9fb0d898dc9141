import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    index: { calls: { UnProcesslist: () => void } }
    customer_prelist: object
    Message: object
    barcode_scan: object
  }
}

export default {
  index: () => import('./Home.vue'),
} satisfies WindowRegister
