import type { Request } from '@/server/request'
import type { Field, Key } from '../card/field'

/** A sheet over a form with rows to choose from. */
export interface Chooser<R, F> {
  request: (form: F, search: string) => Request
  /** The first field leads the card. */
  card: Field<R>[]
  searchHint: string
  /** The fields that are searched on the phone; without them the server is asked again. */
  searches?: Key<R>[]
  /** For how long a second tap on the way in is held off; a second when not given. */
  guard?: number
}

/** One row is chosen and fills fields of the form. */
export interface FieldChooser<R, F> extends Chooser<R, F> {
  fills: (row: R, form: F) => Partial<F>
  /** The row that was tapped last counts, even when a second tap has taken its mark away. */
  lastTapCounts?: true
}

/** Several rows are chosen and become lines. */
export interface LineChooser<R, F, L> extends Chooser<R, F> {
  becomes: (row: R) => L
}

/** Rows in which one of the fields contains the text as it is written. */
export function matching<R>(rows: R[], keys: Key<R>[], text: string): R[] {
  const wanted = text.trim()
  return rows.filter((row) => keys.some((key) => String(row[key] ?? '').includes(wanted)))
}

/** What has been tapped on a sheet. */
export interface Chosen<R> {
  marked: R[]
  last?: R
}
export const nothingChosen: Chosen<never> = { marked: [] }

/** A tap marks a row, and takes its mark away again. */
export function tapped<R>({ marked }: Chosen<R>, row: R, several: boolean): Chosen<R> {
  const others = several ? marked.filter((one) => one !== row) : []
  return { marked: marked.includes(row) ? others : [...others, row], last: row }
}

/** The rows that a sheet answers: marked ones that a search has hidden stay behind. */
export const chosenRows = <R>({ marked }: Chosen<R>, shown: R[]) => shown.filter((row) => marked.includes(row))
