import type { Action } from '../action/action'
import type { Field, Key } from './field'
import type { Mark } from './marks'

/** How a row of a list looks. */
export interface RecordLook<R> {
  /** The first field leads the card. */
  card: Field<R>[]
  /** Follows the name that leads, such as the number that rings its person. */
  rings?: Field<R>
  /** Amounts in one line, to compare them down the list; the last one leads. */
  sums?: Field<R>[]
  /** The picture of whom the card is about; without one, a disc with the surname stands there. */
  portrait?: Key<R>
  marks?: Mark<R>[]
  /** Stands beside the marks, or, where there are more than two, beside what leads. */
  date?: { label: string; value: Key<R> }
  /** Buttons beside what leads the card, for the rows that have them; more than two are words below a line. */
  rowActions?: { text: string; when?: (row: R) => boolean; does: Action<R> }[]
}

export const actionsOf = <R>({ rowActions = [] }: RecordLook<R>, row: R) =>
  rowActions.filter(({ when }) => when?.(row) ?? true)

/** How a line of a document looks. */
export interface LineLook<L> {
  /** The first field leads. Some servers name the fields of a line themselves. */
  card: Field<L>[] | ((line: L) => Field<L>[])
  /** Its number in the document, in a box before what leads. */
  number?: Key<L>
  /** Made to measure: its name says so. */
  made?: (line: L) => boolean
  /** The address of its picture; a line without one shows that it is missing. */
  picture?: (line: L) => string
  /** Stands below the name, beside the picture where there is one. */
  beside?: Field<L>[]
  /** Figures in one strip; what is red is so only above 0. */
  quantities?: Field<L>[]
  /** Below a hairline, such as what was paid in advance. */
  apart?: Field<L>[]
}
