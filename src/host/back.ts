import { toast } from './toast'
import { type AppWindow, topWindow, windows } from './windows'

/** How many entries the app keeps in the browser's history: more than anybody presses back in one go. */
const stock = 8

/**
 * The phone's back key and the browser's back button are one thing. A history entry is only a bell: each time it is
 * rung, the top window gets one press. Browsers skip entries that were made without a tap, so taps fill the stock, and
 * once the last one has rung, the browser goes forward to all of them again.
 */
export function listenToBack() {
  // After a reload the entries of before are still there.
  let place = bellsLeft()
  let last = place
  addEventListener(
    'click',
    () => {
      if (place >= stock) return
      last = ++place
      history.pushState({ bells: last }, '')
    },
    true,
  )
  addEventListener('popstate', () => {
    const left = bellsLeft()
    const rung = left < place
    place = left
    if (rung) topWindow()?.pressBack()
    if (!left) history.go(last)
  })
}

const bellsLeft = () => Number(history.state?.bells ?? 0)

/** Has the browser ask before it leaves or reloads the app while a window would lose something. */
export function askBeforeLosing() {
  addEventListener('beforeunload', (event) => {
    if (windows.some(({ wouldLose }) => wouldLose)) event.preventDefault()
  })
}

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
