import { type Component, markRaw, nextTick } from 'vue'
import WaitingSign from './dialogs/WaitingSign.vue'
import { later } from './later'
import { TapGuard } from './taps'
import type { AppWindow, Overlay } from './windows'

/** One entry of a picker or an action sheet. */
export interface Choice {
  text: string
  value: string
  /** How it reads in a picker, where the text alone doesn't tell it from others. */
  shown?: string
}

export interface Question {
  title?: string
  message: string
  /** The word on the button that goes on; "确定" when not given. */
  yes?: string
  no?: string
  /** Puts the way on to the left: where two questions follow each other, a double tap passes only one. */
  yesFirst?: boolean
}

export interface DateQuestion {
  title?: string
  /** yyyy-MM-dd, with HH:mm behind a blank for a time; today when empty. */
  value?: string
  from?: string
  to?: string
  kind?: 'date' | 'month' | 'minute'
}

const MessageDialog = later(() => import('./dialogs/MessageDialog.vue'))
const PromptDialog = later(() => import('./dialogs/PromptDialog.vue'))
const ChoiceSheet = later(() => import('./dialogs/ChoiceSheet.vue'))
const OptionPicker = later(() => import('./dialogs/OptionPicker.vue'))
const DatePicker = later(() => import('./dialogs/DatePicker.vue'))

let lastKey = 0

/** What brings a phone's own keyboard up with it. */
const typed = ':is(input, textarea):not([aria-haspopup])'

/** What was pressed by key gets the keyboard back, but for a field that is typed into. */
function rememberFocus() {
  const button = document.activeElement
  if (!(button instanceof HTMLElement) || !button.matches(`:focus-visible:not(${typed})`)) return
  return () => nextTick().then(() => button.focus({ preventScroll: true }))
}

/**
 * Lays a component over a window's page. It ends by emitting `done` with its answer; left by the back key, or closed
 * together with its window, it answers nothing.
 */
export function overlay<Answer>(
  here: AppWindow,
  component: Component,
  props: object = {},
  manner: Pick<Overlay, 'stays' | 'beside'> = {},
) {
  return new Promise<Answer | undefined>((resolve) => {
    if (!here.isOpen) return resolve(undefined)
    const giveFocusBack = manner.beside ? undefined : rememberFocus()
    const entry: Overlay = {
      key: ++lastKey,
      taps: new TapGuard(),
      saving: 0,
      component: markRaw(component),
      props,
      ...manner,
      done(answer) {
        const at = here.overlays.indexOf(entry)
        if (at >= 0) here.overlays.splice(at, 1)
        here.taps.comesBack()
        giveFocusBack?.()
        resolve(answer as Answer | undefined)
      },
    }
    here.overlays.push(entry)
  })
}

/** Shows a message with one button. */
export async function alert(here: AppWindow, message: string, title?: string) {
  await overlay(here, MessageDialog, { title, message, no: '' })
}

/** Asks before something happens; leaving the dialog is a no. */
export async function confirm(here: AppWindow, question: Question): Promise<boolean> {
  return (await overlay<boolean>(here, MessageDialog, question)) === true
}

/** Asks for a line of text; nothing when cancelled. */
export function prompt(here: AppWindow, question: Question & { hint?: string; masked?: boolean; value?: string }) {
  return overlay<string>(here, PromptDialog, question)
}

/** A short list of things to do, from below, with "取消". */
export function choose(here: AppWindow, choices: Choice[], title?: string) {
  return overlay<Choice>(here, ChoiceSheet, { choices, title })
}

/** A list of options, of which one is answered; `value` stands chosen when it opens. */
export function pickOption<C extends Choice>(
  here: AppWindow,
  choices: C[],
  { value, title }: { value?: string; title?: string } = {},
) {
  return overlay<C>(here, OptionPicker, { choices, value, title })
}

/** A date as yyyy-MM-dd, a month as yyyy-MM, or with `minute` yyyy-MM-dd HH:mm. */
export function pickDate(here: AppWindow, question: DateQuestion = {}) {
  return overlay<string>(here, DatePicker, question)
}

/**
 * Shows what is being waited for until the returned function is called; back calls it off where it can be. A function as
 * text tells how far it is.
 */
export function wait(here: AppWindow, text: string | (() => string), callOff?: () => void) {
  const shown = overlay(here, WaitingSign, { text }, { stays: !callOff })
  const sign = here.overlays.at(-1)
  shown.then((isOver) => isOver || callOff?.())
  return () => sign?.done(true)
}

/** Holds the window's taps back while a task runs, so that nothing comes between a question and its answer. */
export async function withoutTaps<T>(here: AppWindow, task: Promise<T>): Promise<T> {
  here.held++
  try {
    return await task
  } finally {
    here.held--
  }
}
