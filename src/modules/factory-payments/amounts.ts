import { roundDecimal, shareOf, subtract, sumOf } from '@/kit/money'
import type { Amount, OffsetOrderLine, PaymentOrderLine, PrepaidPart, PrepaymentRow } from './records'

/** The amounts of a payment and of its lines. Each change of one has others follow. */
export interface Amounts {
  PayTotalAmount: string
  /** What had been paid before. */
  PayedAmount: string
  PayAmount: string
  /** In percent of the total. */
  PayRate: string
  /** What really goes out: the payment less what prepayments pay of it. */
  shouldPayAmount: string
  OffsetAmount: string
  goodItems: PaymentOrderLine[]
  goodItemsSOInfo: OffsetOrderLine[]
}

const rounded = (amount: Amount) => roundDecimal(amount, 2)
const less = (from: Amount, amount: Amount) => rounded(subtract(from, amount))
const percent = (part: Amount, whole: Amount) => (Number(whole) ? shareOf(100, part, whole) : '')

const offsetOf = (lines: { frelationAmount: Amount }[]) => sumOf(lines.map(({ frelationAmount }) => frelationAmount))

/** After a change of the purchase orders, all amounts are theirs. */
export function ofOrders({ goodItems, goodItemsSOInfo }: Amounts): Partial<Amounts> {
  if (!goodItems.length) {
    const OffsetAmount = offsetOf(goodItemsSOInfo)
    const none = { PayTotalAmount: '0', PayedAmount: '0', PayAmount: '0', PayRate: '0' }
    return { ...none, OffsetAmount, shouldPayAmount: less(0, OffsetAmount) }
  }
  const OffsetAmount = rounded(offsetOf([...goodItems, ...goodItemsSOInfo]))
  const total = sumOf(goodItems.map(({ TotalAmount }) => TotalAmount))
  const payment = sumOf(goodItems.map(({ PayAmount }) => PayAmount))
  return {
    PayTotalAmount: rounded(total),
    PayedAmount: rounded(sumOf(goodItems.map(({ PayedAmount }) => PayedAmount))),
    PayAmount: rounded(payment),
    PayRate: percent(payment, total),
    OffsetAmount,
    shouldPayAmount: less(payment, OffsetAmount),
  }
}

/** After a change of what prepayments pay, the payment itself stays as it is. */
export function ofOffsets({ PayAmount, goodItems, goodItemsSOInfo }: Amounts): Partial<Amounts> {
  const offset = offsetOf([...goodItems, ...goodItemsSOInfo])
  return { OffsetAmount: rounded(offset), shouldPayAmount: less(PayAmount, offset) }
}

/** A typed payment is shared among the orders by their size. The first one takes the cents that are left over. */
function share({ PayAmount, PayTotalAmount, goodItems }: Amounts): PaymentOrderLine[] {
  if (!Number(PayTotalAmount)) return goodItems
  const CurPayRate = Number(percent(PayAmount, PayTotalAmount))
  const shares = goodItems.map(({ TotalAmount }) => shareOf(TotalAmount, PayAmount, PayTotalAmount))
  const rest = subtract(PayAmount, sumOf(shares))
  return goodItems.map((line, at) => {
    const own = shares[at] ?? '0'
    return { ...line, CurPayRate, PayAmount: at ? own : rounded(sumOf([own, rest])) }
  })
}

/** What follows from an amount that is typed, with each of its keys. */
export function ofTyping(amounts: Amounts, key: string): Partial<Amounts> | undefined {
  const { PayAmount, PayTotalAmount, OffsetAmount, shouldPayAmount } = amounts
  if (key === 'shouldPayAmount') return { OffsetAmount: less(PayAmount, shouldPayAmount) }
  if (key === 'OffsetAmount') return { shouldPayAmount: less(PayAmount, OffsetAmount) }
  if (key === 'PayAmount')
    return {
      shouldPayAmount: less(PayAmount, OffsetAmount),
      PayRate: percent(PayAmount, PayTotalAmount),
      goodItems: share(amounts),
    }
}

/**
 * A prepayment pays as much of an order as is left of it, and no more than is paid now. One that stands there is chosen
 * again where it pays more than that: what is left of it comes on top of what this payment has taken already.
 */
export const prepaidOrder = (
  { fFCbillNo, fpreAmount, fUnrelationedAmount }: PrepaymentRow,
  { PayAmount, fFCbillNo: before }: Pick<PaymentOrderLine, 'PayAmount'> & Partial<PrepaidPart>,
) => ({
  fFCbillNo,
  fpreAmount,
  frelationAmount:
    fFCbillNo !== before && Number(fUnrelationedAmount) < Number(PayAmount) ? fUnrelationedAmount : PayAmount,
})

/** For another order the server says how much; all that is left where it doesn't. */
export const prepaidOffset = ({ fFCbillNo, fpreAmount, fUnrelationedAmount, frelationAmount }: PrepaymentRow) => ({
  fFCbillNo,
  fpreAmount,
  frelationAmount: frelationAmount ?? fUnrelationedAmount,
})
