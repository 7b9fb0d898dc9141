import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'

vi.hoisted(() => {
  globalThis.appSettings = { makerHost: 'maker.example/api' }
})

import { toastText } from '@/host/toast'
import { deviceStorage } from '@/phone/storage'
import { renewSessionBy } from './renewal'
import { maker, sayWhy, serverAt, tenant } from './request'
import { storeSession } from './session'

let reply: () => Response | Promise<Response>
const fetch = vi.fn((_address: string, _request: RequestInit) => Promise.resolve().then(() => reply()))

beforeEach(() => {
  reply = () => new Response('{"code":-200,"message":"","data":[]}')
  vi.stubGlobal('fetch', fetch)
  fetch.mockClear()
  deviceStorage.set('token', 'T0K3N')
  deviceStorage.set('serverurl', 'shop.example:8080')
  deviceStorage.set('userinfo', '{}')
})
afterEach(() => deviceStorage.clear())

/** The last request as a server would see it. */
function sent() {
  const [address, { method, headers, body }] = fetch.mock.lastCall ?? ['', {}]
  return { address, method, headers, body: body && String(body) }
}

test('fields travel in the address of a GET and in the body of a POST, names and blanks as they are', async () => {
  const fields = { 'strQuery ': '李 & 王', pageIndex: 1, strComCode: undefined }
  await tenant.get('/order/getlist', fields)
  const form = 'strQuery+=%E6%9D%8E+%26+%E7%8E%8B&pageIndex=1&strComCode='
  const headers = { token: 'T0K3N' }
  expect(sent()).toEqual({
    address: `http://shop.example:8080/zwapi/order/getlist?${form}`,
    method: 'GET',
    headers,
    body: null,
  })
  await tenant.post('/order/getlist', fields)
  expect(sent()).toEqual({
    address: 'http://shop.example:8080/zwapi/order/getlist',
    method: 'POST',
    headers,
    body: form,
  })
})

test('the maker learns the token only from those who have signed in', async () => {
  await maker.post('/User/Login')
  expect(sent()).toMatchObject({ address: 'http://maker.example/api/User/Login', headers: {} })
  await maker.post('/user/GetNewVersion')
  expect(sent().headers).toEqual({ token: 'T0K3N' })
})

test('a server that a record names learns the token where it has a whole address', async () => {
  for (const address of ['http://10.0.0.5:88', ' https://firm.example/ ']) {
    await serverAt(address).post('/zwapi/Query/Stores')
    expect(sent()).toMatchObject({
      address: `${address.trim().replace(/\/$/, '')}/zwapi/Query/Stores`,
      headers: { token: 'T0K3N' },
    })
  }
  fetch.mockClear()
  for (const address of [
    '',
    '10.0.0.5:88',
    '//10.0.0.5',
    'ftp://10.0.0.5',
    'http://',
    'http://a@b',
    'http://a/?',
    'http://a b',
  ])
    expect(await serverAt(address).post('/zwapi/Query/Stores')).toMatchObject({ failure: 'error', undone: true })
  expect(fetch).not.toHaveBeenCalled()
})

test('what such a server says of the session signs nobody in again', async () => {
  const signInAgain = vi.fn(async () => true)
  renewSessionBy(signInAgain)
  reply = () => new Response('{"code":-401,"message":"登录已过期"}')
  expect(await serverAt('http://10.0.0.5').post('/zwapi/Query/Stores')).toMatchObject({ code: -401 })
  expect(signInAgain).not.toHaveBeenCalled()
})

test.each(['userinfo', 'serverurl'])('without a stored %s the tenant is asked nothing', async (key) => {
  deviceStorage.remove(key)
  expect(await tenant.post('/user/getuserinfo')).toEqual({ ok: false, failure: 'error', undone: true })
  expect(fetch).not.toHaveBeenCalled()
})

/** A server that never answers. */
const silence = () =>
  new Promise<Response>((_, reject) => {
    const signal = fetch.mock.lastCall?.[1].signal
    signal?.addEventListener('abort', () => reject(signal.reason))
  })

/** The first half of a reply, and then nothing any more. */
const cutOff = () =>
  new Response(
    new ReadableStream({
      start(body) {
        body.enqueue(new TextEncoder().encode('{"code":-200'))
        body.error(new TypeError('network error'))
      },
    }),
  )

describe('every reply is a value, which tells whether the server may have done what it was asked', () => {
  const perhaps = (failure: string) => ({ ok: false, failure })
  const question = '/order/getlist?'
  test.each<[string, () => Response | Promise<Response>, object]>([
    ['success', () => new Response('{"code":-200,"data":{"total":1}}'), { ok: true, message: '', data: { total: 1 } }],
    ['refusal', () => new Response('{"code":-1,"message":"已锁定"}'), { ok: false, code: -1, message: '已锁定' }],
    ['a code as text', () => new Response('{"code":"-200","data":1}'), { ok: true, message: '', data: 1 }],
    ['a page', () => new Response('<!doctype html><title>502</title>'), perhaps('parsererror')],
    ['nothing', () => new Response(''), perhaps('parsererror')],
    ['null', () => new Response('null'), perhaps('parsererror')],
    ['no code', () => new Response('{"data":[]}'), perhaps('parsererror')],
    ['a server that broke down', () => new Response('{"code":-200}', { status: 500 }), perhaps('error')],
    ['a wrong address', () => new Response('', { status: 404 }), { ...perhaps('error'), undone: true }],
    ['no connection', () => Promise.reject(new TypeError('Failed to fetch')), perhaps('error')],
    ['half a reply', cutOff, perhaps('error')],
  ])('%s', async (_, answer, expected) => {
    reply = answer
    expect(await tenant.post('/order/getlist')).toEqual({ ...expected, question })
  })

  test('a phone without any network', async () => {
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValueOnce(false)
    reply = () => Promise.reject(new TypeError('Failed to fetch'))
    expect(await tenant.post('/order/getlist')).toEqual({ ...perhaps('error'), undone: true, question })
  })

  test('a server that takes too long', async () => {
    reply = silence
    expect(await tenant.post('/order/getlist', {}, { timeout: 5 })).toEqual({ ...perhaps('timeout'), question })
  })

  test('what nobody wants any more ends at once, and without a word', async () => {
    reply = silence
    const off = new AbortController()
    const asked = tenant.post('/order/getlist', {}, { unwanted: off.signal })
    await vi.waitFor(() => expect(fetch).toHaveBeenCalled())
    off.abort()
    const answer = await asked
    expect(answer).toEqual({ ...perhaps('abort'), question })
    if (!answer.ok) sayWhy(answer)
    expect(toastText.value).toBe('')
  })
})

describe('when the session has expired', () => {
  const expired = '{"code":-401,"message":"登录已过期，请重新登录！","data":null}'
  const session = { token: 'NEW', serverurl: 'shop.example:8080', account: '1', userinfo: { UserID: 'NS001' } as never }
  const tokens = () => fetch.mock.calls.map(([, { headers }]) => (headers as { token: string }).token)
  const signInAgain = vi.fn(async () => true)
  beforeEach(() => {
    storeSession({ ...session, token: 'OLD' })
    reply = () => new Response(tokens().at(-1) === 'OLD' ? expired : '{"code":-200,"message":"","data":1}')
    signInAgain.mockReset()
    renewSessionBy(signInAgain)
  })

  test('requests go out once more under the new one, after a single sign-in', async () => {
    signInAgain.mockImplementation(async () => {
      storeSession(session)
      return true
    })
    reply = () => new Response(fetch.mock.calls.length > 2 ? '{"code":-200,"message":"","data":1}' : expired)
    const replies = await Promise.all([tenant.post('/order/Add'), tenant.post('/order/Edit')])
    expect(replies.map(({ ok }) => ok)).toEqual([true, true])
    expect(tokens()).toEqual(['OLD', 'OLD', 'NEW', 'NEW'])
    expect(signInAgain).toHaveBeenCalledOnce()
  })

  test('the server’s words stay where nobody could be signed in again, and where they lead to the sign-in', async () => {
    signInAgain.mockResolvedValue(false)
    expect(await tenant.post('/order/Add')).toMatchObject({ ok: false, message: '登录已过期，请重新登录！' })
    await tenant.post('/user/getuserinfo')
    expect([tokens(), signInAgain.mock.calls.length]).toEqual([['OLD', 'OLD'], 1])
  })

  test('nothing goes out under the name of somebody else', async () => {
    signInAgain.mockImplementation(async () => {
      storeSession({ ...session, userinfo: { UserID: 'FT001' } as never })
      return true
    })
    expect(await tenant.post('/order/Add')).toMatchObject({ ok: false, code: -401 })
    expect(tokens()).toEqual(['OLD'])
  })
})
