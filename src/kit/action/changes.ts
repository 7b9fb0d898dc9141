import type { Fields } from '@/server/request'
import { refusedRight } from '@/server/rights'
import type { Action, RightStep, Step } from './action'

/** What the changes of one kind of document have in common. */
interface Kind extends Pick<RightStep, 'form' | 'method' | 'lost'> {
  /** The name under which a request carries the document's number. */
  number: string
  /** How many milliseconds a request may take; ten seconds when not given. */
  timeout?: number
  /** How long a second tap is held off, where it isn't until the reply. */
  guard?: number
}

/** A change of a document's state: the question before it, and whom to tell. */
interface Change {
  title: string
  /** "确定", the title and a question mark when not given. */
  confirm?: string
  path: string
  /** What the request says besides the number. */
  fields?: Fields
}
/** One that takes a right. */
type ChangeByRight = Change & Pick<RightStep, 'right'> & Partial<Pick<RightStep, 'refused'>>

type Numbered = { number: string }

/** How documents of one kind are locked, approved and so on. Some check the right first, some ask the person first. */
export function changesOf({ number: name, timeout, guard, ...kind }: Kind) {
  const change = ({ path, fields }: Change, first: Action<Numbered>): Action<Numbered> => [
    { guard: guard ?? 'untilReply' },
    ...first,
    { send: ({ number }) => ({ path, fields: { [name]: number, ...fields }, timeout }) },
    { reload: true },
  ]
  const question = ({ title, confirm = `确定${title}？` }: Change): Step<Numbered> => ({ title, confirm })
  const right = ({ title, right, refused = refusedRight(title) }: ChangeByRight): RightStep => ({
    ...kind,
    right,
    refused,
  })
  return {
    rightThenQuestion: (what: ChangeByRight) => change(what, [right(what), question(what)]),
    questionThenRight: (what: ChangeByRight) => change(what, [question(what), right(what)]),
    /** Only the server decides who may. */
    questionAlone: (what: Change) => change(what, [question(what)]),
  }
}

/** For a state that can't be taken back: it only says that it is reached. */
export const alreadyDone = (text: string, frees?: true): Action<unknown> => [
  { guard: 'untilReply' },
  { stop: () => text, frees },
]

/**
 * Lets an action begin once in a second, where what it does brings something else beneath the finger: the second half of a
 * double tap would do that as well.
 */
export function onceInASecond(): Step<unknown> {
  let begun = 0
  return {
    does() {
      const isLate = Date.now() - begun >= 1000
      if (isLate) begun = Date.now()
      return isLate
    },
  }
}
