import type { ClassedVisitors, VisitorCount } from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { type Period, within } from '../../business/calendar.ts'
import { customers } from '../../business/customers.ts'
import { dailyReports } from '../../business/daily-reports.ts'
import { total } from '../../business/money.ts'
import { ordersOf } from '../../business/orders.ts'
import { type Store, stores } from '../../business/stores.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { amountOf, change, ordersIn, periodAsked, tenThousand } from './figures.ts'

const parameters = ['DtdType', 'pageIndex', 'comCode'] as const
const grades = ['重要', '意向', '潜在']

/** Whom the cameras have seen. Who came and who they were is the same as in the daily reports. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  /** One store's code, "all", or several codes in one pair of quotes. */
  function selected(comCode: string): Store[] {
    if (comCode === 'all') return all(stores)
    const codes = (/^"(.*)"$/.exec(comCode)?.[1] ?? comCode).split(',').filter(Boolean)
    return codes.map((code) => {
      const store = find(stores, code)
      if (!store) throw new Misuse(`comCode is "${comCode}"`)
      return store
    })
  }

  function visitors(time: Period, among: Store[]) {
    const reports = all(dailyReports).filter(({ day, store }) => within(day, time) && among.includes(store))
    const sum = (of: 'oldCustomers' | 'opportunities' | 'newCustomers' | 'phones') =>
      total(reports.map((report) => report[of]))
    const came = all(customers).filter(({ firstCame, store }) => within(firstCame, time) && among.includes(store))
    const classed = grades.map((grade) => came.filter((one) => one.grade === grade))
    const marked = Math.max(sum('newCustomers') - sum('phones'), 0)
    const everybody = sum('oldCustomers') + sum('opportunities') + sum('newCustomers')
    const known = came.length + marked
    return {
      classed,
      marked,
      unmarked: Math.max(everybody - known, 0),
      everybody: Math.max(everybody, known),
      phones: sum('phones'),
    }
  }

  return [
    get('/precustomer/GetFaceCollectByComCode', parameters, ({ DtdType, pageIndex, comCode }) => {
      const among = selected(comCode)
      const figures = (index: number) => {
        const time = periodAsked(business, DtdType, String(index))
        const { everybody, phones, marked, unmarked } = visitors(time, among)
        const orders = ordersIn(business, time).filter(({ store }) => among.includes(store))
        return {
          进店人数: everybody,
          留电人数: phones,
          打标人数: everybody - unmarked,
          未留电人数: marked,
          成交单数: orders.length,
          '成交金额(万)': tenThousand(amountOf(orders)),
        }
      }
      const [current, before] = [figures(Number(pageIndex)), figures(Number(pageIndex) - 1)]
      return ok(
        Object.entries(current).map(([RowName, CountQty]): VisitorCount => {
          const PreCountQty = before[RowName as keyof typeof before]
          return { RowName, CountQty, PreCountQty, CountHB: change(CountQty, PreCountQty) }
        }),
      )
    }),
    get('/precustomer/GetFaceTotalByComCode', parameters, ({ DtdType, pageIndex, comCode }) => {
      const { classed, marked, unmarked } = visitors(periodAsked(business, DtdType, pageIndex), selected(comCode))
      const rows = classed.map(
        (came, at): VisitorCount => ({
          RowName: `${'ABC'[at]}类`,
          CountQty: came.length,
          PreCountQty: came.filter((one) => ordersOf(business, one).length).length,
          CountHB: came.filter(({ lost }) => lost).length,
        }),
      )
      const others = [
        { RowName: 'D类', CountQty: marked },
        { RowName: '未打标', CountQty: unmarked },
      ]
      return ok([...rows, ...others.map((row): VisitorCount => ({ ...row, PreCountQty: 0, CountHB: 0 }))])
    }),
    get('/precustomer/GetFaceSumListComCode', parameters, ({ DtdType, pageIndex, comCode }) =>
      ok(
        selected(comCode).map((store): ClassedVisitors => {
          const { classed, marked, unmarked, everybody } = visitors(periodAsked(business, DtdType, pageIndex), [store])
          const [AQty = 0, BQty = 0, CQty = 0] = classed.map(({ length }) => length)
          return { StrComName: store.name, AQty, BQty, CQty, DQty: marked, EQty: unmarked, ALLQty: everybody }
        }),
      ),
    ),
  ]
}
