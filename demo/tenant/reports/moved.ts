import type { Business } from '../../business/business.ts'
import { type Period, within } from '../../business/calendar.ts'
import { customerReturns } from '../../business/customer-returns.ts'
import { deliveries } from '../../business/deliveries.ts'
import { total } from '../../business/money.ts'
import { orderChanges, termsTotal } from '../../business/order-changes.ts'
import { type Order, soldFor } from '../../business/orders.ts'
import type { StockPaper } from '../../business/stock-papers.ts'

interface Moved {
  orders: Order[]
  /** What the goods were sold for, and what they had cost. */
  amount: number
  cost: number
}

function moved(papers: (StockPaper & { order?: Order })[], orders: Order[]): Moved {
  const own = papers.flatMap(({ order, locked, lines }) =>
    order && locked && orders.includes(order) ? { order, lines } : [],
  )
  const goods = own.flatMap(({ order, lines }) =>
    lines.map((line) => ({ amount: soldFor(order, line), cost: line.product.purchasePrice * line.quantity })),
  )
  return {
    orders: [...new Set(own.map(({ order }) => order))],
    amount: total(goods.map(({ amount }) => amount)),
    cost: total(goods.map(({ cost }) => cost)),
  }
}

/** What of some orders has been brought to the customers, and what they have given back. */
export const sentOf = ({ all }: Business, orders: Order[]) => moved(all(deliveries), orders)
export const returnedOf = ({ all }: Business, orders: Order[]) => moved(all(customerReturns), orders)

/** By how much changes have raised or lowered orders in some days. */
export const changedBy = ({ all }: Business, of: (order: Order) => boolean, time: Period) =>
  total(
    all(orderChanges)
      .filter(({ order, locked, forced, day }) => (locked || forced) && of(order) && within(day, time))
      .map(({ before, after }) => termsTotal(after) - termsTotal(before)),
  )
