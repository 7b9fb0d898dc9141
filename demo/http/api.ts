import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Staff } from '../business/staff.ts'
import { type Endpoint, type Method, Misuse, type Reply, refused, type UploadedFile } from './endpoints.ts'
import { parseMultipart } from './multipart.ts'

export type Server = 'maker' | 'tenant'

export interface SeenRequest {
  server: Server
  method: string
  /** As it was sent, without the server's base and without the query. */
  path: string
  fields: Record<string, string>
  files: UploadedFile[]
  token: string | undefined
}

/** What a test can have an endpoint answer: a reply, another HTTP status, or nothing at all. */
export type Answer = Reply | { status: number } | 'no connection'
export type Override = Answer | ((request: SeenRequest, me: Staff | undefined) => Answer | undefined)

const maxBody = 64 * 1024 * 1024

/** The two servers' endpoints behind one address. */
export class Api {
  readonly requests: SeenRequest[] = []
  readonly #endpoints: Record<Server, Map<string, Endpoint[]>>
  readonly #overrides = new Map<string, Override>()
  readonly #delays = new Map<string, number>()

  constructor(
    endpoints: Record<Server, Endpoint[]>,
    private readonly whoHas: (token: string) => Staff | undefined,
    private readonly complain: (text: string) => void,
  ) {
    this.#endpoints = { maker: byPath(endpoints.maker), tenant: byPath(endpoints.tenant) }
  }

  override(path: string, answer: Override | undefined) {
    if (answer === undefined) this.#overrides.delete(path.toLowerCase())
    else this.#overrides.set(path.toLowerCase(), answer)
  }

  delay(path: string, ms: number) {
    this.#delays.set(path.toLowerCase(), ms)
  }

  async handle(server: Server, path: string, query: string, incoming: IncomingMessage, response: ServerResponse) {
    allowEveryOrigin(response)
    if (incoming.method === 'OPTIONS') return void response.writeHead(204).end()

    const body = await readBody(incoming)
    const { request, fault } = read(server, path, query, incoming, body)
    this.requests.push(request)

    const wait = chosen(this.#delays, request) ?? this.#delays.get('*')
    if (wait) await new Promise((done) => setTimeout(done, wait))

    const answer = this.#answer(request, fault)
    if (answer === 'no connection') return void incoming.socket.destroy()
    if ('status' in answer) return void response.writeHead(answer.status).end()
    response.writeHead(200, { 'content-type': 'application/json; charset=utf-8', 'cache-control': 'no-store' })
    response.end(JSON.stringify(answer))
  }

  #answer(request: SeenRequest, fault: string | undefined): Answer {
    const me = request.token ? this.whoHas(request.token) : undefined
    const override = chosen(this.#overrides, request)
    const known = this.#endpoints[request.server].get(request.path.toLowerCase())
    const endpoint = known && fitting(known, request)
    const wrong = fault ?? (endpoint ? undefined : whatIsWrong(known, request))
    // An answer that a test gives also serves a path that isn't here yet; a known one is still checked.
    if (wrong && (known || override === undefined)) return this.#refuse(request, wrong)

    const instead = typeof override === 'function' ? override(request, me) : override
    if (instead) return instead
    if (!endpoint) return this.#refuse(request, 'unknown path')
    if (endpoint.needsToken && !me) return refused('登录已过期，请重新登录！', -401)
    try {
      return endpoint.answer(request.fields, me, request.files)
    } catch (error) {
      return this.#refuse(request, error instanceof Misuse ? error.message : `failed: ${(error as Error).stack}`)
    }
  }

  #refuse(request: SeenRequest, wrong: string): Reply {
    const text = `${request.method} ${request.server}:${request.path}: ${wrong}`
    this.complain(text)
    return refused(text)
  }
}

/** What a test has set for a path, with the server's base before it or without. */
function chosen<V>(set: Map<string, V>, { server, path }: SeenRequest): V | undefined {
  const base = server === 'maker' ? '/maker' : '/zwapi'
  return set.get((base + path).toLowerCase()) ?? set.get(path.toLowerCase())
}

function byPath(endpoints: Endpoint[]) {
  const paths = new Map<string, Endpoint[]>()
  for (const endpoint of endpoints) {
    const key = endpoint.path.toLowerCase()
    paths.set(key, [...(paths.get(key) ?? []), endpoint])
  }
  return paths
}

const optional = (parameter: string) => parameter.endsWith('?')
const plain = (parameter: string) => parameter.replace(/\?$/, '')

function faults(endpoint: Endpoint, { method, fields }: SeenRequest): string[] {
  const names = endpoint.parameters.map(plain)
  const found: string[] = []
  if (!endpoint.methods.includes(method as Method)) found.push(`is asked by ${endpoint.methods.join(' or ')}`)
  for (const name of Object.keys(fields)) if (!names.includes(name)) found.push(`unknown parameter "${name}"`)
  for (const name of endpoint.parameters)
    if (!optional(name) && !(name in fields)) found.push(`missing parameter "${name}"`)
  return found
}

const fitting = (known: Endpoint[], request: SeenRequest) => known.find((one) => faults(one, request).length === 0)

function whatIsWrong(known: Endpoint[] | undefined, request: SeenRequest): string {
  if (!known) return 'unknown path'
  return known.map((endpoint) => faults(endpoint, request).join(', ')).join('; or ')
}

/** Values that no server is ever meant to get: something in the app was put into a text by mistake. */
const slips = ['undefined', 'NaN', '[object Object]']

function read(server: Server, path: string, query: string, incoming: IncomingMessage, body: Buffer) {
  const type = incoming.headers['content-type'] ?? ''
  const method = incoming.method ?? 'GET'
  const multipart = type.startsWith('multipart/form-data')
  const { files, fields: texts } = multipart ? parseMultipart(body, type) : { files: [], fields: [] }
  const inAddress = [...new URLSearchParams(query)]
  const inBody = multipart ? texts : [...new URLSearchParams(body.toString())]
  const pairs = [...inAddress, ...inBody]
  const token = incoming.headers.token
  const request: SeenRequest = {
    server,
    method,
    path,
    fields: Object.fromEntries(pairs),
    files,
    token: Array.isArray(token) ? token[0] : token,
  }
  const slip = pairs.find(([, value]) => slips.includes(value))
  const twice = pairs.find(([name], index) => pairs.findIndex(([other]) => other === name) !== index)
  const fault =
    method !== 'GET' && !multipart && inAddress.length
      ? 'the parameters of a POST belong into its body'
      : body.length && !multipart && !type.startsWith('application/x-www-form-urlencoded')
        ? `the body is sent as "${type}", not as form fields`
        : slip
          ? `"${slip[0]}" is "${slip[1]}"`
          : twice
            ? `"${twice[0]}" is sent twice`
            : undefined
  return { request, fault }
}

async function readBody(incoming: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = []
  let size = 0
  for await (const chunk of incoming) {
    size += chunk.length
    if (size > maxBody) throw new Error('the request is too large')
    chunks.push(chunk)
  }
  return Buffer.concat(chunks)
}

/** A page on another port may ask as well. */
function allowEveryOrigin(response: ServerResponse) {
  response.setHeader('access-control-allow-origin', '*')
  response.setHeader('access-control-allow-headers', 'token, content-type')
  response.setHeader('access-control-allow-methods', 'GET, POST')
  response.setHeader('access-control-allow-private-network', 'true')
  response.setHeader('access-control-max-age', '86400')
}
