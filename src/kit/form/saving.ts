import { ref, watch } from 'vue'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { type Reply, sayWhy } from '@/server/request'
import type { Action } from '../action/action'
import { run, say } from '../action/run'
import { type PictureAreas, tooMany } from '../pictures/attachments'
import { sendAttachments } from '../pictures/sendAttachments'
import type { Filled, FormDefinition, Saved } from './definition'
import { formerSaves, isLost } from './formerSaves'

/**
 * The pictures go up first, so that the record can say where they lie. As long as they do, back calls the save off; from
 * then on it waits for the record.
 */
const storePictures = <F extends object>(pictures: PictureAreas): Action<Filled<F>> => [
  { stop: ({ attachments }) => tooMany(attachments, pictures.limits), frees: true },
  {
    async does({ form, attachments }, here) {
      const addresses = await sendAttachments(here, pictures, attachments)
      return !!addresses && Object.assign(form, addresses)
    },
  },
]

/** For so many milliseconds after a success a tap on a form that stays open is the second half of a double one. */
const justSaved = 1000

/** What somebody has put in; a picture stays the same one when it has gone up. */
const inputOf = <F>({ form, attachments }: Filled<F>) =>
  JSON.stringify([form, attachments.pictures.map(({ area, part, address }) => [area, part ?? address])])

/** Waits until nothing lies over the page any more. */
async function uncovered(here: AppWindow) {
  while (here.front) await new Promise((changed) => watch(() => here.front, changed, { once: true }))
}

/** Stands in for the reply where a record takes no change. */
const unchanged: Reply<unknown> = { ok: true, data: undefined, message: '' }

/** A record that the server has, while the rest of its save isn't done. */
interface Begun<F> extends Pick<Saved<F>, 'answer' | 'message'> {
  input: string
}

/**
 * The way out of a form: its save, one at a time, and what follows from it. It waits until the form is complete. `finds` and
 * `isInDoubt` are told as to `formerSaves`.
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
  const { finishes = [] } = definition
  const former = formerSaves(definition, here, finds, isInDoubt)
  const saving = ref(false)
  /** The form closes with the record that is on its way: what somebody put in now would be lost. */
  const isSealed = ref(false)
  const closes = (adds: boolean) => !stays || (stays === 'edits' && adds)
  let savedAt = 0
  let begun: Begun<F> | undefined
  /** Requests behind the record that have agreed. */
  const finished = new Set<string>()
  /** A change that may have come through although no reply did: others are told of it when the form is left. */
  let unheard: Saved<F> | undefined

  async function store(saved: Saved<F>, input: string) {
    const request = definition.save(saved)
    const reply = request ? await former.send(saved, request) : unchanged
    if (reply.ok) {
      saved.answer = reply.data
      saved.message = reply.message
      begun = { input, answer: reply.data, message: reply.message }
      return true
    }
    if (isLost(reply) && !saved.adds) unheard = saved
    if (reply.failure) {
      sayWhy(reply, lost)
      return false
    }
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
      const reply = await former.sendAlong(asked)
      if (!reply.ok) {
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
    const putIn = inputOf(saved)
    const isThere = begun?.input === putIn
    const mayGoOut = () => former.mayGoOut(saved, isThere, putIn)
    if (!(await run([{ guard: 'untilReply' }, { does: mayGoOut }], saved, ground))) return
    const input = inputOf(saved)
    if (isThere && begun) {
      begun.input = input
      Object.assign(saved, { answer: begun.answer, message: begun.message })
    }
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
    else if (former.isInDoubt() && !here.opener?.hasUnsavedInput) here.opener?.call('refresh')
  })

  return {
    saving,
    isSealed,
    isInDoubt: former.isInDoubt,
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
