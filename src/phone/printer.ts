import { deadline } from './deadline'
import { isIOS } from './device'
import { native } from './native'
import { deviceStorage } from './storage'

/** A serial port as browsers give it to a page: a paired printer is one. */
interface Port {
  open(manner: { baudRate: number }): Promise<void>
  close(): Promise<void>
  forget(): Promise<void>
  writable: WritableStream<Uint8Array>
}
interface Ports {
  getPorts(): Promise<Port[]>
  requestPort(wanted: { filters: { bluetoothServiceClassId: string }[] }): Promise<Port>
}

const shell = isIOS ? undefined : native?.Printer
const ports = native ? undefined : (navigator as { serial?: Ports }).serial

/**
 * How a printer is found: the installed app searches for it, a browser lists those that are paired with the phone. iPhones
 * and some browsers reach none.
 */
export const findsPrinters = shell ? 'by searching' : ports ? 'in a list' : undefined

/** The service by which a device takes what would otherwise come through a cable. */
const serialPort = '00001101-0000-1000-8000-00805f9b34fb'
const chosen = 'bleId'

export const choosePrinter = (address: string) => deviceStorage.set(chosen, address)

/** Opens the browser's list, which has to follow a tap; answers whether something was chosen there. */
export async function chooseFromList(): Promise<boolean> {
  const port = await ports?.requestPort({ filters: [{ bluetoothServiceClassId: serialPort }] }).catch(() => undefined)
  if (!ports || !port) return false
  for (const former of await ports.getPorts()) if (former !== port) await former.forget()
  // Browsers don't tell the address.
  choosePrinter('browser')
  return true
}

/** Whether a printer was chosen, and the browser hasn't forgotten it. */
export async function hasPrinter(): Promise<boolean> {
  if (!deviceStorage.get(chosen)) return false
  return !!shell || !!(await ports?.getPorts())?.length
}

/** What the chosen printer is called; browsers don't tell. */
export async function printerName(): Promise<string | undefined> {
  const state = await shell?.state({ address: deviceStorage.get(chosen) ?? '' }).catch(() => undefined)
  return state?.name
}

/** Whether a printer took what it was sent; the person may have forbidden the app to reach it. */
export type Sent = 'taken' | 'lost' | 'forbidden'

/** A printer without paper may take nothing more, and say nothing. */
const patience = 20_000

/**
 * Sends bytes to the chosen printer, over a link of their own. Without any, this tells whether it's there. The installed app
 * reaches others as well.
 */
export async function sendToPrinter(
  bytes: Uint8Array = new Uint8Array(),
  address = deviceStorage.get(chosen) ?? '',
): Promise<Sent> {
  const { signal, over } = deadline(patience)
  const tooLate = new Promise<never>((_, fail) => signal.addEventListener('abort', () => fail(signal.reason)))
  try {
    const job = { address, bytes: btoa(String.fromCharCode(...bytes)) }
    await Promise.race([shell ? shell.print(job) : sendToPort(bytes, tooLate), tooLate])
    return 'taken'
  } catch (error) {
    return (error as { code?: unknown }).code === 'DENIED' ? 'forbidden' : 'lost'
  } finally {
    over()
  }
}

async function sendToPort(bytes: Uint8Array, tooLate: Promise<never>) {
  const [port] = (await ports?.getPorts()) ?? []
  if (!port) throw new Error('No printer was chosen.')
  // Any speed does: there is no cable.
  await port.open({ baudRate: 9600 })
  const writer = port.writable.getWriter()
  try {
    const written = bytes.length ? writer.write(bytes) : Promise.resolve()
    // It's closed once the last byte has left.
    await Promise.race([tooLate, written.then(() => writer.close())])
  } finally {
    writer.releaseLock()
    await port.close()
  }
}
