import { topWindow } from './windows'

/** What a tap opens or does something with, and the browser's own keys don't. */
const tappable = '[role="button"]:not(button), [readonly][aria-haspopup]'

/** On a desk: Escape leaves what lies on top of a page, Enter taps whatever is a button without being one. */
export function listenToKeys() {
  addEventListener('keydown', (event) => {
    if (event.isComposing || event.repeat || event.defaultPrevented) return
    const window = topWindow()
    if (event.key === 'Escape' && window?.overlays.length) window.pressBack()
    const { target } = event
    const taps = event.key === 'Enter' || event.key === ' '
    if (!taps || !(target instanceof HTMLElement) || !target.matches(tappable)) return
    event.preventDefault()
    target.click()
  })
}
