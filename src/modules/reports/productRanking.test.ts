/*
 * Pins down where amounts change their unit, which code a set of ticked groups gives, and when the
 * column of brands is left out.
 */
import { expect, test } from 'vitest'
import { columnsFor, groupingCode, scaledAmount } from './productRanking'

test.each([
  [234_567, '23.5万'],
  [150_000_000, '1.5亿'],
  [100_000, '100000.0'],
  [99_999_999.5, '10000.0万'],
  [100_000_000, '10000.0万'],
  [-2500, '-2500.0'],
  [null, ''],
])('%s is written as "%s"', (amount, text) => expect(scaledAmount(amount)).toBe(text))

// The order of ticking doesn't matter: 按组别 comes first in the fourth case and still gives 3.
test.each([
  [[], ''],
  [['按产品'], ''],
  [['按分店', '按品牌'], '4'],
  [['按组别', '按分店', '按品牌'], '3'],
  [['按分店', '按组别'], ''],
  [['按风格', '按品牌'], ''],
])('%s are sent as "%s"', (ticked, code) => expect(groupingCode(ticked)).toBe(code))

test('the column of brands stands as soon as one row has a brand', () => {
  const heads = (...brands: (string | null)[]) =>
    columnsFor(brands.map((FBrandCode) => ({ FBrandCode }))).map(({ head }) => head)
  // One null among the rows doesn't hide the column.
  expect(heads(null, 'MJ')).toContain('品牌')
  expect(heads(null, '')).not.toContain('品牌')
  expect(heads()).toContain('品牌')
})
