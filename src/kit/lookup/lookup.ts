import type { Choice } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type AppWindow, topWindow } from '@/host/windows'
import { type lostAs, type Reply, type Request, sayWhy, send } from '@/server/request'
import type { Key } from '../card/field'
import { joined, rowsIn, textOf } from '../values'

/** A list of options that a server gives, each with the code that is sent and the text that is read. */
export interface Lookup<R> {
  request: Request | (() => Request)
  /** Where the rows lie in the reply: the reply itself, or its `list`, when not given. */
  rows?: string
  value: Key<R>
  text: Key<R> | ((row: R) => string)
  /** Tells rows of one text apart while one of them is picked, such as the stores of namesakes. */
  apart?: Key<R>
  /** Names what is picked, where no row of a form does. */
  title?: string
  /** Somebody has typed what they look for: the only match is taken at once. */
  isSearch?: true
  /** An entry put in front, such as "全部". */
  first?: Choice
  /** Follows the server's own words when it refuses. */
  refusedAdds?: string
  /** Stands in place of them; an empty text says nothing. */
  refused?: string
  /** What a lost connection says; "网络异常！" when not given. */
  lost?: string | typeof lostAs
  /** What is said where there is nothing to choose from. */
  none?: string
}

export interface Entry<R> extends Choice {
  /** The server's row; none for an entry put in front. */
  row?: R
}

/** Asks for the options without a word: for what loads by itself. */
export async function entriesOf<R>({
  request,
  rows,
  value,
  text,
  apart,
  first,
}: Lookup<R>): Promise<Reply<Entry<R>[]>> {
  const reply = await send<unknown>(typeof request === 'function' ? request() : request)
  if (!reply.ok) return reply
  const entries = rowsIn<R>(reply.data, rows).map((row) => ({
    value: textOf(row[value]),
    text: typeof text === 'function' ? text(row) : textOf(row[text]),
    row,
  }))
  return {
    ...reply,
    data: [...(first ? [first] : []), ...(apart ? toldApart(entries, ({ row }) => textOf(row[apart])) : entries)],
  }
}

/** Choices of one text say in the picker what tells them apart. */
export function toldApart<C extends Choice>(choices: C[], by: (choice: C) => string): C[] {
  const counts = new Map<string, number>()
  for (const { text } of choices) counts.set(text, (counts.get(text) ?? 0) + 1)
  return choices.map((choice) =>
    counts.get(choice.text) === 1 ? choice : { ...choice, shown: joined`${choice.text}（${by(choice)}）` },
  )
}

/** Asks for the options. What comes of no use is said to whoever is still there, and answers nothing. */
export async function lookUp<R>(lookup: Lookup<R>, asked = entriesOf(lookup)): Promise<Entry<R>[] | undefined> {
  const here = topWindow()
  const { refusedAdds = '', refused, lost, none = '没有可以选择的内容' } = lookup
  const reply = await asked
  if (reply.ok && reply.data.length) return reply.data
  if (topWindow() !== here) return
  if (reply.ok) toast(none)
  else if (reply.failure) sayWhy(reply, lost)
  else toast(refused ?? (reply.message || '加载失败') + refusedAdds)
}

/** What each window asked for last. */
const latest = new WeakMap<AppWindow, object>()

/**
 * Asks for the options of a picker. None come when the person has meanwhile asked for something else, opened it, or gone
 * on typing: the picker would fall into the middle of that. The only match of a search needs none, and always comes.
 */
export async function optionsFor<R>(
  here: AppWindow,
  lookup: Lookup<R>,
  ahead?: Promise<Reply<Entry<R>[]>>,
): Promise<Entry<R>[] | undefined> {
  const asked = lookUp(lookup, ahead)
  latest.set(here, asked)
  const isWanted = here.attention()
  const entries = await here.awaits(asked)
  const isOnly = lookup.isSearch && entries?.length === 1
  if (isOnly || (latest.get(here) === asked && isWanted())) return entries
  // Otherwise what was searched for would seem to stand there.
  if (lookup.isSearch && entries && here.isOpen) toast('找到多条记录，请重新查找')
}

/** Asks for the options before anybody wants them: a tap shows them at once. Where they didn't come, it asks again. */
export function optionsAhead<R>(here: AppWindow, lookup: Lookup<R>) {
  let asked: Promise<Reply<Entry<R>[]>> | undefined
  const ask = () => {
    asked = entriesOf(lookup)
    asked.then(({ ok }) => {
      if (!ok) asked = undefined
    })
  }
  ask()
  return () => {
    if (!asked) ask()
    return optionsFor(here, lookup, asked)
  }
}

/** Options that can be nothing but words. */
export const asChoices = (options: (string | Choice)[]): Choice[] =>
  options.map((option) => (typeof option === 'string' ? { text: option, value: option } : option))
