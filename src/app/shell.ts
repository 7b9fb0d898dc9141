import { type Opening, open, openAlone, registeredWindows, topWindow, type WindowId } from '@/host/windows'

/** What stands around the app reaches it through here: a phone's shell with its back key, and whoever drives it. */
const shell = {
  windows: registeredWindows,
  pressBack: () => topWindow()?.pressBack(),
  open: (...opening: Opening) => open(opening).then(() => undefined),
  openAlone: (id: WindowId) => openAlone(id).then(() => undefined),
}

declare global {
  var shell: Shell
}
export type Shell = typeof shell
globalThis.shell = shell
