import type { Page } from '@playwright/test'

/** A label as it came out: what its code holds, and what stands below it. */
export interface PrintedLabel {
  code: string
  text: string
}

/** Reads what a label printer was told, as the printer would: a byte that it doesn't know fails. */
export function readLabel(bytes: number[]): PrintedLabel {
  const label = { code: '', text: '' }
  const rest = [...bytes]
  const words = (taken: number[]) => new TextDecoder('gbk', { fatal: true }).decode(Uint8Array.from(taken))
  let stored = ''
  const text: number[] = []
  while (rest.length) {
    const byte = rest.shift() as number
    if (byte === 0x1b) {
      const command = String.fromCharCode(rest.shift() ?? 0)
      if (!'@ad'.includes(command)) throw new Error(`The printer doesn't know ESC ${command}.`)
      if (command !== '@') rest.shift()
    } else if (byte === 0x1d) {
      const [, , low = 0, high = 0] = rest.splice(0, 4)
      const [, about, ...data] = rest.splice(0, low + 256 * high)
      if (about === 0x50) stored = words(data.slice(1))
      if (about === 0x51) label.code = stored
    } else text.push(byte)
  }
  return { ...label, text: words(text) }
}

/** A label printer: what it prints, and whether it is on. */
export class LabelPrinter {
  isOn = true
  readonly labels: PrintedLabel[] = []
  /** It runs out of paper after so many. */
  paper = Number.POSITIVE_INFINITY

  /** One link; without a byte somebody only looked whether it's there. */
  take(bytes: number[]) {
    if (!this.isOn || (bytes.length && this.labels.length >= this.paper)) throw new Error('The printer is off.')
    if (bytes.length) this.labels.push(readLabel(bytes))
  }
}

/** Pairs a label printer with the phone whose browser shows the page: it is in the browser's list. */
export async function withPrinter(page: Page) {
  const printer = new LabelPrinter()
  await page.exposeFunction('reachPrinter', () => printer.isOn)
  await page.exposeFunction('print', (bytes: number[]) => {
    printer.take(bytes)
  })
  await page.addInitScript(() => {
    const { reachPrinter, print } = globalThis as unknown as {
      reachPrinter: () => Promise<boolean>
      print: (bytes: number[]) => Promise<void>
    }
    let isOpen = false
    const port = {
      async open() {
        if (isOpen) throw new DOMException('It is open already.', 'InvalidStateError')
        if (!(await reachPrinter())) throw new DOMException('It is off.', 'NetworkError')
        isOpen = true
        port.writable = new WritableStream({ write: (bytes: Uint8Array) => print([...bytes]) })
      },
      async close() {
        if (port.writable?.locked) throw new TypeError('Somebody still writes.')
        isOpen = false
      },
      async forget() {
        localStorage.removeItem('the browser remembers')
      },
      writable: undefined as WritableStream | undefined,
    }
    const serial = {
      getPorts: async () => (localStorage.getItem('the browser remembers') ? [port] : []),
      async requestPort() {
        if (!navigator.userActivation.isActive) throw new DOMException('Nobody has tapped.', 'SecurityError')
        localStorage.setItem('the browser remembers', 'yes')
        return port
      },
    }
    Object.defineProperty(navigator, 'serial', { value: serial })
  })
  return printer
}
