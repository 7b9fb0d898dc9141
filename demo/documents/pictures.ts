import type { Business } from '../business/business.ts'
import { type Endpoint, Misuse, ok, post } from '../http/endpoints.ts'
import type { DocumentKind } from './kind.ts'
import { find, unknownNumber } from './reading.ts'

// biome-ignore lint/suspicious/noExplicitAny: each kind has rows of its own type
type Kinds = DocumentKind<any>[]

/** The endpoints that record an uploaded picture in one of a document's numbered slots. */
export function recordEndpoints(kinds: Kinds, business: Business): Endpoint[] {
  const recording = kinds.flatMap(({ pictures }) => pictures?.record ?? [])
  const paths = new Map(recording.map((record) => [record.path, record.by]))
  return [...paths].map(([path, by]) =>
    post(path, [by, 'strImageNo', 'strImageAddress'], (fields) => {
      for (const kind of kinds) {
        const { record } = kind.pictures ?? {}
        const row = record?.path === path && find(kind, business, fields[by], kind.pictures?.by)
        if (!row) continue
        const slot = record.slots[Number(fields.strImageNo)]
        if (slot === undefined)
          throw new Misuse(`strImageNo is "${fields.strImageNo}"; there are ${Object.keys(record.slots)}`)
        put(row, slot, fields.strImageAddress ?? '')
        return ok(null, '上传成功')
      }
      return unknownNumber('单据', fields[by])
    }),
  )
}

// biome-ignore lint/suspicious/noExplicitAny: each kind has rows of its own type
function put(row: any, slot: string | number, address: string) {
  if (typeof slot === 'string') row[slot] = address
  else row.pictures[slot] = address
}

/** Puts an uploaded picture into the document with this number; false when there is none that takes it. */
export function filePicture(
  kinds: Kinds,
  business: Business,
  number: string,
  address: string,
  place?: { folder: string; no: number },
): boolean {
  for (const kind of kinds) {
    const { bill, folder } = kind.pictures ?? {}
    const slot = place ? (folder?.name === place.folder ? folder.slots[place.no] : undefined) : bill
    const row = slot !== undefined && find(kind, business, number, kind.pictures?.by)
    if (!row) continue
    put(row, slot, address)
    return true
  }
  return false
}
