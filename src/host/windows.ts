import { type Component, type InjectionKey, inject, onScopeDispose, shallowReactive } from 'vue'
import { confirm } from './dialogs'
import { loadPage, pageAtHand } from './pages'
import { TapGuard } from './taps'
import { toast } from './toast'
import { copyOf } from './values'

/**
 * Every window that a module builds, by its id: the extras that it takes (`extras`), the functions that other windows may
 * call in it (`calls`), and those that it calls itself in whichever window opened it (`opener`). A module adds its own by
 * merging into this interface. Where one id bears two pages, each has its name behind a slash: `order_details/earlier`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: modules fill it
export interface Windows {}
/** Named events fired into a window, with the data that each carries. */
// biome-ignore lint/suspicious/noEmptyInterface: modules fill it
export interface WindowEvents {}

export type WindowId = Extract<keyof Windows, string>
export type Extras<Id extends WindowId> = Windows[Id] extends { extras: infer E extends object }
  ? E
  : Record<never, never>

// biome-ignore lint/suspicious/noExplicitAny: functions of any shape are kept and called by name
type AnyFunction = (...args: any[]) => unknown
type Calls<Id extends WindowId> = Id extends WindowId
  ? { refresh: () => void } & (Windows[Id] extends { calls: infer C } ? C : unknown)
  : never
/** What can be called in a window that isn't known by its id, such as the opener. */
type AnyCalls = { [Id in WindowId]: Calls<Id> | (Windows[Id] extends { opener: infer C } ? C : never) }[WindowId]
type ArgumentsOf<C, Name> = C extends unknown
  ? Name extends keyof C
    ? C[Name] extends (...args: infer A) => unknown
      ? A
      : never
    : never
  : never
type NameOf<C> = C extends unknown ? Extract<keyof C, string> : never

/** What opening a window takes after its id. */
export type OpenArguments<Id extends WindowId> =
  Record<never, never> extends Extras<Id> ? [extras?: Extras<Id>] : [extras: Extras<Id>]
/** A window to open, as a definition names it: `['order_details', { socode }]`. */
export type Opening = { [Id in WindowId]: [id: Id, ...rest: OpenArguments<Id>] }[WindowId]

export type LoadPage = () => Promise<Component | { default: Component }>
export type WindowRegister = { [Id in WindowId]?: LoadPage }

/** A dialog, sheet or picker that lies over a window's page. */
export interface Overlay {
  key: number
  /** Its own guard: what an action asks in a dialog can be an action itself. */
  taps: TapGuard
  component: Component
  props: object
  /** Ends it with an answer; without one when it was left. */
  done: (answer?: unknown) => void
  /** The back key leaves it alone: a running task, not a question. */
  stays?: boolean
  /** How many saves run whose answer it still needs. */
  saving: number
  /** The page beneath can still be tapped, as beside a keyboard. */
  beside?: boolean
  /** Somebody has typed into it. */
  isTyped?: boolean
}

const stillSaving = '正在提交，请稍候'
const typedInto = () => document.activeElement?.closest('input:not([readonly]), textarea, [role="textbox"]')

/** All open windows, in the order in which they were asked for: the last one is in front. */
export const windows = shallowReactive<AppWindow[]>([])
/** Counts whatever was asked to be in front. */
let asked = 0
/** What was asked for before this is no longer wanted. */
let wantedSince = 0
/** The openings whose pages are still loading. */
const loading = new Map<string, Promise<AppWindow | undefined>>()

export class AppWindow {
  readonly key: number
  readonly overlays = shallowReactive<Overlay[]>([])
  /** The guard that the page's own taps and the tab bar share. */
  private readonly pageTaps = new TapGuard()
  /** Counts the loads of the page; a new number mounts it anew. */
  visit = 0
  /** Counts the steps that the page has taken. */
  steps = 0
  /** How many requests hold the window's taps back. */
  held = 0
  /** How much is on its way that was asked for here: pages of windows, and replies that an action waits for. */
  awaited = 0
  /** Tells of each part of the page whether it holds input that would be lost with it, and how that is asked about. */
  private readonly inputs = new Map<string, { isUnsaved: () => boolean; message?: () => string }>()
  private saving = 0
  /** Something was saved here, or in a window that was opened from here. */
  private hasSaved = false
  /** How often somebody has come back from a window or a sheet in which something was saved: figures may have changed since. */
  returns = 0
  private functions: Record<string, AnyFunction> = {}
  private listeners: Record<string, AnyFunction> = {}
  private backHandler: (() => void) | undefined
  private closeWithin: (() => boolean) | undefined

  constructor(
    public id: string,
    public page: Component,
    public extras: object,
    public opener?: AppWindow,
    /** When it was last asked to be in front. */
    public since = ++asked,
  ) {
    this.key = since
  }

  /** What lies over the page and takes its taps. */
  get front() {
    return this.overlays.filter(({ beside }) => !beside).at(-1)
  }

  /** The guard of whatever lies on top. */
  get taps() {
    return this.front?.taps ?? this.pageTaps
  }

  get isOpen() {
    return windows.includes(this)
  }

  /** Offers functions to other windows for as long as the page lives. */
  offer(functions: Record<string, AnyFunction>) {
    Object.assign(this.functions, functions)
  }

  /** Asked to refresh, the page reads its answers anew where it stands: the chosen day or period and the spot stay. */
  refreshesInPlace() {
    this.offer({ refresh: () => this.returns++ })
  }

  /** Runs a function that the window offers; nothing where it lacks it or is gone. */
  call<Name extends NameOf<AnyCalls>>(name: Name, ...args: ArgumentsOf<AnyCalls, Name>) {
    this.run(name, args)
  }

  run(name: string, args: unknown[]) {
    if (!this.isOpen) return
    if (name === 'refresh' && !this.functions.refresh) this.refresh()
    else this.functions[name]?.(...args.map(copyOf))
  }

  on<Name extends keyof WindowEvents & string>(name: Name, listener: (data: WindowEvents[Name]) => void) {
    this.listeners[name] = listener
  }

  fire<Name extends keyof WindowEvents & string>(name: Name, data: WindowEvents[Name]) {
    if (this.isOpen) this.listeners[name]?.(copyOf(data))
  }

  /** Takes over the back key; the page's own title bar follows unless it is told otherwise. */
  onBack(handler: () => void) {
    this.backHandler = handler
  }

  /** What is open within the page, such as a camera, goes first when back is pressed: `close` answers whether it was open. */
  closesFirst(close: () => boolean) {
    this.closeWithin = close
  }

  /**
   * A part of the page takes input. As long as some of it isn't saved, back asks before the window goes, and the browser
   * before it leaves or reloads the app. A part that begins anew takes its own place; one that goes lets go of it.
   */
  holdsInput(part: string, isUnsaved: () => boolean, message?: () => string) {
    const input = { isUnsaved, message }
    this.inputs.set(part, input)
    onScopeDispose(() => this.inputs.get(part) === input && this.inputs.delete(part), true)
  }

  /** What is asked before input goes; nothing where none would. */
  private get unsavedInput() {
    return [...this.inputs.values()].find(({ isUnsaved }) => isUnsaved())
  }

  get hasUnsavedInput() {
    return !!this.unsavedInput
  }

  /** One press of back: leaves what lies on top, then what is open within the page, then the window. */
  pressBack() {
    const top = this.overlays.at(-1)
    if (top) {
      if (top.isTyped && !top.saving) this.asksToLeave(() => this.answer(top))
      else if (!top.stays) this.answer(top)
    } else if (!this.closeWithin?.()) this.leave()
  }

  /** Ends what lies over the page, unless it is saving. */
  answer(overlay: Overlay, answer?: unknown) {
    if (overlay.saving) toast(stillSaving)
    else overlay.done(answer)
  }

  leave() {
    if (this.saving) return toast(stillSaving)
    const go = () => (this.backHandler ? this.backHandler() : this.close())
    const lost = this.unsavedInput
    if (lost) this.asksToLeave(go, lost.message?.())
    else go()
  }

  private async asksToLeave(go: () => void, message = '确认关闭当前窗口？') {
    if (await confirm(this, { title: '资料未保存', message })) go()
  }

  /** What lies over the page takes input as well: back asks before that goes. */
  noteTyping() {
    if (this.front) this.front.isTyped = true
  }

  /**
   * Keeps the window, and what lies over its page by now, from being left while a save runs whose answer they need. One
   * that asks something first begins here: its own question can be answered.
   */
  async staysFor<T>(save: Promise<T> | (() => Promise<T>)): Promise<T> {
    const { front } = this
    this.saving++
    if (front) front.saving++
    try {
      return await (typeof save === 'function' ? save() : save)
    } finally {
      this.saving--
      if (front) front.saving--
      this.hasSaved = true
    }
  }

  /** Shows that a task is on its way that was asked for here, if it takes long. */
  async awaits<T>(task: Promise<T>): Promise<T> {
    this.awaited++
    try {
      return await task
    } finally {
      this.awaited--
    }
  }

  /** The page shows something else from now on, such as another tab: what comes late for the former one opens nothing. */
  turnsAway() {
    asked++
  }

  /** The page goes on to another step: other buttons come to stand where those of the former one were. */
  takesStep() {
    this.turnsAway()
    this.steps++
  }

  /**
   * Tells later whether somebody still looks at what lies on top now, and has neither opened anything else since nor begun
   * to type.
   */
  attention(): () => boolean {
    const { taps, visit } = this
    const since = asked
    const field = typedInto()
    const isTyping = () => !!typedInto() && typedInto() !== field
    return () => this.isOpen && this.visit === visit && this.taps === taps && asked === since && !isTyping()
  }

  /** Whether something would be lost if the app went now. */
  get wouldLose() {
    return this.saving > 0 || this.hasUnsavedInput || this.overlays.some(({ isTyped }) => isTyped)
  }

  close() {
    const at = windows.indexOf(this)
    if (at < 0) return
    windows.splice(at, 1)
    this.reset()
    topWindow()?.taps.comesBack()
    if (!this.hasSaved || !this.opener) return
    this.opener.hasSaved = true
    this.opener.returns++
    this.opener.run('readAnew', [])
  }

  /** Loads the page anew; id and extras stay. */
  refresh() {
    this.reset()
    this.visit++
  }

  /** Turns the window into another one, in its place. */
  async become<Id extends WindowId>(id: Id, ...[extras]: OpenArguments<Id>) {
    const page = await (pageAtHand(id) ?? loadPage(id))
    if (!page || !this.isOpen) return
    this.id = id
    this.page = page
    this.extras = copyOf(extras ?? {})
    this.refresh()
  }

  private reset() {
    for (const overlay of [...this.overlays]) overlay.done()
    this.functions = {}
    this.listeners = {}
    this.backHandler = undefined
    this.closeWithin = undefined
    this.inputs.clear()
    this.pageTaps.reset()
  }
}

/** Asked for again while its page still loads, a window opens once. */
function push(id: string, extras: object = {}) {
  const name = JSON.stringify([id, extras])
  const opening = loading.get(name) ?? load(id, copyOf(extras)).finally(() => loading.delete(name))
  loading.set(name, opening)
  return opening
}

/** Waits for no other window: one whose page comes late takes its place beneath those that were asked for after it. */
async function load(id: string, extras: object) {
  const since = ++asked
  const opener = topWindow()
  const page = await (pageAtHand(id) ?? opener?.awaits(loadPage(id)) ?? loadPage(id))
  if (!page || since < wantedSince) return
  const opened = shallowReactive(new AppWindow(id, page, extras, opener, since)) as AppWindow
  const later = windows.findIndex((window) => window.since > since)
  windows.splice(later < 0 ? windows.length : later, 0, opened)
  return opened
}

export const topWindow = () => windows.at(-1)

/** Whoever turns to another tab of a page has left the former one; the tabs of a dialog belong to its answer. */
export function listenToTabs() {
  const note = ({ target }: Event) => {
    const window = topWindow()
    if (!window?.front && target instanceof Element && target.closest('[role="tab"]')) window?.turnsAway()
  }
  addEventListener('click', note, true)
}

/** The newest open window of an id. */
export const findWindow = (id: WindowId) => windows.filter((window) => window.id === id).at(-1)

/** Opens a window anew, whatever is open already. */
export function openWindow<Id extends WindowId>(id: Id, ...[extras]: OpenArguments<Id>) {
  return push(id, extras)
}

/** Opens a window that a definition names. */
export function open([id, extras]: Opening) {
  return push(id, extras)
}

/** Brings the open window of an id to the front, unchanged; answers whether there was one. */
export function bringForward(id: WindowId) {
  const open = findWindow(id)
  if (!open) return false
  open.since = ++asked
  windows.splice(windows.indexOf(open), 1)
  windows.push(open)
  return true
}

/** Shows the open window of an id again; opens one where there is none. */
export async function showWindow<Id extends WindowId>(id: Id, ...rest: OpenArguments<Id>) {
  if (!bringForward(id)) await openWindow(id, ...rest)
}

/** Opens a window from which back leads nowhere, such as a tab: what lies beneath is let go. */
export async function openAlone<Id extends WindowId>(id: Id, ...[extras]: OpenArguments<Id>) {
  const opened = await push(id, extras)
  if (!opened?.isOpen) return
  wantedSince = Math.max(wantedSince, opened.since)
  for (const beneath of windows.slice(0, windows.indexOf(opened))) beneath.close()
  opened.opener = undefined
  return opened
}

/** Runs a function by name in the newest open window of an id; nothing where either is missing. */
export function callWindow<Id extends WindowId, Name extends NameOf<Calls<Id>>>(
  id: Id,
  name: Name,
  ...args: ArgumentsOf<Calls<Id>, Name>
) {
  findWindow(id)?.run(name, args)
}

export const windowKey: InjectionKey<AppWindow> = Symbol('window')

/** The window that a page or a component of it lives in. */
export function useWindow<Id extends WindowId = WindowId>(): AppWindow & { extras: Extras<Id> } {
  const here = inject(windowKey)
  if (!here) throw new Error('This component needs to stand in a window.')
  return here as AppWindow & { extras: Extras<Id> }
}

/** Runs something when the page goes, by whatever road. */
export const onLeave = onScopeDispose
