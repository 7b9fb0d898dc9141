import { writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { encode } from 'uqr'

const [width, height, dot] = [480, 864, 6]

/**
 * Films codes as a camera would see them, a second each and over and over, for Chromium's flag of a recorded camera.
 * Answers where the film lies.
 */
export function film(...texts: string[]): string {
  const path = join(tmpdir(), `${Buffer.from(texts.join()).toString('base64url').slice(0, 60)}${texts.length}.y4m`)
  const start = Buffer.from(`YUV4MPEG2 W${width} H${height} F${texts.length > 1 ? 1 : 10}:1 Ip C420\n`)
  writeFileSync(path, Buffer.concat([start, ...texts.flatMap(pictureOf)]))
  return path
}

function pictureOf(text: string): Buffer[] {
  const { data, size } = encode(text, { border: 3 })
  const [left, top] = [(width - size * dot) >> 1, (height - size * dot) >> 1]
  const grey = Buffer.alloc(width * height, 110)
  for (let y = 0; y < size * dot; y++)
    for (let x = 0; x < size * dot; x++)
      grey[(top + y) * width + left + x] = data[Math.floor(y / dot)]?.[Math.floor(x / dot)] ? 20 : 235
  const colour = Buffer.alloc((width * height) / 2, 128)
  return [Buffer.from('FRAME\n'), grey, colour]
}
