import type { Business } from '../../business/business.ts'
import { type Period, period, within } from '../../business/calendar.ts'
import { total } from '../../business/money.ts'
import { type Order, orders, orderTotal } from '../../business/orders.ts'
import { type Receipt, receipts, worth } from '../../business/receipts.ts'
import { Misuse } from '../../http/endpoints.ts'

/*
 * What all figures are made of: the home tab, the stores and their people add up, as they count the same orders and
 * receipts.
 */

export const tenThousand = (amount: number) => Math.round(amount / 100) / 100
export const percent = (part: number, whole: number) => (whole ? Math.round((part / whole) * 1000) / 10 : 0)
export const change = (now: number, before: number) => (before ? Math.round((now / before - 1) * 10000) / 10000 : 0)

/** The period that a screen asks for. */
export function periodAsked({ now }: Business, kind: string, index: string): Period {
  if (!/^[1-4]$/.test(kind) || !/^(0|-\d+)$/.test(index)) throw new Misuse(`period ${index} of kind "${kind}"`)
  return period(now(), kind, Number(index))
}

/** Which orders count: `locked` ones or all, and with `ok` none of stores that are closed. */
export interface Which {
  OrderStatus?: string
  BranchStatus?: string
}

function counts({ OrderStatus = 'all', BranchStatus = 'all' }: Which) {
  if (!['all', 'locked'].includes(OrderStatus)) throw new Misuse(`OrderStatus is "${OrderStatus}"`)
  if (!['all', 'ok'].includes(BranchStatus)) throw new Misuse(`BranchStatus is "${BranchStatus}"`)
  return ({ order, store }: Pick<Receipt, 'order' | 'store'>) =>
    (OrderStatus === 'all' || !order || order.locked) && (BranchStatus === 'all' || !store.closed)
}

export function ordersIn({ all }: Business, time: Period, which: Which = {}): Order[] {
  const test = counts(which)
  return all(orders).filter((order) => within(order.written, time) && test({ order, store: order.store }))
}
export const amountOf = (sold: Order[]) => total(sold.map(orderTotal))

export function receiptsIn({ all }: Business, time: Period, which: Which = {}): Receipt[] {
  const test = counts(which)
  return all(receipts).filter((receipt) => within(receipt.time, time) && test(receipt))
}
export const worthOf = (received: Receipt[]) => total(received.map(worth))

/** Rows in groups, in the order in which these are first met. */
export function grouped<R, Of>(rows: R[], by: (row: R) => Of): [of: Of, rows: R[]][] {
  const groups = new Map<Of, R[]>()
  for (const row of rows) groups.set(by(row), [...(groups.get(by(row)) ?? []), row])
  return [...groups]
}
