/*
 * Adds up, for each store, the orders written in a chosen period and what was paid for them,
 * working from the live orders at each request.
 */
import type { StoreSales } from '../../../src/modules/receipts/collections.ts'
import type { Business } from '../../business/business.ts'
import { period, within } from '../../business/calendar.ts'
import { total } from '../../business/money.ts'
import { orders, orderTotal } from '../../business/orders.ts'
import { paidFor } from '../../business/receipts.ts'
import { stores } from '../../business/stores.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'

/** What the stores have sold in a period, and what of that has been paid. */
export const endpoints = (business: Business): Endpoint[] => [
  get(
    '/order/GetOrderCollectByComCodeList',
    ['dtdtype', 'pageIndex', 'OrderStatus'],
    ({ dtdtype, pageIndex, OrderStatus }) => {
      // Other values are turned down rather than ignored, as the sums below don't look at an
      // order's status.
      if (OrderStatus !== 'all') throw new Misuse(`OrderStatus is "${OrderStatus}"`)
      // The period is reckoned from the business's own clock, with pageIndex sent as text.
      const time = period(business.now(), dtdtype, Number(pageIndex))
      const sold = business.all(orders).filter(({ written }) => within(written, time))
      // The stores lead, so one that sold nothing is still told, with a count of 0. What is paid
      // belongs to the orders of the period: paidFor isn't given the period.
      const told = business.all(stores).map((store): StoreSales => {
        const own = sold.filter((order) => order.store === store)
        return {
          StrComName: store.name,
          BillCount: own.length,
          FDisAmount: total(own.map(orderTotal)),
          FPayedAmount: total(own.map((order) => paidFor(business, order))),
        }
      })
      return ok(told)
    },
  ),
]
