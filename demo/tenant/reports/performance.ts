import type { Performance, PerformanceReceipt } from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { cents, total } from '../../business/money.ts'
import { type Order, orderTotal } from '../../business/orders.ts'
import { paidFor, receipts, worth } from '../../business/receipts.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { amountOf, grouped, percent } from './figures.ts'
import { linesOf, ordersBetween, sumsOf } from './sold.ts'

const counts: Record<string, 'written' | 'locked' | 'approved'> = {
  审核起止日期: 'locked',
  财务核准日期: 'approved',
  开单起止日期: 'written',
}

/** What everybody has sold, delivered and received, and each receipt behind it. */
export function endpoints(business: Business): Endpoint[] {
  const sum = (orders: Order[], of: (order: Order) => number) => total(orders.map(of))
  function figures(orders: Order[]) {
    const { listed, amount, cost } = sumsOf(linesOf(business, orders))
    const sent = orders.filter(({ finished }) => finished)
    const ofSent = sumsOf(linesOf(business, sent))
    const paid = sum(orders, (order) => paidFor(business, order))
    return {
      TotalAmount: amountOf(orders),
      SetAmount: amount,
      OOtherFei: sum(orders, ({ otherFees }) => otherFees),
      fTaxation: sum(orders, ({ tax }) => tax),
      fCommission: sum(orders, ({ commission }) => commission),
      OYunFei: sum(orders, ({ freight }) => freight),
      DisAmount: amount,
      OrderAmount: listed,
      discount: percent(amount, listed),
      OrderGDAmount: 0,
      TotalOrderGDAmount: 0,
      ReturnAmount: 0,
      SendTotalAmount: amountOf(sent),
      SendAmount: ofSent.amount,
      OtherFei: sum(sent, ({ otherFees }) => otherFees),
      YunFei: sum(sent, ({ freight }) => freight),
      PayedAmount: paid,
      RestAmount: cents(amountOf(orders) - paid),
      SendCostAmount: ofSent.cost,
      ReturnCostAmount: 0,
      CostAmount: cost,
    }
  }

  return [
    get(
      '/QuerydataStatistics/GetPersonCount',
      ['strdateType', 'DTStart', 'DTEnd', 'dttotal'],
      ({ strdateType, DTStart, DTEnd }) => {
        const which = counts[strdateType]
        if (!which) throw new Misuse(`strdateType is "${strdateType}"`)
        const orders = ordersBetween(business, DTStart, DTEnd, which)
        const list = grouped(orders, ({ seller }) => seller).map(
          ([{ name, store }, own]): Performance => ({
            ComName: store.name,
            jobNum: name,
            ...figures(own),
            OrderGDNowAmount: 0,
            OrderGDOtherAmount: 0,
            TotalOrderFutureGDAmount: 0,
          }),
        )
        const Item = orders.flatMap((order) =>
          business
            .all(receipts)
            .filter((receipt) => receipt.order === order)
            .map((receipt): PerformanceReceipt => {
              const told = figures([order])
              return {
                ComName: order.store.name,
                jobNum: order.seller.name,
                ...told,
                OldComName: order.store.name,
                SOGDDiscount: told.discount,
                SO: order.id,
                SCSo: order.paperNumber,
                CustName: order.customer.name,
                CTime: order.written,
                ApproveDate: order.locked ? order.written : '',
                SODiscount: told.discount,
                OldJobNum: order.seller.name,
                BillNo: receipt.id,
                PTime: receipt.time,
                PayedAmount: worth(receipt),
                RestAmount: cents(orderTotal(order) - paidFor(business, order)),
                fBrandCode: order.lines[0]?.product.brand.name ?? '',
              }
            }),
        )
        return ok({ list, Item })
      },
    ),
  ]
}
