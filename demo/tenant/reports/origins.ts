import type { Business } from '../../business/business.ts'
import { type Order, ordersOf } from '../../business/orders.ts'

/** How orders came about: in the first visit, after it, through somebody who had bought, or because the customer came back. */
export function originsOf(business: Business, sold: Order[]) {
  const again = sold.filter((order) => ordersOf(business, order.customer).at(-1) !== order)
  const first = sold.filter((order) => !again.includes(order))
  const referred = first.filter(({ referrer }) => referrer)
  const own = first.filter(({ referrer }) => !referrer)
  const atOnce = own.filter(({ customer, written }) => customer.firstCame.slice(0, 10) === written.slice(0, 10))
  return {
    again: again.length,
    referred: referred.length,
    atOnce: atOnce.length,
    later: own.length - atOnce.length,
  }
}
