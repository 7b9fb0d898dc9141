import { allPriced, amountOf, numberOf, soldAmountOf } from '@/business/order/lineSums'
import { askTotal, spread } from '@/business/order/wholeTotal'
import type { AppWindow } from '@/host/windows'
import { roundDouble } from '@/kit/money'
import type { EditedOrder } from './order'

/* What an order comes to while it is changed. */

const fees = ['YunFei', 'OtherFei', 'fCommission', 'SJSfee', 'fTaxation'] as const
export const isFee = (key: string) => fees.some((fee) => fee === key)

/** What the customer owes where the goods come to so much, and what is left of it. */
function owed(order: EditedOrder, goods: number): Pick<EditedOrder, 'TotalAmount' | 'TailMoney'> {
  const total = fees.reduce((sum, fee) => sum + numberOf(order[fee]), 0) + goods
  return { TotalAmount: roundDouble(total), TailMoney: roundDouble(total - numberOf(order.PayedAmount)) }
}

export const withFees = (order: EditedOrder) => owed(order, amountOf(order.lines))

export function withLines(order: EditedOrder): Partial<EditedOrder> {
  const { lines, agreedDiscount } = order
  const goods = amountOf(lines)
  const shown = lines.length
    ? { DisAmount: roundDouble(goods), Discount: agreedDiscount }
    : { DisAmount: '0', Discount: '0' }
  return { ...owed(order, goods), ...shown }
}

export function withDiscount(order: EditedOrder): Partial<EditedOrder> {
  const lines = allPriced(order.lines, numberOf(order.Discount))
  // The 0 of an order without lines is for show: those to come are priced as the former ones were.
  const isAgreed = lines.length > 0 || Number(order.Discount) !== 0
  return {
    lines,
    agreedDiscount: isAgreed ? order.Discount : order.agreedDiscount,
    ...owed(order, amountOf(lines)),
    DisAmount: roundDouble(soldAmountOf(lines)),
  }
}

/** One amount for all goods: new lines are priced at the discount that it comes to. */
export function withTotal(order: EditedOrder, total: number): Partial<EditedOrder> {
  const { lines, percent } = spread(order.lines, total)
  const agreedDiscount = roundDouble(percent)
  return { lines, agreedDiscount, Discount: agreedDiscount, ...owed(order, total), DisAmount: String(total) }
}

export async function changeTotal(order: EditedOrder, here: AppWindow) {
  const total = await askTotal(here, order.lines, { former: order.DisAmount })
  if (total !== undefined) Object.assign(order, withTotal(order, total))
}
