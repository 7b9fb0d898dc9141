/*
 * Checks what a change makes of an order's sums, always starting from the same small order.
 * Helpers build a form from that order and lines that come, change or go; the functions under test
 * return only the fields they set, so nothing carries over from one test to the next. Expected
 * sums are strings with two decimals where they were rounded, and plain values where they were
 * passed on.
 */
import { expect, test } from 'vitest'
import { type ChangeForm, newChange, ofOrder } from './change'
import { type ChangeLine, changeLine } from './line'
import type { ChangeKind, SourceOrder } from './records'
import { atDiscount, atRealAmount, recounted, totalsAt, withProducts } from './totals'

/** Two sofas at 90 %, a lamp at a special price, and a vase as a gift that has cost 120. */
const order = {
  SO: 'XS1',
  discount: 90,
  OrderAmount: 2800,
  disAmount: 2300,
  RealAmount: 2300,
  TotalAmount: 2400,
  Yunfei: 60,
  fQAfee: 40,
  fnofzpftjOrderAmount: 2000,
} as SourceOrder
/**
 * With DiscountZPCB at 1 the cost of gifts, 120 here, is taken off before the discount is worked
 * out.
 */
const changeOf = (lines: ChangeLine[] = [], DiscountZPCB = 0): ChangeForm => ({
  ...newChange(),
  ...ofOrder(order, { DiscountZPCB, TJAmount: 500, ZPAmount: 300, ZPCBAmount: 120, AllOrderAmount: 2800 }),
  lines,
})
/**
 * The unit price follows from the amount, so fqty must not be 0; `how` comes last and can override
 * it.
 */
const line = (fType: ChangeKind, fStdUp: number, fqty: number, famount: number, how: object = {}) =>
  changeLine({ fStdUp, fqty, famount, fOrderUp: famount / fqty, ...how }, fType)
const sofas = { fQty3: 2, fAmount3: 1800, fgDiscount3: 90 }
/**
 * At list prices these move the order by +1000, by 3000 - 2000 and by -500; at what is charged, by
 * +900, by 2700 - 1800 and by -500.
 */
const changed = [line('新增', 1000, 1, 900), line('修改', 1000, 3, 2700, sofas), line('取消', 500, 1, 500, { fTJ: 1 })]

// Ordinary goods come to 1800 + 900 + 2700 - 1800 = 3600 of 4000 at list prices, which is 90 %.
// With the gift's cost it is 3480 of 4000, or 87 %.
test.each([
  [0, '90'],
  [1, '87'],
])('lines that come, change and go; gifts count at cost: %d', (counts, discountNew) => {
  expect(recounted(changeOf(changed, counts))).toMatchObject({
    ...{ OrderAmountNew: '4300.00', OrderAmountDiff: '1500.00', disAmountNew: '3600.00', DisAmountDiff: '1300.00' },
    ...{ RealAmountNew: '3600.00', TotalAmountNew: '3700.00', RealAmountDiff: '1300.00', discountNew },
  })
})

// The cancelled lamp takes the special goods to 500 - 500 = 0, so the whole 3500 falls on 4000 at
// list prices: 87.5 %, or 84.5 % once 120 is taken off. The lines themselves get 87.5 % either
// way, as spreadOver leaves gift costs out.
test.each([
  [0, '87.5'],
  [1, '84.5'],
])(
  'one amount for all goods is borne by what comes and what changes; gifts count at cost: %d',
  (counts, discountNew) => {
    const typed = atRealAmount(changeOf(changed, counts), '3500')
    expect(typed).toMatchObject({ discountNew, RealAmountNew: '3500', TotalAmountNew: '3600.00' })
    expect(typed?.lines?.map(({ famount, fgDiscount }) => [famount, fgDiscount])).toEqual([
      ['875.00', '87.5'],
      ['2625.00', '87.5'],
      [500, 0],
    ])
  },
)

// The list sum falls by 500, the charged one by the 400 in famount.
test('a special line that is taken back takes off what it was sold at', () => {
  const lamp = line('取消', 500, 1, 400, { fTJ: 1 })
  expect(recounted(changeOf([lamp]))).toMatchObject({ disAmountNew: '1900.00', OrderAmountNew: '2300.00' })
})

// The new lines must bring 3300 - 2300 = 1000 of 1099. At 90.991811 % they come to 909.00 + 90.99,
// a cent short, so the second becomes 91.00 and its discount is worked out again from that.
test('the last line takes what rounding leaves', () => {
  const typed = atRealAmount(changeOf([line('新增', 333, 3, 999), line('新增', 100, 1, 100)]), '3300')
  expect(typed?.lines?.map(({ fOrderUp, famount, fgDiscount }) => [fOrderUp, famount, fgDiscount])).toEqual([
    ['303.00', '909.00', '90.991811'],
    ['91.00', '91.00', '91'],
  ])
})

// 2000 is 300 less than the order already comes to, and the one new line can't go below zero to
// make up for it. Without a list price there is nothing to divide by, so the amount is refused,
// while a recount settles for a discount of 0.
test('no price falls below nothing, and none is made of nothing', () => {
  expect(atRealAmount(changeOf(changed.slice(0, 1)), '2000')).toBeUndefined()
  expect(atRealAmount(changeOf([line('新增', 0, 1, 0)]), '3000')).toBeUndefined()
  expect(recounted(changeOf([line('新增', 0, 1, 0)])).lines?.[0]).toMatchObject({ fgDiscount: '0' })
})

// Without lines the typed 95 and 2660 give way to the order's own 90 and 2300. With lines the 95
// stands and 950 is added to the sums as the form has them, here still 2300, since the earlier
// lines aren't recounted.
test('new products cost what the discount makes of them, on top of what was agreed', () => {
  const sofa = line('新增', 1000, 1, 1000)
  const first = { ...changeOf(), discountNew: '95', RealAmountNew: '2660' }
  expect(withProducts(first, [sofa])).toMatchObject({ discountNew: '90', disAmountNew: '3200.00' })
  const later = { ...changeOf(changed), discountNew: '95' }
  const { lines, ...sums } = withProducts(later, [sofa])
  expect(lines?.at(-1)).toMatchObject({ fOrderUp: '950.00', famount: '950.00', fgDiscount: '95' })
  expect(sums).toMatchObject({ disAmountNew: '3250.00', DisAmountDiff: '950.00', OrderAmountDiff: '1000.00' })
})

// Fees rise from 100 to 140, which moves the total but not the goods. For an amount typed without
// lines, specials and gifts are set aside: (2100 - 500) of (2800 - 500 - 300) is 80 %.
test('without lines only a fee or an amount for the whole order makes a difference', () => {
  const dearer = { ...changeOf(), YunfeiNew: '100' }
  expect(totalsAt(dearer)).toEqual({ TotalAmountNew: '2440.00', RealAmountDiff: '40.00' })
  expect(recounted(dearer)).toMatchObject({ RealAmountNew: '2300', DisAmountDiff: '0', RealAmountDiff: '40.00' })
  expect(atDiscount(changeOf(), '50')).toMatchObject({ RealAmountNew: '1400.00', TotalAmountNew: '1500.00' })
  expect(atRealAmount(changeOf(), '2100')).toMatchObject({ discountNew: '80', DisAmountDiff: '-200.00' })
})
