import type { Choice } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { type Request, sayWhy, send } from '@/server/request'
import type { Key } from '../card/field'

/** A list of options that a server gives, each with the code that is sent and the text that is read. */
export interface Lookup<R> {
  request: Request | (() => Request)
  /** Where the rows lie in the reply; the reply itself when not given. */
  rows?: string
  value: Key<R>
  text: Key<R> | ((row: R) => string)
  /** An entry put in front, such as "全部". */
  first?: Choice
  /** Follows the server's own words when it refuses. */
  refusedAdds?: string
  /** What a lost connection says; nothing when not given. */
  lost?: string
}

export interface Entry<R> extends Choice {
  /** The server's row; none for an entry put in front. */
  row?: R
}

/** Asks for the options. A refusal is said, and nothing comes of it. */
export async function lookUp<R>(lookup: Lookup<R>): Promise<Entry<R>[] | undefined> {
  const { request, rows, value, text, first, refusedAdds = '', lost } = lookup
  const reply = await send<R[] | Record<string, R[]>>(typeof request === 'function' ? request() : request)
  if (!reply.ok) {
    if (reply.failure) toast(lost ?? '')
    else sayWhy({ ...reply, message: reply.message + refusedAdds })
    return
  }
  const found = (rows ? (reply.data as Record<string, R[]>)[rows] : (reply.data as R[])) ?? []
  const entries = found.map((row) => ({
    value: String(row[value] ?? ''),
    text: typeof text === 'function' ? text(row) : String(row[text] ?? ''),
    row,
  }))
  return first ? [first, ...entries] : entries
}

/** What each window asked for last. */
const latest = new WeakMap<AppWindow, object>()
const typedInto = () => document.activeElement?.closest('input:not([readonly]), textarea')

/**
 * Asks for the options of a picker. None come when the person has meanwhile asked for something else, opened it, or gone
 * on typing: the picker would fall into the middle of that.
 */
export async function optionsFor<R>(here: AppWindow, lookup: Lookup<R>): Promise<Entry<R>[] | undefined> {
  const asked = lookUp(lookup)
  latest.set(here, asked)
  const covered = here.overlays.length
  const before = typedInto()
  const entries = await asked
  const isTyping = typedInto() && typedInto() !== before
  if (latest.get(here) === asked && here.overlays.length <= covered && !isTyping) return entries
}

/** Options that are nothing but words. */
export const asChoices = (words: string[]): Choice[] => words.map((word) => ({ text: word, value: word }))
