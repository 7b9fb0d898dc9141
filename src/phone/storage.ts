import { showNotice } from '@/host/notice'
import { database } from './database'

/** What the phone had no more room for. It lives as long as the app runs. */
const unstored = new Map<string, string>()

/**
 * Browsers write `localStorage` to the disk minutes late: whatever was changed last is gone when the app is ended at once,
 * as by an empty battery. So each change is written down in a journal as well, which is on the disk within a moment, and
 * the next start puts back what the browser has lost.
 */
interface Change {
  key: string
  /** Missing where it was removed. */
  value?: string
  /** When it was made; endless where `localStorage` has no room for it. */
  at: number
}
const journal = database('journal', (made) =>
  made.createObjectStore('changes', { keyPath: 'key' }).createIndex('at', 'at'),
)

/** Under this key `localStorage` tells which change it had last. */
const newest = 'changedAt'
const lastChange = () => Number(localStorage.getItem(newest) ?? 0)
/** What the journal doesn't know yet. */
const changed = new Set<string>()

function store(key: string, value?: string) {
  unstored.delete(key)
  try {
    if (value === undefined) localStorage.removeItem(key)
    else localStorage.setItem(key, value)
  } catch {
    if (value !== undefined) unstored.set(key, value)
  }
}

async function putBack() {
  const since = IDBKeyRange.lowerBound(lastChange(), true)
  const lost = await journal<Change[]>('changes', 'readonly', (kept) => kept.index('at').getAll(since))
  const known = lastChange()
  for (const { key, value, at } of lost ?? []) {
    // Another window of the app may have gone on meanwhile.
    if (at <= known || changed.has(key)) continue
    store(key, value)
    if (at < Infinity) store(newest, String(at))
  }
}

/** No start waits longer for what was lost. */
const patience = 3000

/** Comes as soon as everything is there that was kept before the app was ended. */
export const restored = Promise.race([
  putBack().catch(() => undefined),
  new Promise<void>((resolve) => setTimeout(resolve, patience)),
])

let writing = false

async function writeDown() {
  if (writing) return
  writing = true
  await restored
  while (changed.size) {
    const at = Math.max(Date.now(), lastChange() + 1)
    const changes = [...changed].map(
      (key): Change => ({ key, value: deviceStorage.get(key), at: unstored.has(key) ? Infinity : at }),
    )
    changed.clear()
    store(newest, String(at))
    await journal('changes', 'readwrite', (kept) => changes.map((change) => kept.put(change)).at(-1)).catch(warn)
  }
  writing = false
}

let hasWarned = false

function warn({ name }: Error) {
  if (hasWarned || (name !== 'QuotaExceededError' && !unstored.size)) return
  hasWarned = true
  showNotice({
    title: '手机存储空间已满',
    text: '关闭应用后，未提交的扫码和草稿可能会丢失。请尽快提交，并清理手机空间。',
  })
}

function change(key: string, value?: string) {
  store(key, value)
  changed.add(key)
  writeDown()
}

/** What the phone keeps until it is removed. Everything is text, under the keys that all screens share. */
export const deviceStorage = {
  get: (key: string) => unstored.get(key) ?? localStorage.getItem(key) ?? undefined,
  set: (key: string, value: string) => change(key, value),
  remove(...keys: string[]) {
    for (const key of keys) if (deviceStorage.get(key) !== undefined) change(key)
  },
  keys: () => [...new Set([...unstored.keys(), ...Object.keys(localStorage)])].filter((key) => key !== newest),
  clear: () => deviceStorage.remove(...deviceStorage.keys()),
}

/** A record kept as JSON text; nothing where none is kept or it can't be read. */
export function storedRecord<T>(key: string): T | undefined {
  try {
    return JSON.parse(deviceStorage.get(key) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

/** What lives as long as the app runs. */
export const temporaryStorage = new Map<string, string>()
