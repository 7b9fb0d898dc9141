import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    /** Where the label printer is chosen. */
    PrintCode_detail: object
    /** Two pages that try a printer out. */
    PrintCode: object
    camareface: object
  }
}

export default {
  PrintCode_detail: () => import('./PrinterSetup.vue'),
  PrintCode: () => import('./earlier/SamplePrint.vue'),
  camareface: () => import('./earlier/SampleText.vue'),
} satisfies WindowRegister
