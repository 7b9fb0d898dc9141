import type { AppWindow, Opening } from '@/host/windows'
import type { Fields, Request } from '@/server/request'
import type { Action } from '../action/action'
import type { Field, Key } from '../card/field'
import type { Mark } from '../card/marks'
import type { Lookup } from '../lookup/lookup'

/** What a list asks its server for. */
export interface Ask<F> {
  /** From 1. */
  page: number
  /** A later page, which some servers want asked in another way. */
  more: boolean
  search: string
  filters: F
  extras: Record<string, unknown>
}

export interface Option<Counts extends string = string> {
  label: string
  value: string
  /** The count that waits behind it, by its name in the reply. */
  count?: Counts
}

/** A choice that narrows the list. */
export interface Filter<F, Counts extends string = string> {
  sets: Key<F>
  start: string
  /** Names a filter whose options a server gives, as long as nothing is chosen. */
  label?: string
  /** Fixed options, or those that a server gives. */
  options: Option<Counts>[] | Lookup<never>
  /** A list has one strip of tabs; further filters stand as chips below it, or as two to four views above. */
  as?: 'tabs' | 'chips' | 'segments'
  /** Where the choice outlives the window, among what lives as long as the app runs. */
  keptAs?: string
  when?: (filters: F) => boolean
  /** Another choice here lists something else, which the search was not meant for. */
  clearsSearch?: true
}

export interface ListDefinition<R, F = { strtype: string }, Counts extends string = string> {
  title: string
  /** No hint, no search. */
  searchHint?: string
  /** Begins with the search that another list left behind, among what lives as long as the app runs. */
  searchLeftAs?: string
  /** None: the whole list comes in one request. */
  pageSize?: number
  request: (ask: Ask<F>) => Request
  filters: Filter<F, Counts>[]
  /** The first field leads the card. */
  card: Field<R>[]
  /** Stands at the end of the card. */
  date?: { label: string; value: Key<R> }
  marks?: Mark<R>[]
  /** Buttons at the foot of a card. */
  rowActions?: { text: string; does: Action<R> }[]
  opens?: (row: R, filters: F) => Opening
  /** What a tap on a row does where it doesn't just open something. */
  acts?: (filters: F) => Action<R> | undefined
  add?: Action<undefined>
  /** Reloads when the phone changes its network, and closes when it has none. */
  watchesNetwork?: true
  /** A word in the title bar that does something for the whole list. */
  titleAction?: { text: string; does: Action<undefined> }
  /** Where back leads instead of closing alone. */
  back?: Opening
  /** Tells other windows that this one is left. */
  leaving?: (here: AppWindow) => void
}

/** The fields that most lists of documents send. */
export const documentFields = <F extends object>({ search, page, filters }: Ask<F>, pageSize = 7): Fields => ({
  strQuery: search,
  pageSize,
  pageIndex: page,
  ...filters,
})
