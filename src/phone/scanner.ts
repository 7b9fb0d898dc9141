import { loadReader, readCodes, readPicture, type ScannedCode } from './barcode'
import { unreadCodes } from './unreadCodes'

export interface Scanner {
  /** Switches the light beside the camera; missing where there is none. */
  torch?: (lit: boolean) => void
  close: () => void
}

/** Why there is nothing to scan with: no camera, not allowed to use it, in use elsewhere, or nothing to read codes with. */
export type ScannerFault = 'missing' | 'refused' | 'busy' | 'offline'

/** Browsers tell more of a camera than the standard's types. */
type Light = MediaTrackConstraintSet & { torch?: boolean }

/**
 * Shows the camera's picture in an element and hands over what is held into its middle, one code after the other, until it
 * is closed.
 */
export async function openScanner(
  place: HTMLElement,
  found: (code: ScannedCode) => unknown,
): Promise<Scanner | ScannerFault> {
  const reader = loadReader()
  const stream = await openCamera()
  if (typeof stream === 'string') return (await reader) ? stream : 'offline'

  const video = document.createElement('video')
  let open = true
  const close = () => {
    open = false
    for (const track of stream.getTracks()) track.stop()
    video.remove()
  }
  video.muted = true
  video.playsInline = true
  video.srcObject = stream
  place.append(video)
  await video.play().catch(() => undefined)
  if (!(await reader)) {
    close()
    return 'offline'
  }

  async function watch() {
    const unread = unreadCodes()
    while (open) {
      const code = unread.in(await readCodes(video, middleOf(video)))
      if (code && open) {
        await found({ ...code, file: readPicture() })
        unread.goOn()
      }
      await new Promise((rested) => setTimeout(rested, 100))
    }
  }
  watch()
  return { close, torch: torchOf(stream) }
}

async function openCamera(): Promise<MediaStream | ScannerFault> {
  // Browsers give their camera only to pages that came over a safe connection.
  if (!navigator.mediaDevices) return 'missing'
  const video = { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 720 } }
  try {
    return await navigator.mediaDevices.getUserMedia({ video })
  } catch (error) {
    const { name } = error as DOMException
    return name === 'NotAllowedError' ? 'refused' : name === 'NotReadableError' ? 'busy' : 'missing'
  }
}

function torchOf(stream: MediaStream): Scanner['torch'] {
  const [track] = stream.getVideoTracks()
  const light = track?.getCapabilities?.() as Light | undefined
  if (!light?.torch) return
  return (torch) => {
    track?.applyConstraints({ advanced: [{ torch } as Light] }).catch(() => undefined)
  }
}

/** Labels often stick side by side: only what is seen in the middle counts. The picture fills its place and is cut off. */
function middleOf({ videoWidth, videoHeight, clientWidth, clientHeight }: HTMLVideoElement) {
  const scale = Math.max(clientWidth / videoWidth, clientHeight / videoHeight)
  const side = Math.min(clientWidth, clientHeight) / scale
  return { x: (videoWidth - side) / 2, y: (videoHeight - side) / 2, width: side, height: side }
}

/** Reads the code in a photo; nothing where there is none, or where the photo can't be read. */
export async function readPhoto(photo: Blob): Promise<ScannedCode | undefined> {
  const picture = await createImageBitmap(photo).catch(() => undefined)
  if (!picture) return
  const [code] = await readCodes(picture, { x: 0, y: 0, width: picture.width, height: picture.height })
  picture.close()
  return code && { ...code, file: readPicture() }
}
