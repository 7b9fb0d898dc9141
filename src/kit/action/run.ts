import { alert, choose, confirm, prompt } from '@/host/dialogs'
import { type Hold, lastTapped, type TapGuard } from '@/host/taps'
import { toast } from '@/host/toast'
import { type AppWindow, open } from '@/host/windows'
import { type Failure, lostAs, type Refusal, sayWhy, send } from '@/server/request'
import { checkRight } from '@/server/rights'
import { textOf } from '../values'
import type { Action, Refusals, RightStep, Step } from './action'

/** Where an action runs. */
export interface Ground {
  here: AppWindow
  /** Reads anew what actions are about; what somebody has typed is read nowhere. */
  reload?: (extras?: Record<string, string>) => unknown
  /** Many records stand there: while what was done to one is read anew, the others can be tapped. */
  isList?: true
  /**
   * Reads a record anew, with what stands beside it, and answers it as it is by now. It answers nothing, and says why,
   * where the record didn't come or is gone. Without it a record is taken as it stands.
   */
  anew?: (record: never) => Promise<unknown>
  /** What somebody has filled in is saved whatever they look at meanwhile; no other tap takes its place. */
  saves?: true
}

/** How a step ended: it goes on, or the action is over and the guard comes up or stays down. */
type Outcome = 'on' | 'free' | 'down'

/** An action under way, and what its steps leave to those behind them. */
interface Course {
  action: unknown
  doc: unknown
  tapped: unknown
  hold?: Hold
  asked?: unknown
  /** It only waits for an answer so far: another tap may take its place. */
  yields?: boolean
  /** The server was told to do something: whatever comes of it is said, and shown. */
  hasSent?: boolean
  /** Its work is done, and the record is read anew. */
  isDone?: boolean
  /** Comes when the action has ended. */
  over?: Promise<boolean>
  /** What was tapped last of all that waits for it. */
  next?: object
  /** Whether somebody still waits for what comes next; nothing late opens over what they look at by then. */
  isWanted: () => boolean
}

/** What is under way, by the guard that its taps share: there is never a second one. A dialog has its own. */
const acting = new WeakMap<TapGuard, Course>()

/**
 * Runs an action's steps one after the other until one ends it, or nobody waits for it any more; answers whether it came
 * to its end.
 */
export const run = <D>(action: Action<D>, doc: D, ground: Ground): Promise<boolean> =>
  begin(action, doc, ground) ?? Promise.resolve(false)

/**
 * The same for whoever shows that it's under way. As long as an action only waits for an answer, a tap on anything else
 * takes its place, and one on the same thing changes nothing; later a tap is told to wait. While the record is only read
 * anew that something was done to, the tap waits itself; `latest` tells what has become of it.
 */
export function begin<D>(
  action: Action<D>,
  doc: D,
  ground: Ground,
  latest: () => D | undefined = () => doc,
): Promise<boolean> | undefined {
  const { taps } = ground.here
  const former = acting.get(taps)
  const tapped = lastTapped()
  if (former) {
    const isSame = former.tapped ? former.tapped === tapped : former.action === action && former.doc === doc
    if (former.isDone && !former.yields && !isSame) return beginAfter(former, action, latest, ground)
    if (!former.yields) return taps.tooSoon()
    if (isSame) return
    former.isWanted = () => false
  }
  const course: Course = { action, doc, tapped, isWanted: wantedBy(ground) }
  acting.set(taps, course)
  course.over = follow(action, doc, ground, course).finally(() => {
    if (acting.get(taps) === course) acting.delete(taps)
  })
  return course.over
}

/** Waits until the record shows what was done to it. Of several taps meanwhile the last one counts. */
function beginAfter<D>(former: Course, action: Action<D>, latest: () => D | undefined, ground: Ground) {
  const isWanted = wantedBy(ground)
  const next = {}
  former.next = next
  return former.over?.then(() => {
    const doc = former.next === next && isWanted() && latest()
    return !!doc && run(action, doc, ground)
  })
}

const wantedBy = ({ here, saves }: Ground) => (saves ? () => true : here.attention())

/** An action on something else as a step of this one. */
export const part = <D, Other>(action: Action<Other>, of: (doc: D) => Other): Step<D> => ({
  part: action as Action<never>,
  of,
})

async function follow<D>(action: Action<D>, doc: D, ground: Ground, course: Course): Promise<boolean> {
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
  let reading: Promise<unknown> | undefined
  for (const [index, step] of steps.entries()) {
    if (!here.isOpen || here.visit !== visit) return 'free'
    if (!course.isWanted() && !stillCounts(step, course)) return 'free'
    const next = steps[index + 1]
    // The record is read while the right to change it is asked for: nobody waits for one after the other.
    if ('edit' in step || ('right' in step && next && 'edit' in next)) reading ??= ground.anew?.(doc as never)
    const outcome =
      'edit' in step
        ? await edit(step, steps.slice(0, index), reading, doc, ground, course)
        : await take(step, doc, ground, course)
    if (outcome !== 'on') return outcome
    // What it has opened itself is no reason to stop.
    if ('open' in step || 'edit' in step) course.isWanted = wantedBy(ground)
  }
  return 'on'
}

/** Whether a step is taken although the person looks at something else by now. */
const stillCounts = (step: Step<never>, { hasSent }: Course) =>
  'reload' in step ||
  (!!hasSent && !('open' in step || 'edit' in step || 'confirm' in step || 'choose' in step || 'prompt' in step))

type EditStep<D> = Extract<Step<D>, { edit: unknown }>

/** What had let the record pass as the page knew it is asked again. */
async function edit<D>(
  { edit: opens }: EditStep<D>,
  passed: Action<D>,
  reading: Promise<unknown> | undefined,
  doc: D,
  ground: Ground,
  course: Course,
): Promise<Outcome> {
  const { here } = ground
  const now = reading ? ((await answerOf(reading, ground, course)) as D | undefined) : doc
  if (!now || !course.isWanted()) return 'free'
  for (const step of passed) {
    const outcome = 'stop' in step ? await take(step, now, ground, course) : 'on'
    if (outcome !== 'on') return outcome
  }
  const form = opens(now, here)
  if (!Array.isArray(form)) return (await form) === false ? 'free' : 'on'
  await open(form)
  return 'on'
}

async function take<D>(step: Exclude<Step<D>, EditStep<D>>, doc: D, ground: Ground, course: Course): Promise<Outcome> {
  const { here } = ground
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
  if ('right' in step) return askRight(step, ground, course)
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
  if ('part' in step) return go(step.part, step.of(doc) as never, ground, course)
  if ('prompt' in step) {
    const value = textOf(doc[step.into])
    const text = await prompt(here, { title: step.title, message: step.prompt, value })
    if (text !== undefined) Object.assign(doc as object, { [step.into]: text })
    return 'on'
  }
  if ('ask' in step || 'send' in step) return askServer(step, doc, ground, course)
  if ('open' in step) await open(step.open(doc, course.asked))
  else if ('does' in step) return (await step.does(doc, here, course.asked)) === false ? 'free' : 'on'
  else if ('leave' in step) here.leave()
  else await readAnew(ground, course, step.reload === true ? undefined : step.reload)
  return 'on'
}

async function readAnew({ reload, isList }: Ground, course: Course, extras?: Record<string, string>) {
  course.isDone = true
  if (isList) {
    course.hold?.release()
    course.hold = undefined
    course.yields = true
  }
  await reload?.(extras)
  course.yields = false
}

type ServerStep<D> = Extract<Step<D>, { ask: unknown } | { send: unknown }>

async function askServer<D>(step: ServerStep<D>, doc: D, ground: Ground, course: Course): Promise<Outcome> {
  const { here } = ground
  const tells = 'send' in step
  const request = tells ? step.send(doc, course.asked) : step.ask(doc, course.asked)
  if (!request) return 'on'
  const sending = send(request)
  if (tells) course.hasSent = true
  const reply = await (tells ? here.staysFor(here.awaits(sending)) : answerOf(sending, ground, course))
  if (!tells && !course.isWanted()) return 'free'
  course.asked = reply.ok ? reply.data : undefined
  const leading = tells && !reply.ok && !reply.failure ? step.onRefusal?.(reply, doc, here) : undefined
  if (leading) return (await leading) ? 'on' : 'free'
  const agrees = reply.ok && (tells || !step.needs || reply.data === step.needs)
  if (!agrees) await sayNo(step, reply, here)
  else if (tells) toast(step.says ?? reply.message)
  // It may have been done all the same, or somebody else has changed the record.
  if (tells && !agrees && !(reply.failure && reply.undone)) await readAnew(ground, course)
  return agrees ? 'on' : 'free'
}

/** What takes longer to read than a toast stands there. */
const longest = 40
export const say = (here: AppWindow, message: string) =>
  message.length > longest ? alert(here, message) : toast(message)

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

/** While an action only asks, another tap may take its place. */
async function answerOf<T>(asking: Promise<T>, { here, saves }: Ground, course: Course) {
  course.yields = !saves && !course.hold && !course.hasSent
  const answer = await here.awaits(asking)
  course.yields = false
  return answer
}

/** A right that couldn't be asked for isn't a refused one: the next tap tries again. */
async function askRight(
  { right, form, method, refused, lost }: RightStep,
  ground: Ground,
  course: Course,
): Promise<Outcome> {
  const answer = await answerOf(checkRight(right, form, method), ground, course)
  if (!course.isWanted()) return 'free'
  if (answer === 'granted') return 'on'
  if (answer === 'refused') {
    toast(refused)
    return 'down'
  }
  sayWhy(answer, lost ?? lostAs)
  return 'free'
}
