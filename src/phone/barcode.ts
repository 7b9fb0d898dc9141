import { type Position, prepareZXingModule, purgeZXingModule, readBarcodes } from 'zxing-wasm/reader'
import wasm from 'zxing-wasm/reader/zxing_reader.wasm?url'

export interface Code {
  /** "QR", "EAN13" or "EAN8". */
  type: string
  text: string
}

export interface ScannedCode extends Code {
  /** The address of the picture that the code was read from. */
  file: string
}

interface Area {
  x: number
  y: number
  width: number
  height: number
}

const types: Record<string, string> = { QRCode: 'QR', EAN13: 'EAN13', EAN8: 'EAN8' }
const reader = { locateFile: () => wasm }
/** A code is still sharp in a picture of this size, and a large photo is read in a moment. */
const longestSide = 1600
const canvas = document.createElement('canvas')

/** Gets what reads the codes, unless it is there already; answers whether it could be had. */
export async function loadReader(): Promise<boolean> {
  try {
    await prepareZXingModule({ overrides: reader, fireImmediately: true })
    return true
  } catch {
    purgeZXingModule()
    return false
  }
}

/** Reads the codes that stand in an area of a picture, the one nearest to its middle first. */
export async function readCodes(picture: CanvasImageSource, area: Area): Promise<Code[]> {
  const { x, y, width, height } = area
  if (!width || !height) return []
  const scale = Math.min(1, longestSide / Math.max(width, height))
  canvas.width = Math.round(width * scale)
  canvas.height = Math.round(height * scale)
  const paper = canvas.getContext('2d', { willReadFrequently: true })
  paper?.drawImage(picture, x, y, width, height, 0, 0, canvas.width, canvas.height)
  const pixels = paper?.getImageData(0, 0, canvas.width, canvas.height)
  const codes = pixels ? await readBarcodes(pixels, { formats: ['QRCode', 'EAN13', 'EAN8'], tryInvert: false }) : []
  return codes
    .sort((one, other) => fromMiddle(one.position) - fromMiddle(other.position))
    .map(({ format, hasECI, text, bytes }) => ({
      type: types[format] ?? `其它${format}`,
      text: (hasECI ? text : textOf(bytes)).replaceAll('\r\n', ''),
    }))
}

const fromMiddle = ({ topLeft, bottomRight }: Position) =>
  Math.hypot(topLeft.x + bottomRight.x - canvas.width, topLeft.y + bottomRight.y - canvas.height)

/** The address of what was read last. */
export const readPicture = () => canvas.toDataURL('image/jpeg', 0.5)

/** Codes seldom say how their text is written. Label printers write Chinese in its own encoding, all others in UTF-8. */
export function textOf(bytes: Uint8Array) {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes)
  } catch {
    return new TextDecoder('gb18030').decode(bytes)
  }
}
