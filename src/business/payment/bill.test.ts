/*
 * Checks the bill made from a form, for an advance and for an order's payment, which is told apart
 * by having a `fee` field.
 */
import { expect, test } from 'vitest'
import { newPayment, type OrderPayment, type Payment, payBill } from './bill'

const advance = newPayment()
/**
 * The actual amount is deliberately wrong, so that a bill copying it would show.
 */
const payment: OrderPayment = {
  ...advance,
  SO: 'XS2606180001',
  PAType: '首款',
  PayAmount: '100',
  ReplyAmount: '20',
  CommissionFee: '',
  fee: '0.6',
  ActualAmount: '9999',
  TotalAmount: '1000.50',
  PayedAmount: '0',
}
/**
 * The round trip through JSON drops undefined fields but keeps null ones, as in a request body.
 */
const sent = (form: Payment) => JSON.parse(JSON.stringify(payBill(form)))

test('what a form has no field for goes out as null, or not at all', () => {
  const bill = sent(advance)
  const sums = { ActualAmount: null, ReplyAmount: null, CommissionFee: null, TotalAmount: null, PayedAmount: null }
  expect(bill).toMatchObject({ ...sums, PayAmount: 0, PayCode: null, EXpoints: 0 })
  for (const name of ['PAType', 'fee', 'PayedAmountOdd', 'payStore', 'method']) expect(bill).not.toHaveProperty(name)
  // An advance that is changed among receipts has fees, but no part of an order that it pays.
  expect(sent({ ...payment, SO: '' })).not.toHaveProperty('PAType')
})

test('a changed advance keeps its fee and points, for which the form has no field', () => {
  const stored = { fee: 0.6, UsePoints: 30, ReplyAmount: null }
  // The stored null stays null, and the points missing from the stored bill fall back to 0.
  expect(sent({ ...advance, stored })).toMatchObject({ ...stored, EXpoints: 0 })
})

test('the actual amount is what the others come to, whatever was shown', () => {
  expect(sent(payment)).toMatchObject({ ActualAmount: 80, CommissionFee: 0, fee: 0.6, TotalAmount: 1000.5 })
  // Without an amount `count` returns nothing, so the emptied actual amount becomes 0 instead of
  // the 9999 shown.
  expect(sent({ ...payment, PayAmount: '' } as OrderPayment)).toMatchObject({ PayAmount: 0, ActualAmount: 0 })
})
