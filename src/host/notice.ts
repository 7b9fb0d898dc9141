import { shallowRef } from 'vue'

interface Notice {
  title: string
  text: string
}

/** What lies over the top of the app for a moment while everything goes on. */
export const shownNotice = shallowRef<Notice>()
let timer: ReturnType<typeof setTimeout> | undefined

export function showNotice(notice: Notice) {
  clearTimeout(timer)
  shownNotice.value = notice
  timer = setTimeout(hideNotice, 5000)
}

export function hideNotice() {
  clearTimeout(timer)
  shownNotice.value = undefined
}
