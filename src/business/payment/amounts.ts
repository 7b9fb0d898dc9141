import { roundDecimal, subtract } from '@/kit/money'

export type Kind = '收款' | '退款'

/** An amount and what is included in it, as texts. */
export interface Amounts {
  PType: Kind
  PayAmount: string
  /** What the mall gives back. */
  ReplyAmount: string
  CommissionFee: string
}

/**
 * What of a payment really arrives. Cash-back and other fees can't be more than the amount: the cash-back comes first, the
 * fees get what it leaves. Without an amount nothing follows. What a refund includes doesn't count.
 */
export function count({ PType, PayAmount, ReplyAmount, CommissionFee }: Amounts) {
  if (PType === '退款') return { ActualAmount: roundDecimal(PayAmount, 2) }
  if (!(Number(PayAmount) > 0)) return {}
  const left = subtract(PayAmount, ReplyAmount)
  if (Number(left) <= 0) return { ReplyAmount: PayAmount, CommissionFee: '0', ActualAmount: '0.00' }
  const actual = subtract(left, CommissionFee)
  if (Number(actual) <= 0) return { ReplyAmount, CommissionFee: left, ActualAmount: '0.00' }
  return { ReplyAmount, CommissionFee, ActualAmount: roundDecimal(actual, 2) }
}
