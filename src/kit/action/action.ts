import type { Component } from 'vue'
import type { AppWindow, Opening } from '@/host/windows'
import type { Refusal, Request } from '@/server/request'

/**
 * One step of an action on a record. An action is a list of steps, and their order is the order of the list: some ask
 * the right before the question, some after it. `asked` is what the last request brought.
 */
export type Step<D> =
  /** Ends the action with a word when the record doesn't allow it. */
  | { stop: (doc: D, asked: unknown) => string | false | null | undefined; frees?: true }
  /** Holds off a second tap: until the action has ended, or for so many milliseconds. */
  | { guard: 'untilReply' | number }
  | RightStep
  | { confirm: string | ((doc: D) => string); title?: string; yes?: string; no?: string; yesFirst?: true }
  /** Offers several ways on, in a sheet from below: the action goes the one that is chosen. */
  | { choose: { text: string; does: Action<D> }[]; title?: (doc: D) => string }
  /**
   * Asks for a line of text, which the record takes over into this field. It holds what was typed there before; whoever
   * cancels goes on with that.
   */
  | { prompt: string; title?: string; into: Extract<keyof D, string> }
  /**
   * Asks the server for its consent or for what the next steps need, or tells it something: only a refusal is said. Nothing
   * goes out where there is no request.
   */
  | ({ ask: (doc: D, asked: unknown) => Request | undefined; needs?: 'OK' } & Refusals)
  /**
   * Tells the server to do it. What it answers is said, whether it agreed or not; `says` in place of its consent. Whatever
   * it didn't agree to is read anew.
   */
  | ({
      send: (doc: D, asked: unknown) => Request
      says?: string
      /**
       * Where a refusal leads on, such as to an authorisation: answers whether it has been done after all. Nothing leaves
       * the refusal to its words.
       */
      onRefusal?: (refusal: Refusal, doc: D, here: AppWindow) => Promise<boolean> | undefined
    } & Refusals)
  /** Opens a window. */
  | { open: (doc: D, asked: unknown) => Opening }
  /**
   * Opens the form that changes the record, or shows one over the page. The record is read anew first: the form begins
   * with what others have stored since the page was opened, and what stopped the action before does so again. A form that
   * reads its record itself is only opened.
   */
  | { edit: (doc: D, here: AppWindow) => Opening | Promise<unknown> }
  /** Goes through an action on something else, such as the customer whom a page is about. */
  | { part: Action<never>; of: (doc: D) => unknown }
  /** What only this screen does, such as a dialog of its own; false ends the action. */
  | { does: (doc: D, here: AppWindow, asked: unknown) => unknown }
  /** Loads the screen anew, from now on with other extras where they are given. */
  | { reload: true | Record<string, string> }
  /** Leaves the screen, and whatever leaving it brings with it. */
  | { leave: true }

export interface Refusals {
  /** In place of the server's own words; an alert says these before they are said as usual. */
  refused?: 'alert' | (string & {})
  /** What a lost connection says: "网络异常！" when not given, or that with how it got lost. */
  lost?: 'kind' | (string & {})
}

export interface RightStep {
  right: string
  /** The form of the tenant's desktop program that the right belongs to. */
  form: string
  method?: 'POST'
  refused: string
  /** What a lost connection says in place of how it got lost. */
  lost?: string
}

export type Action<D> = Step<D>[]

/** What a tap does, and the word for it; an icon stands before the word, or in its place where there is no room. */
export interface Button<D> {
  text: string
  icon?: Component
  when?: (doc: D) => boolean
  does: Action<D>
}

/** Before a stock document is written, the tenant's accounting month has to be open. */
export const periodIsOpen: Step<unknown> = {
  ask: () => ({ path: '/StkTrans/GetStoreYMPeriodStatus' }),
  refused: 'alert',
  lost: '开始接口调用失败 fsqlStart',
}
