/*
 * Checks how cash-back and fees are cut to fit a receipt and what then arrives, with a refund
 * ignoring both.
 */
import { expect, test } from 'vitest'
import { type Amounts, count } from './amounts'

const receipt = (PayAmount: string, ReplyAmount: string, CommissionFee: string): Amounts => ({
  PType: '收款',
  PayAmount,
  ReplyAmount,
  CommissionFee,
})

// With 100 paid and 30 given back, fees of 80 shrink to the 70 that are left. The 69.9 must come
// out exact, which plain floating-point subtraction would miss. A receipt without a positive
// amount yields no fields at all, but an empty refund still yields 0.00.
test.each<[Amounts, ReturnType<typeof count>]>([
  [receipt('100', '20', '10'), { ReplyAmount: '20', CommissionFee: '10', ActualAmount: '70.00' }],
  [receipt('100', '120', '5'), { ReplyAmount: '100', CommissionFee: '0', ActualAmount: '0.00' }],
  [receipt('100', '100', '5'), { ReplyAmount: '100', CommissionFee: '0', ActualAmount: '0.00' }],
  [receipt('100', '30', '80'), { ReplyAmount: '30', CommissionFee: '70', ActualAmount: '0.00' }],
  [receipt('100.1', '30.2', '80'), { ReplyAmount: '30.2', CommissionFee: '69.9', ActualAmount: '0.00' }],
  [receipt('88.5', '', ''), { ReplyAmount: '', CommissionFee: '', ActualAmount: '88.50' }],
  // One below zero isn't held back.
  [receipt('100', '-20', ''), { ReplyAmount: '-20', CommissionFee: '', ActualAmount: '120.00' }],
  [receipt('', '20', '10'), {}],
  [receipt('0', '20', '10'), {}],
  [{ ...receipt('88.5', '20', '10'), PType: '退款' }, { ActualAmount: '88.50' }],
  [{ ...receipt('', '20', '10'), PType: '退款' }, { ActualAmount: '0.00' }],
])('%o comes to %o', (amounts, counted) => expect(count(amounts)).toEqual(counted))
