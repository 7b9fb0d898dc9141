import type { AppWindow } from '@/host/windows'
import type { Request } from '@/server/request'
import type { Field, Key } from '../card/field'
import type { Fills } from './definition'

/** A sheet over a form with rows to choose from. */
export interface Chooser<R, F> {
  request: (form: F, search: string) => Request
  /** Where the rows lie in the reply to a search; its `list` when not given. */
  rows?: (reply: never, search: string) => R[] | null | undefined
  /** The first field leads the card. */
  card: Field<R>[]
  picture?: (row: R) => string
  /** No hint, no search. */
  searchHint?: string
  /** Names the sheet where it has no search. */
  title?: string
  /** The fields that are searched on the phone; without them the server is asked again. */
  searches?: Key<R>[]
  /** Rows that stand in the form already: marked as the sheet opens. Of a single choice, the same again changes nothing. */
  marked?: (row: R, form: F) => boolean
  /** Why a row can't be chosen, if it can't. */
  refuses?: (row: R, form: F) => string | false | undefined
  /** Why nothing can be chosen yet, if nothing can: the sheet stays shut. */
  stop?: (form: F) => string | false | undefined
  /** What a refusal says in place of the server's own word. */
  refused?: string
  /** What 确定 says where nothing is marked; the sheet stays. Without it, nothing chosen changes nothing. */
  noneSays?: string
  /** Stands there where there is nothing to choose from. */
  none?: string
  /** For how long a second tap on the way in is held off; a second when not given, 0 where a button did so. */
  guard?: number
}

/**
 * What is chosen fills fields of the form. An answer can take its time, such as when the server is asked for the lines of
 * an order; as long as nothing comes of it, the sheet stays.
 */
export type FieldChooser<R, F> = Chooser<R, F> &
  (
    | {
        fills: (row: R, form: F, here: AppWindow) => Fills<F>
        /** Once a row is chosen, one stays so: a second tap doesn't take its mark away. */
        lastTapCounts?: true
      }
    | { fillsAll: (rows: R[], form: F, here: AppWindow) => Fills<F>; lastTapCounts?: undefined }
  )

/** Several rows are chosen and become a line each, or one that brings many, such as an order those that it has. */
export type LineChooser<R, F, L> = Chooser<R, F> &
  (
    | { becomes: (row: R, form: F) => L }
    /** As long as nothing comes of it, the sheet stays. */
    | { brings: (row: R, form: F, here: AppWindow) => L[] | undefined | Promise<L[] | undefined> }
  )

/** Rows in which one of the fields contains the text as it is written. */
export function matching<R>(rows: R[], keys: Key<R>[], text: string): R[] {
  const wanted = text.trim()
  return rows.filter((row) => keys.some((key) => String(row[key] ?? '').includes(wanted)))
}

/** A server tells the same record anew with each search: it is known by what it says, and equal ones by their order. */
const names = new WeakMap<object, string>()
export function named<R>(rows: R[]): R[] {
  const counts = new Map<string, number>()
  for (const row of rows as object[]) {
    const text = JSON.stringify(row)
    const count = counts.get(text) ?? 0
    counts.set(text, count + 1)
    names.set(row, `${count} ${text}`)
  }
  return rows
}
const nameOf = (row: unknown) => names.get(row as object) ?? ''

/** Rows that are marked on a sheet, by their names. They outlive every search. */
export type Chosen<R> = ReadonlyMap<string, R>
export const isMarked = <R>(chosen: Chosen<R>, row: R) => chosen.has(nameOf(row))
export const marking = <R>(rows: R[]): Chosen<R> => new Map(rows.map((row) => [nameOf(row), row]))

/** A tap marks a row and takes its mark away again; where one has to stay, it goes to the row that was tapped last. */
export function tapped<R>(chosen: Chosen<R>, row: R, how: { several?: boolean; oneStays?: boolean }): Chosen<R> {
  if (!isMarked(chosen, row)) return marking(how.several ? [...chosen.values(), row] : [row])
  if (how.oneStays) return chosen
  return new Map([...chosen].filter(([name]) => name !== nameOf(row)))
}

/** What is left of the marks once other rows are shown: of a single choice nothing that can't be seen. */
export const stillMarked = <R>(chosen: Chosen<R>, shown: R[], several?: boolean): Chosen<R> =>
  several ? chosen : marking(shown.filter((row) => isMarked(chosen, row)))

/** Marks those that the form has already, each as it is first seen: who takes a mark away doesn't find it again. */
export function premarked<R>(chosen: Chosen<R>, seen: Set<string>, found: R[], has: (row: R) => boolean): Chosen<R> {
  const fresh = found.filter((row) => !seen.has(nameOf(row)))
  for (const row of fresh) seen.add(nameOf(row))
  return marking([...chosen.values(), ...fresh.filter(has)])
}

/** The marked rows in the order of the list; those that only an earlier search has found come first. */
export function takenRows<R>(chosen: Chosen<R>, found: R[]): R[] {
  const here = found.filter((row) => isMarked(chosen, row))
  const there = new Set(here.map(nameOf))
  return [...[...chosen].flatMap(([name, row]) => (there.has(name) ? [] : row)), ...here]
}
