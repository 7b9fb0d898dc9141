import { expect, test } from 'vitest'
import { inYuan } from './collections'

test.each([
  [999.5, '999.50'],
  [1000.5, '1001'],
  [0, '0.00'],
  [null, '0.00'],
])('%s yuan are told as %s', (amount, told) => expect(inYuan(amount)).toBe(told))
