/*
 * Works out sales, delivery, payment and change figures for the orders of a period, once per
 * seller and once per receipt. The request's date type picks the orders, and the same figures
 * function then runs over a seller's orders or over a single order. Rows spread those figures
 * first and replace some of them afterwards, so the order of the fields decides what is told.
 */
import type { Performance, PerformanceReceipt } from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { daysFrom, dayText, type Period } from '../../business/calendar.ts'
import { cents, total } from '../../business/money.ts'
import { type Order, orderTotal } from '../../business/orders.ts'
import { paidFor, receipts, worth } from '../../business/receipts.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { amountOf, grouped, percent } from './figures.ts'
import { changedBy, returnedOf, sentOf } from './moved.ts'
import { linesOf, ordersBetween, sumsOf } from './sold.ts'

/**
 * Maps the date type sent by the screen to the way ordersBetween picks orders; a label that isn't
 * here is refused as Misuse.
 */
const counts: Record<string, 'written' | 'locked' | 'approved'> = {
  审核起止日期: 'locked',
  财务核准日期: 'approved',
  开单起止日期: 'written',
}

/** What everybody has sold, delivered and received, and each receipt behind it. */
export function endpoints(business: Business): Endpoint[] {
  const sum = (orders: Order[], of: (order: Order) => number) => total(orders.map(of))
  // As text, '' sorts before and '9999' after the dates used here, so this period is open at both
  // ends.
  const ever = { start: '', end: '9999' }
  // The orders are chosen by the caller; time and since merely limit which of their changes are
  // counted.
  function figures(orders: Order[], time: Period, since: string) {
    const { listed, amount, cost } = sumsOf(linesOf(business, orders))
    const sent = sentOf(business, orders)
    const returned = returnedOf(business, orders)
    const paid = sum(orders, (order) => paidFor(business, order))
    const changed = (days: Period) => changedBy(business, (order) => orders.includes(order), days)
    // These fees come from orders with a locked delivery, whereas OOtherFei and OYunFei below
    // cover all the orders given.
    const fees = {
      OtherFei: sum(sent.orders, ({ otherFees }) => otherFees),
      YunFei: sum(sent.orders, ({ freight }) => freight),
    }
    // The first total is found by taking all counted changes back out: an order now at 10,500
    // after a raise of 500 was written at 10,000. The discount is a percentage of the listed
    // price, so 900 against 1000 gives 90, and a listed sum of 0 gives 0.
    return {
      // As they were first written.
      TotalAmount: cents(amountOf(orders) - changed(ever)),
      SetAmount: amount,
      OOtherFei: sum(orders, ({ otherFees }) => otherFees),
      fTaxation: sum(orders, ({ tax }) => tax),
      fCommission: sum(orders, ({ commission }) => commission),
      OYunFei: sum(orders, ({ freight }) => freight),
      DisAmount: amount,
      OrderAmount: listed,
      discount: percent(amount, listed),
      OrderGDAmount: changed(time),
      TotalOrderGDAmount: changed({ ...time, start: since }),
      ReturnAmount: returned.amount,
      SendTotalAmount: total([sent.amount, fees.OtherFei, fees.YunFei]),
      SendAmount: sent.amount,
      ...fees,
      PayedAmount: paid,
      RestAmount: cents(amountOf(orders) - paid),
      SendCostAmount: sent.cost,
      ReturnCostAmount: returned.cost,
      CostAmount: cost,
    }
  }

  return [
    get(
      '/QuerydataStatistics/GetPersonCount',
      ['strdateType', 'DTStart', 'DTEnd', 'dttotal'],
      ({ strdateType, DTStart, DTEnd, dttotal }) => {
        const which = counts[strdateType]
        if (!which) throw new Misuse(`strdateType is "${strdateType}"`)
        const orders = ordersBetween(business, DTStart, DTEnd, which)
        const time = { start: DTStart, end: DTEnd }
        // Starts on the day after DTEnd, so a change on the last day isn't counted twice:
        // '2024-05-31' leads to '2024-06-01'. The time in the text makes Date read it as local
        // time, where a bare date would be read as UTC.
        const later = { start: dayText(daysFrom(new Date(`${DTEnd}T00:00:00`), 1)), end: '9999' }
        // A seller without any picked order gets no row, even if older orders of theirs were
        // changed in the period.
        const list = grouped(orders, ({ seller }) => seller).map(([seller, own]): Performance => {
          const told = figures(own, time, dttotal)
          // Changes made in the period to the seller's orders outside the picked ones.
          const others = changedBy(business, (order) => order.seller === seller && !own.includes(order), time)
          // OrderGDAmount must follow the spread to replace the value from figures. With 300 from
          // the picked orders and -100 from others it becomes 200, while OrderGDNowAmount keeps
          // the 300.
          return {
            ComName: seller.store.name,
            jobNum: seller.name,
            ...told,
            OrderGDNowAmount: told.OrderGDAmount,
            OrderGDOtherAmount: others,
            OrderGDAmount: cents(told.OrderGDAmount + others),
            TotalOrderFutureGDAmount: changedBy(business, (order) => own.includes(order), later),
          }
        })
        // Each receipt gives one row, so an order with two receipts appears twice and one without
        // receipts not at all.
        const Item = orders.flatMap((order) =>
          business
            .all(receipts)
            .filter((receipt) => receipt.order === order)
            .map((receipt): PerformanceReceipt => {
              const told = figures([order], time, dttotal)
              // PayedAmount is replaced by the worth of this one receipt, but RestAmount still
              // concerns the whole order. Adding up RestAmount over the rows would therefore count
              // an order once per receipt.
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
