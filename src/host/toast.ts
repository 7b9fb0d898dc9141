import { shallowRef } from 'vue'

/** The message in the middle of the app. It outlives the window that said it. */
export const toastText = shallowRef('')
let timer: ReturnType<typeof setTimeout> | undefined
let then: (() => void) | undefined

export function toast(text: string) {
  if (!text) return
  clearTimeout(timer)
  toastText.value = text
  timer = setTimeout(() => {
    toastText.value = ''
    then?.()
    then = undefined
  }, readingTime(text))
}

/**
 * For what nobody asked for, such as that a list couldn't be read anew: a message that stands there, such as that something
 * was saved, is read first.
 */
export function onceRead(say: () => void) {
  if (toastText.value) then = say
  else say()
}

/** Two seconds for a short word, up to five for a long sentence. */
const readingTime = (text: string) => Math.min(5000, Math.max(2000, text.length * 120))
