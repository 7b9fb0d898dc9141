import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    ScanningDelivery: object
  }
}

export default {
  ScanningDelivery: () => import('./delivery'),
} satisfies WindowRegister
