import type { IncomingMessage } from 'node:http'
import type { UploadedFile } from './endpoints.ts'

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

const maxBody = 64 * 1024 * 1024

/** Values that no server is ever meant to get: something in the app was put into a text by mistake. */
const slips = ['undefined', 'NaN', '[object Object]']

/** Reads what was asked, and tells what is wrong with the way it was sent, if anything is. */
export async function readRequest(server: Server, path: string, query: string, incoming: IncomingMessage) {
  const body = await readBody(incoming)
  const type = incoming.headers['content-type'] ?? ''
  const method = incoming.method ?? 'GET'
  const multipart = type.startsWith('multipart/form-data')
  const { files, fields: texts } = multipart ? await partsOf(body, type) : { files: [], fields: [] }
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

/** The files and the texts of a body in several parts. */
async function partsOf(body: Buffer, type: string) {
  const form = await new Response(new Uint8Array(body), { headers: { 'content-type': type } }).formData()
  const files: UploadedFile[] = []
  const fields: [string, string][] = []
  for (const [name, part] of form)
    if (typeof part === 'string') fields.push([name, part])
    else files.push({ name, fileName: part.name, type: part.type, content: Buffer.from(await part.arrayBuffer()) })
  return { files, fields }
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
