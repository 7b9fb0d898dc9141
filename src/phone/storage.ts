import { showNotice } from '@/host/notice'
import { type Change, journal } from './journal'

/** What the phone had no more room for. It lives as long as the app runs. */
const unstored = new Map<string, string>()
/** What the journal doesn't know yet. */
const changed = new Set<string>()

/** Under this key stands when the last change was made that `localStorage` has. */
const newest = 'changedAt'
const lastChange = () => Number(localStorage.getItem(newest) ?? 0)

function store(key: string, value?: string) {
  unstored.delete(key)
  if (value === undefined) return localStorage.removeItem(key)
  try {
    localStorage.setItem(key, value)
  } catch {
    unstored.set(key, value)
  }
}

async function putBack() {
  const changes = await journal.since(lastChange())
  // Another window of the app may have gone on meanwhile.
  const known = lastChange()
  for (const { key, value, at } of changes) {
    if (at <= known || changed.has(key)) continue
    store(key, value)
    if (at < Infinity) store(newest, String(at))
  }
  journal.tidyUp().catch(() => undefined)
}

/** No start waits longer for what was lost. */
const patience = 3000

/** Comes as soon as everything is there that was kept before the app was ended. */
export const restored = Promise.race([
  putBack().catch(() => undefined),
  new Promise<void>((resolve) => setTimeout(resolve, patience)),
])

let isWriting = false

async function writeDown() {
  if (isWriting) return
  isWriting = true
  await restored
  while (changed.size) {
    const now = Math.max(Date.now(), lastChange() + 1)
    const changes = [...changed].map(
      (key): Change => ({ key, value: deviceStorage.get(key), at: unstored.has(key) ? Infinity : now }),
    )
    changed.clear()
    store(newest, String(now))
    await journal.write(changes).catch(warn)
  }
  isWriting = false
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
