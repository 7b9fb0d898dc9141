import { alert } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import { choosePictures } from './fileChooser'

/** Lets the person pick pictures that the phone holds. Whatever goes beyond the most that is taken stays out. */
export async function pickPictures(here: AppWindow, most = 1): Promise<File[]> {
  const picked = await choosePictures({ several: most > 1 })
  if (picked.length > most) alert(here, `最多只能选择${most}张图片`)
  return picked.slice(0, most)
}
