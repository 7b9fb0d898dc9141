import { putOff } from '@/host/later'
import { prepareWindow, registeredWindows, type WindowId } from '@/host/windows'
import { once } from '@/kit/once'
import { idle } from '@/phone/screen'
import { tabs } from './tabs'

/**
 * Loads all pages, and what lies over them, one after the other while the phone has nothing else to do: a tap then waits
 * for none, nor for the connection. Where that is lost, the next tab goes on.
 */
export const loadPages = once(async () => {
  for (const id of [...Object.keys(tabs), ...registeredWindows()] as WindowId[]) {
    await idle()
    if (!(await prepareWindow(id))) return
  }
  for (const load of putOff) {
    await idle()
    if (!(await load().catch(() => undefined))) return
  }
  return true
})
