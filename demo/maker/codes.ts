import { crc32, deflateSync } from 'node:zlib'
import { encode } from 'uqr'
import { type Endpoint, get, Misuse, ok } from '../http/endpoints.ts'

/** The mini-program's pages that staff share. */
const pages = ['ActivitySharing_details', 'CaseSharing_details', 'share_case_details'].map(
  (page) => `pages/work/${page}`,
)

/** The codes of the mini-program. The real ones are round; a phone reads these as well. */
export const endpoints = (): Endpoint[] => [
  get('/user/getAppletQRcode', ['scene', 'page', 'width'], ({ scene, page }) => {
    if (!pages.includes(page)) throw new Misuse(`the mini-program has no page "${page}"`)
    if (!/^a=\w+&b=[\w.]+&c=\w+$/.test(scene)) throw new Misuse(`scene is "${scene}"`)
    return ok(codePicture(`${page}?${scene}`).toString('base64'))
  }),
]

/** How many pixels a square of the code is wide. */
const scale = 8

function codePicture(text: string): Buffer {
  const { data, size } = encode(text, { border: 0 })
  const side = size * scale
  const rows = data.flatMap((squares) => {
    const row = Buffer.from([0, ...squares.flatMap((dark) => Array(scale).fill(dark ? 0 : 255))])
    return Array<Buffer>(scale).fill(row)
  })
  const head = Buffer.alloc(13)
  head.writeUInt32BE(side, 0)
  head.writeUInt32BE(side, 4)
  // Eight bits of grey.
  head[8] = 8
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', head),
    chunk('IDAT', deflateSync(Buffer.concat(rows))),
    chunk('IEND', Buffer.alloc(0)),
  ])
}

function chunk(name: string, content: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(name), content])
  const length = Buffer.alloc(4)
  length.writeUInt32BE(content.length)
  const sum = Buffer.alloc(4)
  sum.writeUInt32BE(crc32(named))
  return Buffer.concat([length, named, sum])
}
