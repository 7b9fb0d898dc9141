/*
 * Turns the description of a document kind into the endpoints that list its rows and show one of
 * them, and holds the lookup by number that the saving, toggling and picture code share. A list
 * request is filtered, searched, counted and then cut to a page; a detail request finds one row.
 * Both pass their rows through told, which splits a row into master and lines, but a list sends
 * the masters alone.
 */
import type { Business } from '../business/business.ts'
import type { Staff } from '../business/staff.ts'
import { declare, type Endpoint, Misuse, ok, refused } from '../http/endpoints.ts'
import { pageOf } from '../http/pages.ts'
import type { DocumentKind, List, Shows } from './kind.ts'

export const numberOf = <T extends object>(kind: DocumentKind<T>, row: T) => String(row[kind.key])

/**
 * Compares as text, so a numeric key is found by the text that a request carries. An absent number
 * finds nothing, and of several rows with the same value the first wins.
 */
export const find = <T extends object>(
  kind: DocumentKind<T>,
  business: Business,
  number: string | undefined,
  by: keyof T & string = kind.key,
) => business.all(kind.rows).find((row) => String(row[by]) === number)

export const unknownNumber = (title: string, number: string | undefined) => refused(`${title}[${number}]不存在！`)

/** A document as the server tells it: the master, and its lines by their names. */
function told<T extends object>(row: T, business: Business, me: Staff, shows: Shows<T> | undefined) {
  // The value decides where a field goes: an array belongs to the lines even when it is empty.
  const fields = Object.entries(shows?.(row, business, me) ?? row)
  return {
    master: Object.fromEntries(fields.filter(([, value]) => !Array.isArray(value))),
    lines: Object.fromEntries(fields.filter(([, value]) => Array.isArray(value))),
  }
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
      // A function judges whatever is sent, while a table has one rule for each value it accepts.
      // An absent parameter is looked up as empty text, so a table must have an entry for that if
      // the parameter may be left out.
      const rule = typeof filter === 'function' ? filter : filter[value]
      if (!rule) throw new Misuse(`${name} is "${value}"; there are ${Object.keys(filter).join(', ')}`)
      return (row: T) => rule(row, value, me, business)
    })
    return business
      .all(kind.rows)
      .filter((row) => rules.every((passes) => passes(row)))
      .filter((row) => !text || list.searches.some((search) => textIn(row, search).toLowerCase().includes(text)))
  }

  const parameters = [search, page, size, ...filters.map(([name]) => name)]
  return [
    declare(list.methods ?? ['POST'], list.path, parameters, (fields, me) => {
      const rows = matching(fields, me)
      // Each count repeats the whole matching with its own values laid over the request's, so the
      // search text and the other filters still narrow it.
      const counts = Object.entries(list.counts ?? {}).map(([name, set]) => [
        name,
        matching({ ...fields, ...set }, me).length,
      ])
      // The total is taken before paging. Counts are spread last and win over anything else of the
      // same name.
      return ok({
        list: pageOf(rows, fields[page], fields[size]).map(
          (row) => told(row, business, me, list.shows ?? kind.shows).master,
        ),
        total: rows.length,
        ...list.beside?.(rows, business),
        ...Object.fromEntries(counts),
      })
    }),
  ]
}

const textIn = <T>(row: T, search: List<T>['searches'][number]) =>
  String(typeof search === 'function' ? search(row) : row[search])

export function detailEndpoint<T extends object>(kind: DocumentKind<T>, business: Business): Endpoint[] {
  const { detail } = kind
  if (!detail) return []
  return [
    declare(detail.methods ?? ['GET'], detail.path, [detail.by, ...(detail.sends ?? [])], (fields, me) => {
      const row = find(kind, business, fields[detail.by])
      if (!row && detail.unknownIsEmpty) return ok({ [detail.masterAt ?? 'list']: [] })
      if (!row) return unknownNumber(kind.title, fields[detail.by])
      const { master, lines } = told(row, business, me, kind.shows)
      return ok({
        ...lines,
        [detail.masterAt ?? 'list']: [master],
        ...detail.beside?.(row, business),
      })
    }),
  ]
}
