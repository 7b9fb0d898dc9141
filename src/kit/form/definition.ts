import type { Component } from 'vue'
import type { Choice } from '@/host/dialogs'
import type { AppWindow, Opening, WindowEvents } from '@/host/windows'
import type { lostAs, Refusal, Request } from '@/server/request'
import type { Action } from '../action/action'
import type { Field, Key } from '../card/field'
import type { LineSearch } from '../detail/definition'
import type { Lookup } from '../lookup/lookup'
import type { Attachments, PictureAreas } from '../pictures/attachments'
import { textOf } from '../values'
import type { FieldChooser, LineChooser } from './chooser'

/** The fields of a form that hold text. */
export type TextKey<F> = { [K in Key<F>]-?: string extends F[K] ? K : never }[Key<F>]
/** Those that hold one of a few words. */
type WordKey<F> = { [K in Key<F>]-?: F[K] extends string ? K : never }[Key<F>]
/** The fields of a form that are on or off. */
type FlagKey<F> = { [K in Key<F>]-?: F[K] extends boolean ? K : never }[Key<F>]

/** What a choice, a button or another window fills in; nothing where it was left. */
export type Fills<F> = Partial<F> | undefined | Promise<Partial<F> | undefined>

interface Labelled<F> {
  label: string
  key: TextKey<F>
  /** Stands in the field while it is empty. */
  hint?: string
  /** Small print above the row. */
  note?: string
  required?: true
  /** Its value is short: two such rows in succession share a line. */
  half?: true
  /** Without it the row isn't shown; its field is sent all the same. */
  when?: (form: F, attachments?: Attachments) => boolean
  /** Shown, and not to be changed. */
  fixed?: (form: F) => boolean
  /** At the end of the row, such as one that looks up what was typed. */
  button?: RowButton<F>
}

export interface RowButton<F> {
  text: string
  /** Stands in place of the text, which then names it. */
  icon?: Component
  when?: (form: F) => boolean
  does: (form: F, here: AppWindow) => Fills<F>
}

export interface TypedRow<F> extends Labelled<F> {
  /**
   * An area takes several lines, digits and numbers (which have decimals) take nothing else, and what is only shown takes
   * nothing. A phone number is a text, typed on the keys of a telephone.
   */
  as: 'text' | 'area' | 'digits' | 'number' | 'phone' | 'shown'
  /** A long text is shown whole, on several lines, though it takes no line breaks. */
  wraps?: true
  /** How many characters it takes. */
  most?: number
  /** Follows the value, such as "分钟". */
  unit?: string
  /** What is typed stands there as dots, such as a password. */
  masked?: true
  /** What the form is about: it stands large. */
  leads?: true
  /** Further short fields in the same line, such as the rooms of a flat. The line is there as long as one of them is. */
  and?: TypedRow<F>[]
}

export interface MoneyRow<F> extends Labelled<F> {
  /** Counts are whole numbers, three to a line. */
  as: 'money' | 'count'
  /** What the form is filled in for: it stands large. */
  leads?: true
  /** Small print below the label, such as how much of the whole the amount is. */
  below?: Field<F>
  /** Takes amounts below zero. */
  signed?: true
  /** Two when not given. */
  decimals?: number
  /** Follows the value, such as "元". */
  unit?: string
  /** Money that comes in or is still due. */
  look?: 'red'
  /** Three to a line, as counts are. */
  narrow?: true
}

interface DateRow<F> extends Labelled<F> {
  /** A day, a month, or a day with its time to the minute. */
  as: 'date' | 'month' | 'minute'
  /** Names the calendar, where the label doesn't. */
  title?: string
  /** Why no day can be chosen, if none can. */
  stop?: (form: F) => string | false | undefined
}

type Options = string[] | Choice[] | Lookup<never>

interface OptionRow<F> extends Omit<Labelled<F>, 'key'> {
  as: 'option'
  key: TextKey<F> | WordKey<F>
  /** The words to choose from, or who knows them; a word alone says why nothing can be chosen yet. */
  from: Options | ((form: F) => Options | string)
  /** The code that belongs to the shown name: one never stays without the other. */
  code?: TextKey<F>
  /** What is asked before another value takes the place of this one, where something goes with it. */
  confirms?: (form: F) => string | false | undefined
  /** What else follows from the choice; `row` is the server's. Until it is known, nothing else can be tapped. */
  fills?: (row: never, form: F) => Fills<F>
  /** Up to three fixed words stand open in the row. */
  open?: true
  /** For how long a second tap is held off, where it is. */
  guard?: number
}

interface SheetRow<F> extends Labelled<F> {
  as: 'sheet'
  // biome-ignore lint/suspicious/noExplicitAny: each sheet has rows of its own type
  from: FieldChooser<any, F>
  /** Stands in the label's place and is chosen as well, such as the kind of an order. */
  kind?: { key: TextKey<F>; from: string[] }
}

/** A row whose tap asks in a way of its own. */
interface AskedRow<F> extends Labelled<F> {
  as: 'asked'
  asks: (form: F, here: AppWindow) => Fills<F>
}

export interface SwitchRow<F> extends Omit<Labelled<F>, 'key'> {
  as: 'switch'
  key: FlagKey<F>
}

/** The one picture of an area, such as a customer's portrait, as a row of the form. */
interface PortraitRow<F> extends Labelled<F> {
  as: 'portrait'
}

/** An area of pictures in its own place among the rows, such as below the text that it belongs to. */
interface PicturesRow<F> extends Labelled<F> {
  as: 'pictures'
}

/** A row that no other kind can be: the component gets `row` and `form`, and emits `fill`. */
interface OwnRow<F> extends Labelled<F> {
  as: 'own'
  component: Component
}

export type ChosenRow<F> = DateRow<F> | OptionRow<F> | SheetRow<F> | AskedRow<F>
/** Rows that hold pictures: their key is the area's. */
export type PictureRow<F> = PortraitRow<F> | PicturesRow<F>
export type Row<F> = TypedRow<F> | MoneyRow<F> | ChosenRow<F> | SwitchRow<F> | PictureRow<F> | OwnRow<F>

/** Rows on one sheet. One of which all rows are hidden isn't there. */
export interface Sheet<F> {
  heading?: string
  /** What is only read, in small print: in the heading's place, or alone on the sheet. */
  facts?: Field<F>[]
  /** At the other end of that line: turns the rows into others, such as those of a new customer. */
  turns?: Pick<SwitchRow<F>, 'key' | 'label' | 'when'>
  /** Sheets and lines of one tab are shown together; the tabs stay in sight. */
  tab?: string
  rows: Row<F>[]
  /** What is worked out from the rows: it stays in sight while they are filled in. */
  sums?: Field<F>[]
}
/**
 * Rows, a component of the screen's own that gets `form` and emits `fill`, or the place of the lines or the pictures: by
 * themselves these end a form, pictures only unless its rows are a function of it.
 */
export type Group<F> = Row<F>[] | Sheet<F> | { component: Component } | 'lines' | 'pictures'

/** A line, and the form that it stands in. */
export interface Lined<F, L> {
  line: L
  form: F
}

interface Source<F> {
  text: string
  when?: (form: F) => boolean
  /** Beside the lines' heading, which then stays in sight; otherwise it follows the last line. Several share a line. */
  inHeading?: true
}
interface SheetSource<F, L> extends Source<F> {
  /** Rows that become lines, or that fill the form: its lines, and whatever else follows from the choice. */
  // biome-ignore lint/suspicious/noExplicitAny: each sheet has rows of its own type
  from: LineChooser<any, F, L> | FieldChooser<any, F>
}
export type WindowSource<F, L> = Source<F> & {
  /** In the title bar, in reach however many lines there are. */
  inTitle?: true
  /** What has to hold before the window opens. */
  first?: Action<F>
  opens: (form: F) => Opening
} & (
    | { takes: (chosen: never, form: F) => L[] }
    /** Fills the form: its lines, and whatever else follows from what was chosen. */
    | { fills: (chosen: never, form: F) => Partial<F> }
  ) &
  (
    | { by: string }
    /** The window answers with an event and not with a call. */
    | { hears: keyof WindowEvents & string }
  )
/** A few fields of a line, filled in on a sheet from below. */
export interface TypedLine<L> {
  title: string
  rows: Row<L>[]
  /** Why the line can't be taken so, if it can't: the sheet stays. */
  refuses?: (line: L) => string | false | undefined
}
interface TypedSource<F, L> extends Source<F>, TypedLine<L> {
  /** The line before anything is filled in. */
  start: (form: F) => L
}
/**
 * Lines come from a sheet over the form, from a window that calls `by` in the form's with what was chosen, or they are
 * typed in one by one.
 */
export type LineSource<F, L> = SheetSource<F, L> | WindowSource<F, L> | TypedSource<F, L>

/**
 * A line is changed in a sheet from below, or in a window that calls `by` in the form's with what became of it: `takes`
 * answers the line that stands in its place.
 */
export type LineEditing<F, L> = {
  /** Lines that can be changed; all of them when not given. */
  when?: (line: L, form: F) => boolean
} & (
  | TypedLine<L>
  | { opens: (line: L, form: F) => Opening; by: string; takes: (changed: never, line: L, form: F) => L }
)

/** Fills fields of a line with what is chosen on a sheet. */
export interface LineButton<F, L> {
  text: string
  // biome-ignore lint/suspicious/noExplicitAny: each sheet has rows of its own type
  from: FieldChooser<any, L>
  /** What follows for the form, where it isn't what `edited` says. */
  follows?: (form: F) => Partial<F>
}

/** Lines below a form, such as a document has. */
export interface LinesOf<F, L> {
  /** The field of the form that holds them. */
  key: Key<F>
  /** The tab names the lines as well: they need no heading then. */
  heading?: string
  /** At the end of the heading's line: what the lines come to. */
  sums?: Field<F>[]
  /** Lines of one tab are shown together. */
  tab?: string
  /**
   * The first field leads the card. Or a component shows the line, such as an order's goods: it gets `line`, and what can
   * be done with the line in its slot `control`.
   */
  card: Field<L>[] | Component
  picture?: (line: L) => string
  /** Figures in one strip below what leads. */
  quantities?: Field<L>[]
  /** Below a hairline, such as what was paid in advance. */
  apart?: Field<L>[]
  /** Stands large at the foot of the card, beside what can be done with the line. */
  amount?: Field<L>
  /** Changed on the card itself, one up or down at a time or typed. A limit below zero is none. */
  quantity?: { key: Key<L>; typed?: true; least?: number; most?: (line: L) => number }
  /**
   * Fields that are filled in on the card itself, such as a line's warehouse, its batch and a remark. One that leads, such
   * as a score, stands beside what leads the card.
   */
  rows?: Row<L>[]
  /** How a line is found among many. Those that a search hides are saved all the same. */
  search?: Required<Pick<LineSearch<L>, 'hint' | 'finds'>> & Pick<LineSearch<L>, 'scan'>
  /** Where new lines come from. */
  sources?: LineSource<F, L>[]
  editor?: LineEditing<F, L>
  buttons?: LineButton<F, L>[]
  /** What has to hold before a line may be changed, or deleted. Lines that stay, such as what a check goes by, say false. */
  mayEdit?: Action<Lined<F, L>>
  mayDelete?: Action<Lined<F, L>> | false
  /** What follows for the form once lines were added, a line was changed, or one deleted. */
  added?: (form: F) => Partial<F>
  edited?: (form: F) => Partial<F>
  deleted?: (form: F) => Partial<F>
  /** Stands there while there are none, or the search finds none. */
  none?: string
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
/** The same with what the server answered to the save. */
export interface Saved<F> extends Filled<F> {
  answer: unknown
  message: string
}

/**
 * What a form asks for besides its record. It can be filled in without. Whenever a change of the form makes it another
 * question, that goes out; there is no form yet while its record loads.
 */
export interface Aside<F, Extras> {
  request: (extras: Extras, form?: F) => Request | undefined
  fills: (data: never, form: F) => Partial<F>
  /** What a lost connection says; nothing when not given. */
  lost?: string
  /** What a refusal says in place of the server's own word; an empty text says nothing. */
  refused?: string
  /** A save waits for it, and asks again where it got lost: the record would be wrong without it. */
  needed?: true
}

/** A request that belongs to a save and follows its record, such as the one that ends a delivery. */
export interface Finish<F> {
  /** None where there is nothing left to do. */
  request: (saved: Saved<F>) => Request | undefined
  lost?: string
}

export interface FormDefinition<F, Extras = Record<never, never>, Loaded = undefined> {
  title: (adds: boolean, form?: F) => string
  /** A form makes new records, unless this says otherwise. It is asked again with what was loaded. */
  adds?: (extras: Extras, loaded?: Loaded) => boolean
  /** What has to be read before the form can be filled in, and saved. Several requests answer a list. */
  load?: (extras: Extras) => Request | Request[] | undefined
  asides?: Aside<F, Extras>[]
  /** What stands there at the start; nothing where the record wasn't found. */
  start: (extras: Extras, loaded?: Loaded) => F | undefined
  /** What stands there when it wasn't. */
  missing?: string
  /** What the form is about: it leads, and can't be changed. */
  facts?: Field<F>[]
  rows: Group<F>[] | ((form: F) => Group<F>[])
  /**
   * What follows for other fields when somebody changes one, with each key that is typed. Those that the same choice has
   * filled in stay.
   */
  changed?: (form: F, key: Key<F>) => Partial<F> | false | undefined
  /**
   * The same once another value is there to stay: it was chosen, or what was typed has been left. Such as what belonged to
   * a former name.
   */
  settled?: (form: F, key: Key<F>) => Partial<F> | false | undefined
  /** A function of the form where it decides what a line shows, such as a right that hides costs. */
  lines?: Lines<F>[] | ((form: F) => Lines<F>[])
  /**
   * They go up before the record, or, where they name no upload, with what follows it. The field of an area's name holds
   * the addresses, joined by "|"; filling it in replaces the pictures of the area.
   */
  pictures?: PictureAreas<TextKey<F>>
  /** Functions that other windows call in this one; each answers what it fills in. */
  offers?: Record<string, (form: F, handed: never) => Partial<F>>
  /** Sums that stay in sight beside the button that saves; the last one leads. "取消" stands there when all are hidden. */
  totals?: Field<F>[]
  /** What has to hold before anything is sent. */
  checks?: Action<Filled<F>>
  /** What the server has to agree to when the pictures are up, right before the record goes out. */
  consent?: Action<Filled<F>>
  /** None where the record stands already and takes no change: only what finishes the save goes out. */
  save: (filled: Filled<F>) => Request | undefined
  /**
   * Further requests of the same save, one after the other: the form stays until the last one has agreed. The next tap
   * goes on where the save came to a halt; what was changed meanwhile is saved first.
   */
  finishes?: Finish<F>[]
  /**
   * What the server has by now, read before a save goes out again that got no reply, or whose new record is there already
   * and was changed here. It answers what the form has to know of the stored record, such as its number, and the save
   * becomes a change of it; nothing where there is none. Without it, a form asks before it sends a new record again.
   */
  readsAgain?: {
    request: (filled: Filled<F>) => Request | undefined
    fills: (data: never, form: F) => Partial<F> | undefined
    /** Also after a refusal: somebody else may have written the record meanwhile. */
    evenRefused?: true
  }
  /**
   * The same where one new record can follow another: whoever has changed a form that stayed open says whether that is meant
   * for the record that was just added. `added` is the form as it went out.
   */
  findsAdded?: {
    request: (added: F) => Request
    fills: (data: never, added: F) => Partial<F> | undefined
    /** Whether nothing else can say the same: then a record that got no reply was stored if it is found. */
    isDistinct?: (added: F) => boolean
  }
  /**
   * What was put in outlives the form: the phone keeps under this name that it may have been stored already, and the next
   * form asks before it goes out again.
   */
  doubtKeptAs?: string
  /** The word on the button that saves, which then stands alone; "确定" beside "取消" when not given. */
  saves?: string | ((adds: boolean) => string)
  /** The word on a smaller button beside it, which leaves the form. */
  leaves?: string
  /** The way to save in the title bar; where it bears the same word, it is there while a keyboard hides the foot. */
  savesInTitle?: string
  /** What a success says in place of the server's own word. */
  says?: string | ((saved: Saved<F>) => string | undefined)
  /** What a save says that didn't reach the server. */
  lost?: string | typeof lostAs
  /**
   * Where a refusal leads on, such as to an authorisation: answers whether the record was stored after all. Nothing leaves
   * the refusal to its words.
   */
  onRefusal?: (refusal: Refusal, filled: Filled<F>, here: AppWindow) => Promise<boolean | undefined>
  /** What else belongs to a save, once the record is stored and before the form closes. */
  after?: Action<Saved<F>>
  /** The form is left open after a save, or after one that has changed a record. */
  stays?: true | 'edits'
  /** What its next save has to know of the record that was stored, such as the store that it has by now. */
  stored?: (form: F) => Partial<F>
  /** Tells other windows of the save, once the form has closed. */
  tells?: (saved: Saved<F>, opener?: AppWindow) => void
  /** What else happens when the form is left without a save. */
  leaving?: (here: AppWindow) => void
}

/** A form to the engine, which knows its fields only by what the definition says of them. */
export type AnyForm = Record<string, unknown>

/** Records as the texts that requests carry. */
export const asJson = (records: Record<string, object>) =>
  Object.fromEntries(Object.entries(records).map(([name, record]) => [name, JSON.stringify(record)]))

/** Fields of a stored record as a form holds them: as texts, and empty where the record has nothing. */
export const textsOf = <R, K extends Key<R>>(record: R, keys: K[]) =>
  Object.fromEntries(keys.map((key) => [key, String(record[key] ?? '')])) as Record<K, string>

/** Whether a record says what a form has sent, whatever a server makes of white space. */
export const saysSame = <K extends string>(record: Partial<Record<K, unknown>>, form: Record<K, string>, keys: K[]) =>
  keys.every((key) => textOf(record[key]).replace(/\s/g, '') === form[key].replace(/\s/g, ''))
