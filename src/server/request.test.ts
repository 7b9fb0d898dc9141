import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'

vi.hoisted(() => {
  globalThis.appSettings = { makerHost: 'maker.example/api' }
})

import { deviceStorage } from '@/phone/storage'
import { maker, tenant } from './request'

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

test.each(['userinfo', 'serverurl'])('without a stored %s the tenant is asked nothing', async (key) => {
  deviceStorage.remove(key)
  expect(await tenant.post('/user/getuserinfo')).toEqual({ ok: false, failure: 'error' })
  expect(fetch).not.toHaveBeenCalled()
})

describe('every reply is a value', () => {
  test.each<[string, () => Response | Promise<Response>, object]>([
    ['success', () => new Response('{"code":-200,"data":{"total":1}}'), { ok: true, message: '', data: { total: 1 } }],
    ['refusal', () => new Response('{"code":-1,"message":"已锁定"}'), { ok: false, code: -1, message: '已锁定' }],
    ['a page', () => new Response('<!doctype html><title>502</title>'), { ok: false, failure: 'parsererror' }],
    ['nothing', () => new Response(''), { ok: false, failure: 'parsererror' }],
    ['null', () => new Response('null'), { ok: false, failure: 'parsererror' }],
    ['no code', () => new Response('{"data":[]}'), { ok: false, failure: 'parsererror' }],
    ['another status', () => new Response('{"code":-200}', { status: 500 }), { ok: false, failure: 'error' }],
    ['no connection', () => Promise.reject(new TypeError('Failed to fetch')), { ok: false, failure: 'error' }],
  ])('%s', async (_, answer, expected) => {
    reply = answer
    expect(await tenant.post('/order/getlist')).toEqual(expected)
  })

  test('a server that takes too long', async () => {
    reply = () =>
      new Promise((_, reject) => {
        const signal = fetch.mock.lastCall?.[1].signal
        signal?.addEventListener('abort', () => reject(signal.reason))
      })
    expect(await tenant.post('/order/getlist', {}, { timeout: 5 })).toEqual({ ok: false, failure: 'timeout' })
  })
})
