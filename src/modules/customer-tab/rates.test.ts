import { expect, test } from 'vitest'
import { changeOf, shareText } from './rates'

test.each([
  [0.1, '10%', 'red'],
  [0.0996, '10%', 'green'],
  [0.125, '13%', 'red'],
  [undefined, '0%', 'green'],
])('a share of %s is %s in %s', (rate, note, look) => {
  expect(shareText(rate)).toEqual({ note, look })
})

test.each([
  [0.3, 0.35, '↓ -5'],
  [0.25, 0.25, '↑ 0'],
  [0.204, 0.2, '↑ 0'],
  [0.2, 0.204, '↓ -0'],
  [0.545, 0.2, '↑ 35'],
  [null, 0.1, '↓ -10'],
])('%s after %s is %s', (rate, before, text) => {
  expect(changeOf(rate, before).text).toBe(text)
})
