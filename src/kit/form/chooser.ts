import type { AppWindow } from '@/host/windows'
import type { Request } from '@/server/request'
import type { Field, Key } from '../card/field'
import type { Fills } from './definition'

/** A sheet over a form with rows to choose from. */
export interface Chooser<R, F> {
  request: (form: F, search: string) => Request
  /** Where the rows lie in the reply; its `list` when not given. */
  rows?: (reply: never) => R[] | null | undefined
  /** The first field leads the card. */
  card: Field<R>[]
  picture?: (row: R) => string
  /** No hint, no search. */
  searchHint?: string
  /** Names the sheet where it has no search. */
  title?: string
  /** The fields that are searched on the phone; without them the server is asked again. */
  searches?: Key<R>[]
  /** What is searched for as the sheet opens. */
  search?: (form: F) => string
  /** Rows that are marked as the sheet opens. */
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
        /** The row that was tapped last counts, even when a second tap has taken its mark away. */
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
