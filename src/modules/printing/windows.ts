import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    /** Where the label printer is chosen. */
    PrintCode_detail: object
  }
}

export default {
  PrintCode_detail: () => import('./PrinterSetup.vue'),
} satisfies WindowRegister
