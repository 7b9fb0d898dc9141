import { toast } from './toast'
import { type AppWindow, topWindow, windows } from './windows'

/**
 * The phone's back key and the browser's back button are one thing. A history entry is only a bell: each time it is
 * rung, the top window gets one press. Browsers skip entries that were made without a tap, so every tap puts one in
 * stock for as long as there are fewer than windows to leave.
 */
export function listenToBack() {
  // After a reload the entries of before are still there.
  let bells = Number(history.state?.bells ?? 0)
  addEventListener(
    'click',
    () => {
      if (bells <= windows.length) history.pushState({ bells: ++bells }, '')
    },
    true,
  )
  addEventListener('popstate', () => {
    const left = bellsLeft()
    const rung = left < bells
    bells = left
    if (rung) topWindow()?.pressBack()
  })
}

const bellsLeft = () => Number(history.state?.bells ?? 0)

/**
 * For a window that shows a page from elsewhere: back leaves it only when that page has gone through its own history,
 * which the browser keeps together with the app's. A press that comes from the browser has already done so.
 */
export function backThroughOwnPages(here: AppWindow) {
  const opened = bellsLeft()
  here.onBack(() => {
    if (opened && bellsLeft() >= opened) history.back()
    else here.close()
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
