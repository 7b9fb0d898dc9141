import { base64Of } from './dataAddress'
import { native, type Plugins } from './native'

export interface Question {
  method?: 'GET' | 'POST'
  headers?: Record<string, string>
  body?: URLSearchParams | FormData | null
  signal: AbortSignal
}

/** As much of a reply as every phone tells. */
type Answer = Pick<Response, 'ok' | 'status' | 'text'>

/**
 * Asks a server; nothing of the reply is kept, as the address is the same for everybody. A browser asks by itself. In the
 * installed app the shell does, since servers let no page ask them: what is called off there isn't waited for any more, but
 * runs on for at most `limit` milliseconds.
 */
export const ask = (address: string, question: Question, limit: number): Promise<Answer> =>
  native
    ? askThrough(native.CapacitorHttp, address, question, limit)
    : fetch(address, { ...question, cache: 'no-store' })

async function askThrough(
  shell: Plugins['CapacitorHttp'],
  url: string,
  { method, headers, body, signal }: Question,
  limit: number,
): Promise<Answer> {
  const content = await contentOf(body)
  if (signal.aborted) throw signal.reason
  const calledOff = new Promise<never>((_, end) => {
    signal.addEventListener('abort', () => end(signal.reason))
  })
  const asked = shell.request({
    url,
    method,
    ...content,
    // Android sends a request again when a connection breaks that has served before: none is used twice.
    headers: { ...headers, ...content.headers, connection: 'close' },
    connectTimeout: limit,
    readTimeout: limit,
    responseType: 'text',
  })
  const { status, data } = await Promise.race([calledOff, asked])
  const text = typeof data === 'string' ? data : JSON.stringify(data)
  return { ok: status >= 200 && status < 300, status, text: async () => text }
}

/** The shell takes only texts, and drops a body whose kind it isn't told. */
async function contentOf(body: Question['body']) {
  if (!body) return {}
  if (body instanceof URLSearchParams)
    return { headers: { 'content-type': 'application/x-www-form-urlencoded; charset=UTF-8' }, data: String(body) }
  const parts = [...body].map(async ([key, value]) =>
    typeof value === 'string'
      ? { key, value, type: 'string' }
      : {
          key,
          value: await base64Of(value),
          type: 'base64File',
          contentType: value.type,
          fileName: value.name,
        },
  )
  return {
    headers: { 'content-type': 'multipart/form-data' },
    data: await Promise.all(parts),
    dataType: 'formData' as const,
  }
}

/** What lies at an address, in base64: for whoever needs more of a server's picture than to show it. Browsers don't tell. */
export async function contentAt(url: string): Promise<string | undefined> {
  if (!native || !/^https?:/.test(url) || url.startsWith(location.origin)) return
  const limits = { connectTimeout: 10_000, readTimeout: 10_000 }
  const headers = { connection: 'close' }
  const asked = native.CapacitorHttp.request({ url, method: 'GET', headers, responseType: 'blob', ...limits })
  const { status, data } = await asked.catch(() => ({ status: 0, data: '' }))
  return status === 200 ? data : undefined
}
