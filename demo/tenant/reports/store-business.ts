/*
 * Reports sales and payments at three depths each: all stores, the people of one store, and the
 * single orders or receipts of one person. Each endpoint turns the asked period into orders or
 * receipts, narrows them to a store or a staff member, and hands them to salesOf or paymentsOf for
 * the totals. Sales may also be divided between stores, which is why salesOf works on pairs of an
 * order and a share instead of plain orders.
 */
import type { Payment, Payments, Sales } from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { cents, total } from '../../business/money.ts'
import { storeSplits } from '../../business/order-splits.ts'
import { type Order, orderTotal } from '../../business/orders.ts'
import { paidFor, type Receipt } from '../../business/receipts.ts'
import { staff } from '../../business/staff.ts'
import { everyStore, type Store } from '../../business/stores.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { grouped, ordersIn, periodAsked, receiptsIn, tenThousand, worthOf } from './figures.ts'

/** What stores and their people have sold and received, down to each order and receipt. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  // Stores are looked up by name here, whereas memberOf below goes by id. Both throw Misuse when
  // nothing is found, so callers can use the result without checking it.
  const storeNamed = (name: string) => {
    const store = everyStore(business).find((one) => one.name === name)
    if (!store) throw new Misuse(`there is no store "${name}"`)
    return store
  }
  const memberOf = (id: string) => {
    const member = find(staff, id)
    if (!member) throw new Misuse(`there is no staff member "${id}"`)
    return member
  }

  /** An order, and what part of it counts. */
  type Part = [order: Order, share: number]
  const wholes = (orders: Order[]) => orders.map((order): Part => [order, 1])
  // Money is weighted by the share, but BillCount isn't: a quarter of an order of 8,000 adds 2,000
  // to the amount and still counts as one bill. The average is taken before the conversion to ten
  // thousands, and is 0 when there are no parts, which avoids dividing by zero.
  function salesOf(parts: Part[], named: Pick<Sales, 'StrComName' | 'staffName'>): Sales {
    const sum = (of: (order: Order) => number) => total(parts.map(([order, share]) => of(order) * share))
    const amount = sum(orderTotal)
    return {
      ...named,
      BillCount: parts.length,
      FDisAmount: tenThousand(amount),
      FPayedAmount: tenThousand(sum((order) => paidFor(business, order))),
      FAVGAmount: tenThousand(parts.length ? amount / parts.length : 0),
    }
  }
  // Without `split` an order belongs wholly to its own store. With it, the recorded splits decide,
  // and the order's own store counts only where there are none.
  function partsOf(store: Store, orders: Order[], split: boolean): Part[] {
    if (!split) return wholes(orders.filter((order) => order.store === store))
    return orders.flatMap((order): Part[] => {
      const shares = all(storeSplits).filter((one) => one.order === order)
      if (!shares.length) return order.store === store ? [[order, 1]] : []
      // A store may hold several splits of one order, so they are added up first. With 3,000 of an
      // order of 12,000 the share is 0.25; a store whose sum is 0 gets no part at all, and so no
      // bill.
      const own = total(shares.filter((one) => one.store === store).map(({ amount }) => amount))
      return own ? [[order, own / orderTotal(order)]] : []
    })
  }

  function paymentsOf(received: Receipt[], named: Pick<Payments, 'StrComCode' | 'StrComName' | 'staffName'>): Payments {
    const refunds = received.filter(({ kind }) => kind === '退款')
    // This `all` is an amount and hides the outer `all` that reads records. Refunds are part of
    // it, and taking their worth away leaves that of the other receipts.
    const all = worthOf(received)
    return {
      ...named,
      BillCount: received.length,
      fpayAmount: tenThousand(cents(all - worthOf(refunds))),
      fReturnPayAmount: tenThousand(worthOf(refunds)),
      fpayALLAmount: tenThousand(all),
    }
  }

  // A missing BranchStatus counts as 'all'; any value other than 'all' leaves out the closed
  // stores.
  const open = (BranchStatus = 'all') => everyStore(business).filter(({ closed }) => BranchStatus === 'all' || !closed)

  return [
    get(
      '/order/GetOrderCollectByComCodeList',
      ['dtdtype', 'pageIndex', 'OrderStatus', 'BranchStatus?', 'strJobSetfilter?'],
      ({ dtdtype, pageIndex, strJobSetfilter = '0', ...which }) => {
        const orders = ordersIn(business, periodAsked(business, dtdtype, pageIndex), which)
        // Rows come from the stores, not from the orders, so a store that sold nothing still
        // appears, with a BillCount of 0. Only strJobSetfilter '1' turns the splits on.
        return ok(
          open(which.BranchStatus).map((store) =>
            salesOf(partsOf(store, orders, strJobSetfilter === '1'), { StrComName: store.name }),
          ),
        )
      },
    ),
    get(
      '/order/GetOrderCollectByComCodebyJobList',
      ['comname', 'dtdtype', 'pageIndex', 'OrderStatus'],
      ({ comname, dtdtype, pageIndex, ...which }) => {
        const store = storeNamed(comname)
        const orders = ordersIn(business, periodAsked(business, dtdtype, pageIndex), which)
        const own = orders.filter((order) => order.store === store)
        // StrComName holds the seller's id in these rows, and an id is what the next endpoint
        // expects in its ComName. Sellers without orders in the period have no row.
        return ok(
          grouped(own, ({ seller }) => seller).map(([{ id, name }, sold]) =>
            salesOf(wholes(sold), { StrComName: id, staffName: name }),
          ),
        )
      },
    ),
    get(
      '/order/GetOrderCollectByComCodebyJobListItem',
      ['ComName', 'DtdType', 'pageIndex', 'OrderStatus'],
      ({ ComName, DtdType, pageIndex, ...which }) => {
        const seller = memberOf(ComName)
        const orders = ordersIn(business, periodAsked(business, DtdType, pageIndex), which)
        // Each order is passed to salesOf alone, so BillCount is 1 and the average equals the
        // amount.
        return ok(
          orders
            .filter((order) => order.seller === seller)
            .map((order) => salesOf([[order, 1]], { StrComName: order.store.name, staffName: seller.name })),
        )
      },
    ),
    get(
      '/order/GetPaybillCollectByComCodeList',
      ['dtdtype', 'pageIndex', 'OrderStatus', 'BranchStatus'],
      ({ dtdtype, pageIndex, ...which }) => {
        const received = receiptsIn(business, periodAsked(business, dtdtype, pageIndex), which)
        return ok(
          open(which.BranchStatus).map((store) =>
            paymentsOf(
              received.filter((receipt) => receipt.store === store),
              { StrComCode: store.id, StrComName: store.name },
            ),
          ),
        )
      },
    ),
    get(
      '/order/GetPaybillCollectByComCodebyJobList',
      ['ComName', 'Dtdtype', 'pageIndex', 'OrderStatus'],
      ({ ComName, Dtdtype, pageIndex, ...which }) => {
        const store = storeNamed(ComName)
        const received = receiptsIn(business, periodAsked(business, Dtdtype, pageIndex), which)
        const own = received.filter((receipt) => receipt.store === store)
        // Grouped by the staff member on the receipt, not by the order's seller. The id goes out
        // as StrComCode, the kind of value that the last endpoint takes as ComCode.
        return ok(
          grouped(own, ({ by }) => by).map(([{ id, name }, taken]) =>
            paymentsOf(taken, { StrComCode: id, StrComName: store.name, staffName: name }),
          ),
        )
      },
    ),
    get(
      '/order/GetPaybillItembyComCode',
      ['ComCode', 'dtdtype', 'pageIndex', 'OrderStatus'],
      ({ ComCode, dtdtype, pageIndex, ...which }) => {
        const member = memberOf(ComCode)
        const received = receiptsIn(business, periodAsked(business, dtdtype, pageIndex), which)
        // Single receipts keep their plain worth, while the totals of paymentsOf are given in ten
        // thousands.
        return ok(
          received
            .filter(({ by }) => by === member)
            .map(
              (receipt): Payment => ({
                StrComName: receipt.store.name,
                staffName: member.name,
                ptime: receipt.time,
                PayCode: receipt.method,
                fpayAmount: worthOf([receipt]),
              }),
            ),
        )
      },
    ),
  ]
}
