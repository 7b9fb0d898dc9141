import { toast } from '@/host/toast'

/**
 * The phone's protected storage for passwords. In a browser they lie encrypted in a database, under a key that the
 * browser made, keeps and gives to nobody.
 */
const stores = { key: 'key', secrets: 'secrets' } as const
type Store = keyof typeof stores

let opened: Promise<IDBDatabase> | undefined

function database() {
  opened ??= new Promise<IDBDatabase>((resolve, reject) => {
    const opening = indexedDB.open('credentials', 1)
    opening.onupgradeneeded = () => {
      for (const store of Object.values(stores)) opening.result.createObjectStore(store)
    }
    opening.onsuccess = () => resolve(opening.result)
    opening.onerror = () => reject(opening.error)
  })
  return opened
}

async function run<T>(store: Store, mode: IDBTransactionMode, request: (store: IDBObjectStore) => IDBRequest<T>) {
  const db = await database()
  return new Promise<T>((resolve, reject) => {
    const transaction = db.transaction(store, mode)
    const asked = request(transaction.objectStore(store))
    transaction.oncomplete = () => resolve(asked.result)
    transaction.onerror = () => reject(transaction.error)
    transaction.onabort = () => reject(transaction.error)
  })
}

async function encryptionKey(): Promise<CryptoKey> {
  const kept = await run<CryptoKey | undefined>('key', 'readonly', (store) => store.get('aes'))
  if (kept) return kept
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  // Two at once must end with the same key: the first one kept stays.
  await run('key', 'readwrite', (store) => store.add(made, 'aes')).catch(() => undefined)
  return (await run<CryptoKey | undefined>('key', 'readonly', (store) => store.get('aes'))) ?? made
}

interface Secret {
  iv: Uint8Array<ArrayBuffer>
  data: ArrayBuffer
}

async function read(name: string): Promise<string | undefined> {
  const kept = await run<Secret | undefined>('secrets', 'readonly', (store) => store.get(name))
  if (!kept) return
  const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: kept.iv }, await encryptionKey(), kept.data)
  return new TextDecoder().decode(data)
}

async function write(name: string, secret: string) {
  const iv = crypto.getRandomValues(new Uint8Array(12))
  const key = await encryptionKey()
  const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(secret))
  await run('secrets', 'readwrite', (store) => store.put({ iv, data } satisfies Secret, name))
}

export const credentials = {
  /** A password held under a name; nothing where none is, or where the browser gives no protected storage. */
  get: (name: string) => read(name).catch(() => undefined),
  set: (name: string, secret: string) =>
    write(name, secret).catch(() => toast('此浏览器无法安全保存密码，下次登录时需重新输入')),
  clear: () => run('secrets', 'readwrite', (store) => store.clear()).catch(() => undefined),
}
