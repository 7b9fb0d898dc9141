/** More than this many pixels an iPhone doesn't draw at once; its newest cameras take more. */
const mostPixels = 16_000_000

let last: Promise<unknown> = Promise.resolve()

/** How a picture travels: as a JPEG of this quality, in percent, and no longer than so many pixels on either side. */
export interface Compression {
  quality?: number
  longest?: number
}

/**
 * Makes a picture small enough to travel. Pictures take turns, since each one fills much of a phone's memory while it is
 * drawn. What can't be read gives nothing.
 */
export function compressImage(picture: Blob, { quality = 20, longest }: Compression = {}): Promise<Blob | undefined> {
  const turn = last.then(() => asJpeg(picture, quality / 100, longest))
  const done = turn.catch((error) => {
    console.warn('A picture could not be compressed.', error)
    return undefined
  })
  last = done
  return done
}

async function asJpeg(picture: Blob, quality: number, longest = Number.POSITIVE_INFINITY) {
  const drawn = await createImageBitmap(picture)
  const { width, height } = drawn
  const scale = Math.min(1, longest / Math.max(width, height), Math.sqrt(mostPixels / (width * height)))
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width * scale)
  canvas.height = Math.round(height * scale)
  const context = canvas.getContext('2d')
  if (!context) throw new Error('There is nothing to draw on.')
  // A JPEG knows no transparency: what a picture leaves open becomes white paper.
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.imageSmoothingQuality = 'high'
  context.drawImage(drawn, 0, 0, canvas.width, canvas.height)
  drawn.close()
  return new Promise<Blob>((resolve, reject) => {
    canvas.toBlob(
      (jpeg) => (jpeg ? resolve(jpeg) : reject(new Error('The picture is too large.'))),
      'image/jpeg',
      quality,
    )
  })
}
