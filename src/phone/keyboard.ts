import { computed, shallowReactive } from 'vue'

/** The keyboards that are up: the phone's own, or one that the app draws. */
const up = shallowReactive(new Set<'phone' | 'own'>())

/** While a keyboard is up, it stands where bars at the foot of a page stand otherwise. */
export const keyboardIsUp = computed(() => up.size > 0)

/** For a keyboard that the app draws, as it appears and as it goes. */
export function raiseOwnKeyboard() {
  up.add('own')
  keepFieldInView()
}
export const lowerOwnKeyboard = () => up.delete('own')

/** The field that is typed into stays above the keyboard. */
const keepFieldInView = () =>
  requestAnimationFrame(() => document.activeElement?.scrollIntoView({ block: 'nearest', behavior: 'instant' }))

/** No phone's keyboard is lower; a browser's own bars that come and go are. */
const lowest = 150

/** How high the app was at most, for each width: turning the phone changes both. */
const heights = new Map<number, number>()

function follow(view: VisualViewport) {
  // Whoever enlarges a picture sees less of the page, too.
  if (view.scale > 1.01) return
  const height = Math.max(view.height, heights.get(view.width) ?? 0)
  heights.set(view.width, height)
  const isTyping = !!document.activeElement?.matches('input, textarea')
  if (isTyping && height - view.height >= lowest) up.add('phone')
  else up.delete('phone')

  // Some phones lay their keyboard over the page instead of making room for it.
  const covered = Math.round(document.documentElement.clientHeight - view.height)
  document.documentElement.style.setProperty('--keyboard', up.has('phone') ? `${Math.max(covered, 0)}px` : '0px')
  if (!up.has('phone')) return
  scrollTo(0, 0)
  keepFieldInView()
}

const view = globalThis.visualViewport
if (view) {
  heights.set(view.width, view.height)
  view.addEventListener('resize', () => follow(view))
}
