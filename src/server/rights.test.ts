import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { deviceStorage } from '@/phone/storage'
import { checkRight } from './rights'

beforeEach(() => {
  deviceStorage.set('serverurl', 'shop.example')
  deviceStorage.set('userinfo', '{}')
})
afterEach(() => deviceStorage.clear())

test.each([
  ['true', 'granted'],
  ['1', 'granted'],
  ['"1"', 'granted'],
  ['"True"', 'granted'],
  ['false', 'refused'],
  ['0', 'refused'],
  ['"0"', 'refused'],
  ['null', 'refused'],
  ['""', 'refused'],
])('a server that answers %s: %s', async (data, right) => {
  vi.stubGlobal('fetch', async () => new Response(`{"code":-200,"message":"","data":${data}}`))
  expect(await checkRight('M09I01I02', 'FrmUser')).toBe(right)
})
