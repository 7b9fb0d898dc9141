import type { Component } from 'vue'
import type { AppWindow, Opening } from '@/host/windows'
import type { lostAs, Request } from '@/server/request'
import type { Action, Button, RightStep } from '../action/action'
import type { Key } from '../card/field'
import type { RecordLook, RowAction } from '../card/looks'
import type { Lookup } from '../lookup/lookup'

/** The choices of a list's filters, by the names that they go out under. */
export type Chosen<Sets extends string> = Record<Sets, string>

/** What a list asks its server for. */
export interface Ask<Sets extends string = 'strtype', Extras = Record<string, unknown>> {
  /** From 1. */
  page: number
  pageSize?: number
  /** A later page, which some servers want asked in another way. */
  more: boolean
  search: string
  /** What the person has just done that makes it ask: searched, read a label, or chosen in one of the filters. */
  after?: 'search' | 'label' | Sets
  filters: Chosen<Sets>
  extras: Extras
}

/** What a list has before it. */
export interface AtHand<R, Sets extends string = 'strtype', Extras = Record<string, unknown>> {
  rows: R[]
  /** What else the server answered, such as its counts. */
  reply: Record<string, unknown>
  search: string
  filters: Chosen<Sets>
  extras: Extras
}

export interface Option {
  label: string
  value: string
  /** The count that waits behind it, by its name in the reply. */
  count?: string
}

/** A choice that narrows the list. */
interface Choice<Sets extends string, Extras> {
  sets: Sets
  start: string | ((extras: Extras) => string)
  /** Where the choice outlives the window, among what lives as long as the app runs. */
  keptAs?: string
  /** It's kept for other lists: this one begins without. */
  forOthers?: true
  when?: (filters: Chosen<Sets>, extras: Extras) => boolean
  /** Another choice here lists something else, which the search was not meant for. */
  clearsSearch?: true
}

/** A few options that stand open. */
export interface OpenFilter<Sets extends string, Extras> extends Choice<Sets, Extras> {
  /**
   * A list has one strip of tabs; further filters stand as chips below it, as two to four views above it, or in the
   * panel.
   */
  as?: 'tabs' | 'chips' | 'views' | 'panel'
  options: Option[]
  /** A tap on the chosen one loads too: it's the screen's way to refresh. */
  refreshes?: true
}

/** Many options, which a server gives: a chip that opens a picker. They can depend on the other filters. */
export interface PickedFilter<Sets extends string, Extras> extends Choice<Sets, Extras> {
  as: 'picker'
  from: Lookup<never> | ((filters: Chosen<Sets>) => Lookup<never>)
  /** They are those of the choice in this filter, such as the staff of a store: another one there has others. */
  within?: Sets
  /** Names the chip as long as nothing is chosen; the picker's first entry when not given. */
  label?: string
  /** Stands in the title bar, as a word. */
  inTitle?: true
}

/** Tags, which are chosen in a window of their own: it hands them back by firing `taglists`. */
export interface TagFilter<Sets extends string, Extras> extends Choice<Sets, Extras> {
  as: 'tags'
  /** What its chip says; "标签" when not given. */
  label?: string
  opens: (chosen: string) => Opening
}

/** A day, as 2024-03-05: a chip that shows it and opens the calendar. Its start goes out as it is written there. */
export interface DayFilter<Sets extends string, Extras> extends Choice<Sets, Extras> {
  as: 'day'
  /** Heads the calendar; "选择日期" when not given. */
  title?: string
  /** Stands on the chip as long as no day is chosen. */
  label?: string
}

export type Filter<Sets extends string = 'strtype', Extras = object> =
  OpenFilter<Sets, Extras> | PickedFilter<Sets, Extras> | TagFilter<Sets, Extras> | DayFilter<Sets, Extras>

/** A number, a day or a word that is filled in between the words of a line. */
export interface Blank<Sets extends string, Extras = object> extends Pick<Choice<Sets, Extras>, 'sets' | 'start'> {
  as: 'number' | 'day' | 'word'
  /** The words to choose from. */
  options?: string[]
  /** Names it where no word before it does. */
  label: string
  /** Heads the calendar; the label when not given. */
  title?: string
}

/** Lines to fill in, which count once their button is tapped. */
export interface Panel<Sets extends string, Extras = object> {
  lines: (string | Blank<Sets, Extras>)[][]
  button: '筛选' | '查询'
  /** Lies behind a chip, which says what was chosen there last; otherwise it stands open. */
  folded?: true
  /** Why these choices can't be asked for, if they can't. */
  refuses?: (filters: Chosen<Sets>) => string | false | undefined
  /** Its button begins another list, which the search was not meant for. */
  clearsSearch?: true
}

/** What is special about a list's search. */
export interface Search<R, Sets extends string = string> {
  /** The title turns into the search box at a tap alone, and not when the list is scrolled; or it's a row of its own. */
  as?: 'tapped' | 'row'
  /** Where the search outlives the window, among what lives as long as the app runs. */
  keptAs?: string
  /** Reads what to search for from a label, such as `scanProduct`; for a search in a row of its own. */
  scan?: (here: AppWindow) => Promise<string | undefined>
  /** Only these fields of the rows that are there are searched, on the phone. */
  among?: Key<R>[]
  /** The server takes no search: the phone searches in whatever it answers. */
  neverAsks?: true
  /** What stands in the box goes out with every request, blanks included. */
  asTyped?: true
  /** All filters begin anew with a search, but for those that are kept. */
  startsOver?: true
  /** Each choice of this filter has a text of its own; the one that stands chosen at first keeps it. */
  per?: Sets
}

/** What a component gets that draws a row in its own way. */
export interface RowProps<R, Sets extends string = string> {
  row: R
  /** What the definition's `rowActions` offer for this row. */
  actions: RowAction<R, Sets>[]
  /** Runs one of them, or another action on the row. */
  act: (action: Action<R>) => void
  /** The one that is under way: its button shows that it waits. */
  busy?: Action<R>
  filters: Chosen<Sets>
}

export interface ListDefinition<R, Sets extends string = 'strtype', Extras = Record<string, unknown>>
  extends RecordLook<R, Sets> {
  title: string | ((extras: Extras) => string)
  /** A tab, or all that somebody works with: no arrow leads out of it, and a second press of back quits the app. */
  frame?: true
  /** Stand in place of the title. The one that does nothing is this list: a tap on it loads anew. */
  titleViews?: { text: string; does?: Action<AtHand<R, Sets, Extras>> }[]
  /** What a row is known by; what leads its card when not given. */
  key?: Key<R> | ((row: R) => string | number)
  /** What a row is called when its card is read out; what leads the card when not given. */
  name?: Key<R>
  /** No hint, no search. */
  searchHint?: string
  search?: Search<R, Sets>
  /** None: the whole list comes in one request. */
  pageSize?: number
  request: (ask: Ask<Sets, Extras>) => Request
  /** What a lost connection says; "网络异常！" when not given. */
  lost?: typeof lostAs
  filters: Filter<Sets, Extras>[]
  panel?: Panel<Sets, Extras>
  /** Opened from a figure it begins with what that says: what other lists left behind doesn't count. */
  fromFigure?: (extras: Extras) => boolean
  /** Draws a row in place of the card of labels and values, which then has no fields: it gets `RowProps`. */
  row?: Component
  /** The picture that a row is known by: two stand beside each other, each with its `card` below. */
  tile?: (row: R) => string | null | undefined
  opens?: (row: R, at: AtHand<R, Sets, Extras>) => Opening
  /** What a tap on a row does where it doesn't just open something. */
  acts?: (at: AtHand<R, Sets, Extras>) => Action<R> | undefined
  add?: Action<AtHand<R, Sets, Extras>>
  /** Who sees the button that adds: holders of a right, which is asked for once, or as the list has it. */
  mayAdd?: RightStep | ((at: AtHand<R, Sets, Extras>) => boolean)
  /** Icons or words in the title bar that do something for the whole list. */
  titleButtons?: Button<AtHand<R, Sets, Extras>>[]
  /** What stands there when there are no rows: "没有更多数据了" when not given, or for nothing. */
  none?: string | ((at: AtHand<R, Sets, Extras>) => string | undefined)
  /** Stands there where the server refuses with these words, such as what a business hasn't switched on. */
  introduction?: { when: string; component: Component }
  /** Other names by which windows reload it, besides `pulldownRefresh` and `refresh`. */
  offers?: string[]
  /** Reloads when the phone changes its network, and closes when it has none. */
  watchesNetwork?: true
  /** What else happens when the window is left. */
  leaving?: (here: AppWindow) => void
}
