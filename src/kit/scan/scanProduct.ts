import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { parsePackageLabel } from './label'
import { scanCode } from './scan'

/** Has a package's label scanned, and answers its product's code; nothing where the camera was left or there is none. */
export async function scanProduct(here: AppWindow): Promise<string | undefined> {
  const code = await scanCode(here)
  if (!code) return
  const product = parsePackageLabel(code.text)?.A
  if (product) return String(product)
  toast('二维码格式错误，没有产品编号！')
}
