import { expect, test } from 'vitest'
import { phoneRate } from './dailyTotals'

test.each([
  [13, 18, '72.22 %'],
  [3, 0, '0.00 %'],
  [undefined, 5, '0.00 %'],
  [4, 3, '133.33 %'],
])('%s phone numbers of %s new customers are %s', (MobCustQty, NewCustQty, rate) => {
  expect(phoneRate({ MobCustQty, NewCustQty })).toBe(rate)
})
