/** What the phone keeps until it is removed. Everything is text, under the keys that all screens share. */
export const deviceStorage = {
  get: (key: string) => localStorage.getItem(key) ?? undefined,
  set: (key: string, value: string) => localStorage.setItem(key, value),
  remove: (...keys: string[]) => {
    for (const key of keys) localStorage.removeItem(key)
  },
  clear: () => localStorage.clear(),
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
