import { prepareWindow, registeredWindows, type WindowId } from '@/host/windows'
import { once } from '@/kit/once'
import { idle } from '@/phone/screen'
import { tabs } from './tabs'

/**
 * Loads all pages, one after the other, while the phone has nothing else to do: a tap then waits for none, nor for the
 * connection. Where that is lost, the next tab goes on.
 */
export const loadPages = once(async () => {
  for (const id of [...Object.keys(tabs), ...registeredWindows()] as WindowId[]) {
    await idle()
    if (!(await prepareWindow(id))) return
  }
  return true
})
