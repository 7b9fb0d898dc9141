import { wait } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { choosePhotoSource, type Photo } from '@/phone/photoSource'
import { sayWhy, tenant } from '@/server/request'
import { photoAddress } from '@/server/session'
import { storedAddress, upload } from '@/server/upload'
import type { Action } from '../action/action'

/** Where a picture goes, and how the document learns of it. */
export type Route =
  /** The server knows by the number what it belongs to. */
  | { upload: 'UploadBillImg' | 'UploadProductImg' }
  /** The server files it under a folder, the number and the slot. */
  | { folder: string }
  /** It is stored first, then recorded with the document. */
  | { record: string; number: string }

export interface Place {
  route: Route
  /** The slot's number on the wire; a main picture has none. */
  slot?: number
  /** The number that the record call gives the slot, where it counts in another way. */
  recordedAs?: number
}

export interface Fill<D> extends Place {
  /** What has to hold before a picture may be added. */
  allowed: Action<D>
}

/** One picture of a document, and the way to replace it where there is one. */
export interface Slot<D> {
  /** Its address as the server keeps it. */
  shows: (doc: D) => string | null | undefined
  fill?: Fill<D>
}

export interface PictureSlots<D> {
  caption: string
  slots: Slot<D>[]
  /** The document's number, under which its pictures are stored. */
  number?: (doc: D) => string
  /** What the pictures show, as the permission notices call it. */
  subject?: string
  /** A stored picture speaks for itself. */
  silent?: true
}

export const getUid = () => String(Math.floor(Math.random() * 100_000_000 + 10_000_000))

/** A replaced picture keeps its address; this makes it load anew. */
export const loadedAnew = (address: string) => `${address}?${getUid()}`

/** Takes a picture, stores it in a document's slot, and answers the address that shows it. */
export async function fillSlot(here: AppWindow, number: string, subject: string, place: Place, silent?: boolean) {
  const [photo] = await choosePhotoSource(here, {
    purpose: { camera: `用于拍照上传${subject}相关图片`, gallery: `用于相册上传${subject}相关图片` },
  })
  if (!photo) return
  const done = wait(here, '正在上传...')
  const address = await store(number, photo, place)
  done()
  if (!address) return
  if (!silent) toast('上传成功')
  return loadedAnew(address)
}

async function store(number: string, { compressed }: Photo, { route, slot, recordedAs = slot }: Place) {
  const file = await compressed
  const part = `${number}${slot ?? ''}`
  const address = file && storedAddress(await upload(uploadPath(route, number, slot), [{ name: part, file }]))
  if (!address) {
    toast('上传失败')
    return
  }
  if (!('record' in route)) return address
  const recorded = await tenant.post(route.record, {
    [route.number]: number,
    strImageNo: recordedAs,
    strImageAddress: address,
  })
  if (recorded.ok) return address
  sayWhy(recorded, '上传失败')
}

function uploadPath(route: Route, number: string, slot = 1) {
  if ('upload' in route) return `/upfileload/${route.upload}`
  if ('record' in route) return '/upfileload/UploadImg2'
  const query = new URLSearchParams({
    strPathName: route.folder,
    strImageName: number,
    strImageno: String(slot),
    strtype: 'APP',
  })
  return `/upfileload/UploadImgbyImageNamePathName?${query}`
}

/** A picture that the tenant keeps by name; an empty name stands for a missing one. */
export const pictureNamed = (name: string) => (name ? loadedAnew(photoAddress(name)) : photoAddress(''))
