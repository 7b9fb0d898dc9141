import { expect, test } from 'vitest'
import { follows, type OrderForm, paymentOf } from './orderPayment'

const type = (form: OrderForm, key: 'PayAmount' | 'ReplyAmount' | 'CommissionFee' | 'PType', text: string) => {
  for (let end = key === 'PType' ? text.length : 1; end <= text.length; end++) {
    Object.assign(form, { [key]: text.slice(0, end) })
    Object.assign(form, follows(form, key))
  }
  return form
}
const receipt = () => paymentOf({ PayAmount: 1000, ReplyAmount: 200, CommissionFee: 50 }, 'NS', true)

test('an amount on the way to a larger one leaves what is included as it was entered', () => {
  expect(type(receipt(), 'PayAmount', '3000')).toMatchObject({
    ReplyAmount: '200',
    CommissionFee: '50',
    ActualAmount: '2750.00',
  })
  expect(type(receipt(), 'PayAmount', '150')).toMatchObject({
    ReplyAmount: '150',
    CommissionFee: '0',
    ActualAmount: '0.00',
  })
})

test('cash-back beyond the amount shrinks to it, key by key', () => {
  expect(type(receipt(), 'ReplyAmount', '1200')).toMatchObject({ ReplyAmount: '1000', CommissionFee: '0' })
})

test('a refund counts whole, and includes nothing below zero', () => {
  const form = type(paymentOf({ PayAmount: 88.5, ReplyAmount: null, CommissionFee: -3 }, 'NS', true), 'PType', '退款')
  expect(form).toMatchObject({ ReplyAmount: '0', CommissionFee: '0', ActualAmount: '88.50' })
})
