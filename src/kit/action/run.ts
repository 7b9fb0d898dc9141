import { alert, confirm } from '@/host/dialogs'
import type { Hold } from '@/host/taps'
import { toast } from '@/host/toast'
import { type AppWindow, open } from '@/host/windows'
import { type Failure, type Refusal, send } from '@/server/request'
import { checkRight } from '@/server/rights'
import type { Action, Refusals, RightStep, Step } from './action'

/** Where an action runs. */
export interface Ground {
  here: AppWindow
  reload: () => void
}

/** How a step ended: it goes on, or the action is over and the guard comes up or stays down. */
type Outcome = 'on' | 'free' | 'down'

/** What steps leave to those behind them. */
interface Course {
  hold?: Hold
  asked?: unknown
}

/** Windows with an action under way: whatever the guard's timers do, none starts a second one. */
const acting = new WeakSet<AppWindow>()

/**
 * Runs an action's steps one after the other until one ends it, or the page goes that it began on; answers whether it
 * came to its end.
 */
export async function run<D>(action: Action<D>, doc: D, ground: Ground): Promise<boolean> {
  const { here } = ground
  if (acting.has(here)) {
    if (action.some((step) => 'guard' in step && step.guard === 'untilReply')) here.taps.tooSoon()
    return false
  }
  acting.add(here)
  const { visit } = here
  const course: Course = {}
  let outcome: Outcome = 'on'
  try {
    for (const step of action) {
      outcome = here.isOpen && here.visit === visit ? await take(step, doc, ground, course) : 'free'
      if (outcome !== 'on') break
    }
  } finally {
    acting.delete(here)
    if (outcome === 'down') course.hold?.leaveDown()
    else course.hold?.release()
  }
  return outcome === 'on'
}

async function take<D>(step: Step<D>, doc: D, { here, reload }: Ground, course: Course): Promise<Outcome> {
  if ('stop' in step) {
    const why = step.stop(doc)
    if (!why) return 'on'
    toast(why)
    return step.frees ? 'free' : 'down'
  }
  if ('guard' in step) {
    if (step.guard !== 'untilReply') return here.taps.opens(step.guard) ? 'on' : 'free'
    course.hold = here.taps.hold()
    return course.hold ? 'on' : 'free'
  }
  if ('right' in step) return (await isGranted(step)) ? 'on' : 'down'
  if ('confirm' in step) {
    const { confirm: question, ...words } = step
    const message = typeof question === 'function' ? question(doc) : question
    return (await confirm(here, { ...words, message })) ? 'on' : 'free'
  }
  if ('ask' in step || 'send' in step) {
    const reply = await send('ask' in step ? step.ask(doc) : step.send(doc))
    if (!reply.ok) await sayNo(step, reply, here)
    else if ('send' in step) toast(reply.message)
    course.asked = reply.ok ? reply.data : undefined
    return reply.ok ? 'on' : 'free'
  }
  if ('open' in step) await open(step.open(doc, course.asked))
  else if ('does' in step) return (await step.does(doc, here)) === false ? 'free' : 'on'
  else reload()
  return 'on'
}

async function sayNo({ refused, lost = '网络异常！' }: Refusals, reply: Refusal | Failure, here: AppWindow) {
  if (reply.failure) return toast(lost === 'kind' ? reply.failure : lost)
  if (refused === 'alert') await alert(here, reply.message)
  toast(refused === undefined || refused === 'alert' ? reply.message : refused)
}

async function isGranted({ right, form, method, refused, odd = '', lost = 'kind' }: RightStep) {
  const answer = await checkRight(right, form, method)
  if (answer === 'granted') return true
  if (answer === 'refused') toast(refused)
  else if (answer === 'odd') toast(odd)
  else toast(lost === 'kind' ? answer : lost === 'refusedAndKind' ? `${refused}\n${answer}` : lost)
  return false
}
