/*
 * Prints three sheets to a replaced printer whose answers the test gives by hand, pressing Back
 * while the second is under way.
 */
import { beforeEach, expect, test, vi } from 'vitest'

vi.mock('@/phone/printer', () => ({ hasPrinter: async () => true, printerName: vi.fn(), sendToPrinter: vi.fn() }))

import { toastText } from '@/host/toast'
import { AppWindow, windows } from '@/host/windows'
import { type Sent, sendToPrinter } from '@/phone/printer'
import { printAll } from './printing'

let here: AppWindow
beforeEach(() => {
  here = new AppWindow('goods', {}, {})
  windows.push(here)
})

test('whoever calls the printing off hears how far it came, also where a label got stuck', async () => {
  let end = (_sent: Sent) => {}
  vi.mocked(sendToPrinter).mockImplementation(() => new Promise((sent) => (end = sent)))
  const printing = printAll(here, [new Uint8Array(1), new Uint8Array(2), new Uint8Array(3)])
  // Each call puts its own resolver into end, so the next answer must wait until that call was
  // made.
  await vi.waitFor(() => expect(sendToPrinter).toHaveBeenCalledTimes(1))
  end('taken')
  await vi.waitFor(() => expect(sendToPrinter).toHaveBeenCalledTimes(2))
  here.pressBack()
  // The abort is looked at before the loss, so the count is shown instead of the question whether
  // to go on.
  end('lost')
  await printing
  expect([here.overlays.length, toastText.value]).toEqual([0, '已打印 1 张，还有 2 张未打印。'])
})
