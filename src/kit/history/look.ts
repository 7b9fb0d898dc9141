import type { Component } from 'vue'
import type { Opening } from '@/host/windows'
import type { Request } from '@/server/request'
import type { Field, Value } from '../card/field'
import type { Mark } from '../card/marks'

/** How something that has happened looks. */
export interface HistoryLook<R> {
  /** When it was, or what it is known by: it leads the card. */
  leads: Field<R>
  /** Who did it or how, at the other end of that line. */
  by?: Value<R>
  icon?: (row: R) => Component | undefined
  facts: Field<R>[]
  marks?: Mark<R>[]
  /** Addresses of pictures under a label; neither is there without any. */
  pictures?: { label: string; value: (row: R) => string[] | undefined }[]
  /** What follows the pictures, such as the next step. */
  next?: Field<R>
}

/** The addresses that a record keeps joined by "|"; nothing where it has none. */
export const picturesIn = (joined: string | null | undefined) =>
  joined ? joined.split('|').filter(Boolean) : undefined

/** What has happened, as a server lists it. */
export interface History<R> {
  request: Request
  /** Where the rows lie in the reply, if not in the reply itself or its `list`. */
  rows?: string
  look: HistoryLook<R>
  /** What a lost connection says. */
  lost?: string
  /** Each row tells how many there were up to it. */
  counts?: boolean
  opens?: (row: R) => Opening
}

/** The rows are typed by the look that shows them. */
export const history = <R>(one: History<R>) => one as History<unknown>
