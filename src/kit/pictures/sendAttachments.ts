import { wait } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import { type Attachments, type PictureAreas, storeAttachments } from './attachments'

/** Stores the pictures of a form while the page waits, and answers what the record keeps of them. Back calls it off. */
export async function sendAttachments(here: AppWindow, definition: PictureAreas, attachments: Attachments) {
  const off = new AbortController()
  const isNew = attachments.pictures.some(({ part }) => part)
  const done = isNew ? wait(here, '正在上传...', () => off.abort()) : undefined
  const addresses = await storeAttachments(definition, attachments, off.signal)
  done?.()
  return addresses
}
