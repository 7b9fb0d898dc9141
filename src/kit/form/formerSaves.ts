import { choose, confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { deviceStorage } from '@/phone/storage'
import { type Reply, type Request, sayWhy, send } from '@/server/request'
import type { FormDefinition, Saved } from './definition'
import { askAgain } from './sendingNew'

const alreadyAdded = '已经添加成功，要再添加一条吗？'
/** What a form can be meant for that was changed since. */
const correction = { text: '修改刚才添加的', value: 'correction' }
const another = { text: '再添加一条', value: 'another' }

export const isLost = (reply: Reply<unknown>) => !reply.ok && !!reply.failure && !reply.undone

/**
 * What has become of a form's saves so far: a reply can get lost after the server has done its work. It decides whether the
 * next one may go out, and as what. `finds` takes what the server knows of a record that the form has stored already: from
 * then on it changes that one. With `isInDoubt` a form whose place it takes may have added a record.
 */
export function formerSaves<F extends object, Extras, Loaded>(
  { readsAgain, findsAdded, doubtKeptAs }: FormDefinition<F, Extras, Loaded>,
  here: AppWindow,
  finds: (known: Partial<F>) => void,
  isInDoubt: boolean,
) {
  /** Whether the form has added a record, or may have. */
  let added: 'no' | 'surely' | 'perhaps' =
    isInDoubt || (doubtKeptAs && deviceStorage.get(doubtKeptAs)) ? 'perhaps' : 'no'
  /** The new record that went out last, and may have been stored; and what the server knows of it, once it was found. */
  let latest: F | undefined
  let found: Partial<F> | undefined
  /** What stands in the form at this save, and what stood there when the added record, or its correction, went out last. */
  let input = ''
  let latestInput = ''
  /** No reply told how far the last save came. */
  let isUnsure = false

  function keepDoubt(isThere: boolean) {
    if (!doubtKeptAs) return
    if (isThere) deviceStorage.set(doubtKeptAs, 'true')
    else deviceStorage.remove(doubtKeptAs)
  }

  /** The save changes this record. */
  function turnInto(saved: Saved<F>, known: Partial<F>) {
    Object.assign(saved.form, known)
    saved.adds = false
    return true
  }

  /**
   * Answers whether the server has what the form has stored, and nothing where that can't be known. From then on the form
   * changes that record.
   */
  async function findStored(saved: Saved<F>, question: Request, fills: (data: never) => Partial<F> | undefined) {
    const reply = await send(question)
    if (!reply.ok) return void sayWhy(reply)
    const known = fills(reply.data as never)
    if (!known) return false
    finds(known)
    return turnInto(saved, known)
  }

  /** Answers what the server knows of the record that was added, false where it has none, and nothing where no reply came. */
  async function findAdded() {
    const sent = latest
    if (!findsAdded || !sent) return false
    if (found) return found
    const reply = await send(findsAdded.request(sent))
    if (!reply.ok) return void sayWhy(reply)
    found = findsAdded.fills(reply.data as never, sent)
    return found ?? false
  }

  /**
   * What was changed since a record was added may be meant for that one, or be the next. It's asked each time: somebody who
   * has corrected one goes on with another in the same form.
   */
  async function mayAddAgain(saved: Saved<F>) {
    if (added === 'perhaps') {
      const known = latest && findsAdded?.isDistinct?.(latest) ? await findAdded() : false
      if (!known) return known === false && askAgain(here)
      added = 'surely'
    }
    // A correction that got lost goes out once more as one.
    if (found && input === latestInput) return turnInto(saved, found)
    if (!findsAdded || !here.hasUnsavedInput) return confirm(here, { message: alreadyAdded })
    const way = await choose(here, [correction, another], alreadyAdded)
    if (way !== correction) return way === another
    const known = await findAdded()
    if (known === false) toast('没有找到刚才添加的记录，请从列表中打开修改')
    return !!known && turnInto(saved, known)
  }

  return {
    /** Whether it may have added a record although no reply said so. */
    isInDoubt: () => added === 'perhaps',

    /** Whether a save may go out. One that only goes on where the last came to a halt has been asked about. */
    async mayGoOut(saved: Saved<F>, goesOn: boolean, putIn: string) {
      const isAgain = saved.adds && added !== 'no' && !goesOn
      input = putIn
      const question = isUnsure || isAgain ? readsAgain?.request(saved) : undefined
      if (!readsAgain || !question) return !isAgain || mayAddAgain(saved)
      const isThere = await findStored(saved, question, (data) => readsAgain.fills(data, saved.form))
      if (isThere === undefined) return false
      isUnsure = false
      added = 'no'
      return true
    },

    /** Sends the record. The app can end before the reply comes. */
    async send({ adds, form }: Saved<F>, request: Request) {
      if (adds) keepDoubt(true)
      const reply = await send(request)
      if (reply.ok || isLost(reply)) latestInput = input
      if (adds && (reply.ok || isLost(reply))) {
        added = reply.ok ? 'surely' : 'perhaps'
        latest = form
        found = undefined
      }
      keepDoubt(added === 'perhaps')
      if (isLost(reply) || (adds && !reply.ok && !reply.failure && readsAgain?.evenRefused)) isUnsure = true
      return reply
    },

    /** Sends what follows the record. */
    async sendAlong(request: Request) {
      const reply = await send(request)
      if (isLost(reply)) isUnsure = true
      return reply
    },
  }
}
