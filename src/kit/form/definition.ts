import type { AppWindow } from '@/host/windows'
import type { Request } from '@/server/request'
import type { Field, Key } from '../card/field'
import type { Lookup } from '../lookup/lookup'
import type { FieldChooser, LineChooser } from './chooser'

/** The fields of a record that hold text. */
export type TextKey<F> = { [K in Key<F>]-?: string extends F[K] ? K : never }[Key<F>]

interface Labelled {
  label: string
  /** Stands in the field while it is empty. */
  hint?: string
  required?: true
}

export interface TextRow<F> extends Labelled {
  /** An area takes several lines; digits take nothing else. */
  as: 'text' | 'area' | 'digits'
  key: TextKey<F>
}

export interface MoneyRow<F> extends Labelled {
  as: 'money'
  key: TextKey<F>
  /** An amount that is worked out from others can't be typed. */
  fixed?: (form: F) => boolean
}

export interface DateRow<F> extends Labelled {
  as: 'date'
  key: TextKey<F>
}

export interface OptionRow<F> extends Labelled {
  as: 'option'
  key: TextKey<F>
  /** The words to choose from, or who knows them. */
  from: string[] | Lookup<never>
  /** The code that belongs to the shown name: one never stays without the other. */
  code?: TextKey<F>
  /** For how long a second tap is held off, where it is. */
  guard?: number
}

export interface SheetRow<F> extends Labelled {
  as: 'sheet'
  key: TextKey<F>
  from: FieldChooser<never, F>
  /** Stands in the label's place and is chosen as well, such as the kind of an order. */
  kind?: { key: TextKey<F>; from: string[] }
}

export interface ShownRow<F> extends Labelled {
  as: 'shown'
  key: Key<F>
}

export type Row<F> = TextRow<F> | MoneyRow<F> | DateRow<F> | OptionRow<F> | SheetRow<F> | ShownRow<F>

/** The lines below a form, such as a document has. */
export interface Lines<F, L> {
  heading: string
  /** The first field leads the card. */
  card: Field<L>[]
  /** Where new lines come from. */
  sources: { text: string; from: LineChooser<never, F, L> }[]
  editor: { title: string; rows: Row<L>[] }
  /** What follows for the form from a line that was edited, or deleted. */
  edited?: (lines: L[], form: F) => Partial<F>
  deleted?: (lines: L[], form: F) => Partial<F>
}

/** Rows on one sheet, under a heading where they have one in common. */
export type Group<F> = Row<F>[] | { heading: string; rows: Row<F>[] }

/** A form as it stands. */
export interface Filled<F, L> {
  form: F
  lines: L[]
  /** It makes a new record; otherwise it changes one. */
  adds: boolean
}

export interface FormDefinition<F, Extras = Record<never, never>, L = never> {
  title: (adds: boolean) => string
  adds: (extras: Extras) => boolean
  /** What has to be read before the form can be filled in, and saved. */
  load?: (extras: Extras) => Request | undefined
  /** What stands there at the start; `loaded` is what was read. */
  start: (extras: Extras, loaded: unknown) => { form: F; lines?: L[] }
  rows: Group<F>[]
  lines?: Lines<F, L>
  /** Each may refuse the save with a word; the first that does ends it. */
  checks?: ((filled: Filled<F, L>) => string | false | undefined)[]
  save: (filled: Filled<F, L>) => Request
  /** The word on the button that saves; "确定" when not given. */
  saves?: string
  /** What a save says that didn't reach the server. */
  lost?: string
  /** The form is left open after a save. */
  stays?: true
  /** Tells other windows of the save, once the form has closed. */
  tells: (filled: Filled<F, L>, opener?: AppWindow) => void
  /** Back asks first, until something has been saved. */
  asksBeforeLeaving?: true
}

/** Records as the texts that requests carry. */
export const asJson = (records: Record<string, object>) =>
  Object.fromEntries(Object.entries(records).map(([name, record]) => [name, JSON.stringify(record)]))

/** A form's texts taken from a stored record, each from the field of the same name; what it lacks stays as it is. */
export function filledFrom<F extends object>(blank: F, stored: object): F {
  const record = stored as Record<string, unknown>
  const texts = Object.entries(blank).filter(([key, value]) => typeof value === 'string' && key in record)
  return { ...blank, ...Object.fromEntries(texts.map(([key]) => [key, String(record[key] ?? '')])) }
}
