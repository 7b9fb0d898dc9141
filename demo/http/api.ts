import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Staff } from '../business/staff.ts'
import { type Endpoint, type Method, Misuse, type Reply, refused, spellings } from './endpoints.ts'
import { asOldServer, withOddValues } from './odd-values.ts'
import { readRequest, type SeenRequest, type Server } from './request.ts'

/**
 * How a connection breaks: before the request arrives; on the way back, when the server has done what was asked; or then,
 * but in the middle of the reply.
 */
export type Break = 'no connection' | 'lost on the way back' | 'cut off'

/** What a test can have an endpoint answer: a reply, another HTTP status, or less than that. */
export type Answer = Reply | { status: number } | Break
export type Override = Answer | ((request: SeenRequest, me: Staff | undefined) => Answer | undefined)

/** As old servers do; or as they do for people who fill in nothing but what they have to. */
export type Manner = 'old' | 'bare'

/** What goes back, and how far it gets. */
interface Outcome {
  answer?: Reply | { status: number }
  breaks?: Break
}

/** The two servers' endpoints behind one address. */
export class Api {
  readonly requests: SeenRequest[] = []
  /** How the servers spell what they answer, where it isn't as usual. */
  manner: Manner | undefined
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

    const { request, fault } = await readRequest(server, path, query, incoming)
    this.requests.push(request)

    // What is asked is done at once, however long the reply takes.
    const outcome = this.#serve(request, fault)
    const wait = chosen(this.#delays, request) ?? this.#delays.get('*')
    if (wait) await new Promise((done) => setTimeout(done, wait))
    send(response, outcome)
  }

  #serve(request: SeenRequest, fault: string | undefined): Outcome {
    const me = request.token ? this.whoHas(request.token) : undefined
    const override = chosen(this.#overrides, request)
    const known = this.#endpoints[request.server].get(request.path.toLowerCase())
    const endpoint = known && fitting(known, request)
    const wrong = fault ?? (endpoint ? undefined : whatIsWrong(known, request))
    // An answer that a test gives also serves a path that isn't here yet; a known one is still checked.
    if (wrong && (known || override === undefined)) return { answer: this.#refuse(request, wrong) }
    if (known) this.#checkSpelling(request, known)

    const instead = typeof override === 'function' ? override(request, me) : override
    if (typeof instead === 'object') return { answer: instead }
    if (instead === 'no connection') return { breaks: instead }
    return { answer: this.#do(endpoint, request, me), breaks: instead }
  }

  #do(endpoint: Endpoint | undefined, request: SeenRequest, me: Staff | undefined): Reply {
    if (!endpoint) return this.#refuse(request, 'unknown path')
    if (endpoint.needsToken && !me) return refused('登录已过期，请重新登录！', -401)
    try {
      const reply = endpoint.answer(request.fields, me, request.files)
      return { ...reply, data: this.#told(request, reply.data) }
    } catch (error) {
      return this.#refuse(request, error instanceof Misuse ? error.message : `failed: ${(error as Error).stack}`)
    }
  }

  #told({ server, path }: SeenRequest, data: unknown) {
    if (this.manner) return asOldServer(data, this.manner === 'bare')
    return server === 'tenant' ? withOddValues(path, data) : data
  }

  /** The servers find a path in any letter case; the app is to keep to theirs all the same. */
  #checkSpelling(request: SeenRequest, known: Endpoint[]) {
    const spelled = known.flatMap(({ path }) => spellings(path))
    if (!spelled.includes(request.path)) this.#refuse(request, `is spelled ${[...new Set(spelled)].join(' or ')}`)
  }

  /** Complains of a request, and answers it with the complaint. */
  #refuse(request: SeenRequest, wrong: string): Reply {
    const text = `${request.method} ${request.server}:${request.path}: ${wrong}`
    this.complain(text)
    return refused(text)
  }
}

function send(response: ServerResponse, { answer, breaks }: Outcome) {
  if (!answer || breaks === 'no connection' || breaks === 'lost on the way back') return void response.destroy()
  if ('status' in answer) return void response.writeHead(answer.status).end()
  const body = Buffer.from(JSON.stringify(answer))
  response.writeHead(200, {
    'content-type': 'application/json; charset=utf-8',
    'content-length': body.length,
    // As real servers do, this leaves it to the phone what it keeps.
    'last-modified': 'Thu, 01 Jan 2015 00:00:00 GMT',
  })
  if (breaks) response.write(body.subarray(0, body.length / 2), () => response.destroy())
  else response.end(body)
}

/** What a test has set for a path, with the server's base before it or without. */
function chosen<V>(set: Map<string, V>, { server, path }: SeenRequest): V | undefined {
  const base = server === 'maker' ? '/maker' : '/zwapi'
  return set.get((base + path).toLowerCase()) ?? set.get(path.toLowerCase())
}

function byPath(endpoints: Endpoint[]) {
  const paths = new Map<string, Endpoint[]>()
  for (const endpoint of endpoints) {
    const key = spellings(endpoint.path)[0]?.toLowerCase() ?? ''
    const known = paths.get(key) ?? []
    const twice = known.some((one) => signature(one) === signature(endpoint))
    if (twice) throw new Error(`Two files declare ${endpoint.path} with the parameters "${endpoint.parameters}".`)
    paths.set(key, [...known, endpoint])
  }
  return paths
}

const signature = ({ methods, parameters }: Endpoint) => [...methods, ...parameters].sort().join()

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

/** A page on another port may ask as well. */
function allowEveryOrigin(response: ServerResponse) {
  response.setHeader('access-control-allow-origin', '*')
  response.setHeader('access-control-allow-headers', 'token, content-type')
  response.setHeader('access-control-allow-methods', 'GET, POST')
  response.setHeader('access-control-allow-private-network', 'true')
  response.setHeader('access-control-max-age', '86400')
}
