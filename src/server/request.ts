import { toast } from '@/host/toast'
import { deadline } from '@/phone/deadline'
import { ask, type Question } from '@/phone/http'
import { isRenewed, sessionOwner } from './renewal'
import { masterurl, storedToken, tenantBase, urls } from './session'

/** How a request can fail before a server has answered sensibly; 'abort' is one that the app called off itself. */
export type FailureKind = 'timeout' | 'error' | 'parsererror' | 'abort'

/**
 * What a request comes to. It is always a value: nothing is thrown. After a refusal the server surely hasn't done what it
 * was asked; after a failure nobody knows, unless it is `undone`. Replies to the same question bear the same one.
 */
export type Reply<T> = (Success<T> | Refusal | Failure) & { question?: string }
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
  /** The request surely did nothing: it never left the phone, or the server didn't take it. */
  undone?: true
  code?: undefined
  message?: undefined
}

export type Field = string | number | boolean | null | undefined
export type Fields = Record<string, Field>
export interface RequestOptions {
  /** Milliseconds until the request counts as lost; ten seconds when not given. */
  timeout?: number
  /** Calls the request off when nobody wants its answer any more. Only for what is read: a save may be done already. */
  unwanted?: AbortSignal
}

const usual = 10_000
/** The time limit of whatever has none of its own, such as most lists of documents. */
export const patient = 60_000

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

/** The server knows the token no more. */
export const expired = -401
/** Where an expired session means something of its own: it leads to the sign-in, or is what was wanted. */
const knowsBest = new Set(['/user/getuserinfo', '/user/logout'])

function server(base: () => string, bearsToken: (path: string) => boolean, { knowsSession = true } = {}) {
  const requestBy =
    (method: 'GET' | 'POST') =>
    async <T>(path: string, fields: Fields = {}, options?: RequestOptions): Promise<Reply<T>> => {
      const address = base()
      const token = bearsToken(path) && storedToken()
      const owner = sessionOwner()
      if (!address) return { ok: false, failure: 'error', undone: true }
      const form = formOf(fields)
      const query = method === 'GET' && String(form)
      const body = method === 'POST' ? form : null
      const attempt = (headers: Question['headers']) =>
        exchange<T>(`${address}${path}${query ? `?${query}` : ''}`, { method, headers, body }, options)
      const reply = await attempt(token ? { token } : {})
      // The server surely hasn't done what it refused for an expired session.
      const isExpired = knowsSession && !reply.ok && reply.code === expired
      const mayRenew = token && isExpired && !knowsBest.has(path.toLowerCase())
      const again = mayRenew && (await isRenewed(token, owner)) && (await attempt({ token: storedToken() ?? '' }))
      return { ...(again || reply), question: `${path}?${form}` }
    }
  return { get: requestBy('GET'), post: requestBy('POST') }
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

/**
 * A server that the maker's register names, as http://10.0.0.5:88. It gets the token as well, and nothing where that isn't
 * a whole address. What it says of the session doesn't count.
 */
export const serverAt = (address: string) =>
  server(
    () => /^(https?:\/\/[^\s/?#@\\]+)\/*$/i.exec(address.trim())?.[1] ?? '',
    () => true,
    { knowsSession: false },
  )

/** A request as a definition names it; it goes to the tenant's server by POST unless it says otherwise. */
export interface Request {
  path: string
  fields?: Fields
  method?: 'GET'
  server?: 'maker' | { address: string }
  timeout?: number
}

export function send<T>({ path, fields, method, server: whose, timeout }: Request, unwanted?: AbortSignal) {
  const { get, post } = whose === 'maker' ? maker : whose ? serverAt(whose.address) : tenant
  return (method === 'GET' ? get : post)<T>(path, fields, { timeout, unwanted })
}

const formOf = (fields: Fields) =>
  new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value ?? '')]))

async function exchange<T>(
  address: string,
  request: Omit<Question, 'signal'>,
  { timeout = usual, unwanted }: RequestOptions = {},
): Promise<Reply<T>> {
  const { signal, over } = deadline(timeout, unwanted)
  const undone = navigator.onLine ? undefined : ({ undone: true } as const)
  try {
    const reply = await ask(address, { ...request, signal }, timeout)
    if (reply.ok) return readEnvelope(await reply.text())
    // These say that the server didn't take the request; others can come after it has done its work.
    return { ok: false, failure: 'error', ...(reply.status < 500 && { undone: true }) }
  } catch {
    return { ok: false, failure: failureOf(signal), ...undone }
  } finally {
    over()
  }
}

function failureOf({ aborted, reason }: AbortSignal): FailureKind {
  if (!aborted) return 'error'
  return reason.name === 'TimeoutError' ? 'timeout' : 'abort'
}

function readEnvelope<T>(text: string): Reply<T> {
  let envelope: { code?: unknown; message?: unknown; data?: unknown } | null
  try {
    envelope = JSON.parse(text)
  } catch {
    return { ok: false, failure: 'parsererror' }
  }
  const code = Number(envelope?.code ?? Number.NaN)
  if (!envelope || Number.isNaN(code)) return { ok: false, failure: 'parsererror' }
  const { data } = envelope
  const message = String(envelope.message ?? '')
  return code === -200 ? { ok: true, message, data: data as T } : { ok: false, code, message, data }
}

/** How a request got lost, for screens that tell. */
export const lostAs = (kind: FailureKind) => `网络异常！（${kind}）`

/** The usual words for a request that came to nothing: the server's own, or those for a lost connection. */
export function sayWhy(reply: Refusal | Failure, whenLost: string | ((kind: FailureKind) => string) = '网络异常！') {
  if (!reply.failure) toast(reply.message)
  else if (reply.failure !== 'abort') toast(typeof whenLost === 'string' ? whenLost : whenLost(reply.failure))
}
