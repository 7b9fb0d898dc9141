import { registeredWindows } from '@/host/pages'
import { type Opening, open, openAlone, topWindow } from '@/host/windows'
import { native } from '@/phone/native'
import { restored } from '@/phone/storage'

/** What stands around the app reaches it through here: a phone's shell with its back key, and whoever drives it. */
const controls = {
  windows: registeredWindows,
  pressBack: () => topWindow()?.pressBack(),
  open: (...opening: Opening) => open(opening).then(() => undefined),
  openAlone: (...[id, extras]: Opening) => openAlone(id, extras as object).then(() => undefined),
}
export type Shell = typeof controls

declare global {
  var shell: Shell
}
restored.then(() => {
  globalThis.shell = controls
})
native?.App.addListener('backButton', controls.pressBack)
