import { expect, test } from 'vitest'
import type { EditedPurchase } from './purchase'
import { type BoughtLine, pickedProduct } from './purchaseLines'
import { withEditedLine, withLines, withTotal, withTyped } from './purchaseSums'

const line = (fPchsUP: number, FQty = 1, how: BoughtLine = {}): BoughtLine => ({
  fPchsUP,
  FQty,
  famount: fPchsUP * FQty,
  ...how,
})
const special = { FTJ: 1, famount: 80 }
const gift = { FZP: true, famount: 5 }
const purchase = (lines: BoughtLine[], how: Partial<EditedPurchase> = {}) =>
  ({ lines, YunFei: '600', OtherFei: '', Discount: '100', ...how }) as EditedPurchase

const pricesOf = ({ lines = [] }: Partial<EditedPurchase>) =>
  lines.map(({ FOrderUp, FgDiscount, famount }) => [FOrderUp, FgDiscount, famount])

test('a new line is priced from its cost; its amount comes from the exact price', () => {
  const picked = { fPchsUP: 33.33, FQty: 3, FStdUp: 5180 } as Parameters<typeof pickedProduct>[0]
  expect(pickedProduct(picked, '95.5')).toMatchObject({ FgDiscount: '95.5', FOrderUp: '31.83', famount: '95.49' })
})

test('sums follow lines and fees; a changed line changes the discount, an empty purchase has none', () => {
  const bought = purchase([line(100, 2, { famount: 150 }), line(50)])
  expect(withLines(bought)).toEqual({ OrderAmount: '250.00', DisAmount: '200.00', TotalAmount: '800.00' })
  expect(withEditedLine(bought)).toMatchObject({ Discount: '80.000000', TotalAmount: '800.00' })
  expect(withEditedLine(purchase([line(0, 1, { famount: 9 })], { Discount: '85' })).Discount).toBe('85')
  expect(withEditedLine(purchase([line(0)], { Discount: '85' })).Discount).toBe('100')
  expect(withLines(purchase([]))).toEqual({
    ...{ OrderAmount: '0', DisAmount: '0', Discount: '100', TotalAmount: '600.00' },
  })
  expect(withTyped({ ...bought, OtherFei: '0.5' }, 'OtherFei')).toEqual({ TotalAmount: '800.50' })
})

test('another discount leaves special lines and gifts alone; gifts count in the total only', () => {
  const changed = withTyped(
    purchase([line(100, 2), line(50, 2, special), line(9, 1, gift)], { Discount: '85' }),
    'Discount',
  )
  expect(pricesOf(changed ?? {})).toEqual([
    ['85.00', '85.000000', '170.00'],
    [undefined, undefined, 80],
    [undefined, undefined, 5],
  ])
  expect(changed).toMatchObject({ DisAmount: '250.00', TotalAmount: '855.00' })
})

test('one amount is spread over the ordinary lines; special ones are kept at their full cost', () => {
  const changed = withTotal(purchase([line(100), line(33.33, 3), line(50, 2, special)]), 300)
  expect(pricesOf(changed)).toEqual([
    ['100.00', '100.005000', '100.00'],
    ['33.33', '100.000000', '100.00'],
    [undefined, undefined, 80],
  ])
  expect(changed).toMatchObject({ Discount: '100.00500', DisAmount: '300', TotalAmount: '900.00' })
})
