import { afterEach, beforeEach, expect, test, vi } from 'vitest'

const printed: string[] = []
/** What the printer does with what it's sent; one without paper may never answer. */
let takes: () => Promise<void>
let isOpen = false
const port = {
  async open() {
    if (isOpen) throw new DOMException('It is open already.', 'InvalidStateError')
    isOpen = true
    port.writable = new WritableStream({
      async write(bytes: Uint8Array) {
        await takes()
        printed.push(new TextDecoder().decode(bytes))
      },
    })
  },
  async close() {
    if (port.writable?.locked) throw new TypeError('Somebody still writes.')
    isOpen = false
  },
  writable: undefined as WritableStream | undefined,
}

beforeEach(() => {
  vi.useFakeTimers()
  Object.defineProperty(navigator, 'serial', { value: { getPorts: async () => [port] }, configurable: true })
})
afterEach(() => {
  vi.useRealTimers()
})

test('a printer that takes no more is given up after a while, and can be tried again', async () => {
  const { sendToPrinter } = await import('./printer')
  takes = () => new Promise(() => {})
  const sending = sendToPrinter(new TextEncoder().encode('A'))
  await vi.advanceTimersByTimeAsync(20_000)
  expect([await sending, printed]).toEqual(['lost', []])

  takes = async () => {}
  expect(await sendToPrinter(new TextEncoder().encode('B'))).toBe('taken')
  expect([printed, isOpen]).toEqual([['B'], false])
})
