import { type Code, loadReader, readAll, readCodes, type ScannedCode } from './barcode'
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
 * is closed. As long as whoever takes a code asks the person something, nothing else is read; one that "waits" is handed over
 * again for as long as it's held there. `lost` is told when something else takes the camera away.
 */
export async function openScanner(
  place: HTMLElement,
  found: (code: ScannedCode) => unknown,
  lost: () => unknown,
): Promise<Scanner | ScannerFault> {
  const reader = loadReader()
  const stream = await openCamera()
  if (typeof stream === 'string') return (await reader) ? stream : 'offline'

  const video = document.createElement('video')
  // Whoever scans one package after the other touches no screen, which would go dark otherwise.
  const lit = navigator.wakeLock?.request('screen').catch(() => undefined)
  const close = () => {
    lit?.then((lock) => lock?.release())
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
  // Something else has taken the camera while it started.
  if (stream.getVideoTracks().some(({ readyState }) => readyState === 'ended')) {
    close()
    return 'busy'
  }

  for (const track of stream.getVideoTracks()) track.addEventListener('ended', lost)
  const unread = unreadCodes()
  let asks = false
  readPictures(video, stream, async (codes) => {
    const code = video.isConnected ? unread.in(codes) : undefined
    if (!code) return
    if (asks) return unread.forget(code)
    asks = true
    const taking = await found({
      ...code,
      get file() {
        return addressOf(video, video.videoWidth, video.videoHeight)
      },
    })
    asks = false
    if (taking === 'waits') unread.forget(code)
  })
  return { close, torch: torchOf(stream) }
}

/** Hands over the codes in each picture that the camera takes, as long as it is open. */
function readPictures(video: HTMLVideoElement, stream: MediaStream, read: (codes: Code[]) => unknown) {
  const { MediaStreamTrackProcessor: Pictures } = globalThis as { MediaStreamTrackProcessor?: Processor }
  const [track] = stream.getVideoTracks()
  if (!Pictures || !track) return readShown(video, read)
  const { aim } = readAll(new Pictures({ track, maxBufferSize: 4 }).readable, shareOf(video), read)
  new ResizeObserver(() => aim(shareOf(video))).observe(video)
}
type Processor = new (from: {
  track: MediaStreamTrack
  maxBufferSize: number
}) => { readable: ReadableStream<VideoFrame> }

/** Some browsers give no pictures but the one on show: one that comes while the page is busy is lost. */
async function readShown(video: HTMLVideoElement, read: (codes: Code[]) => unknown) {
  const shown = () => new Promise((then) => video.requestVideoFrameCallback(then))
  for (let coming = shown(); video.isConnected; ) {
    await coming
    // Asked for before reading: one that comes meanwhile is taken at once.
    coming = shown()
    await read(await readCodes(new VideoFrame(video), shareOf(video)))
  }
}

async function openCamera(): Promise<MediaStream | ScannerFault> {
  // Browsers give their camera only to pages that came over a safe connection.
  if (!navigator.mediaDevices) return 'missing'
  const video = { facingMode: 'environment', width: { ideal: 720 }, height: { ideal: 1280 } }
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

/**
 * Labels often stick side by side: only what is seen in the middle counts, as a share of the picture's shorter side. The
 * picture fills its place and is cut off. This is true also where the camera's pictures lie on their side.
 */
function shareOf({ videoWidth, videoHeight, clientWidth, clientHeight }: HTMLVideoElement) {
  const scale = Math.max(clientWidth / videoWidth, clientHeight / videoHeight)
  return Math.min(clientWidth, clientHeight) / scale / Math.min(videoWidth, videoHeight)
}

/** The address of a picture that is on show. */
function addressOf(shown: HTMLVideoElement | ImageBitmap, width: number, height: number) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  canvas.getContext('2d')?.drawImage(shown, 0, 0)
  return canvas.toDataURL('image/jpeg', 0.5)
}

/** Reads the code in a photo; nothing where there is none, or where the photo can't be read. */
export async function readPhoto(photo: Blob): Promise<ScannedCode | undefined> {
  const picture = await createImageBitmap(photo).catch(() => undefined)
  if (!picture) return
  const [code] = await readCodes(new VideoFrame(picture, { timestamp: 0 }))
  const file = addressOf(picture, picture.width, picture.height)
  picture.close()
  return code && { ...code, file }
}
