import { staff } from './business/staff.ts'
import type { Reply } from './http/endpoints.ts'
import { defaultPasswords } from './maker/settings.ts'
import type { Demo } from './serve.ts'

type Values = Record<string, string | number | boolean>

/** Asks one of the demo's servers as the app would: form fields, and the token in a header. */
export async function ask(demo: Demo, method: 'GET' | 'POST', path: string, fields: Values = {}, token?: string) {
  const form = new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)]))
  const inAddress = method === 'GET' && form.size > 0
  const response = await fetch(`${demo.url}${path}${inAddress ? `?${form}` : ''}`, {
    method,
    headers: token ? { token } : {},
    ...(method === 'POST' && { body: form }),
  })
  // biome-ignore lint/suspicious/noExplicitAny: whoever asks knows what an endpoint answers
  return (await response.json()) as Reply & { data: any }
}

/** Signs in with a staff id and asks the tenant's server from then on. */
export async function signIn(demo: Demo, staffId: string) {
  const member = demo.business.find(staff, staffId)
  const reply = await ask(demo, 'POST', '/maker/user/login', {
    serverurl: demo.business.address,
    username: staffId,
    password: defaultPasswords[0],
    accounttype: 2,
    account: member?.phone ?? '',
  })
  const token: string = reply.data.token
  return {
    token,
    get: (path: string, fields?: Values) => ask(demo, 'GET', `/zwapi${path}`, fields, token),
    post: (path: string, fields?: Values) => ask(demo, 'POST', `/zwapi${path}`, fields, token),
  }
}
