/** More than this many pixels an iPhone doesn't draw at once; its newest cameras take more. */
const mostPixels = 16_000_000

let last: Promise<unknown> = Promise.resolve()

/**
 * Makes a picture small enough to travel: a JPEG of the given quality, in percent. Pictures take turns, since each one
 * fills much of a phone's memory while it is drawn. What can't be read gives nothing.
 */
export function compressImage(picture: Blob, quality = 20): Promise<Blob | undefined> {
  const turn = last.then(() => asJpeg(picture, quality / 100))
  const done = turn.catch((error) => {
    console.warn('A picture could not be compressed.', error)
    return undefined
  })
  last = done
  return done
}

async function asJpeg(picture: Blob, quality: number) {
  const drawn = await createImageBitmap(picture)
  const scale = Math.min(1, Math.sqrt(mostPixels / (drawn.width * drawn.height)))
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(drawn.width * scale)
  canvas.height = Math.round(drawn.height * scale)
  const context = canvas.getContext('2d')
  if (!context) throw new Error('There is nothing to draw on.')
  // A JPEG knows no transparency: what a picture leaves open becomes white paper.
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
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
