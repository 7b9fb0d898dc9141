import { deadline } from '@/phone/deadline'
import { ask } from '@/phone/http'
import { patient } from './request'
import { urls } from './session'

/** A file on its way to the server, under the name of its part. */
export interface Part {
  name: string
  file: Blob
  fileName?: string
}

export interface UploadReply {
  /** The HTTP status; 0 where the server couldn't be reached. */
  status: number
  code?: number
  message?: string
  /** The stored address, or addresses joined by "|". */
  data?: string
  /** The same for each area of a form that sent some, by its name. */
  areas?: Record<string, string>
}

/** Bytes in a millisecond, on the weakest network that still carries pictures. */
const slowest = 50

/** Sends pictures to the tenant's server. Uploads carry no token; one without files is allowed. */
export async function upload(path: string, parts: Part[], unwanted?: AbortSignal): Promise<UploadReply> {
  const server = urls()
  if (!server) return { status: 0 }
  const form = new FormData()
  for (const { name, file, fileName = `${name}.jpg` } of parts) form.append(name, file, fileName)
  const size = parts.reduce((sum, { file }) => sum + file.size, 0)
  const limit = patient + size / slowest
  const { signal, over } = deadline(limit, unwanted)
  try {
    const reply = await ask(`${server}${path}`, { method: 'POST', body: form, signal }, limit)
    const text = await reply.text()
    return { ...readReply(text), status: reply.status }
  } catch {
    return { status: 0 }
  } finally {
    over()
  }
}

function readReply(text: string): Omit<UploadReply, 'status'> {
  try {
    const { code, message, data } = JSON.parse(text)
    return typeof data === 'string' ? { code, message, data } : { code, message, areas: data ?? {} }
  } catch {
    return {}
  }
}

/** The address under which an upload stored its pictures; nothing unless it really stored them. */
export const storedAddress = ({ status, code, data }: UploadReply) =>
  status === 200 && code === -200 && data ? data : undefined
