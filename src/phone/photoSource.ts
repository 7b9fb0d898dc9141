import { type Choice, choose } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import { takePicture } from './camera'
import { type Compression, compressImage } from './compress'
import { isIOS, platform } from './device'
import { pickPictures } from './gallery'
import { isForbidden, openAppSettings, showPermissionNotice } from './permissions'

export interface PhotoRequest extends Compression {
  /** What Android's permission notices say that the pictures are for. */
  purpose: { camera: string; gallery: string }
  /** Heads the sheet that asks for the source. */
  title?: string
  /** How many may come out of the gallery at once; one when not given. */
  most?: number
  /** Takes an iPhone's own chooser, which has camera and gallery in one and no limit, in place of the sheet. */
  chooserOnIOS?: boolean
}

/** A picture as it was taken, to be shown at once, and as it travels as soon as it is ready: nothing if it is unreadable. */
export interface Photo {
  taken: File
  compressed: Promise<Blob | undefined>
}

const sources: Choice[] = [
  { text: '拍照', value: 'camera' },
  { text: '从手机相册选择', value: 'gallery' },
]

/** Asks where pictures shall come from and gets them; none when the person changes their mind. */
export async function choosePhotoSource(here: AppWindow, request: PhotoRequest): Promise<Photo[]> {
  const { purpose, title, most, chooserOnIOS } = request
  const compressed = (taken: File): Photo => ({ taken, compressed: compressImage(taken, request) })
  if (chooserOnIOS && isIOS) return (await pickPictures(here, Number.POSITIVE_INFINITY)).map(compressed)

  const source = await choose(here, sources, title)
  if (!source) return []
  if (source.value === 'gallery') {
    showPermissionNotice('storage', purpose.gallery)
    return (await pickPictures(here, most)).map(compressed)
  }
  showPermissionNotice('camera', purpose.camera)
  const taken = await takePicture()
  if (taken) return [isIOS ? { taken, compressed: Promise.resolve(taken) } : compressed(taken)]
  if (platform === 'android' && (await isForbidden('camera'))) openAppSettings()
  return []
}
