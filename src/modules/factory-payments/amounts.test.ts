import { expect, test } from 'vitest'
import { type Amounts, ofOffsets, ofOrders, ofTyping, prepaidOffset, prepaidOrder } from './amounts'
import type { Amount, OffsetOrderLine, PaymentOrderLine, PrepaymentRow } from './records'

const none: Amounts = {
  PayTotalAmount: '',
  PayedAmount: '',
  PayAmount: '',
  PayRate: '0',
  shouldPayAmount: '',
  OffsetAmount: '',
  goodItems: [],
  goodItemsSOInfo: [],
}
const order = (TotalAmount: number, line: Partial<PaymentOrderLine> = {}) =>
  ({ TotalAmount, PayedAmount: 0, PayAmount: TotalAmount, frelationAmount: 0, ...line }) as PaymentOrderLine
const offset = (frelationAmount: number | string) => ({ frelationAmount }) as OffsetOrderLine
/** With orders of these sizes. */
const paying = (...totals: number[]): Amounts => {
  const amounts = { ...none, goodItems: totals.map((total) => order(total)) }
  return { ...amounts, ...ofOrders(amounts) }
}

test.each<[string, number[], string, string[], string]>([
  ['a third each', [70, 70, 70], '100', ['33.34', '33.33', '33.33'], '47.62'],
  ['a cent each', [50, 50, 50, 50], '0.02', ['-0.01', '0.01', '0.01', '0.01'], '0.01'],
  [
    'half a cent each, which computers keep a little smaller',
    [18.35, 18.35, 18.35, 18.35],
    '0.02',
    ['-0.01', '0.01', '0.01', '0.01'],
    '0.03',
  ],
  ['more than is owed', [100, 300], '600', ['150.00', '450.00'], '150.00'],
  ['an amount on its way', [100, 300], '12.', ['3.00', '9.00'], '3.00'],
  ['nothing any more', [100, 300], '', ['0.00', '0.00'], '0.00'],
])('a typed payment is shared by size: %s', (_, totals, PayAmount, shares, PayRate) => {
  const { goodItems, ...others } = ofTyping({ ...paying(...totals), PayAmount }, 'PayAmount') ?? {}
  expect(goodItems?.map((line) => line.PayAmount)).toEqual(shares)
  expect(goodItems?.map((line) => line.CurPayRate)).toEqual(shares.map(() => Number(PayRate)))
  expect(others.PayRate).toBe(PayRate)
})

test('orders that cost nothing keep their amounts, and the share is empty', () => {
  const amounts = { ...paying(0, 0), PayAmount: '50' }
  expect(ofTyping(amounts, 'PayAmount')).toEqual({
    shouldPayAmount: '50.00',
    PayRate: '',
    goodItems: amounts.goodItems,
  })
})

test.each<[string, Partial<Amounts>, Partial<Amounts>]>([
  ['shouldPayAmount', { PayAmount: '100.00', shouldPayAmount: '80' }, { OffsetAmount: '20.00' }],
  ['OffsetAmount', { PayAmount: '100.00', OffsetAmount: '15' }, { shouldPayAmount: '85.00' }],
  ['OffsetAmount', { PayAmount: '100.00', OffsetAmount: '120.5' }, { shouldPayAmount: '-20.50' }],
  ['OffsetAmount', { PayAmount: '', OffsetAmount: '' }, { shouldPayAmount: '0.00' }],
])('what is typed into %s and the payment make the third amount', (key, typed, follows) => {
  expect(ofTyping({ ...none, ...typed }, key)).toEqual(follows)
})

test('all amounts follow from the orders and what prepayments pay', () => {
  const goodItems = [
    order(100.1, { PayAmount: 50.055, PayedAmount: 20, frelationAmount: '10.005' }),
    order(200.2, { PayAmount: '', PayedAmount: 0.1 }),
  ]
  expect(ofOrders({ ...none, goodItems, goodItemsSOInfo: [offset(5)] })).toEqual({
    PayTotalAmount: '300.30',
    PayedAmount: '20.10',
    PayAmount: '50.06',
    PayRate: '16.67',
    OffsetAmount: '15.01',
    shouldPayAmount: '35.05',
  })
  expect(ofOrders({ ...none, goodItemsSOInfo: [offset(30), offset(20)] })).toEqual({
    PayTotalAmount: '0',
    PayedAmount: '0',
    PayAmount: '0',
    PayRate: '0',
    OffsetAmount: '50',
    shouldPayAmount: '-50.00',
  })
})

test('a change of what prepayments pay leaves a typed payment alone', () => {
  const amounts = { ...paying(100, 100), PayAmount: '70' }
  expect(ofOffsets({ ...amounts, goodItemsSOInfo: [offset('12.5')] })).toEqual({
    OffsetAmount: '12.50',
    shouldPayAmount: '57.50',
  })
  expect(ofOffsets(amounts)).toEqual({ OffsetAmount: '0.00', shouldPayAmount: '70.00' })
})

const prepayment = { fFCbillNo: 'YF1', fpreAmount: 900, fUnrelationedAmount: 500 } as PrepaymentRow
test.each<[left: number, gets: Amount, takes: Amount, before?: string]>([
  [500, 300, 300],
  [200, '300.00', 200],
  [300, '300.00', '300.00'],
  [200, 500, 500, 'YF1'],
])('of a prepayment with %s left, an order that gets %s takes %s', (fUnrelationedAmount, PayAmount, taken, before) => {
  expect(prepaidOrder({ ...prepayment, fUnrelationedAmount }, { PayAmount, fFCbillNo: before })).toEqual({
    fFCbillNo: 'YF1',
    fpreAmount: 900,
    frelationAmount: taken,
  })
})

test.each([
  [120, 120],
  [0, 0],
  [null, 500],
  [undefined, 500],
])('another order takes what the server says (%s), or all that is left', (frelationAmount, taken) => {
  expect(prepaidOffset({ ...prepayment, frelationAmount }).frelationAmount).toBe(taken)
})
