import { toast } from '@/host/toast'
import { database } from './database'
import { native } from './native'

/**
 * The phone's protected storage for passwords. In a browser they lie encrypted in a database, under a key that the
 * browser made, keeps and gives to nobody.
 */
const run = database('credentials', (made) => {
  for (const store of ['key', 'secrets']) made.createObjectStore(store)
})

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

const inBrowser = {
  read,
  write,
  clear: (): Promise<void> => run('secrets', 'readwrite', (store) => store.clear()),
}

/** The installed app has the phone's own vault. What lies there is in no backup and goes to no other phone. */
const vault = () => import('@aparajita/capacitor-secure-storage')
const inVault: typeof inBrowser = {
  read: async (name) => (await (await vault()).SecureStorage.getItem(name)) ?? undefined,
  async write(name, secret) {
    const { KeychainAccess, SecureStorage } = await vault()
    await SecureStorage.setDefaultKeychainAccess(KeychainAccess.whenUnlockedThisDeviceOnly)
    await SecureStorage.setItem(name, secret)
  },
  clear: async () => (await vault()).SecureStorage.clear(),
}

const place = native ? inVault : inBrowser

export const credentials = {
  /** A password held under a name; nothing where none is, or where there is no protected storage that opens. */
  get: (name: string) => place.read(name).catch(() => undefined),
  set: (name: string, secret: string) =>
    place.write(name, secret).catch(() => toast('无法安全保存密码，下次登录时需重新输入')),
  clear: () => place.clear().catch(() => undefined),
}
