import { defineAsyncComponent } from 'vue'
import { overlay } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import type { ScannedCode } from '@/phone/barcode'

const ScanOver = defineAsyncComponent(() => import('./ScanOver.vue'))

/** Has one code scanned over the page; nothing where the camera was left. */
export const scanCode = (here: AppWindow) => overlay<ScannedCode>(here, ScanOver)

/**
 * Has one code after the other scanned, without closing the camera between them. Each is handed over once, and again only
 * when it has left the picture. Ends when the camera is left, or when `take` answers false, as for a label that is refused.
 */
export const scanCodes = (here: AppWindow, take: (code: ScannedCode) => unknown) =>
  overlay<void>(here, ScanOver, { take })
