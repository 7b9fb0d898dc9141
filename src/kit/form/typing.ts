import { type InjectionKey, shallowRef } from 'vue'
import { overlay } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import MoneyKeyboard from './MoneyKeyboard.vue'
import type { MoneyKey } from './moneyKeys'

/** A field that the money keyboard writes into. */
export interface AmountField {
  /** Takes amounts below zero. */
  signed?: boolean
  /** How many decimals it takes; none for whole numbers. */
  decimals: number
  isEmpty: () => boolean
  press: (key: MoneyKey) => void
  leave: () => void
  /** What 确定 on the keyboard does, where it's more than that. */
  confirm?: () => void
}

/** A sheet that is opened for one amount has it taken by the keyboard's 确定. */
export const takesAmount: InjectionKey<(key: string) => void> = Symbol('takes amount')

/** The one that has the focus. */
const edited = shallowRef<AmountField>()
let isUp = false

/** Brings the money keyboard up for a field, or hands it on from another one. */
export async function startTyping(here: AppWindow, field: AmountField) {
  edited.value = field
  if (isUp) return
  isUp = true
  await overlay(here, MoneyKeyboard, { edited }, { beside: true })
  isUp = false
  edited.value?.leave()
}

export function stopTyping(field: AmountField) {
  if (edited.value === field) edited.value = undefined
}
