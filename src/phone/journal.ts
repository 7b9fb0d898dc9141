import { database } from './database'
import { idle } from './screen'

/**
 * Browsers write `localStorage` to the disk minutes late: whatever was changed last is gone when the app is ended at once,
 * as by an empty battery. So each change is written down here as well, where it's on the disk within a moment, and the next
 * start puts back what the browser has lost.
 */
export interface Change {
  key: string
  /** Missing where it was removed. */
  value?: string
  /** When it was made; endless where `localStorage` has no room for it. */
  at: number
}

const changes = database('journal', (made) =>
  made.createObjectStore('changes', { keyPath: 'key' }).createIndex('at', 'at'),
)
const day = 24 * 3600_000

export const journal = {
  write: (made: Change[]) => changes('changes', 'readwrite', (kept) => made.map((change) => kept.put(change)).at(-1)),

  /** The latest change of each key since then, oldest first. */
  async since(time: number): Promise<Change[]> {
    const later = IDBKeyRange.lowerBound(time, true)
    return (await changes('changes', 'readonly', (kept) => kept.index('at').getAll(later))) ?? []
  },

  /** Forgets what has been on the disk for long. */
  async tidyUp() {
    await idle()
    const old = IDBKeyRange.upperBound(Date.now() - day)
    await changes('changes', 'readwrite', (kept) => {
      const keys = kept.index('at').getAllKeys(old)
      keys.onsuccess = () => {
        for (const key of keys.result) kept.delete(key)
      }
      return keys
    })
  },
}
