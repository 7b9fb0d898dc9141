import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    /** Where the label printer is chosen. */
    PrintCode_detail: object
    /** Prints a sample. */
    PrintCode: object
  }
}

export default {
  PrintCode_detail: () => import('./PrinterSetup.vue'),
  PrintCode: () => import('./SamplePrint.vue'),
} satisfies WindowRegister
