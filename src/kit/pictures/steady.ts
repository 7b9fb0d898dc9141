import { shallowReactive } from 'vue'
import type { AppWindow } from '@/host/windows'

const shown = new WeakMap<AppWindow, Map<string, string>>()
/** Pictures that were replaced while the app runs. */
const replaced = shallowReactive(new Map<string, string>())
const withoutEnding = (address: string) => address.replace(/\?\d{8,9}$/, '')

/**
 * A picture's address has a random ending, so that it's loaded anew with each window. Within one it keeps the address
 * under which it was first shown: a document that is read again, or searched, loads none of its pictures again.
 */
export function steadyAddress(here: AppWindow, address: string) {
  const known = shown.get(here) ?? new Map<string, string>()
  shown.set(here, known)
  const stored = withoutEnding(address)
  const first = known.get(stored) ?? address
  known.set(stored, first)
  return replaced.get(stored) ?? first
}

/** What lies there now is loaded anew, though its address is the same. */
export const forgetPicture = (here: AppWindow, address: string) => shown.get(here)?.delete(withoutEnding(address))

/** Every window shows another picture from now on where it showed the one that lay there. */
export const replacePicture = (address: string, by: string) => replaced.set(withoutEnding(address), by)
