import { defineAsyncComponent } from 'vue'
import { overlay } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import type { ScannedCode } from '@/phone/barcode'
import { parsePackageLabel } from './label'

const ScanOver = defineAsyncComponent(() => import('./ScanOver.vue'))

/** Has a package's label scanned, and answers its product's code; nothing where the camera was left or there is none. */
export async function scanProduct(here: AppWindow): Promise<string | undefined> {
  const code = await overlay<ScannedCode>(here, ScanOver)
  if (!code) return
  const product = parsePackageLabel(code.text)?.A
  if (product) return String(product)
  toast('二维码格式错误，没有产品编号！')
}
