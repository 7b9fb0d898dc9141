import { readFileSync } from 'node:fs'
import http from 'node:http'
import type { Page } from '@playwright/test'

const bridge = readFileSync('node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js', 'utf8')

// biome-ignore lint/suspicious/noExplicitAny: each plugin has options of its own
type Options = any
/** What a phone does when the page calls a plugin; one that never answers returns a promise without an end. */
export type Plugins = Record<string, Record<string, (options: Options) => unknown>>

/** How the native side refuses a call. */
export class Refused extends Error {
  constructor(readonly code: string) {
    super(code)
  }
}

/**
 * The native side of the installed app, as far as a page can tell: its own script runs in the page, and plugins answer from
 * here. Passwords outlive the page, as in a phone's vault.
 */
export async function standInForShell(page: Page, platform: 'android' | 'ios', own: Plugins = {}) {
  const vault = new Map<string, string>()
  const calls: string[] = []
  const listeners = new Map<string, string>()
  const plugins: Plugins = {
    App: { exitApp: () => undefined },
    CapacitorHttp: { request: ask },
    SecureStorage: {
      internalGetItem: ({ prefixedKey }) => ({ data: vault.get(prefixedKey) ?? null }),
      internalSetItem: ({ prefixedKey, data }) => void vault.set(prefixedKey, data),
      internalClearItemsWithPrefix: () => vault.clear(),
    },
    Permissions: { checkPermissions: () => ({ camera: 'granted' }) },
    Network: { getStatus: () => ({ connected: true, connectionType: 'wifi' }) },
    NativeSettings: { open: () => undefined },
    ...own,
  }

  const tell = (result: object) =>
    page.evaluate((told) => {
      ;(globalThis as Options).Capacitor.fromNative(told)
    }, result)

  await page.exposeFunction('callNative', async ({ callbackId, pluginId, methodName, options }: Options) => {
    if (methodName === 'addListener') return void listeners.set(`${pluginId}.${options.eventName}`, callbackId)
    calls.push(`${pluginId}.${methodName}`)
    const answer = Promise.resolve().then(() => plugins[pluginId]?.[methodName]?.(options))
    const result = await answer.then(
      (data) => ({ success: true, data }),
      ({ message, code }) => ({ success: false, error: { message, code } }),
    )
    // The page may have gone meanwhile.
    await tell({ callbackId, ...result }).catch(() => undefined)
  })
  const names = Object.entries(plugins).map(([id, methods]) => [id, Object.keys(methods)])
  // Many phones keep the browser that they were sold with.
  await page.addInitScript(() => {
    for (const name of ['findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with'])
      Reflect.deleteProperty(Array.prototype, name)
    for (const name of ['any', 'timeout']) Reflect.deleteProperty(AbortSignal, name)
    Reflect.deleteProperty(AbortSignal.prototype, 'throwIfAborted')
  })
  await page.addInitScript(`
    const call = (message) => void callNative(typeof message === 'string' ? JSON.parse(message) : message)
    if ('${platform}' === 'android') window.androidBridge = { postMessage: call }
    else window.webkit = { messageHandlers: { bridge: { postMessage: call } } }
    window.Capacitor = { DEBUG: false, isLoggingEnabled: false, Plugins: {} }
    ${bridge}
    Capacitor.PluginHeaders = ${JSON.stringify(names)}.map(([name, methods]) => {
      const plugin = (Capacitor.Plugins[name] = {
        addListener: (event, callback) => Capacitor.addListener(name, event, callback),
      })
      for (const method of methods) plugin[method] = (options) => Capacitor.nativePromise(name, method, options)
      return { name, methods: methods.map((method) => ({ name: method, rtype: 'promise' })) }
    })
  `)

  return {
    vault,
    /** Which plugins were called, oldest first. */
    calls,
    /** Tells the page of something that happened on the phone. */
    fire: (event: string, data: object = {}) =>
      tell({ callbackId: listeners.get(event), success: true, save: true, data }),
  }
}

/** Asks as Android does: what breaks on a connection that is to be used again goes out a second time. */
async function ask(options: Options): Promise<unknown> {
  try {
    return await askOnce(options)
  } catch (error) {
    if (options.headers.connection === 'close') throw error
    return askOnce(options)
  }
}

function askOnce({ url, method, headers, data, dataType, readTimeout }: Options): Promise<unknown> {
  const kind: string | undefined = headers['content-type']
  // A body whose kind isn't told is dropped without a word.
  const [type, body] = !kind ? [] : dataType === 'formData' ? multipart(data) : [kind, Buffer.from(data)]
  const sent = { ...headers, ...(body && { 'content-type': type, 'content-length': body.length }) }
  return new Promise((resolve, reject) => {
    const request = http.request(url, { method, headers: sent, timeout: readTimeout }, (reply) => {
      const pieces: Buffer[] = []
      reply.on('data', (piece) => pieces.push(piece))
      reply.on('error', reject)
      reply.on('end', () => {
        const text = Buffer.concat(pieces).toString()
        const isJson = reply.headers['content-type']?.includes('application/json')
        resolve({ status: reply.statusCode, headers: reply.headers, url, data: isJson ? JSON.parse(text) : text })
      })
    })
    request.on('timeout', () => request.destroy(new Error('timeout')))
    request.on('error', reject)
    request.end(body)
  })
}

function multipart(parts: Options[]): [type: string, body: Buffer] {
  const boundary = 'stand-in'
  const pieces = parts.flatMap(({ key, value, type, fileName, contentType }) => [
    `--${boundary}\r\nContent-Disposition: form-data; name="${key}"`,
    type === 'base64File' ? `; filename="${fileName}"\r\nContent-Type: ${contentType}` : '',
    '\r\n\r\n',
    Buffer.from(value, type === 'base64File' ? 'base64' : 'utf8'),
    '\r\n',
  ])
  const body = Buffer.concat([...pieces, `--${boundary}--\r\n`].map((piece) => Buffer.from(piece as string)))
  return [`multipart/form-data; boundary=${boundary}`, body]
}
