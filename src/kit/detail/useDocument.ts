import { ref, shallowRef } from 'vue'
import { type AppWindow, onLeave } from '@/host/windows'
import { type Request, sayWhy, send } from '@/server/request'
import { type Trouble, troubleOf } from '../answer'
import type { Loaded, MasterDetail } from './definition'

interface Source<M, Reply> {
  /** The extra that brings the document's number, or where it lies among them. */
  number: string | ((extras: never) => string)
  load: (number: string, extras: Record<string, string>) => Request
  /** Where the master lies in the reply: first in its `list` when not given. */
  master?: (reply: Reply) => M | null | undefined
  /** What stands there when the server knows no such document. */
  none?: string
}

const firstOf = <M>(reply: unknown) => (reply as MasterDetail<M> | null)?.list?.[0]

/** A window's document, which other windows have read anew by calling `refresh`. */
export function useDocument<M, Reply = MasterDetail<M>>(
  here: AppWindow,
  { number: numberOf, load: request, master: masterOf = firstOf, none = '没有找到该单据' }: Source<M, Reply>,
) {
  const extras = here.extras as Record<string, string>
  const number = typeof numberOf === 'function' ? numberOf(extras as never) : String(extras[numberOf])
  const doc = shallowRef<Loaded<M, Reply>>()
  /** Why there is none. */
  const trouble = shallowRef<Trouble>()
  let question: AbortController | undefined
  /** What the rows that stand there were asked with. */
  let answered = { ...extras }
  /** Others were asked for, and are on their way. */
  const late = ref(false)
  onLeave(() => question?.abort())

  /**
   * Loads behind what stands there, and answers what has come. When nothing comes, what stands there `stays` where it was
   * to be seen in another way, or where somebody has typed something on the page that would go with it. Otherwise, after a
   * change, nobody knows whether it is still true.
   */
  async function load(
    others: Record<string, string> = {},
    stays = Object.keys(others).length > 0,
  ): Promise<Loaded<M, Reply> | undefined> {
    Object.assign(extras, others)
    late.value = Object.keys(extras).some((key) => extras[key] !== answered[key])
    trouble.value = undefined
    question?.abort()
    question = new AbortController()
    const { signal } = question
    const reply = await send<Reply>(request(number, extras), signal)
    if (signal.aborted) return
    late.value = false
    if (reply.ok) {
      answered = { ...extras }
      // Some servers answer nothing at all for what they don't know.
      const master = reply.data ? masterOf(reply.data) : undefined
      doc.value = master ? { number, extras, master, reply: reply.data } : undefined
      if (!master) trouble.value = { text: none, lost: false }
      return doc.value
    }
    if (doc.value && (stays || here.hasUnsavedInput)) {
      for (const key of Object.keys(extras)) if (!(key in answered)) delete extras[key]
      Object.assign(extras, answered)
      return void sayWhy(reply)
    }
    doc.value = undefined
    trouble.value = troubleOf(reply)
  }

  load()
  /** For what is done with a part of the document, such as a line. */
  const ground = { here, reload: (others?: Record<string, string>) => here.awaits(load(others)) }
  here.offer({ refresh: () => ground.reload() })
  return {
    doc,
    late,
    trouble,
    load,
    ground,
    /** For what is done with the document itself. */
    whole: { ...ground, anew: () => load({}, true) },
  }
}
