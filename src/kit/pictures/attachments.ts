import { toast } from '@/host/toast'
import type { Photo, PhotoRequest } from '@/phone/photoSource'
import { upload } from '@/server/upload'

/** A place on a form for pictures. */
export interface PictureArea<Id extends string = string> {
  /** Names the parts of the upload, the addresses in its reply, and the field of the form that holds them. */
  id: Id
  /** Names the parts in its place. */
  part?: string
  /** What the permission notices say of it, where areas differ. */
  purpose?: PhotoRequest['purpose']
  caption: string
  /** Small print below the pictures, such as how large they may be. */
  note?: string
}

export interface PictureLimit {
  most: number
  /** Whether pictures that the record had before count as well. */
  counts: 'new' | 'all'
  /** The one area that it holds for. */
  area?: string
  /** Refuses a save with too many. */
  says: string
  /** Refuses to add one more once the form is full. */
  fullSays?: string
}

/** How a form takes pictures, and sends them when it is saved. */
export interface PictureAreas<Id extends string = string> extends Omit<PhotoRequest, 'title' | 'chooserOnIOS'> {
  areas: PictureArea<Id>[]
  /** The first answers the addresses of each area, the second all in one. */
  upload?: '/upfileload/UploadImg3' | '/upfileload/UploadImg2'
  /** The number of the first picture; 0 when not given. */
  first?: number
  limits?: PictureLimit[]
}

export interface Picture {
  area: string
  /** Where it can be seen. */
  address: string
  /** A new one: the name of its part in the upload, and what will travel. */
  part?: string
  compressed?: Photo['compressed']
  /** Where the server keeps it, once it is up: it doesn't travel again. */
  stored?: string
}
/** One that has yet to go up. */
const isFresh = ({ part, stored }: Picture) => !!part && !stored

/** The pictures of a form, each area's in the order in which they are shown. */
export interface Attachments {
  pictures: Picture[]
  /** The number of the next picture. None is ever used again, so no two parts share a name. */
  next: number
}

export const noPictures: Attachments = { pictures: [], next: 0 }

const addressesIn = (joined: unknown) =>
  String(joined ?? '')
    .split('|')
    .filter(Boolean)

/** The pictures that a record has already. */
export const attached = ({ areas, first = 0 }: PictureAreas, record: Record<string, unknown>): Attachments => ({
  pictures: areas.flatMap(({ id }) => addressesIn(record[id]).map((address) => ({ area: id, address }))),
  next: first,
})

export const attach = (
  { pictures, next }: Attachments,
  area: string,
  taken: Pick<Picture, 'address' | 'compressed'>[],
  part = area,
): Attachments => ({
  pictures: [...pictures, ...taken.map((picture, index) => ({ ...picture, area, part: `${part}${next + index}` }))],
  next: next + taken.length,
})

export const detach = ({ pictures, next }: Attachments, picture: Picture): Attachments => ({
  pictures: pictures.filter((one) => one !== picture),
  next,
})

const counted = ({ pictures }: Attachments, { counts, area }: PictureLimit) =>
  pictures.filter((one) => (counts === 'all' || isFresh(one)) && (!area || one.area === area)).length

/** Why a form with these pictures can't be saved, if it can't. */
export const tooMany = (attachments: Attachments, limits: PictureLimit[] = []) =>
  limits.find((limit) => counted(attachments, limit) > limit.most)?.says

/** Why an area takes no further picture, if it takes none. */
export const isFull = (attachments: Attachments, to: string, limits: PictureLimit[] = []) =>
  limits.find((limit) => limit.fullSays && (limit.area ?? to) === to && counted(attachments, limit) >= limit.most)
    ?.fullSays

/**
 * Sends the new pictures in one upload, which goes out without any as well. Answers the addresses that the record keeps,
 * joined for each area: those it had and still has, then the new ones. Nothing unless every picture was stored.
 */
export async function storeAttachments(definition: PictureAreas, { pictures }: Attachments, unwanted?: AbortSignal) {
  const { areas, upload: path = '/upfileload/UploadImg3' } = definition
  const fresh = areas.flatMap(({ id }) => pictures.filter((one) => one.area === id && isFresh(one)))
  const files = await Promise.all(fresh.map((one) => one.compressed))
  const parts = fresh.flatMap(({ part = '' }, index) => {
    const file = files[index]
    return file ? [{ name: part, file }] : []
  })
  const reply = parts.length === fresh.length ? await upload(path, parts, unwanted) : undefined
  const added = areas.map(({ id }) => {
    const sent = fresh.filter((one) => one.area === id)
    return { sent, addresses: sent.length ? addressesIn(reply?.areas?.[id] ?? reply?.data) : [] }
  })
  const isStored =
    reply?.status === 200 &&
    (!fresh.length || (reply.code === -200 && added.every(({ sent, addresses }) => addresses.length === sent.length)))
  if (!isStored) {
    // Who has added no picture knows of no upload.
    toast(fresh.length || reply?.status ? '上传失败' : '网络异常！')
    return
  }
  for (const { sent, addresses } of added)
    sent.forEach((one, index) => {
      one.stored = addresses[index]
    })
  return joinedAddresses(areas, pictures)
}

const joinedAddresses = (areas: PictureArea[], pictures: Picture[]): Record<string, string> =>
  Object.fromEntries(
    areas.map(({ id }) => {
      const here = pictures.filter((one) => one.area === id)
      return [id, here.map(({ stored, address }) => stored ?? address).join('|')]
    }),
  )
