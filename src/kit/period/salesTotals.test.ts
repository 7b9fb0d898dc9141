import { expect, test } from 'vitest'
import { inTenThousands, wholePercent } from './salesTotals'

test.each([
  [0, '0.00'],
  [386_249, '38.62'],
  [12_350, '1.24'],
  [9_999_999, '1000.00'],
  [10_000_000, '1000'],
  [10_005_000, '1001'],
  [-52_000, '-5.20'],
  [undefined, '0.00'],
])('%s yuan are %s ten thousands', (yuan, text) => {
  expect(inTenThousands(yuan)).toBe(text)
})

test.each([
  [0, '0%'],
  [-0.25, '-25%'],
  [0.145, '15%'],
  [-0.145, '-15%'],
  [-0.004, '0%'],
  [1.07, '107%'],
])('a change of %s is %s', (fraction, text) => {
  expect(wholePercent(fraction)).toBe(text)
})
