import { expect, test } from 'vitest'
import { isNewerAppVersion } from './version'

test.each([
  ['9.0', true],
  ['8.10', true],
  ['10.0', true],
  ['8.9', false],
  ['8.9.7', false],
  ['8.8', false],
  ['7.99', false],
  ['', false],
])('is %s newer than 8.9? %s', (server, newer) => {
  expect(isNewerAppVersion(server, '8.9')).toBe(newer)
})
