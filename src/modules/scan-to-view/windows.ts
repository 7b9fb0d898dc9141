import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    barcode_scan: object
    ScanCode: { extras: { type: string; result: string; file: string } }
  }
}

export default {
  barcode_scan: () => import('./ScanToView.vue'),
  ScanCode: () => import('./ScannedProduct.vue'),
} satisfies WindowRegister
