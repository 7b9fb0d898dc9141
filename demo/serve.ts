import { createServer, type Server as HttpServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { makerEndpoints, tenantEndpoints } from './areas.ts'
import { Business, type Picture } from './business/business.ts'
import { colleagues, type Staff, staff, testAccount } from './business/staff.ts'
import { Api, type Manner, type Override } from './http/api.ts'
import { serveFiles } from './http/files.ts'
import type { SeenRequest } from './http/request.ts'
import { labelsPage } from './labels.ts'
import { mapAnswer } from './maker/map.ts'
import { captchaOf, settingsScript } from './maker/settings.ts'
import { site } from './maker/site.ts'
import { packages } from './maker/versions.ts'
import { photoNamed } from './photos.ts'

/** Somebody to sign in as. */
export interface Person {
  phone: string
  captcha: string
  name: string
  job: string
  store: string
}

export interface Demo {
  url: string
  people: Person[]
  business: Business
  /** What the app asked in a way that no server would understand. */
  complaints: string[]
  requests: SeenRequest[]
  /**
   * Has an endpoint answer something else: `refused('…')`, `{ status: 500 }`, 'no connection', or 'lost on the way back'
   * and 'cut off', which do what was asked first. undefined makes it the usual answer again. A path that both servers
   * have begins with /maker or /zwapi.
   */
  answer(path: string, answer: Override | undefined): void
  /** Lets the reply of an endpoint take its time; "*" stands for all. What was asked is done at once. */
  delay(path: string, ms: number): void
  /** From now on both servers answer as old ones do, or as those do where hardly anything is filled in. */
  answerAs(manner?: Manner): void
  close(): Promise<void>
}

export interface DemoOptions {
  /** Any free port when left out or 0. */
  port?: number
  /** The folder of the built app. */
  appDir?: string
  /** The day on which the business opens. */
  today?: Date
  /** Hears each complaint at once. */
  onComplaint?: (text: string) => void
}

/** Opens a small furniture business: the maker's server, the tenant's with all its records, and the app itself. */
export async function serveDemo({
  port = 0,
  appDir,
  today = new Date(),
  onComplaint,
}: DemoOptions = {}): Promise<Demo> {
  const business = new Business(today)
  const complaints: string[] = []
  const complain = (text: string) => {
    complaints.push(text)
    onComplaint?.(text)
  }
  const api = new Api(
    { maker: makerEndpoints(business), tenant: tenantEndpoints(business) },
    (token) => business.sessions.get(token),
    complain,
  )
  const app = appDir === undefined ? undefined : serveFiles(appDir)

  async function answer(incoming: IncomingMessage, response: ServerResponse) {
    // A client's server that is switched off.
    if (incoming.headers.host?.startsWith('asleep.')) return
    const [path = '/', query = ''] = (incoming.url ?? '/').split(/\?(.*)/s)
    const [, first = '', rest = ''] = /^\/([^/]*)(.*)$/s.exec(decodeURIComponent(path)) ?? []
    if (first === 'maker') return api.handle('maker', rest, query, incoming, response)
    if (first === 'zwapi') return api.handle('tenant', rest, query, incoming, response)
    if (first === 'photo') return show(photoNamed(business, rest.slice(1).replace(/\.jpg$/, '')), response)
    if (first === 'upload') return show(business.uploads.get(rest.slice(1)), response)
    if (first === 'site') return show(site.get(rest.slice(1)), response)
    if (first === 'map') return show(mapAnswer(rest, new URLSearchParams(query)), response)
    if (first === 'labels') return show(labelsPage(business), response)
    if (first === 'package') return show(packages.get(rest.slice(1)), response)
    if (path === '/settings.js')
      return response
        .writeHead(200, { 'content-type': 'text/javascript; charset=utf-8', 'cache-control': 'no-store' })
        .end(settingsScript(business))
    if (app) return app(decodeURIComponent(path), incoming, response)
    response.writeHead(404).end()
  }

  const server = createServer((incoming, response) => {
    answer(incoming, response).catch((error: NodeJS.ErrnoException) => {
      // Whoever asked has gone away, as a page does that is closed.
      if (error.code === 'ECONNRESET') return
      complain(`${incoming.method} ${incoming.url}: ${error.message}`)
      if (!response.headersSent) response.writeHead(400)
      response.end()
    })
  })
  // A browser asks again by itself when a connection breaks that has served before.
  server.maxRequestsPerSocket = 1
  business.address = `127.0.0.1:${await listen(server, port)}`
  const tester = business.all(staff).find((member) => member.phone === testAccount.phone)
  if (tester) business.sessions.set(testAccount.token, tester)

  return {
    url: `http://${business.address}`,
    people: peopleOf(colleagues(business)),
    business,
    complaints,
    requests: api.requests,
    answer: (path, reply) => api.override(path, reply),
    delay: (path, ms) => api.delay(path, ms),
    answerAs(manner) {
      api.manner = manner
    },
    close: () =>
      new Promise((closed) => {
        server.close(() => closed())
        server.closeAllConnections()
      }),
  }
}

function listen(server: HttpServer, port: number): Promise<number> {
  return new Promise((listening, failed) => {
    server.once('error', (error: NodeJS.ErrnoException) =>
      failed(error.code === 'EADDRINUSE' ? new Error(`Port ${port} is taken.`) : error),
    )
    server.listen(port, '127.0.0.1', () => listening((server.address() as AddressInfo).port))
  })
}

function show(picture: Picture | undefined, response: ServerResponse) {
  response.setHeader('access-control-allow-origin', '*')
  if (!picture) return response.writeHead(404).end()
  // An uploaded drawing may hold a script: opened by itself, it runs nothing.
  const policy = /^image\//.test(picture.type) ? { 'content-security-policy': 'sandbox' } : {}
  response.writeHead(200, { 'content-type': picture.type, 'cache-control': 'no-cache', ...policy }).end(picture.content)
}

/** One for each phone number, with its first account. */
function peopleOf(members: Staff[]): Person[] {
  const first = members.filter((member, index) => members.findIndex((one) => one.phone === member.phone) === index)
  return first.map(({ phone, name, job, store }) => ({
    phone,
    captcha: captchaOf(phone),
    name,
    job,
    store: store.name,
  }))
}
