import { writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { encode } from 'uqr'

/** Films a code as a camera would see it, one picture over and over, for Chromium's flag of a recorded camera. */
export function film(text: string): string {
  const [width, height, dot] = [480, 864, 6]
  const { data, size } = encode(text, { border: 3 })
  const [left, top] = [(width - size * dot) >> 1, (height - size * dot) >> 1]
  const grey = Buffer.alloc(width * height, 110)
  for (let y = 0; y < size * dot; y++)
    for (let x = 0; x < size * dot; x++)
      grey[(top + y) * width + left + x] = data[Math.floor(y / dot)]?.[Math.floor(x / dot)] ? 20 : 235
  const colour = Buffer.alloc((width * height) / 2, 128)
  const path = join(tmpdir(), `${Buffer.from(text).toString('base64url').slice(0, 60)}.y4m`)
  writeFileSync(
    path,
    Buffer.concat([Buffer.from(`YUV4MPEG2 W${width} H${height} F10:1 Ip C420\nFRAME\n`), grey, colour]),
  )
  return path
}
