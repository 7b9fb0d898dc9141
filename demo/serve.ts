import { createServer, type Server as HttpServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Business, type Picture } from './business/business.ts'
import { type Staff, staff, testAccount } from './business/staff.ts'
import { documentEndpoints } from './documents/endpoints.ts'
import { Api, type Override, type SeenRequest } from './http/api.ts'
import { serveFiles } from './http/files.ts'
import { accountEndpoints } from './maker/accounts.ts'
import { captchaOf, settingsScript } from './maker/settings.ts'
import { signInEndpoints } from './maker/sign-in.ts'
import { site } from './maker/site.ts'
import { packages, versionEndpoints } from './maker/versions.ts'
import { photoNamed } from './photos.ts'
import { approvalEndpoints } from './tenant/approvals.ts'
import { deliveryEndpoints } from './tenant/deliveries.ts'
import { documentKinds } from './tenant/document-kinds.ts'
import { expenditureFormEndpoints } from './tenant/finance/expenditure-form.ts'
import { followUpEndpoints } from './tenant/follow-ups.ts'
import { homeEndpoints } from './tenant/home.ts'
import { lookupEndpoints } from './tenant/lookups.ts'
import { meetingEndpoints } from './tenant/meetings.ts'
import { noticeEndpoints } from './tenant/notices.ts'
import { orderEndpoints } from './tenant/orders.ts'
import { ownAccountEndpoints } from './tenant/own-account.ts'
import { stockEndpoints } from './tenant/stock.ts'
import { uploadEndpoints } from './tenant/uploads.ts'
import { userEndpoints } from './tenant/users.ts'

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
   * Has an endpoint answer something else, such as `refused('…')`, `{ status: 500 }` or 'no connection'; undefined makes
   * it the usual answer again. A path that both servers have begins with /maker or /zwapi.
   */
  answer(path: string, answer: Override | undefined): void
  /** Lets an endpoint take its time; "*" stands for all. */
  delay(path: string, ms: number): void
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
    {
      maker: [...signInEndpoints(business), ...accountEndpoints(business), ...versionEndpoints(business)],
      tenant: [
        ...userEndpoints(business),
        ...ownAccountEndpoints(business),
        ...homeEndpoints(business),
        ...approvalEndpoints(business),
        ...uploadEndpoints(business),
        ...documentEndpoints(documentKinds, business),
        ...lookupEndpoints(business),
        ...stockEndpoints(business),
        ...expenditureFormEndpoints(business),
        ...orderEndpoints(business),
        ...deliveryEndpoints(business),
        ...followUpEndpoints(business),
        ...noticeEndpoints(business),
        ...meetingEndpoints(),
      ],
    },
    (token) => business.sessions.get(token),
    complain,
  )
  const app = appDir === undefined ? undefined : serveFiles(appDir)

  async function answer(incoming: IncomingMessage, response: ServerResponse) {
    const [path = '/', query = ''] = (incoming.url ?? '/').split(/\?(.*)/s)
    const [, first = '', rest = ''] = /^\/([^/]*)(.*)$/s.exec(decodeURIComponent(path)) ?? []
    if (first === 'maker') return api.handle('maker', rest, query, incoming, response)
    if (first === 'zwapi') return api.handle('tenant', rest, query, incoming, response)
    if (first === 'photo') return show(photoNamed(business, rest.slice(1).replace(/\.jpg$/, '')), response)
    if (first === 'upload') return show(business.uploads.get(rest.slice(1)), response)
    if (first === 'site') return show(site.get(rest.slice(1)), response)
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
  business.address = `127.0.0.1:${await listen(server, port)}`
  const tester = business.all(staff).find((member) => member.phone === testAccount.phone)
  if (tester) business.sessions.set(testAccount.token, tester)

  return {
    url: `http://${business.address}`,
    people: peopleOf(business.all(staff)),
    business,
    complaints,
    requests: api.requests,
    answer: (path, reply) => api.override(path, reply),
    delay: (path, ms) => api.delay(path, ms),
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
  response.writeHead(200, { 'content-type': picture.type, 'cache-control': 'no-cache' }).end(picture.content)
}

/** One for each phone number, with its first account. */
function peopleOf(members: Staff[]): Person[] {
  const first = members.filter((member, index) => members.findIndex((one) => one.phone === member.phone) === index)
  return first.map(({ phone, UserName, UserJob, UserAdress }) => ({
    phone,
    captcha: captchaOf(phone),
    name: UserName,
    job: UserJob,
    store: UserAdress,
  }))
}
