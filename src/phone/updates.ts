import { deadline } from './deadline'
import { download } from './download'

/** A package is large and may take its time, as long as it keeps coming. */
const standstill = 60_000

/**
 * Gets an update package and hands it to the phone, which installs it only when it bears the installed app's signature.
 * A browser has no installed app to replace: it offers the package as a download. Answers whether a package arrived.
 */
export async function installPackage(address: string, unwanted?: AbortSignal): Promise<boolean> {
  const { signal, putOff, over } = deadline(standstill, unwanted)
  try {
    const reply = await fetch(address, { signal })
    if (reply.status !== 200 || !reply.body) return false
    const pieces: BlobPart[] = []
    for (const reader = reply.body.getReader(); ; putOff()) {
      const { done, value } = await reader.read()
      if (done) break
      pieces.push(value)
    }
    download(new Blob(pieces), new URL(address, location.href).pathname.split('/').at(-1) || 'app.apk')
    return true
  } catch {
    return false
  } finally {
    over()
  }
}

/** Opens an address outside the app, such as the app's page in its store. */
export function openOutside(address: string) {
  window.open(address, '_blank', 'noopener')
}
