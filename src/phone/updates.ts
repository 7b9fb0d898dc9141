import { deadline } from './deadline'
import { download } from './download'
import { native, type Plugins } from './native'

/** A package is large and may take its time, as long as it keeps coming. */
const standstill = 60_000

/** A foreign package isn't the app's, or comes from somebody else: the phone installs nothing then. */
type Offered = 'arrived' | 'lost' | 'foreign'

/**
 * Gets an update package and hands it to the phone, which asks the person whether to install it. A browser has no installed
 * app to replace: it offers the package as a download.
 */
export const installPackage = (address: string, unwanted?: AbortSignal): Promise<Offered> =>
  native ? installThrough(native.Update, address, unwanted) : offerDownload(address, unwanted)

async function installThrough(shell: Plugins['Update'], address: string, unwanted?: AbortSignal): Promise<Offered> {
  unwanted?.addEventListener('abort', () => shell.cancel())
  try {
    await shell.install({ address })
    return 'arrived'
  } catch (error) {
    return (error as { code?: string }).code === 'FOREIGN' ? 'foreign' : 'lost'
  }
}

async function offerDownload(address: string, unwanted?: AbortSignal): Promise<Offered> {
  const { signal, putOff, over } = deadline(standstill, unwanted)
  try {
    const reply = await fetch(address, { signal })
    if (reply.status !== 200 || !reply.body) return 'lost'
    const pieces: BlobPart[] = []
    for (const reader = reply.body.getReader(); ; putOff()) {
      const { done, value } = await reader.read()
      if (done) break
      pieces.push(value)
    }
    download(new Blob(pieces), new URL(address, location.href).pathname.split('/').at(-1) || 'app.apk')
    return 'arrived'
  } catch {
    return 'lost'
  } finally {
    over()
  }
}

/** Opens an address outside the app, such as the app's page in its store. */
export function openOutside(address: string) {
  window.open(address, '_blank', 'noopener')
}
