/*
 * Works out, on each request, sales totals, target progress, rankings, customer counts and waiting
 * deliveries from the records of the business, and keeps no state of its own. Most handlers first
 * turn the asked type and index into a period with periodAsked, then gather the orders, receipts
 * or daily reports in it and reduce them to sums. Amounts and changes come from the helpers of the
 * reports, so the same arithmetic serves both places. Results go out as lists of one row, except
 * for the ranking.
 */
import type { TargetProgress } from '../../src/business/report/targetProgress.ts'
import type { SalesTotals } from '../../src/kit/period/salesTotals.ts'
import type { DailyTotals } from '../../src/modules/home/dailyTotals.ts'
import type { Ranking, Waiting } from '../../src/modules/home/records.ts'
import type { Business } from '../business/business.ts'
import { type Period, period, within } from '../business/calendar.ts'
import { dailyReports } from '../business/daily-reports.ts'
import { total } from '../business/money.ts'
import { type Order, orders } from '../business/orders.ts'
import { sellers } from '../business/staff.ts'
import { type Endpoint, get, ok, post } from '../http/endpoints.ts'
import { due, isFor } from './orders/orders.ts'
import {
  amountOf,
  change,
  ordersIn,
  percent,
  periodAsked,
  receiptsIn,
  tenThousand,
  type Which,
  worthOf,
} from './reports/figures.ts'
import { sellersRanked } from './reports/leaderboards.ts'
import { planned } from './reports/targets.ts'

/** The figures of the home tab, all from the orders, receipts and reports of the business. */
export function endpoints(business: Business): Endpoint[] {
  const { all, now } = business

  // Sums the orders of a period that have the given status and pass the test. Without a test every
  // order in the period counts.
  const sold = (time: Period, OrderStatus: string, test = (_: Order) => true) =>
    amountOf(ordersIn(business, time, { OrderStatus }).filter(test))
  const salesTotals = (time: Period, which: Which) => {
    // Amount and count come from one list of orders, while the paid sum is taken from the receipts
    // of the same period under the same conditions.
    const orders = ordersIn(business, time, which)
    return { amount: amountOf(orders), count: orders.length, payed: worthOf(receiptsIn(business, time, which)) }
  }

  return [
    get('/order/GetOrderCollectList', ['dtdtype', 'pageIndex', 'OrderStatus', 'BranchStatus?'], (fields) => {
      // Taking out the two fields that choose the period leaves only conditions on orders and
      // receipts in asked.
      const { dtdtype, pageIndex, ...asked } = fields
      // Closed stores count where somebody asks for them: the figures at home are those that they lead to.
      const which = { BranchStatus: 'ok', ...asked }
      const current = salesTotals(periodAsked(business, dtdtype, pageIndex), which)
      // The index arrives as text, so it is made a number to step back by one: '0' becomes '-1'.
      // The conditions stay the same, or the changes below would compare unlike figures.
      const before = salesTotals(periodAsked(business, dtdtype, String(Number(pageIndex) - 1)), which)
      const totals: SalesTotals = {
        SumOrderAmount: current.amount,
        SumOrderAmountBL: change(current.amount, before.amount),
        BillCount: current.count,
        BillCountBL: change(current.count, before.count),
        SumPayedAmount: current.payed,
        SumPayedAmountBL: change(current.payed, before.payed),
      }
      return ok([totals])
    }),

    get('/SalePlan/GetSalePlanCollectList', ['DtdType', 'pageIndex', 'OrderStatus'], (fields, me) => {
      const { DtdType, pageIndex, OrderStatus } = fields
      const time = periodAsked(business, DtdType, pageIndex)
      // The month and the year that the period ends in, or today's where it goes on.
      const last = new Date(`${time.end}T12:00:00`)
      // A period from 29 June to 5 July, looked at on 30 June, ends after now, so today decides
      // and the targets are those of June. Once 5 July is past, the same period counts towards
      // July.
      const day = last > now() ? now() : last
      const month = period(day, '3', 0)
      const year = period(day, '4', 0)
      // Stores and sellers are compared as objects, not by their codes, so orders have to refer to
      // the very objects that the staff list holds.
      const inStore = ({ store }: Order) => store === me.store
      const byMe = ({ seller }: Order) => seller === me
      const colleagues = sellers(business).filter((member) => member.store === me.store)
      // Brings the sum to units of ten thousand before it is set against a plan, since both sides
      // of percent have to be in the same unit.
      const inMonth = (counts: (order: Order) => boolean) => tenThousand(sold(month, OrderStatus, counts))
      const inYear = (counts: (order: Order) => boolean) => tenThousand(sold(year, OrderStatus, counts))
      const mine = sold(time, OrderStatus, byMe)
      // Only sellers with strictly more come before me, so equal sums share a place: with 5, 3 and
      // 3 both of the latter are second. The sum is worked out afresh for each seller.
      const better = sellers(business).filter((one) => sold(time, OrderStatus, ({ seller }) => seller === one) > mine)
      const progress: TargetProgress = {
        fshowBranchPlan: colleagues.length ? 1 : 0,
        fbranchamount: tenThousand(sold(time, OrderStatus, inStore)),
        fbranchamountyear: inYear(inStore),
        fbranchMothPlan: planned(colleagues, 'month'),
        fbranchMothbili: percent(inMonth(inStore), planned(colleagues, 'month')),
        fbranchYearPlan: planned(colleagues, 'year'),
        fbranchYearBili: percent(inYear(inStore), planned(colleagues, 'year')),
        fsaleamount: tenThousand(mine),
        fsalerankingNum: `第 ${better.length + 1} 名`,
        fsaleMothPlan: planned([me], 'month'),
        fsaleMothbili: percent(inMonth(byMe), planned([me], 'month')),
        fsaleYearPlan: planned([me], 'year'),
        fsaleYearBili: percent(inYear(byMe), planned([me], 'year')),
      }
      return ok([progress])
    }),

    post('/Query/GetDayStartEndByTypeAndIndex', ['DtdType', 'pageIndex'], ({ DtdType, pageIndex }) => {
      const { start, end } = periodAsked(business, DtdType, pageIndex)
      // The last day belongs to the period, hence its end at the last second and not at midnight.
      return ok([{ DateStart: `${start}T00:00:00`, DateEnd: `${end}T23:59:59` }])
    }),

    post('/Query/GetIndexjobNameRanking', ['DTimeS', 'DTimeE'], ({ DTimeS, DTimeE }) => {
      const placed = sellersRanked(business, { DTimeS, DTimeE })
      // Slices give an empty list where there are fewer than three sellers; reading by index would
      // give undefined instead.
      const ranking: Ranking = { list1: placed.slice(0, 1), list2: placed.slice(1, 2), list3: placed.slice(2, 3) }
      return ok(ranking)
    }),

    get(['/daily/GetTotalByDT', '/daily/gettotalbydt'], ['dtdtype', 'pageIndex?'], ({ dtdtype, pageIndex }) => {
      // Without an index the period is the one at '0'.
      const time = periodAsked(business, dtdtype, pageIndex ?? '0')
      const reports = all(dailyReports).filter(({ day }) => within(day, time))
      const OldCustQty = total(reports.map(({ oldCustomers }) => oldCustomers))
      const PreCustQty = total(reports.map(({ opportunities }) => opportunities))
      const NewCustQty = total(reports.map(({ newCustomers }) => newCustomers))
      // TotalQty adds up the three kinds of customers. The phones are reported beside them and are
      // not part of it.
      const totals: DailyTotals = {
        OldCustQty,
        PreCustQty,
        NewCustQty,
        TotalQty: OldCustQty + PreCustQty + NewCustQty,
        MobCustQty: total(reports.map(({ phones }) => phones)),
      }
      return ok([totals])
    }),

    /** Orders that are still to be delivered and not paid in full. */
    post('/Order/GetNoAllPayedSONeedSend', [], (_, me) => {
      // Counts orders, not amounts, and only those that both concern the person asking and fall
      // due in the named span.
      const count = (time: string) =>
        all(orders).filter((order) => isFor(me, order) && due(order, time, me, business)).length
      const waiting: Waiting & { DayType: string } = {
        DayType: '待送货',
        fthisWeek: count('fweek'),
        fnextWeek: count('fnextweek'),
        fthismonth: count('fmonth'),
      }
      return ok([waiting])
    }),
  ]
}
