import { deviceStorage, storedRecord } from '@/phone/storage'
import { signedInAs } from '@/server/session'
import type { BusinessCard } from './card'

/** What the page has last shown of somebody. It stands there at once, so that nothing moves under a finger. */
interface Seen {
  card?: BusinessCard
  mayShutDown?: boolean
}

const key = 'ownPage'

export function lastSeen(): Seen {
  const kept = storedRecord<Seen & { whose: string }>(key)
  return kept && kept.whose === signedInAs() ? kept : {}
}

/** Whoever has left or changed the account meanwhile isn't remembered. */
export function rememberSeen(whose: string | undefined, seen: Seen) {
  if (whose && whose === signedInAs()) deviceStorage.set(key, JSON.stringify({ ...lastSeen(), ...seen, whose }))
}
