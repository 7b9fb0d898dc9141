import { toast } from '@/host/toast'
import { masterurl, storedToken, tenantBase, urls } from './session'

/** How a request can fail before a server has answered sensibly. */
export type FailureKind = 'timeout' | 'error' | 'parsererror'

/** What a request comes to. It is always a value: nothing is thrown. */
export type Reply<T> = Success<T> | Refusal | Failure
export interface Success<T> {
  ok: true
  failure?: undefined
  message: string
  data: T
}
export interface Refusal {
  ok: false
  failure?: undefined
  code: number
  message: string
  data?: unknown
}
export interface Failure {
  ok: false
  failure: FailureKind
  code?: undefined
  message?: undefined
}

export type Field = string | number | boolean | null | undefined
export type Fields = Record<string, Field>
export interface RequestOptions {
  /** Milliseconds until the request counts as lost; 10000 when not given. */
  timeout?: number
  /** Ends the request when nobody wants its answer any more. */
  unwanted?: AbortSignal
}

/** The maker's requests that go out before anybody is known. */
const withoutToken = new Set([
  '/user/login',
  '/user/getaccountlist',
  '/user/checkmobisexist',
  '/user/logincheckphone',
  '/user/sendcaptcha',
  '/user/checkcaptcha',
  '/user/register',
])

function server(base: () => string, bearsToken: (path: string) => boolean) {
  const ask =
    (method: 'GET' | 'POST') =>
    <T>(path: string, fields: Fields = {}, { timeout = 10000, unwanted }: RequestOptions = {}): Promise<Reply<T>> => {
      const address = base()
      const token = bearsToken(path) && storedToken()
      if (!address) return Promise.resolve({ ok: false, failure: 'error' })
      const form = formOf(fields)
      const query = method === 'GET' && String(form)
      return exchange<T>(`${address}${path}${query ? `?${query}` : ''}`, {
        method,
        headers: token ? { token } : {},
        body: method === 'POST' ? form : null,
        signal: endOf(timeout, unwanted),
      })
    }
  return { get: ask('GET'), post: ask('POST') }
}

/** The business's own server. */
export const tenant = server(urls, () => true)
/** A tenant's server that nobody has signed in to yet; another one's token is none of its business. */
export const tenantAt = (host: string) =>
  server(
    () => tenantBase(host),
    () => false,
  )
/** The server of the app's maker. */
export const maker = server(masterurl, (path) => !withoutToken.has(path.toLowerCase()))

/** A request as a definition names it; it goes to the tenant's server by POST unless it says otherwise. */
export interface Request {
  path: string
  fields?: Fields
  method?: 'GET'
  server?: 'maker'
  timeout?: number
}

export function send<T>({ path, fields, method, server: whose, timeout }: Request, unwanted?: AbortSignal) {
  const { get, post } = whose === 'maker' ? maker : tenant
  return (method === 'GET' ? get : post)<T>(path, fields, { timeout, unwanted })
}

const formOf = (fields: Fields) =>
  new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value ?? '')]))

/** Older phones can't watch two signals at once; there a request only ends by itself. */
export function endOf(timeout: number, unwanted?: AbortSignal) {
  const late = AbortSignal.timeout(timeout)
  return unwanted && 'any' in AbortSignal ? AbortSignal.any([late, unwanted]) : late
}

async function exchange<T>(address: string, request: RequestInit): Promise<Reply<T>> {
  try {
    const reply = await fetch(address, request)
    if (!reply.ok) return { ok: false, failure: 'error' }
    return readEnvelope(await reply.text())
  } catch (error) {
    return { ok: false, failure: error instanceof DOMException && error.name === 'TimeoutError' ? 'timeout' : 'error' }
  }
}

function readEnvelope<T>(text: string): Reply<T> {
  let envelope: { code?: unknown; message?: unknown; data?: unknown } | null
  try {
    envelope = JSON.parse(text)
  } catch {
    return { ok: false, failure: 'parsererror' }
  }
  if (typeof envelope?.code !== 'number') return { ok: false, failure: 'parsererror' }
  const { code, data } = envelope
  const message = String(envelope.message ?? '')
  return code === -200 ? { ok: true, message, data: data as T } : { ok: false, code, message, data }
}

/** The usual words for a request that came to nothing: the server's own, or those for a lost connection. */
export function sayWhy(reply: Refusal | Failure, whenLost = '网络异常！') {
  toast(reply.failure ? whenLost : reply.message)
}
