import type { Component } from 'vue'
import type { Extras, WindowId } from '@/host/windows'
import type { Request } from '@/server/request'
import type { Action } from '../action/action'
import type { Field } from '../card/field'
import type { LineLook } from '../card/looks'
import type { Mark } from '../card/marks'
import type { PictureSlots } from '../pictures/slots'

/** What most servers answer for a document: its master record, and its lines. */
export interface MasterDetail<M, L = never> {
  list: M[]
  item: L[]
}

/** A document as it was loaded. */
export interface Loaded<M, Reply = unknown> {
  /** The number that the window was opened with. */
  number: string
  master: M
  reply: Reply
}

interface Placed {
  heading?: string
  /** Sections of one tab are shown together. */
  tab?: string
}

/** Rows under the master, such as a document's lines. */
export interface Section<Reply> extends Placed {
  rows: (reply: Reply) => unknown[] | undefined
  // biome-ignore lint/suspicious/noExplicitAny: each section has rows of its own type
  look: LineLook<any>
}

/** The fields are typed by the rows that `rows` takes out of the reply. */
export const section = <Reply, L>(
  rows: (reply: Reply) => L[] | undefined,
  card: Field<L>[],
  { heading, tab, ...look }: Placed & Omit<LineLook<L>, 'card'> = {},
): Section<Reply> => ({ heading, tab, rows, look: { ...look, card } })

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

/** The names of the extras that windows are opened with. */
type ExtraName = { [Id in WindowId]: Extract<keyof Extras<Id>, string> }[WindowId]

export interface DetailDefinition<M, Reply = MasterDetail<M>> {
  title: string
  /** The extra that brings the document's number. */
  number: ExtraName
  load: (number: string) => Request
  /** The number leads; up to three sums stand large below it. */
  lead: Field<M>
  sums?: Field<M>[]
  fields: Field<M>[]
  pictures?: PictureSlots<Loaded<M, Reply>>
  sections?: Section<Reply>[]
  toggles?: Toggle<M, Loaded<M, Reply>>[]
  /** The step that the person came for. */
  main?: Button<Loaded<M, Reply>>
  approval?: Approval
}
