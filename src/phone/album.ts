import { download } from './download'

/** Where a picture has gone; nothing when the phone refused it. */
export type Saved = 'album' | 'downloads' | undefined

/** Puts a picture among the phone's photos. A browser doesn't reach them and downloads it. */
export async function savePicture(picture: File): Promise<Saved> {
  download(picture, picture.name)
  return 'downloads'
}
