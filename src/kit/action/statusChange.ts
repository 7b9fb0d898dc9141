import type { Request } from '@/server/request'
import type { Action, RightStep, Step } from './action'

/** A change of a document's state: the right it takes, the question before it, and what the server is told. */
export interface StatusChange<D> extends RightStep {
  title: string
  confirm: string
  send: (doc: D) => Request
}

const parts = <D>({ title, confirm, send, ...right }: StatusChange<D>) => ({
  right: right as RightStep,
  question: { title, confirm } as Step<D>,
  last: [{ send }, { reload: true }] as Action<D>,
})

/** Whoever lacks the right isn't asked in vain. */
export function rightThenQuestion<D>(change: StatusChange<D>): Action<D> {
  const { right, question, last } = parts(change)
  return [{ guard: 'untilReply' }, right, question, ...last]
}

export function questionThenRight<D>(change: StatusChange<D>): Action<D> {
  const { right, question, last } = parts(change)
  return [{ guard: 'untilReply' }, question, right, ...last]
}

/** For a state that can't be taken back: it only says that it is reached. */
export const alreadyDone = (text: string, frees?: true): Action<unknown> => [
  { guard: 'untilReply' },
  { stop: () => text, frees },
]
