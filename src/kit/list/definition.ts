import type { AppWindow, Opening } from '@/host/windows'
import type { Request } from '@/server/request'
import type { Action } from '../action/action'
import type { RecordLook } from '../card/looks'
import type { Lookup } from '../lookup/lookup'

/** The choices of a list's filters, by the names that they go out under. */
export type Chosen<Sets extends string> = Record<Sets, string>

/** What a list asks its server for. */
export interface Ask<Sets extends string = 'strtype'> {
  /** From 1. */
  page: number
  pageSize?: number
  /** A later page, which some servers want asked in another way. */
  more: boolean
  search: string
  filters: Chosen<Sets>
  extras: Record<string, unknown>
}

export interface Option {
  label: string
  value: string
  /** The count that waits behind it, by its name in the reply. */
  count?: string
}

/** A choice that narrows the list. */
export interface Filter<Sets extends string = 'strtype'> {
  sets: Sets
  start: string
  /** A list has one strip of tabs; further filters stand as chips below it, or as two to four views above. */
  as?: 'tabs' | 'chips' | 'views'
  options?: Option[]
  /** Options that a server gives stand in a picker. */
  from?: Lookup<never>
  /** Names the picker as long as nothing is chosen. */
  label?: string
  /** Where the choice outlives the window, among what lives as long as the app runs. */
  keptAs?: string
  when?: (filters: Chosen<Sets>) => boolean
  /** Another choice here lists something else, which the search was not meant for. */
  clearsSearch?: true
}

export interface ListDefinition<R, Sets extends string = 'strtype'> extends RecordLook<R> {
  title: string
  /** No hint, no search. */
  searchHint?: string
  /** Begins with the search that another list left behind, among what lives as long as the app runs. */
  searchLeftAs?: string
  /** None: the whole list comes in one request. */
  pageSize?: number
  request: (ask: Ask<Sets>) => Request
  filters: Filter<Sets>[]
  opens?: (row: R, filters: Chosen<Sets>) => Opening
  /** What a tap on a row does where it doesn't just open something. */
  acts?: (filters: Chosen<Sets>) => Action<R> | undefined
  add?: Action<undefined>
  /** A word in the title bar that does something for the whole list. */
  titleAction?: { text: string; does: Action<undefined> }
  /** Other names by which windows reload it, besides `pulldownRefresh`. */
  offers?: string[]
  /** Reloads when the phone changes its network, and closes when it has none. */
  watchesNetwork?: true
  /** What else happens when the window is left. */
  leaving?: (here: AppWindow) => void
}
