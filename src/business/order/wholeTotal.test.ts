/*
 * Checks the pricing of one line at a percent, the spreading of a total over several lines, and
 * the reasons for turning lines or a typed amount down. Small builders make the lines, for an
 * order by list price or for a purchase by cost. Prices that were worked out are expected as
 * texts, while a line left alone keeps the amount it was built with.
 */
import { expect, test } from 'vitest'
import { type PricedLine, priced } from './lineSums'
import { spread, whyFixed, whyRefused } from './wholeTotal'

const line = (FStdUp: number, FQty = 1, how: PricedLine = {}) => ({ FStdUp, FQty, famount: FStdUp * FQty, ...how })
const cost = (fPchsUP: number, FQty = 1, how: PricedLine = {}) => ({ fPchsUP, FQty, famount: fPchsUP * FQty, ...how })
const special = { FTJ: true }
/**
 * This amount wins over price times quantity, because the builders spread `how` last.
 */
const gift = { FZP: 1, famount: 5 }

/** What became of each line: price, percent and amount. */
const pricesOf = (lines: object[]) =>
  lines.map((each) => {
    const { FOrderUp, FgDiscount, famount } = each as Record<string, unknown>
    return [FOrderUp, FgDiscount, famount]
  })

// The amount comes from the unrounded price: 12.34 at 85 % is 10.489, times 7 gives 73.42, where 7
// × 10.49 would give 73.43. The two halves part ways because 2.05 × 50 falls just below 102.5 in
// floating point.
test.each([
  [12.34, 7, 85, '10.49', '73.42'],
  [2.05, 1, 50, '1.02', '1.02'],
  [1.05, 1, 50, '0.53', '0.53'],
  [0, 3, 85, '0.00', '0.00'],
])('%d × %d at %d %% costs %s a piece and %s in all', (listed, quantity, percent, FOrderUp, famount) => {
  expect(priced(line(listed, quantity), percent)).toMatchObject({ FOrderUp, famount })
  expect(priced(cost(listed, quantity), percent, 'fPchsUP')).toMatchObject({ FOrderUp, famount })
})

// In the first case three lines at 3.33 reach 9.99, so the last gets the missing 0.01 and its
// percent is worked out again from 3.34. In the third, the line with quantity 0 is repriced but
// can't balance, since its amount stays 0; the line before it does.
test.each<[what: string, lines: PricedLine[], total: number, percent: number, prices: unknown[][]]>([
  [
    'the last line takes what rounding leaves',
    [line(1), line(1), line(1)],
    10,
    333.33333,
    [
      ['3.33', '333.333330', '3.33'],
      ['3.33', '333.333330', '3.33'],
      ['3.34', '334.000000', '3.34'],
    ],
  ],
  [
    'special prices stay',
    [line(100, 1, special), line(200)],
    250,
    75,
    [
      [undefined, undefined, 100],
      ['150.00', '75.000000', '150.00'],
    ],
  ],
  [
    'a line without a piece takes nothing',
    [line(3), line(3), line(3), line(9, 0)],
    10,
    111.11111,
    [
      ['3.33', '111.111110', '3.33'],
      ['3.33', '111.111110', '3.33'],
      ['3.34', '111.333333', '3.34'],
      ['10.00', '111.111110', '0.00'],
    ],
  ],
])('one amount for all goods: %s', (_, lines, total, percent, prices) => {
  const changed = spread(lines, total)
  expect(changed.percent).toBe(percent)
  expect(pricesOf(changed.lines)).toEqual(prices)
})

// The 100 passed for special lines counts, not their amount of 80: 200 over a cost of 199.99 makes
// 100.005 %. The second line then takes the remaining 0.01.
test('a purchase spreads its amount over costs, and keeps for special lines what they are worth', () => {
  const lines = [cost(100), cost(33.33, 3), cost(50, 2, { FTJ: 1, famount: '80.00' })]
  const changed = spread(lines, 300, { base: 'fPchsUP', special: 100 })
  expect(changed.percent).toBe(100.005)
  expect(pricesOf(changed.lines)).toEqual([
    ['100.00', '100.005000', '100.00'],
    ['33.33', '100.000000', '100.00'],
    [undefined, undefined, '80.00'],
  ])
})

/**
 * A free line blocks the change when all lines are ordinary; beside a special one, only a listed
 * amount of 0 does.
 */
const isFree = '售价为0的产品,价格是不会发生变化'
test.each<[says: string | undefined, lines: PricedLine[]]>([
  ['购物车空空如也,不能修改', []],
  ['产品都是赠品或特价,不能统一修改', [line(80, 1, gift), line(9, 1, special)]],
  [isFree, [line(10), line(0)]],
  [isFree, [line(0), line(9, 1, special)]],
  [undefined, [line(10), line(0), line(9, 1, special)]],
])('%s', (says, lines) => {
  expect(whyFixed(lines)).toBe(says)
})

// Empty text counts as 0 and so falls below the special 100, while exactly 100 passes.
test.each([
  ['abc', '不能包含非数字的其它字符'],
  ['-1', '总金额不能输入负数'],
  ['90', '修改总金额不能小于特价金额'],
  ['', '修改总金额不能小于特价金额'],
  ['1500000000', '总金额不能大于1000000000'],
  ['100', undefined],
])('an amount of "%s": %s', (entered, says) => {
  expect(whyRefused(entered, 100)).toBe(says)
})
