import { overlay } from '@/host/dialogs'
import { later } from '@/host/later'
import type { AppWindow } from '@/host/windows'
import type { ScannedCode } from '@/phone/barcode'

const ScanOver = later(() => import('./ScanOver.vue'))

/**
 * What becomes of a code that was scanned among others: it counts, it's passed over as if it hadn't been seen, such as a
 * factory's own code beside the label, it waits until something else is over, or it ends the scanning, as one does that is
 * refused.
 */
export type Taking = 'taken' | 'ends' | 'passed' | 'waits'

/** Has one code scanned over the page; nothing where the camera was left. */
export const scanCode = (here: AppWindow) => overlay<ScannedCode>(here, ScanOver)

/**
 * Has one code after the other scanned, without closing the camera between them. Each is handed over once, and again only
 * when it has left the picture.
 */
export const scanCodes = (here: AppWindow, take: (code: ScannedCode) => Taking | Promise<Taking>) =>
  overlay<void>(here, ScanOver, { take })
