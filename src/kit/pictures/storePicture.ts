import { wait } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import type { Photo } from '@/phone/photoSource'
import { storedAddress, upload } from '@/server/upload'

/** Sends one picture to the server while the page waits, and answers where it was stored. Back calls it off. */
export async function storePicture(here: AppWindow, path: string, part: string, { compressed }: Photo) {
  const off = new AbortController()
  const done = wait(here, '正在上传...', () => off.abort())
  const file = await compressed
  const address = file && storedAddress(await upload(path, [{ name: part, file }], off.signal))
  done()
  if (address) return address
  toast('上传失败')
}
