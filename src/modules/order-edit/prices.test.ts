import { expect, test } from 'vitest'
import type { EditedLine, EditedOrder } from './order'
import { withDiscount, withFees, withLines, withTotal } from './prices'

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

test('one amount for all goods is their discount from then on', () => {
  expect(withTotal(order([line(100, 1, special), line(100)]), 560.5)).toMatchObject({
    ...{ Discount: '460.50', agreedDiscount: '460.50', DisAmount: '560.5' },
    ...{ TotalAmount: '710.50', TailMoney: '660.50' },
  })
})
