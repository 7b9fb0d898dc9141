import { shallowRef } from 'vue'

/** The message in the middle of the app. It outlives the window that said it. */
export const toastText = shallowRef('')
let timer: ReturnType<typeof setTimeout> | undefined

export function toast(text: string) {
  if (!text) return
  clearTimeout(timer)
  toastText.value = text
  timer = setTimeout(() => {
    toastText.value = ''
  }, readingTime(text))
}

/** Two seconds for a short word, up to five for a long sentence. */
const readingTime = (text: string) => Math.min(5000, Math.max(2000, text.length * 120))
