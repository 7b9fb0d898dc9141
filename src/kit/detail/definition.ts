import type { Component } from 'vue'
import type { Request } from '@/server/request'
import type { Action } from '../action/action'
import type { Field } from '../card/field'
import type { LineLook } from '../card/line'
import type { Mark } from '../card/marks'
import type { PictureSlots } from '../pictures/slots'

/** What most servers answer for a document: its master record, and its lines. */
export interface MasterDetail<M, L = never> {
  list: M[]
  item: L[]
}

/** A document as it was loaded. */
export interface Loaded<M, Reply = unknown, Extras = Record<string, string>> {
  master: M
  reply: Reply
  extras: Extras
}

interface Placed {
  heading?: string
  /** Sections of one tab are shown together. */
  tab?: string
  /** The heading stands there even when there are no rows. */
  always?: true
}

/** Rows under the master, such as a document's lines. */
export interface Section<Reply> extends Placed {
  rows: (reply: Reply) => unknown[]
  look: LineLook<never>
}

/** The fields are typed by the rows that `rows` takes out of the reply. */
export function section<Reply, L>(
  rows: (reply: Reply) => L[] | undefined,
  card: Field<L>[],
  { heading, tab, always, ...look }: Placed & Omit<LineLook<L>, 'card'> = {},
): Section<Reply> {
  return { heading, tab, always, rows: (reply) => rows(reply) ?? [], look: { ...look, card } as LineLook<never> }
}

/** A state of the document and what a tap does about it; the state as loaded decides in which direction. */
export interface Toggle<M, D> extends Mark<M> {
  does: Action<D>
  /** Undoes it, or only says that it is done. */
  undoes: Action<D>
}

export interface Button<D> {
  text: string
  icon?: Component
  does: Action<D>
}

export interface Approval {
  /** The right that shows the button, and the form that it belongs to. */
  shownBy: string
  form: string
  /** The kind of document, as the approval flows call it. */
  kind: string
  guard?: number
  /** What is said when the question whether to show the button gets lost. */
  lost?: string
}

export interface DetailDefinition<M, Reply = MasterDetail<M>, Extras = Record<string, string>> {
  title: string
  load: (extras: Extras) => Request
  /** Where the master lies, when it isn't the first row of `list`. */
  master?: (reply: Reply) => M | undefined
  /** The number leads; up to three sums stand large below it. */
  lead: Field<M>
  sums?: Field<M>[]
  fields: Field<M>[]
  pictures?: PictureSlots<Loaded<M, Reply, Extras>>
  sections?: Section<Reply>[]
  toggles?: Toggle<M, Loaded<M, Reply, Extras>>[]
  /** The step that the person came for. */
  main?: Button<Loaded<M, Reply, Extras>>
  approval?: Approval
  /** Leaving tells the window that opened this one to load its list again. */
  tellsOpener?: false
}
