import type { Fields } from '@/server/request'
import type { Action, RightStep, Step } from './action'

/** What the changes of one kind of document have in common. */
interface Kind extends Pick<RightStep, 'form' | 'method' | 'lost'> {
  /** The name under which a request carries the document's number. */
  number: string
}

/** A change of a document's state: the right it takes, the question before it, and whom to tell. */
interface Change extends Pick<RightStep, 'right' | 'refused' | 'odd'> {
  title: string
  confirm: string
  path: string
  /** What the request says besides the number. */
  fields?: Fields
}

type Numbered = { number: string }

/** How documents of one kind are locked, approved and so on. Some check the right first, some ask the person first. */
export function changesOf({ number: name, ...kind }: Kind) {
  const change =
    (inOrder: (right: RightStep, question: Step<Numbered>) => Action<Numbered>) =>
    ({ title, confirm, path, fields, ...right }: Change): Action<Numbered> => [
      { guard: 'untilReply' },
      ...inOrder({ ...kind, ...right }, { title, confirm }),
      { send: ({ number }) => ({ path, fields: { [name]: number, ...fields } }) },
      { reload: true },
    ]
  return {
    rightThenQuestion: change((right, question) => [right, question]),
    questionThenRight: change((right, question) => [question, right]),
  }
}

/** For a state that can't be taken back: it only says that it is reached. */
export const alreadyDone = (text: string, frees?: true): Action<unknown> => [
  { guard: 'untilReply' },
  { stop: () => text, frees },
]
