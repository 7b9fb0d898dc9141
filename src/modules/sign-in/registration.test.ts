import { expect, test } from 'vitest'
import { normalizeServerAddress } from './registration'

test.each([
  [' HTTP://Shop.Example.com：8080/ ', 'shop.example.com:8080'],
  ['https://shop.example.com', 'shop.example.com'],
  ['192。168。1。20:81', '192.168.1.20:81'],
  ['shop .example\t.com', 'shop.example.com'],
])('the address %j means the server %s', (typed, server) => {
  expect(normalizeServerAddress(typed)).toBe(server)
})
