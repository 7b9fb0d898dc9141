import { alert, confirm } from '@/host/dialogs'
import type { Hold } from '@/host/taps'
import { toast } from '@/host/toast'
import { type AppWindow, open } from '@/host/windows'
import { type Reply, sayWhy, send } from '@/server/request'
import { checkRight } from '@/server/rights'
import type { Action, RightStep, Step } from './action'

/** Where an action runs. */
export interface Ground {
  here: AppWindow
  reload: () => void
}

/** How a step ended: it goes on, or the action is over and the guard comes up or stays down. */
type Outcome = 'on' | 'free' | 'down'

/** Windows with an action under way: whatever the guard's timers do, none starts a second one. */
const acting = new WeakSet<AppWindow>()

/** Runs an action's steps one after the other until one ends it; answers whether it came to its end. */
export async function run<D>(action: Action<D>, doc: D, ground: Ground): Promise<boolean> {
  const { here } = ground
  if (acting.has(here)) {
    if (action.some(holds)) here.taps.tooSoon()
    return false
  }
  acting.add(here)
  let hold: Hold | undefined
  let outcome: Outcome = 'on'
  let asked: unknown
  for (const step of action) {
    if ('guard' in step && step.guard === 'untilReply') {
      hold = here.taps.hold()
      outcome = hold ? 'on' : 'free'
    } else if ('guard' in step) outcome = here.taps.opens(Number(step.guard)) ? 'on' : 'free'
    else if ('open' in step) await open(step.open(doc, asked))
    else if ('ask' in step) {
      const reply = await send(step.ask(doc))
      asked = reply.ok ? reply.data : undefined
      outcome = (await consents(step, reply, here)) ? 'on' : 'free'
    } else outcome = await take(step, doc, ground)
    if (outcome !== 'on') break
  }
  acting.delete(here)
  if (outcome === 'down') hold?.leaveDown()
  else hold?.release()
  return outcome === 'on'
}

async function consents<D>(
  { consents, refused, lost = '网络异常！' }: Extract<Step<D>, { ask: unknown }>,
  reply: Reply<unknown>,
  here: AppWindow,
) {
  if (reply.ok && (consents?.(reply.data) ?? true)) return true
  if (reply.failure) toast(lost)
  else {
    toast(refused === 'alert' ? reply.message : (refused ?? reply.message))
    if (refused === 'alert') await alert(here, reply.message)
  }
  return false
}

const holds = (step: Step<never>) => 'guard' in step && step.guard === 'untilReply'

async function take<D>(
  step: Exclude<Step<D>, { guard: unknown } | { ask: unknown } | { open: unknown }>,
  doc: D,
  { here, reload }: Ground,
): Promise<Outcome> {
  if ('stop' in step) {
    const why = step.stop(doc)
    if (!why) return 'on'
    toast(why)
    return step.frees ? 'free' : 'down'
  }
  if ('right' in step) return (await isGranted(step)) ? 'on' : 'down'
  if ('confirm' in step) {
    const message = typeof step.confirm === 'function' ? step.confirm(doc) : step.confirm
    return (await confirm(here, { ...step, message })) ? 'on' : 'free'
  }
  if ('does' in step) return (await step.does(doc, here)) === false ? 'free' : 'on'
  if ('send' in step) {
    const reply = await send(step.send(doc))
    if (reply.ok) toast(reply.message)
    else sayWhy(reply, step.lost)
    return reply.ok ? 'on' : 'free'
  }
  reload()
  return 'on'
}

async function isGranted({ right, form, method, refused, odd, lost = 'kind' }: RightStep) {
  const answer = await checkRight(right, form, method)
  if (answer === 'granted') return true
  if (answer === 'refused') toast(refused)
  else if (answer === 'odd') toast(odd ?? '')
  else toast(lost === 'kind' ? answer : lost === 'refusedAndKind' ? `${refused}\n${answer}` : lost)
  return false
}
