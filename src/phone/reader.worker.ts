import { encode } from 'uqr'
import { type Position, prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import wasm from 'zxing-wasm/reader/zxing_reader.wasm?url'
import { type Code, type Order, textOf } from './barcode'
import { drawn, type GreyPicture, greyOf } from './greyPicture'

// Codes are read beside the page: whatever that draws or works out meanwhile, no picture of the camera is missed.

const types: Record<string, string> = { QRCode: 'QR', EAN13: 'EAN13', EAN8: 'EAN8' }

addEventListener('message', ({ data: { frame, frames, share, answer } }: MessageEvent<Order>) => {
  let side = share
  answer.onmessage = ({ data }) => {
    side = data
  }
  const tell = async (seen: VideoFrame) =>
    answer.postMessage(
      await greyOf(seen, side)
        .then(read)
        .catch(() => []),
    )
  if (frame) tell(frame)
  if (frames) readAll(frames.getReader(), tell)
})

async function readAll(coming: ReadableStreamDefaultReader<VideoFrame>, read: (seen: VideoFrame) => unknown) {
  for (;;) {
    const { value: seen } = await coming.read()
    if (!seen) return
    await read(seen)
  }
}

/** The codes in a picture, the one nearest to its middle first. */
async function read({ file, width, height }: GreyPicture): Promise<Code[]> {
  const codes = await readBarcodes(file, { formats: ['QRCode', 'EAN13', 'EAN8'], tryInvert: false })
  const fromMiddle = ({ topLeft, bottomRight }: Position) =>
    Math.hypot(topLeft.x + bottomRight.x - width, topLeft.y + bottomRight.y - height)
  return codes
    .sort((one, other) => fromMiddle(one.position) - fromMiddle(other.position))
    .map(({ format, hasECI, text, bytes }) => ({
      type: types[format] ?? `其它${format}`,
      text: (hasECI ? text : textOf(bytes)).replaceAll('\r\n', ''),
    }))
}

/** The first code takes a hundred times as long as any later one, and labels would pass by meanwhile. */
function readSample() {
  const { data, size } = encode('A:1'.padEnd(110), { border: 4 })
  return read(drawn(size * 4, (x, y) => !!data[Math.floor(y / 4)]?.[Math.floor(x / 4)]))
}

prepareZXingModule({ overrides: { locateFile: () => wasm }, fireImmediately: true })
  .then(readSample)
  .then(
    () => postMessage(true),
    () => postMessage(false),
  )
