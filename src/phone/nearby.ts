import { native } from './native'

/** A Bluetooth device as the phone knows it. */
export interface Device {
  name?: string
  address: string
  pairing: 'none' | 'pairing' | 'paired'
}

const shell = native?.Printer

/** Whether Bluetooth is on, or is now that the person was asked. */
export const isOn = async () => !!(await shell?.isOn())?.on
export const switchOn = async () => !!(await shell?.switchOn().catch(() => undefined))?.on

/** Why devices may stay unseen: some phones show none while their location is off. */
export type Unseen = 'forbidden' | 'location off' | 'failed'
const reasons: Record<string, Unseen> = { DENIED: 'forbidden', LOCATION_OFF: 'location off' }

/**
 * Looks for devices nearby, which takes the phone some seconds. `ended` hears the end of it, and what may have hindered it.
 * What is returned ends it before.
 */
export function searchNearby(found: (device: Device) => void, ended: (why?: Unseen) => void) {
  const listeners = [
    shell?.addListener('found', found),
    shell?.addListener('searched', ({ code = '' }) => ended(reasons[code])),
  ]
  shell?.search().catch(({ code }) => ended(reasons[code] ?? 'failed'))
  return () => {
    for (const listener of listeners) Promise.resolve(listener).then((heard) => heard?.remove())
    shell?.endSearch()
  }
}

/** Asks the phone to pair with a device, and waits until it has, or hasn't. */
export async function pair(address: string, unwanted: AbortSignal): Promise<boolean> {
  try {
    await shell?.pair({ address })
    while (!unwanted.aborted) {
      await new Promise((next) => setTimeout(next, 1000))
      const pairing = (await shell?.state({ address }))?.pairing
      if (pairing !== 'pairing') return pairing === 'paired'
    }
  } catch {}
  return false
}
