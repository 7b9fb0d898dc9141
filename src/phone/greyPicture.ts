/** The grey of a picture's dots, as a PGM file: a line of text, then a byte for each. The reader takes it as it is. */
export interface GreyPicture {
  file: Uint8Array
  width: number
  height: number
}

/** Grows with the largest picture and is used for all: thirty a second would soon have to be tidied away. */
let room = new Uint8Array()

function start(width: number, height: number, size = width * height) {
  const head = new TextEncoder().encode(`P5 ${width} ${height} 255\n`)
  if (room.length < head.length + size) room = new Uint8Array(head.length + size)
  room.set(head)
  return { file: room.subarray(0, head.length + width * height), width, height, dots: room.subarray(head.length) }
}

/** Draws dots that are light or dark. */
export function drawn(size: number, isDark: (x: number, y: number) => boolean): GreyPicture {
  const { dots, ...picture } = start(size, size)
  for (let at = 0; at < size * size; at++) dots[at] = isDark(at % size, Math.floor(at / size)) ? 0 : 255
  return picture
}

/**
 * The square in the middle of a camera's picture, its side a share of the shorter one; without one, all of it. The picture
 * itself is gone afterwards: as long as any is held, the camera waits for it.
 */
export async function greyOf(frame: VideoFrame, share?: number): Promise<GreyPicture> {
  const seen = frame.visibleRect ?? new DOMRect(0, 0, frame.codedWidth, frame.codedHeight)
  const even = (length: number) => Math.floor(length / 2) * 2 // colours are stored for two by two dots
  const side = share && Math.min(seen.width, seen.height) * share
  const [width, height] = [even(side ?? seen.width), even(side ?? seen.height)]
  const rect = {
    x: even(seen.x + (seen.width - width) / 2),
    y: even(seen.y + (seen.height - height) / 2),
    width,
    height,
  }
  try {
    const beginsGrey = /^(I4|NV)/.test(frame.format ?? '')
    const { dots, ...picture } = start(width, height, beginsGrey ? frame.allocationSize({ rect }) : undefined)
    if (beginsGrey) await frame.copyTo(dots, { rect })
    else copyDrawn(frame, picture, dots)
    return picture
  } finally {
    frame.close()
  }
}

/** For photos, and where a camera's pictures can't be copied: slower by far. */
function copyDrawn(frame: VideoFrame, { width, height }: GreyPicture, dots: Uint8Array) {
  const paper = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })
  paper?.drawImage(frame, (width - frame.displayWidth) / 2, (height - frame.displayHeight) / 2)
  const colours = paper?.getImageData(0, 0, width, height).data
  for (let at = 0; at < width * height; at++) dots[at] = colours?.[at * 4 + 1] ?? 0
}
