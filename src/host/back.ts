import { toast } from './toast'
import { type AppWindow, topWindow, windows } from './windows'

/**
 * The phone's back key and the browser's back button are one thing. A history entry is only a bell: each time it is
 * rung, the top window gets one press. Browsers skip entries that were made without a tap, so every tap puts one in
 * stock for as long as there are fewer than windows to leave.
 */
export function listenToBack() {
  history.replaceState({ bells: 0 }, '')
  let bells = 0
  addEventListener(
    'click',
    () => {
      if (bells <= windows.length) history.pushState({ bells: ++bells }, '')
    },
    true,
  )
  addEventListener('popstate', (event) => {
    const left = Number(event.state?.bells ?? 0)
    const rung = left < bells
    bells = left
    if (rung) topWindow()?.pressBack()
  })
}

/** On the screens where back leads nowhere, a second press within a second quits the app. */
export function quitOnSecondBack(here: AppWindow, quit: () => void) {
  let pressed = Number.NEGATIVE_INFINITY
  here.onBack(() => {
    const now = performance.now()
    if (now - pressed < 1000) return quit()
    pressed = now
    toast('再按一次退出应用')
  })
}
