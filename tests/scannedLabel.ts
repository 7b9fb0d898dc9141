import { createHash } from 'node:crypto'
import { existsSync, renameSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { encode } from 'uqr'

const [width, height, dot] = [480, 864, 6]
/** How many pictures show the same code: 30 of them take a second. */
const each = 6

/**
 * Films codes as a camera would see them, five a second and over and over, for Chromium's flag of a recorded camera; an
 * empty text is a moment without one. Answers where the film lies.
 */
export function film(...texts: string[]): string {
  const path = join(tmpdir(), `${createHash('sha256').update(JSON.stringify(texts)).digest('hex')}.y4m`)
  if (existsSync(path)) return path
  const start = Buffer.from(`YUV4MPEG2 W${width} H${height} F30:1 Ip C420\n`)
  const pictures = texts.flatMap((text) => Array<Buffer>(each).fill(pictureOf(text)))
  // A browser that runs beside this one may be watching the film already: it appears there whole.
  const draft = `${path}.${process.pid}`
  writeFileSync(draft, Buffer.concat([start, ...pictures]))
  renameSync(draft, path)
  return path
}

function pictureOf(text: string) {
  const { data, size } = text ? encode(text, { border: 3 }) : { data: [], size: 0 }
  const [left, top] = [(width - size * dot) >> 1, (height - size * dot) >> 1]
  const grey = Buffer.alloc(width * height, 110)
  for (let y = 0; y < size * dot; y++)
    for (let x = 0; x < size * dot; x++)
      grey[(top + y) * width + left + x] = data[Math.floor(y / dot)]?.[Math.floor(x / dot)] ? 20 : 235
  const colour = Buffer.alloc((width * height) / 2, 128)
  return Buffer.concat([Buffer.from('FRAME\n'), grey, colour])
}
