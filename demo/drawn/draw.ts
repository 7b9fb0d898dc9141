import { crc32, deflateSync } from 'node:zlib'

/** A shape by what lies inside it, in hundredths of the picture's width, and its colour as #rrggbb. */
export interface Shape {
  inside: (x: number, y: number) => boolean
  colour: string
}

export const ellipse =
  (atX: number, atY: number, width: number, height = width) =>
  (x: number, y: number) =>
    ((x - atX) / width) ** 2 + ((y - atY) / height) ** 2 <= 1

export const box = (left: number, top: number, right: number, bottom: number) => (x: number, y: number) =>
  x >= left && x <= right && y >= top && y <= bottom

/** What lies between the corners of a polygon. */
export const polygon = (corners: [x: number, y: number][]) => (x: number, y: number) =>
  corners.reduce((within, [toX, toY], at) => {
    const [fromX, fromY] = corners.at(at - 1) as [number, number]
    const crosses = toY > y !== fromY > y && x < ((fromX - toX) * (y - toY)) / (fromY - toY) + toX
    return crosses ? !within : within
  }, false)

const channels = (colour: string) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16))

/** Draws shapes over each other, the last one on top, as a PNG; what none covers is clear. Edges are smoothed. */
export function drawn(width: number, height: number, shapes: Shape[]): Buffer {
  const fine = 3
  const layers = shapes.map(({ inside, colour }) => ({ inside, colour: channels(colour) })).reverse()
  const rows = Buffer.alloc(height * (1 + width * 4))
  for (let row = 0; row < height; row++)
    for (let column = 0; column < width; column++) {
      const sum = [0, 0, 0]
      let covered = 0
      for (let part = 0; part < fine * fine; part++) {
        const x = ((column + ((part % fine) + 0.5) / fine) * 100) / width
        const y = ((row + (Math.floor(part / fine) + 0.5) / fine) * 100) / width
        const top = layers.find(({ inside }) => inside(x, y))
        if (!top) continue
        covered++
        for (const [at, value] of top.colour.entries()) sum[at] = (sum[at] ?? 0) + value
      }
      const at = row * (1 + width * 4) + 1 + column * 4
      for (let channel = 0; channel < 3; channel++)
        rows[at + channel] = covered ? Math.round((sum[channel] ?? 0) / covered) : 0
      rows[at + 3] = Math.round((covered * 255) / fine ** 2)
    }
  const size = Buffer.alloc(13)
  size.writeUInt32BE(width, 0)
  size.writeUInt32BE(height, 4)
  // Eight bits for each of red, green, blue and how much of it covers.
  size.set([8, 6, 0, 0, 0], 8)
  const beginning = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a])
  return Buffer.concat([beginning, chunk('IHDR', size), chunk('IDAT', deflateSync(rows)), chunk('IEND')])
}

function chunk(name: string, content = Buffer.alloc(0)) {
  const body = Buffer.concat([Buffer.from(name), content])
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)]
  length.writeUInt32BE(content.length)
  check.writeUInt32BE(crc32(body))
  return Buffer.concat([length, body, check])
}
