import type { AppWindow } from '@/host/windows'
import type { Request } from '@/server/request'
import type { Action } from '../action/action'
import type { Field, Key } from '../card/field'
import type { Lookup } from '../lookup/lookup'
import type { Attachments, PictureAreas } from '../pictures/attachments'
import type { FieldChooser, LineChooser } from './chooser'

/** The fields of a form that hold text. */
export type TextKey<F> = { [K in Key<F>]-?: string extends F[K] ? K : never }[Key<F>]

interface Labelled<F> {
  label: string
  key: TextKey<F>
  /** Stands in the field while it is empty. */
  hint?: string
  required?: true
}

export interface TypedRow<F> extends Labelled<F> {
  /** An area takes several lines, digits take nothing else, and what is only shown takes nothing. */
  as: 'text' | 'area' | 'digits' | 'shown'
}

export interface MoneyRow<F> extends Labelled<F> {
  as: 'money'
  /** What the form is filled in for: it stands large. */
  leads?: true
  /** An amount that is worked out from others can't be typed. */
  fixed?: (form: F) => boolean
}

interface DateRow<F> extends Labelled<F> {
  as: 'date'
}

interface OptionRow<F> extends Labelled<F> {
  as: 'option'
  /** The words to choose from, or who knows them. */
  from: string[] | Lookup<never>
  /** The code that belongs to the shown name: one never stays without the other. */
  code?: TextKey<F>
  /** For how long a second tap is held off, where it is. */
  guard?: number
}

interface SheetRow<F> extends Labelled<F> {
  as: 'sheet'
  from: FieldChooser<never, F>
  /** Stands in the label's place and is chosen as well, such as the kind of an order. */
  kind?: { key: TextKey<F>; from: string[] }
}

export type ChosenRow<F> = DateRow<F> | OptionRow<F> | SheetRow<F>
export type Row<F> = TypedRow<F> | MoneyRow<F> | ChosenRow<F>

/** Rows on one sheet, under a heading where they have one in common. */
export type Group<F> = Row<F>[] | { heading: string; rows: Row<F>[] }

/** Lines below a form, such as a document has. */
export interface LinesOf<F, L> {
  /** The field of the form that holds them. */
  key: Key<F>
  heading: string
  /** The first field leads the card. */
  card: Field<L>[]
  /** Where new lines come from. */
  sources: { text: string; from: LineChooser<never, F, L> }[]
  editor: { title: string; rows: Row<L>[] }
  /** What follows for the form once a line has been edited, or deleted. */
  edited?: (form: F) => Partial<F>
  deleted?: (form: F) => Partial<F>
}
/** Every field of a form that holds records can have its lines. */
type Lines<F> = {
  [K in Key<F>]-?: F[K] extends (infer L extends object)[] ? LinesOf<F, L> & { key: K } : never
}[Key<F>]

/** A form as it stands. */
export interface Filled<F> {
  form: F
  /** It makes a new record; otherwise it changes one. */
  adds: boolean
  attachments: Attachments
}

export interface FormDefinition<F, Extras = Record<never, never>, Loaded = undefined> {
  title: (adds: boolean) => string
  /** A form makes new records, unless this says otherwise. */
  adds?: (extras: Extras) => boolean
  /** What has to be read before the form can be filled in, and saved. */
  load?: (extras: Extras) => Request | undefined
  /** What stands there at the start. */
  start: (extras: Extras, loaded?: Loaded) => F
  rows: Group<F>[]
  lines?: Lines<F>[]
  /** They go up before the record. The field of an area's name holds the addresses, joined by "|". */
  pictures?: PictureAreas<TextKey<F>>
  /** What has to hold before anything is sent. */
  checks?: Action<Filled<F>>
  save: (filled: Filled<F>) => Request
  /** The word on the button that saves, which then stands alone; "确定" beside "取消" when not given. */
  saves?: string
  /** The same in the title bar, in reach while a keyboard hides the foot of the page. */
  savesAbove?: string
  /** What a save says that didn't reach the server. */
  lost?: string
  /** The form is left open after a save. */
  stays?: true
  /** Tells other windows of the save, once the form has closed. */
  tells?: (filled: Filled<F>, opener?: AppWindow) => void
  /** Back asks first, until something has been saved. */
  asksBeforeLeaving?: true
}

/** A form to the engine, which knows its fields only by what the definition says of them. */
export type AnyForm = Record<string, unknown>

/** Records as the texts that requests carry. */
export const asJson = (records: Record<string, object>) =>
  Object.fromEntries(Object.entries(records).map(([name, record]) => [name, JSON.stringify(record)]))

/** Fields of a stored record as a form holds them: as texts, and empty where the record has nothing. */
export const textsOf = <R, K extends Key<R>>(record: R, keys: K[]) =>
  Object.fromEntries(keys.map((key) => [key, String(record[key] ?? '')])) as Record<K, string>
