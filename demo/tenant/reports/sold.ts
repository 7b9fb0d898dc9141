import type { Business } from '../../business/business.ts'
import { cents, total } from '../../business/money.ts'
import type { Order, OrderLine } from '../../business/orders.ts'
import { paidFor } from '../../business/receipts.ts'
import { Misuse } from '../../http/endpoints.ts'
import { ordersIn, percent } from './figures.ts'

/** A line that was sold, with the part of the order's money that belongs to it. */
export interface Sold extends OrderLine {
  order: Order
  /** Of what was received for the order. */
  paid: number
}

/** The orders of some days: those that were written then, and of these, where asked, only what is locked or approved. */
export function ordersBetween(
  business: Business,
  start: string,
  end: string,
  counts: 'written' | 'locked' | 'approved',
) {
  if (![start, end].every((day) => /^\d{4}-\d\d-\d\d$/.test(day))) throw new Misuse(`days from "${start}" to "${end}"`)
  return ordersIn(business, { start, end }).filter((order) => counts === 'written' || order[counts])
}

export const linesOf = (business: Business, orders: Order[]): Sold[] =>
  orders.flatMap((order) => {
    const goods = total(order.lines.map(({ amount }) => amount))
    const paid = paidFor(business, order)
    return order.lines.map((line) => ({ ...line, order, paid: goods ? cents((paid * line.amount) / goods) : 0 }))
  })

/** What lines come to: at list price, as sold, what they cost and what is earned by them. */
export function sumsOf(lines: Sold[]) {
  const sum = (of: (line: Sold) => number) => total(lines.map(of))
  const listed = sum(({ listPrice, quantity }) => listPrice * quantity)
  const amount = sum((line) => line.amount)
  const cost = sum(({ product, quantity }) => product.purchasePrice * quantity)
  return {
    listed,
    amount,
    cost,
    paid: sum(({ paid }) => paid),
    discount: `${percent(amount, listed)}%`,
    earned: cents(amount - cost),
    margin: `${percent(amount - cost, amount)}%`,
  }
}
