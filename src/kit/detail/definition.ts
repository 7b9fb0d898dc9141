import type { Component } from 'vue'
import type { AppWindow, Extras, WindowId } from '@/host/windows'
import type { Request } from '@/server/request'
import type { Action, Button } from '../action/action'
import type { Field } from '../card/field'
import type { LineLook } from '../card/looks'
import type { Mark } from '../card/marks'
import type { PictureSlots } from '../pictures/slots'

/** What most servers answer for a document: its master record, and its lines. */
export interface MasterDetail<M, L = never> {
  list: M[]
  item: L[] | null
}

/** A document as it was loaded. */
export interface Loaded<M, Reply = unknown> {
  /** The number that the window was opened with, and whatever else it was. */
  number: string
  extras: Record<string, string>
  master: M
  reply: Reply
}

interface Placed<D> {
  heading?: string
  /** Sections of one tab are shown together. */
  tab?: string
  when?: (doc: D) => boolean
}

/** How lines are found among many. */
export interface LineSearch<L> {
  hint: string
  finds: (line: L, text: string) => boolean
  asks?: undefined
  /** Reads a label and answers what to look for. */
  scan?: (here: AppWindow) => Promise<string | undefined>
}

/** The server finds them: the document loads anew with what was typed in the extra of this name, which `load` gets. */
interface ServerSearch {
  hint: string
  asks: string
  finds?: undefined
  scan?: undefined
}

interface Lines<L> extends Omit<LineLook<L>, 'card'> {
  /** An icon stands in the upper corner of the line, a word alone at its foot. */
  buttons?: Button<L>[]
  search?: LineSearch<L> | ServerSearch
  /** Stands there when there are no lines, or the search finds none. */
  none?: string
}

// biome-ignore lint/suspicious/noExplicitAny: each section has rows of its own type
export type AnyLine = any
/** Rows under the master, such as a document's lines. */
export interface LineSection<D, Reply> extends Placed<D> {
  rows: (reply: Reply) => AnyLine[] | null | undefined
  look: Lines<AnyLine> & Pick<LineLook<AnyLine>, 'card'>
}

/** What the screen shows in its own way, or loads by itself: the component gets `doc` and `ground`. */
export interface OwnSection<D> extends Placed<D> {
  component: Component
}

export type Section<D, Reply> = LineSection<D, Reply> | OwnSection<D>

/** The fields are typed by the rows that `rows` takes out of the reply. */
export const section = <Reply, L, D = unknown>(
  rows: (reply: Reply) => L[] | null | undefined,
  card: LineLook<L>['card'],
  { heading, tab, when, ...look }: Placed<D> & Lines<L> = {},
): LineSection<D, Reply> => ({ heading, tab, when, rows, look: { ...look, card } })

/** A state of the document and what a tap does about it; the state as loaded decides in which direction. */
export interface Toggle<M, D> extends Mark<M> {
  does: Action<D>
  /** Undoes it, or only says that it is done. */
  undoes: Action<D>
}

/** Facts on a sheet of their own, or a text that is to be read. */
export interface FactSheet<M, D> {
  heading: string
  when?: (doc: D) => boolean
  fields?: Field<M>[]
  text?: (master: M) => string
  /** What a decision hangs on: it stands below the others, and larger. */
  decisive?: Field<M>[]
  /** An icon beside the heading, such as the way to change them. */
  button?: Button<D>
}

export interface Approval {
  /** The right that shows the button, and the form that it belongs to. */
  shownBy: string
  form: string
  /** The kind of document, as the approval flows call it. */
  kind: string
  guard?: number
}

/** The names of the extras that windows are opened with. */
type ExtraName = { [Id in WindowId]: Extract<keyof Extras<Id>, string> }[WindowId]

export interface DetailDefinition<M, Reply = MasterDetail<M>> {
  /** Some are called by their record, once it is there. */
  title: string | ((master?: M) => string)
  /** The extra that brings the document's number, or where it lies in a record that the window was opened with. */
  number: ExtraName | ((extras: never) => string)
  load: (number: string, extras: Record<string, string>) => Request
  /** Where the master lies in the reply: first in its `list` when not given. */
  master?: (reply: Reply) => M | null | undefined
  /** What stands there when the reply has none. */
  none?: string
  /** Stays in sight below the title, such as whom the record is about. */
  strip?: Component
  /**
   * The number leads; up to three sums stand large below it. A component is a sheet of its own above the facts, such as a
   * product's picture: it gets `doc` and `ground`.
   */
  lead: Field<M> | Component
  sums?: Field<M>[]
  /** Some servers name a record's fields themselves. */
  fields: Field<M>[] | ((master: M) => Field<M>[])
  sheets?: FactSheet<M, Loaded<M, Reply>>[]
  pictures?: PictureSlots<Loaded<M, Reply>>
  sections?: Section<Loaded<M, Reply>, Reply>[]
  toggles?: Toggle<M, Loaded<M, Reply>>[]
  /** Other steps, outlined beside the main one. */
  buttons?: Button<Loaded<M, Reply>>[]
  /** The step that the person came for. */
  main?: Button<Loaded<M, Reply>>
  /** What is needed less often, behind 更多 at the start of the bar. */
  more?: Button<Loaded<M, Reply>>[]
  /** Icons in the title bar. */
  titleButtons?: Button<Loaded<M, Reply>>[]
  approval?: Approval
  /** What else happens when the window is left; the list that opened it loads anew when not given. */
  leaving?: (here: AppWindow) => void
}
