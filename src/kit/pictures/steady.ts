import type { AppWindow } from '@/host/windows'

const shown = new WeakMap<AppWindow, Map<string, string>>()

/**
 * A picture's address has a random ending, so that it's loaded anew with each window. Within one it keeps the address
 * under which it was first shown: a document that is read again, or searched, loads none of its pictures again.
 */
export function steadyAddress(here: AppWindow, address: string) {
  const known = shown.get(here) ?? new Map<string, string>()
  shown.set(here, known)
  const stored = address.replace(/\?\d{8,9}$/, '')
  const first = known.get(stored) ?? address
  known.set(stored, first)
  return first
}
