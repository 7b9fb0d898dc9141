import { expect, test } from 'vitest'
import type { EditedLine, EditedOrder } from './order'
import { priced, withDiscount, withFees, withLines } from './prices'
import { spread, whyFixed, whyRefused } from './wholeTotal'

const line = (FStdUp: number, FQty = 1, how: EditedLine = {}): EditedLine => ({
  FStdUp,
  FQty,
  famount: FStdUp * FQty,
  ...how,
})
const special = { FTJ: true }
const gift = { FZP: 1, famount: 5 }
const order = (lines: EditedLine[], how: Partial<EditedOrder> = {}) =>
  ({ lines, YunFei: '150', fTaxation: '', PayedAmount: '50', agreedDiscount: '90.00', ...how }) as EditedOrder

/** What became of each line: price, percent and amount. */
const pricesOf = ({ lines = [] }: Partial<EditedOrder>) =>
  lines.map(({ FOrderUp, FgDiscount, famount }) => [FOrderUp, FgDiscount, famount])

test.each([
  [12.34, 7, 85, '10.49', '73.42'],
  [2.05, 1, 50, '1.02', '1.02'],
  [1.05, 1, 50, '0.53', '0.53'],
  [0, 3, 85, '0.00', '0.00'],
])('%d × %d at %d %% costs %s a piece and %s in all', (listed, quantity, percent, FOrderUp, famount) => {
  expect(priced(line(listed, quantity), percent)).toMatchObject({ FOrderUp, famount })
})

test('another discount prices ordinary lines; gifts are owed, but not among the goods', () => {
  const changed = withDiscount(order([line(100, 2), line(300, 1, special), line(80, 1, gift)], { Discount: '85.5' }))
  expect(pricesOf(changed)).toEqual([
    ['85.50', '85.500000', '171.00'],
    [undefined, undefined, 300],
    [undefined, undefined, 5],
  ])
  expect(changed).toMatchObject({
    agreedDiscount: '85.5',
    DisAmount: '471.00',
    TotalAmount: '626.00',
    TailMoney: '576.00',
  })
})

test('stored amounts are summed, and an order without lines still owes its fees', () => {
  expect(withFees(order([line(10.49, 7, { famount: '73.42' })]))).toEqual({
    TotalAmount: '223.42',
    TailMoney: '173.42',
  })
  expect(withLines(order([]))).toEqual({ DisAmount: '0', Discount: '0', TotalAmount: '150.00', TailMoney: '100.00' })
  expect(withLines(order([line(1)]))).toMatchObject({ Discount: '90.00', DisAmount: '1.00' })
  expect(withFees(order([], { PayedAmount: '150' })).TailMoney).toBe('0.00')
})

test.each<[what: string, lines: EditedLine[], total: string, prices: unknown[][], shown: Partial<EditedOrder>]>([
  [
    'the last line takes what rounding leaves',
    [line(1), line(1), line(1)],
    '10',
    [
      ['3.33', '333.333330', '3.33'],
      ['3.33', '333.333330', '3.33'],
      ['3.34', '334.000000', '3.34'],
    ],
    { Discount: '333.33', agreedDiscount: '333.33', DisAmount: '10', TotalAmount: '160.00', TailMoney: '110.00' },
  ],
  [
    'special prices stay',
    [line(100, 1, special), line(200)],
    '250.00',
    [
      [undefined, undefined, 100],
      ['150.00', '75.000000', '150.00'],
    ],
    { Discount: '75.00', DisAmount: '250', TotalAmount: '400.00' },
  ],
  [
    'a line without a piece takes nothing',
    [line(3), line(3), line(3), line(9, 0)],
    '10',
    [
      ['3.33', '111.111110', '3.33'],
      ['3.33', '111.111110', '3.33'],
      ['3.34', '111.333333', '3.34'],
      ['10.00', '111.111110', '0.00'],
    ],
    { DisAmount: '10' },
  ],
])('one amount for all goods: %s', (_, lines, total, prices, shown) => {
  const changed = spread(order(lines), total)
  expect(pricesOf(changed)).toEqual(prices)
  expect(changed).toMatchObject(shown)
})

const isFree = '售价为0的产品,价格是不会发生变化'
test.each<[says: string | undefined, lines: EditedLine[]]>([
  ['购物车空空如也,不能修改', []],
  ['产品都是赠品或特价,不能统一修改', [line(80, 1, gift), line(9, 1, special)]],
  [isFree, [line(10), line(0)]],
  [isFree, [line(0), line(9, 1, special)]],
  [undefined, [line(10), line(0), line(9, 1, special)]],
])('%s', (says, lines) => {
  expect(whyFixed(lines)).toBe(says)
})

test.each([
  ['abc', '不能包含非数字的其它字符'],
  ['-1', '总金额不能输入负数'],
  ['90', '修改总金额不能小于特价金额'],
  ['', '修改总金额不能小于特价金额'],
  ['1500000000', '总金额不能大于1000000000'],
  ['100', undefined],
])('an amount of "%s": %s', (entered, says) => {
  expect(whyRefused([line(100, 1, special), line(200)], entered)).toBe(says)
})
