import { roundDouble } from '@/kit/money'
import { isTrue } from '@/kit/values'
import type { EditedLine, EditedOrder } from './order'

/*
 * What an order comes to while it is changed. A line's amount is worked out once, from the exact price, and from then on
 * shown, summed and sent as it is.
 */

const fees = ['YunFei', 'OtherFei', 'fCommission', 'SJSfee', 'fTaxation'] as const
export const isFee = (key: string) => fees.some((fee) => fee === key)

/** What isn't filled in counts as 0. */
export const numberOf = (value: unknown) => Number(value) || 0
export const isSpecial = ({ FTJ }: EditedLine) => isTrue(FTJ)
/** Neither at a special price nor a gift: its price follows the discount of the order. */
export const isOrdinary = (line: EditedLine) => !isSpecial(line) && !isTrue(line.FZP)
export const amountOf = (lines: EditedLine[]) => lines.reduce((sum, { famount }) => sum + numberOf(famount), 0)

/** What the customer owes where the goods come to so much, and what is left of it. */
export function owed(order: EditedOrder, goods: number): Pick<EditedOrder, 'TotalAmount' | 'TailMoney'> {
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

/** A line at so much percent of its list price. */
export function priced(line: EditedLine, percent: number): EditedLine {
  const listed = numberOf(line.FStdUp)
  return {
    ...line,
    FgDiscount: roundDouble(percent, 6),
    FOrderUp: roundDouble((listed * percent) / 100),
    famount: roundDouble((listed * percent * numberOf(line.FQty)) / 100),
  }
}

/** Another discount prices all ordinary lines anew. What gifts come to is owed, but no part of the goods' amount. */
export function withDiscount(order: EditedOrder): Partial<EditedOrder> {
  const lines = order.lines.map((line) => (isOrdinary(line) ? priced(line, numberOf(order.Discount)) : line))
  const sold = lines.filter((line) => isOrdinary(line) || isSpecial(line))
  return {
    lines,
    agreedDiscount: order.Discount,
    ...owed(order, amountOf(lines)),
    DisAmount: roundDouble(amountOf(sold)),
  }
}
