import type { Component } from 'vue'
import type { Action } from '../action/action'
import type { Field, Key } from './field'
import type { Mark } from './marks'

/** What can be done with a row, by a button on its card, which shows that it waits as long as the action is under way. */
export interface RowAction<R, Sets extends string = string> {
  text: string
  icon?: Component
  look?: 'red' | 'blue'
  /** `filters` are the list's, such as the tab that the row stands in. */
  when?(row: R, filters: Record<Sets, string>): boolean
  does: Action<R>
}

/** How a row of a list looks. */
export interface RecordLook<R, Sets extends string = string> {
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
  rowActions?: RowAction<R, Sets>[]
}

export const actionsOf = <R>({ rowActions = [] }: RecordLook<R>, row: R, filters: Record<string, string> = {}) =>
  rowActions.filter(({ when }) => when?.(row, filters) ?? true)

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
  /** People know the goods by it who have never seen them: it's larger than elsewhere. */
  large?: true
  /** Stands below the name, beside the picture where there is one. */
  beside?: Field<L>[]
  /** Figures in one strip. */
  quantities?: Field<L>[]
  /** Stands large beside what leads: what the line is there for, such as a score. */
  figure?: Field<L>
  /** Below a hairline, such as what was paid in advance. */
  apart?: Field<L>[]
}
