import { records } from './business.ts'
import { cents } from './money.ts'
import { type Order, orders, orderTotal } from './orders.ts'
import { type Staff, sellers, staff } from './staff.ts'
import type { Store } from './stores.ts'

/** A share that somebody has in the credit for an order: for selling it, for the way it came, or for its design. */
export interface OrderSplit {
  order: Order
  kind: 'sale' | 'channel' | 'design'
  member: Staff
  /** The one that it counts for. */
  store: Store
  amount: number
}

export const orderSplits = records<OrderSplit>('order splits', (business) =>
  business.all(orders).flatMap((order, index) => {
    const whole = orderTotal(order)
    const share = (kind: OrderSplit['kind'], member: Staff | undefined, amount: number): OrderSplit[] =>
      member ? [{ order, kind, member, store: member.store, amount }] : []
    const colleague = sellers(business).find((one) => one.store === order.store && one !== order.seller)
    const manager = business.all(staff).find((one) => one.store === order.store && one.role === 'manager')
    const most = cents(whole * 0.7)
    return [
      ...(index % 3 === 0 && colleague
        ? [...share('sale', order.seller, most), ...share('sale', colleague, cents(whole - most))]
        : []),
      ...(order.source === '小区推广' ? share('channel', manager, whole) : []),
      ...(order.designer ? share('design', colleague ?? order.seller, whole) : []),
    ]
  }),
)

/** The part of an order that counts for a store. */
export interface StoreSplit {
  order: Order
  store: Store
  amount: number
}

export const storeSplits = records<StoreSplit>('store splits', ({ all }) =>
  all(orderSplits)
    .filter(({ kind, order, member }) => kind === 'sale' && member === order.seller)
    .map(({ order }) => ({ order, store: order.store, amount: orderTotal(order) })),
)
