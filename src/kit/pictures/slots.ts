import { toast } from '@/host/toast'
import { choosePhotoSource } from '@/phone/photoSource'
import { type Request, sayWhy, send } from '@/server/request'
import { photoAddress } from '@/server/session'
import type { Action } from '../action/action'
import type { Ground } from '../action/run'
import { storePicture } from './storePicture'

/** Where a picture goes, and how the document learns of it. */
export type Route =
  /** The server knows by the number what it belongs to. */
  | { upload: '/upfileload/UploadBillImg' | '/upfileload/UploadProductImg' }
  /** The server files it under a folder, the number and the slot. */
  | { folder: string }
  /** It is stored first, then recorded with the document. */
  | { record: string; number: string }
  /** It is stored first, then told to the document in a way of its own. */
  | { tells: (number: string, address: string) => Request }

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
  /** Tells it from the others, on the button that fills it. */
  name?: string
  /** Its address as the server keeps it. */
  shows: (doc: D) => string | null | undefined
  fill?: Fill<D>
}

/** Whether the server files a picture by itself: the next one of this place lies where the former one did. */
const isFiled = (route: Route) => 'upload' in route || 'folder' in route
export const keepsAddress = <D>({ fill }: Slot<D>) => !!fill && isFiled(fill.route)

export interface PictureSlots<D> {
  caption: string
  /** Some documents have as many as they have. */
  slots: Slot<D>[] | ((doc: D) => Slot<D>[])
  /** The document's number, under which its pictures are stored. */
  number?: (doc: D) => string
  /** What the pictures show, as the permission notices call it. */
  subject?: string
  /** A stored picture speaks for itself. */
  silent?: true
}

/** Pictures that are only shown, from their addresses joined by "|". */
export const shownPictures = (joined: string | null | undefined): Slot<unknown>[] =>
  (joined ?? '')
    .split('|')
    .filter(Boolean)
    .map((address) => ({ shows: () => address }))

export const getUid = () => String(Math.floor(Math.random() * 100_000_000 + 10_000_000))

/** A replaced picture keeps its address; this makes it load anew. */
export const loadedAnew = (address: string) => `${address}?${getUid()}`

/** Takes a picture, stores it in a document's slot, and answers the address that shows it. */
export async function fillSlot(
  { here, reload, anew }: Ground,
  number: string,
  subject: string,
  place: Place,
  silent?: true,
) {
  const [photo] = await choosePhotoSource(here, {
    purpose: { camera: `用于拍照上传${subject}相关图片`, gallery: `用于相册上传${subject}相关图片` },
  })
  if (!photo) return
  const { route, slot } = place
  const address = await storePicture(here, uploadPath(route, number, slot), `${number}${slot ?? ''}`, photo)
  if (!address) {
    // Its reply may have got lost on the way back.
    if (isFiled(route)) await anew?.(number as never)
    return
  }
  const record = recordOf(place, number, address)
  const recorded = record && (await here.staysFor(send(record)))
  if (recorded && !recorded.ok) {
    sayWhy(recorded)
    // It may be recorded all the same, or the document has changed meanwhile.
    await reload?.()
    return
  }
  if (!silent) toast('上传成功')
  return loadedAnew(address)
}

/** How the document learns of a stored picture, where the server doesn't know by itself. */
export function recordOf(
  { route, slot, recordedAs = slot }: Place,
  number: string,
  address: string,
): Request | undefined {
  if ('tells' in route) return route.tells(number, address)
  if (!('record' in route)) return
  return {
    path: route.record,
    fields: { [route.number]: number, strImageNo: recordedAs, strImageAddress: address },
  }
}

export function uploadPath(route: Route, number: string, slot = 1) {
  if ('upload' in route) return route.upload
  if (!('folder' in route)) return '/upfileload/UploadImg2'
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
