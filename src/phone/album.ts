import { dataAddress } from './dataAddress'
import { isIOS } from './device'
import { download } from './download'
import { native, type Plugins } from './native'
import { openAppSettings } from './permissions'

/** Where a picture has gone; nothing when the phone refused it. */
export type Saved = 'album' | 'downloads' | undefined

/** Puts a picture among the phone's photos. A browser doesn't reach them and downloads it. */
export async function savePicture(picture: File): Promise<Saved> {
  if (native) return saveThrough(native.Media, picture)
  download(picture, picture.name)
  return 'downloads'
}

async function saveThrough(shell: Plugins['Media'], picture: File): Promise<Saved> {
  try {
    // Android wants to be told its album; an iPhone has one for everything.
    const album = isIOS ? {} : { albumIdentifier: (await shell.getAlbumsPath()).path }
    await shell.savePhoto({ path: await dataAddress(picture), ...album })
    return 'album'
  } catch (error) {
    if ((error as { code?: string }).code === 'accessDenied') openAppSettings()
    return
  }
}
