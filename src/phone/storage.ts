import { showNotice } from '@/host/notice'

/** What the phone had no more room for. It lives as long as the app runs. */
const unstored = new Map<string, string>()
let hasWarned = false

function warn() {
  if (hasWarned) return
  hasWarned = true
  showNotice({
    title: '手机存储空间已满',
    text: '关闭应用后，未提交的扫码和草稿会丢失。请尽快提交，并清理手机空间。',
  })
}

/** What the phone keeps until it is removed. Everything is text, under the keys that all screens share. */
export const deviceStorage = {
  get: (key: string) => unstored.get(key) ?? localStorage.getItem(key) ?? undefined,
  set(key: string, value: string) {
    unstored.delete(key)
    try {
      localStorage.setItem(key, value)
    } catch {
      unstored.set(key, value)
      warn()
    }
  },
  remove(...keys: string[]) {
    for (const key of keys) {
      unstored.delete(key)
      localStorage.removeItem(key)
    }
  },
  keys: () => [...new Set([...unstored.keys(), ...Object.keys(localStorage)])],
  clear() {
    unstored.clear()
    localStorage.clear()
  },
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
