import { putOff } from '@/host/later'
import { prepareWindow, registeredWindows } from '@/host/pages'
import type { WindowId } from '@/host/windows'
import { once } from '@/kit/once'
import { idle } from '@/phone/screen'
import { tabs } from './tabs'

/** Loads one after the other while the phone has nothing else to do; answers whether all have come. */
async function load(parts: (() => Promise<unknown>)[]) {
  for (const part of parts) {
    await idle()
    if (!(await part().catch(() => undefined))) return false
  }
  return true
}
const pagesOf = (ids: string[]) => ids.map((id) => () => prepareWindow(id as WindowId))

/**
 * Loads all pages, and what lies over them: a tap then waits for none, nor for the connection. The tabs come first, then
 * the dialogs, as any page can ask something; other pages bring further ones. Where the connection is lost, the next tab
 * goes on.
 */
export const loadPages = once(async () => {
  const isDone =
    (await load(pagesOf(Object.keys(tabs)))) &&
    (await load(putOff)) &&
    (await load(pagesOf(registeredWindows()))) &&
    (await load(putOff))
  return isDone || undefined
})
