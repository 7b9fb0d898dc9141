import { alert, choose, confirm, prompt } from '@/host/dialogs'
import type { Hold, TapGuard } from '@/host/taps'
import { toast } from '@/host/toast'
import { type AppWindow, open } from '@/host/windows'
import { type Failure, lostAs, type Refusal, send } from '@/server/request'
import { checkRight } from '@/server/rights'
import type { Action, Refusals, RightStep, Step } from './action'

/** Where an action runs. */
export interface Ground {
  here: AppWindow
  /** Reads anew what actions are about; what somebody has typed is read nowhere. */
  reload?: (extras?: Record<string, string>) => unknown
}

/** How a step ended: it goes on, or the action is over and the guard comes up or stays down. */
type Outcome = 'on' | 'free' | 'down'

/** What steps leave to those behind them. */
interface Course {
  hold?: Hold
  asked?: unknown
}

/** Guards with an action under way: whatever their timers do, none starts a second one. A dialog has its own. */
const acting = new WeakSet<TapGuard>()

/**
 * Runs an action's steps one after the other until one ends it, or the page goes that it began on; answers whether it
 * came to its end.
 */
export async function run<D>(action: Action<D>, doc: D, ground: Ground): Promise<boolean> {
  const { taps } = ground.here
  if (acting.has(taps)) {
    if (action.some((step) => 'guard' in step && step.guard === 'untilReply')) taps.tooSoon()
    return false
  }
  acting.add(taps)
  try {
    return await follow(action, doc, ground)
  } finally {
    acting.delete(taps)
  }
}

/** An action on something else as a step of this one. */
export const part = <D, Other>(action: Action<Other>, of: (doc: D) => Other): Step<D> => ({
  does: (doc, here) => follow(action, of(doc), { here }),
})

async function follow<D>(action: Action<D>, doc: D, ground: Ground): Promise<boolean> {
  const course: Course = {}
  let outcome: Outcome = 'on'
  try {
    outcome = await go(action, doc, ground, course)
  } finally {
    if (outcome === 'down') course.hold?.leaveDown()
    else course.hold?.release()
  }
  return outcome === 'on'
}

async function go<D>(steps: Action<D>, doc: D, ground: Ground, course: Course): Promise<Outcome> {
  const { here } = ground
  const { visit } = here
  for (const step of steps) {
    const outcome = here.isOpen && here.visit === visit ? await take(step, doc, ground, course) : 'free'
    if (outcome !== 'on') return outcome
  }
  return 'on'
}

async function take<D>(step: Step<D>, doc: D, ground: Ground, course: Course): Promise<Outcome> {
  const { here, reload } = ground
  if ('stop' in step) {
    const why = step.stop(doc, course.asked)
    if (!why) return 'on'
    toast(why)
    return step.frees ? 'free' : 'down'
  }
  if ('guard' in step) {
    if (step.guard !== 'untilReply') return here.taps.opens(step.guard) ? 'on' : 'free'
    course.hold = here.taps.hold()
    return course.hold ? 'on' : 'free'
  }
  if ('right' in step) return askRight(step)
  if ('confirm' in step) {
    const { confirm: question, ...words } = step
    const message = typeof question === 'function' ? question(doc) : question
    return (await confirm(here, { ...words, message })) ? 'on' : 'free'
  }
  if ('choose' in step) {
    const ways = step.choose.map(({ text }) => ({ text, value: text }))
    const way = await choose(here, ways, step.title?.(doc))
    const chosen = step.choose.find(({ text }) => text === way?.value)
    return chosen ? go(chosen.does, doc, ground, course) : 'free'
  }
  if ('prompt' in step) {
    const text = await prompt(here, { title: step.title, message: step.prompt })
    if (text !== undefined) step.writes(doc, text)
    return 'on'
  }
  if ('ask' in step || 'send' in step) return askServer(step, doc, ground, course)
  if ('open' in step) await open(step.open(doc, course.asked))
  else if ('does' in step) return (await step.does(doc, here, course.asked)) === false ? 'free' : 'on'
  else if ('leave' in step) here.leave()
  else await reload?.(step.reload === true ? undefined : step.reload)
  return 'on'
}

type ServerStep<D> = Extract<Step<D>, { ask: unknown } | { send: unknown }>

async function askServer<D>(step: ServerStep<D>, doc: D, { here, reload }: Ground, course: Course): Promise<Outcome> {
  const tells = 'send' in step
  const sending = send(tells ? step.send(doc, course.asked) : step.ask(doc, course.asked))
  const reply = await (tells ? here.staysFor(sending) : sending)
  course.asked = reply.ok ? reply.data : undefined
  const leading = tells && !reply.ok && !reply.failure ? step.onRefusal?.(reply, doc, here) : undefined
  if (leading) return (await leading) ? 'on' : 'free'
  const agrees = reply.ok && (tells || !step.needs || reply.data === step.needs)
  if (!agrees) await sayNo(step, reply, here)
  else if (tells) toast(step.says ?? reply.message)
  // It may have been done all the same, or somebody else has changed the record.
  if (tells && !agrees) await reload?.()
  return agrees ? 'on' : 'free'
}

/** What takes longer to read than a toast stands there. */
const longest = 40
const say = (here: AppWindow, message: string) => (message.length > longest ? alert(here, message) : toast(message))

async function sayNo(
  { refused, lost = '网络异常！' }: Refusals,
  reply: Pick<Refusal | Failure, 'failure' | 'message'>,
  here: AppWindow,
) {
  if (reply.failure) return toast(lost === 'kind' ? lostAs(reply.failure) : lost)
  const message = reply.message ?? ''
  if (refused === 'alert') {
    await alert(here, message)
    return toast(message.length > longest ? '' : message)
  }
  await say(here, refused ?? message)
}

/** A right that couldn't be asked for isn't a refused one: the next tap tries again. */
async function askRight({ right, form, method, refused, odd = '', lost }: RightStep): Promise<Outcome> {
  const answer = await checkRight(right, form, method)
  if (answer === 'granted') return 'on'
  if (answer === 'refused' || answer === 'odd') {
    toast(answer === 'refused' ? refused : odd)
    return 'down'
  }
  toast(lost ?? lostAs(answer))
  return 'free'
}
