import type { Business } from '../business/business.ts'
import { type Period, period, within } from '../business/calendar.ts'
import { dailyReports, schedule } from '../business/office.ts'
import { orders, orderTotal, receipts } from '../business/orders.ts'
import { salePlans, sellers } from '../business/sale-plans.ts'
import type { Staff } from '../business/staff.ts'
import { type Endpoint, get, Misuse, ok, post } from '../http/endpoints.ts'
import { due, isFor } from './orders/orders.ts'

const tenThousand = (amount: number) => Math.round(amount / 100) / 100
const percent = (part: number, whole: number) => (whole ? Math.round((part / whole) * 1000) / 10 : 0)
const change = (now: number, before: number) => (before ? Math.round((now / before - 1) * 10000) / 10000 : 0)
const sum = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0)

/** The figures of the home tab, all from the orders, receipts and reports of the business. */
export function endpoints(business: Business): Endpoint[] {
  const { all, now } = business

  const periodOf = (kind: string, index: string): Period => {
    if (!/^[1-4]$/.test(kind) || !/^(0|-\d+)$/.test(index)) throw new Misuse(`period ${index} of kind "${kind}"`)
    return period(now(), kind, Number(index))
  }
  const ordersIn = (time: Period, status: string) => {
    if (!['all', 'locked'].includes(status)) throw new Misuse(`OrderStatus is "${status}"`)
    return all(orders).filter((order) => within(order.CTime, time) && (status === 'all' || order.IfApprove))
  }
  const sold = (time: Period, status: string, whose: Partial<Staff> = {}) =>
    sum(
      ordersIn(time, status)
        .filter((order) => !whose.UserComCode || order.ComCode === whose.UserComCode)
        .filter((order) => !whose.UserID || order.JobNum === whose.UserID)
        .map(orderTotal),
    )

  const salesTotals = (time: Period, status: string) => ({
    amount: sold(time, status),
    count: ordersIn(time, status).length,
    payed: sum(
      all(receipts)
        .filter((receipt) => within(receipt.PTime, time))
        .map((receipt) => receipt.PayAmount),
    ),
  })

  const planned = (members: Staff[], of: 'fMonthPlan' | 'fYearPlan') =>
    sum(all(salePlans).map((plan) => (members.some((member) => member.UserID === plan.JobNum) ? plan[of] : 0)))

  return [
    get('/order/GetOrderCollectList', ['dtdtype', 'pageIndex', 'OrderStatus', 'BranchStatus?'], (fields) => {
      const { dtdtype, pageIndex, OrderStatus } = fields
      const current = salesTotals(periodOf(dtdtype, pageIndex), OrderStatus)
      const before = salesTotals(periodOf(dtdtype, String(Number(pageIndex) - 1)), OrderStatus)
      return ok([
        {
          SumOrderAmount: current.amount,
          SumOrderAmountBL: change(current.amount, before.amount),
          BillCount: current.count,
          BillCountBL: change(current.count, before.count),
          SumPayedAmount: current.payed,
          SumPayedAmountBL: change(current.payed, before.payed),
        },
      ])
    }),

    get('/SalePlan/GetSalePlanCollectList', ['DtdType', 'pageIndex', 'OrderStatus'], (fields, me) => {
      const { DtdType, pageIndex, OrderStatus } = fields
      const time = periodOf(DtdType, pageIndex)
      // The month and the year that the period ends in, or today's where it goes on.
      const last = new Date(`${time.end}T12:00:00`)
      const day = last > now() ? now() : last
      const month = period(day, '3', 0)
      const year = period(day, '4', 0)
      const store = { UserComCode: me.UserComCode }
      const own = { UserID: me.UserID }
      const colleagues = sellers(business).filter((member) => member.UserComCode === me.UserComCode)
      const inMonth = (whose: Partial<Staff>) => tenThousand(sold(month, OrderStatus, whose))
      const inYear = (whose: Partial<Staff>) => tenThousand(sold(year, OrderStatus, whose))
      const mine = sold(time, OrderStatus, own)
      const better = sellers(business).filter((member) => sold(time, OrderStatus, { UserID: member.UserID }) > mine)
      return ok([
        {
          fshowBranchPlan: colleagues.length ? 1 : 0,
          fbranchamount: tenThousand(sold(time, OrderStatus, store)),
          fbranchamountyear: inYear(store),
          fbranchMothPlan: planned(colleagues, 'fMonthPlan'),
          fbranchMothbili: percent(inMonth(store), planned(colleagues, 'fMonthPlan')),
          fbranchYearPlan: planned(colleagues, 'fYearPlan'),
          fbranchYearBili: percent(inYear(store), planned(colleagues, 'fYearPlan')),
          fsaleamount: tenThousand(mine),
          fsalerankingNum: `第 ${better.length + 1} 名`,
          fsaleMothPlan: planned([me], 'fMonthPlan'),
          fsaleMothbili: percent(inMonth(own), planned([me], 'fMonthPlan')),
          fsaleYearPlan: planned([me], 'fYearPlan'),
          fsaleYearBili: percent(inYear(own), planned([me], 'fYearPlan')),
        },
      ])
    }),

    post('/Query/GetDayStartEndByTypeAndIndex', ['DtdType', 'pageIndex'], ({ DtdType, pageIndex }) => {
      const { start, end } = periodOf(DtdType, pageIndex)
      return ok([{ DateStart: `${start}T00:00:00`, DateEnd: `${end}T23:59:59` }])
    }),

    post('/Query/GetIndexjobNameRanking', ['DTimeS', 'DTimeE'], ({ DTimeS, DTimeE }) => {
      const ranking = sellers(business)
        .map(({ UserID, UserName, HeadPortrait }) => ({
          HeadPortrait,
          StaffName: UserName,
          TotalAmountSum: tenThousand(sold({ start: DTimeS, end: DTimeE }, 'all', { UserID })),
        }))
        .filter((row) => row.TotalAmountSum > 0)
        .sort((one, other) => other.TotalAmountSum - one.TotalAmountSum)
      return ok({ list1: ranking.slice(0, 1), list2: ranking.slice(1, 2), list3: ranking.slice(2, 3) })
    }),

    get('/daily/GetTotalByDT', ['dtdtype', 'pageIndex?'], ({ dtdtype, pageIndex }) => {
      const time = periodOf(dtdtype, pageIndex ?? '0')
      const reports = all(dailyReports).filter((report) => within(report.FDate, time))
      const OldCustQty = sum(reports.map((report) => report.FRealCustQty))
      const PreCustQty = sum(reports.map((report) => report.FRealAddPre))
      const NewCustQty = sum(reports.map((report) => report.FRealNewCustQty))
      const MobCustQty = sum(reports.map((report) => report.FRealRemainMob))
      return ok([{ OldCustQty, PreCustQty, NewCustQty, TotalQty: OldCustQty + PreCustQty + NewCustQty, MobCustQty }])
    }),

    get('/schedule/getlist', ['time'], ({ time }, me) => {
      if (!/^\d{4}-\d\d-\d\d$/.test(time)) throw new Misuse(`time is "${time}"`)
      const items = all(schedule).filter((item) => item.JobNum === me.UserID && item.BeginTime.startsWith(time))
      return ok(items.sort((one, other) => one.BeginTime.localeCompare(other.BeginTime)))
    }),

    /** Orders that are still to be delivered and not paid in full. */
    post('/Order/GetNoAllPayedSONeedSend', [], (_, me) => {
      const count = (time: string) =>
        all(orders).filter((order) => isFor(me, order) && due(order, time, me, business)).length
      const [fthisWeek, fnextWeek, fthismonth] = ['fweek', 'fnextweek', 'fmonth'].map(count)
      return ok([{ DayType: '待送货', fthisWeek, fnextWeek, fthismonth }])
    }),
  ]
}
