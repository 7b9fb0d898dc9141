import { ref, shallowRef } from 'vue'
import { toast } from '@/host/toast'
import { type AppWindow, onLeave } from '@/host/windows'
import { type Request, sayWhy, send } from '@/server/request'
import type { Loaded, MasterDetail } from './definition'

interface Source<M, Reply> {
  /** The extra that brings the document's number. */
  number: string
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
  { number: extra, load: request, master: masterOf = firstOf, none = '没有找到该单据' }: Source<M, Reply>,
) {
  const extras = here.extras as Record<string, string>
  const number = String(extras[extra])
  const doc = shallowRef<Loaded<M, Reply>>()
  const failure = ref('')
  let asked = 0
  onLeave(() => asked++)

  /** Loads behind what stands there, which stays when nothing comes. */
  async function load() {
    const question = ++asked
    failure.value = ''
    const reply = await send<Reply>(request(number, extras))
    if (question !== asked) return
    const master = reply.ok ? masterOf(reply.data) : undefined
    if (reply.ok && master) doc.value = { number, extras, master, reply: reply.data }
    else if (!doc.value) failure.value = reply.failure ? '网络异常！' : (!reply.ok && reply.message) || none
    else if (reply.ok) toast(none)
    else sayWhy(reply)
  }

  here.offer({ refresh: load })
  load()
  return { doc, failure, load, ground: { here, reload: load } }
}
