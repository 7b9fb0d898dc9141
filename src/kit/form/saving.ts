import { ref, watch } from 'vue'
import { choose, confirm, wait } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { deviceStorage } from '@/phone/storage'
import { type Request, sayWhy, send } from '@/server/request'
import type { Action } from '../action/action'
import { run, say } from '../action/run'
import { type PictureAreas, storeAttachments, tooMany } from '../pictures/attachments'
import type { Filled, FormDefinition, Saved } from './definition'
import { askAgain } from './sendingNew'

/**
 * The pictures go up first, so that the record can say where they lie. As long as they do, back calls the save off; from
 * then on it waits for the record.
 */
const storePictures = <F extends object>(pictures: PictureAreas): Action<Filled<F>> => [
  { stop: ({ attachments }) => tooMany(attachments, pictures.limits), frees: true },
  {
    async does({ form, attachments }, here) {
      const off = new AbortController()
      const isNew = attachments.pictures.some(({ part }) => part)
      const done = isNew ? wait(here, '正在上传...', () => off.abort()) : undefined
      const addresses = await storeAttachments(pictures, attachments, off.signal)
      done?.()
      return !!addresses && Object.assign(form, addresses)
    },
  },
]

/** Whether this form has added a record already, or may have: a reply can get lost after the server has done its work. */
type Added = 'no' | 'surely' | 'perhaps'

const alreadyAdded = '已经添加成功，要再添加一条吗？'
/** What a form can be meant for that was changed since. */
const correction = { text: '修改刚才添加的', value: 'correction' }
const another = { text: '再添加一条', value: 'another' }

/** For so many milliseconds after a success a tap on a form that stays open is the second half of a double one. */
const justSaved = 1000

/** What somebody has put in; a picture stays the same one when it has gone up. */
const inputOf = <F>({ form, attachments }: Filled<F>) =>
  JSON.stringify([form, attachments.pictures.map(({ area, part, address }) => [area, part ?? address])])

/** Waits until nothing lies over the page any more. */
async function uncovered(here: AppWindow) {
  while (here.front) await new Promise((changed) => watch(() => here.front, changed, { once: true }))
}

/** A record that the server has, while the rest of its save isn't done. */
interface Begun<F> extends Pick<Saved<F>, 'answer' | 'message'> {
  input: string
}

/**
 * The way out of a form: its save, one at a time, and what follows from it. It waits until the form is complete. `finds`
 * takes what the server knows of a record that the form has stored already: from then on it changes that one. With
 * `isInDoubt` a form whose place it takes may have added a record.
 */
export function savingOf<F extends object, Extras, Loaded>(
  definition: FormDefinition<F, Extras, Loaded>,
  here: AppWindow,
  isComplete: () => Promise<boolean>,
  read: () => Filled<F> | undefined,
  finds: (known: Partial<F>) => void = () => {},
  isInDoubt = false,
) {
  const { checks = [], pictures, consent = [], lost, says, onRefusal, after = [], stays, tells, leaving } = definition
  const { finishes = [], readsAgain, findsAdded, doubtKeptAs } = definition
  const saving = ref(false)
  /** The form closes with the record that is on its way: what somebody put in now would be lost. */
  const isSealed = ref(false)
  const closes = (adds: boolean) => !stays || (stays === 'edits' && adds)
  let savedAt = 0
  let added: Added = isInDoubt || (doubtKeptAs && deviceStorage.get(doubtKeptAs)) ? 'perhaps' : 'no'
  /** The new record that went out last, and may have been stored. */
  let latest: F | undefined
  /** No reply told how far the last save came. */
  let isUnsure = false
  let begun: Begun<F> | undefined
  /** Requests behind the record that have agreed. */
  const finished = new Set<string>()
  /** A change that may have come through although no reply did: others are told of it when the form is left. */
  let unheard: Saved<F> | undefined

  function keepDoubt(isThere: boolean) {
    if (!doubtKeptAs) return
    if (isThere) deviceStorage.set(doubtKeptAs, 'true')
    else deviceStorage.remove(doubtKeptAs)
  }

  /** Before anything goes out again: what the server has of it already, or whether it may go out once more. */
  async function mayGoOut(saved: Saved<F>) {
    const isSame = begun?.input === inputOf(saved)
    const isAgain = saved.adds && added !== 'no' && !isSame
    const question = isUnsure || isAgain ? readsAgain?.request(saved) : undefined
    if (!readsAgain || !question) return !isAgain || mayAddAgain(saved)
    const isThere = await findStored(saved, question, (data) => readsAgain.fills(data, saved.form))
    if (isThere === undefined) return false
    isUnsure = false
    added = 'no'
    if (begun && isSame) begun.input = inputOf(saved)
    return true
  }

  /** What was changed since a record was added may be meant for that one, or be the next. */
  async function mayAddAgain(saved: Saved<F>) {
    if (added === 'perhaps') {
      const isThere = latest && findsAdded?.isDistinct?.(latest) ? await findAdded(saved) : false
      return isThere === false ? askAgain(here) : !!isThere
    }
    if (!findsAdded || !here.hasUnsavedInput) return confirm(here, { message: alreadyAdded })
    const way = await choose(here, [correction, another], alreadyAdded)
    if (way !== correction) return way === another
    const isThere = await findAdded(saved)
    if (isThere === false) toast('没有找到刚才添加的记录，请从列表中打开修改')
    return !!isThere
  }

  async function findAdded(saved: Saved<F>) {
    const before = latest
    if (!findsAdded || !before) return false
    return findStored(saved, findsAdded.request(before), (data) => findsAdded.fills(data, before))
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
    added = 'surely'
    finds(known)
    Object.assign(saved.form, known)
    saved.adds = false
    return true
  }

  async function store(saved: Saved<F>, input: string) {
    const request = definition.save(saved)
    if (!request) return true
    // The app can end before the reply comes.
    if (saved.adds) keepDoubt(true)
    const reply = await send(request)
    const isLost = !reply.ok && !!reply.failure && !reply.undone
    if (saved.adds && (reply.ok || isLost)) {
      added = reply.ok ? 'surely' : 'perhaps'
      latest = saved.form
    }
    keepDoubt(added === 'perhaps')
    if (reply.ok) {
      saved.answer = reply.data
      saved.message = reply.message
      begun = { input, answer: reply.data, message: reply.message }
      return true
    }
    if (isLost) isUnsure = true
    if (isLost && !saved.adds) unheard = saved
    if (reply.failure) {
      sayWhy(reply, lost)
      return false
    }
    if (saved.adds && readsAgain?.evenRefused) isUnsure = true
    const leadsOn = await onRefusal?.(reply, saved, here)
    if (leadsOn !== undefined) return leadsOn
    await say(here, reply.message)
    return false
  }

  /** The requests that are left once the record is stored. */
  async function finish(saved: Saved<F>) {
    for (const { request, lost: whenLost } of finishes) {
      const asked = request(saved)
      if (!asked || finished.has(JSON.stringify(asked))) continue
      const reply = await send(asked)
      if (!reply.ok) {
        if (reply.failure && !reply.undone) isUnsure = true
        unheard = saved
        if (reply.failure) sayWhy(reply, whenLost)
        else await say(here, reply.message)
        return false
      }
      finished.add(JSON.stringify(asked))
    }
    return true
  }

  const ground = { here, saves: true } as const

  /**
   * What goes out, once nothing speaks against it. What is typed or chosen while a check waits for the server belongs to
   * it, also on a sheet that is open by then.
   */
  async function checked(): Promise<Saved<F> | undefined> {
    const filled = read()
    if (!filled) return
    const input = inputOf(filled)
    const saved: Saved<F> = { ...filled, answer: undefined, message: '' }
    if (!(await run(checks, saved, ground))) return
    await uncovered(here)
    if (!(await isComplete())) return
    const now = read()
    return now && inputOf(now) !== input ? checked() : saved
  }

  /** Answers what was stored, or nothing where it wasn't. */
  async function storeAll(): Promise<Saved<F> | undefined> {
    const { visit } = here
    const isReady = (await isComplete()) && here.isOpen && here.visit === visit
    const saved = isReady ? await checked() : undefined
    if (!saved) return
    isSealed.value = closes(saved.adds)
    if (!(await run([{ guard: 'untilReply' }, { does: mayGoOut }], saved, ground))) return
    const input = inputOf(saved)
    const isThere = begun?.input === input
    if (isThere) Object.assign(saved, { answer: begun?.answer, message: begun?.message })
    const record: Action<Saved<F>> = [
      ...(pictures?.upload ? storePictures<F>(pictures) : []),
      ...consent,
      { does: () => store(saved, input) },
    ]
    const steps: Action<Saved<F>> = [{ guard: 'untilReply' }, ...(isThere ? [] : record), { does: finish }]
    if (!(await run(steps, saved, ground))) return
    if (begun) toast((typeof says === 'function' ? says(saved) : says) ?? saved.message)
    begun = undefined
    finished.clear()
    if (after.length) await run(after, saved, ground)
    return saved
  }

  here.onBack(() => {
    leaving?.(here)
    here.close()
    if (unheard) tells?.(unheard, here.opener)
    // A new record may stand in the list that the form was opened from.
    else if (added === 'perhaps' && !here.opener?.hasUnsavedInput) here.opener?.call('refresh')
  })

  return {
    saving,
    isSealed,
    /** Whether it may have added a record although no reply said so. */
    isInDoubt: () => added === 'perhaps',
    /** Answers whether the record was stored. */
    async save() {
      if (Date.now() - savedAt < justSaved) return false
      if (saving.value) here.taps.tooSoon()
      if (saving.value || !read()) return false
      saving.value = true
      const saved = await here.staysFor(storeAll).finally(() => {
        saving.value = false
        isSealed.value = false
      })
      if (!saved) return false
      savedAt = Date.now()
      unheard = undefined
      if (closes(saved.adds)) here.close()
      tells?.(saved, here.opener)
      return true
    },
  }
}
