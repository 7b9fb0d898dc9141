/** Has something done in a store. The answer to the last request comes once all that it changes is on the disk. */
type Run = <T>(
  store: string,
  mode: IDBTransactionMode,
  ask: (store: IDBObjectStore) => IDBRequest<T> | undefined,
) => Promise<T | undefined>

/** A database of the browser. It takes its time to open, and so begins at once. */
export function database(name: string, create: (made: IDBDatabase) => void): Run {
  const open = () =>
    new Promise<IDBDatabase>((resolve, reject) => {
      const opening = indexedDB.open(name, 1)
      opening.onupgradeneeded = () => create(opening.result)
      opening.onsuccess = () => resolve(opening.result)
      opening.onerror = () => reject(opening.error)
    })

  let opened = open()
  opened.catch(() => undefined)

  const attempt: Run = async (store, mode, ask) => {
    const db = await opened
    return new Promise((resolve, reject) => {
      const transaction = db.transaction(store, mode, { durability: 'strict' })
      const asked = ask(transaction.objectStore(store))
      transaction.oncomplete = () => resolve(asked?.result)
      transaction.onabort = () => reject(transaction.error)
    })
  }

  // An iPhone may close it while the app rests in the background.
  return (...wish) =>
    attempt(...wish).catch(() => {
      opened = open()
      return attempt(...wish)
    })
}
