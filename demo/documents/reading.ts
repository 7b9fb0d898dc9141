import type { Business } from '../business/business.ts'
import type { Staff } from '../business/staff.ts'
import { declare, type Endpoint, Misuse, ok, refused } from '../http/endpoints.ts'
import { pageOf } from '../http/pages.ts'
import type { DocumentKind } from './kind.ts'

export const numberOf = <T extends object>(kind: DocumentKind<T>, row: T) => String(row[kind.key])

export const find = <T extends object>(
  kind: DocumentKind<T>,
  business: Business,
  number: string | undefined,
  by: keyof T & string = kind.key,
) => business.all(kind.rows).find((row) => String(row[by]) === number)

export const unknownNumber = (title: string, number: string | undefined) => refused(`${title}[${number}]不存在！`)

function masterOf<T extends object>(kind: DocumentKind<T>, row: T, business: Business) {
  const fields = Object.entries(row).filter(([, value]) => !Array.isArray(value))
  return { ...Object.fromEntries(fields), ...kind.derives?.(row, business) }
}

export function listEndpoint<T extends object>(kind: DocumentKind<T>, business: Business): Endpoint[] {
  const { list } = kind
  if (!list) return []
  const [search, page, size] = list.names ?? ['strQuery', 'pageIndex', 'pageSize']
  const filters = Object.entries(list.filters ?? {})

  const matching = (fields: Record<string, string>, me: Staff): T[] => {
    const text = (fields[search] ?? '').toLowerCase()
    const rules = filters.map(([name, filter]) => {
      const value = fields[name] ?? ''
      if (typeof filter === 'function') return (row: T) => filter(row, value, me, business)
      const rule = filter[value]
      if (!rule) throw new Misuse(`${name} is "${value}"; there are ${Object.keys(filter).join(', ')}`)
      return rule
    })
    return business
      .all(kind.rows)
      .filter((row) => rules.every((passes) => passes(row)))
      .filter((row) => !text || list.searches.some((field) => String(row[field]).toLowerCase().includes(text)))
  }

  const parameters = [search, page, size, ...filters.map(([name]) => name)]
  return [
    declare(list.methods ?? ['POST'], list.path, parameters, (fields, me) => {
      const rows = matching(fields, me)
      const counts = Object.entries(list.counts ?? {}).map(([name, set]) => [
        name,
        matching({ ...fields, ...set }, me).length,
      ])
      return ok({
        list: pageOf(rows, fields[page], fields[size]).map((row) => ({
          ...masterOf(kind, row, business),
          ...list.derives?.(row, business),
        })),
        total: rows.length,
        ...Object.fromEntries(counts),
      })
    }),
  ]
}

export function detailEndpoint<T extends object>(kind: DocumentKind<T>, business: Business): Endpoint[] {
  const { detail } = kind
  if (!detail) return []
  return [
    declare(detail.methods ?? ['GET'], detail.path, [detail.by, ...(detail.sends ?? [])], (fields) => {
      const row = find(kind, business, fields[detail.by])
      if (!row && detail.unknownIsEmpty) return ok({ [detail.masterAt ?? 'list']: [] })
      if (!row) return unknownNumber(kind.title, fields[detail.by])
      const lines = Object.entries(row).filter(([, value]) => Array.isArray(value))
      return ok({
        ...Object.fromEntries(lines),
        [detail.masterAt ?? 'list']: [masterOf(kind, row, business)],
        ...detail.beside?.(row, business),
      })
    }),
  ]
}
