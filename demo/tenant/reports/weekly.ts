/*
 * Answers, for one store and one span of days, with a row per person who filed a daily report.
 * Reports are filtered by store and day and grouped by their author, and each group is set beside
 * the orders that person sold in the same span. Someone who sold but filed no report gets no row.
 */
import type { WeekOfPerson } from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { within } from '../../business/calendar.ts'
import { dailyReports } from '../../business/daily-reports.ts'
import { total } from '../../business/money.ts'
import { stores } from '../../business/stores.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { grouped, ordersIn, percent } from './figures.ts'
import { originsOf } from './origins.ts'

/** What the people of a store have told in their daily reports, and what they have sold meanwhile. */
export const endpoints = (business: Business): Endpoint[] => [
  get('/Daily/GetDailyAnalysis', ['destart', 'deend', 'strbranch'], ({ destart, deend, strbranch }) => {
    const store = business.find(stores, strbranch)
    if (!store) throw new Misuse(`strbranch is "${strbranch}"`)
    const time = { start: destart, end: deend }
    const reports = business.all(dailyReports).filter((one) => one.store === store && within(one.day, time))
    return ok(
      grouped(reports, ({ by }) => by).map(([member, own]): WeekOfPerson => {
        const sum = (of: 'oldCustomers' | 'opportunities' | 'newCustomers' | 'phones') =>
          total(own.map((report) => report[of]))
        // Old customers 3, opportunities 2 and new ones 5 make 10 received, the base of
        // fOrderRate; phones are not added and are measured against new customers alone.
        const received = sum('oldCustomers') + sum('opportunities') + sum('newCustomers')
        // Compares the seller by identity, so report and order must hold the same staff object;
        // the store plays no part here.
        const sold = ordersIn(business, time).filter(({ seller }) => seller === member)
        const { atOnce, later, referred, again } = originsOf(business, sold)
        return {
          StaffName: member.name,
          fRealQty: received,
          fRealCustQty: sum('oldCustomers'),
          fRealAddPre: sum('opportunities'),
          fRealNewCustQty: sum('newCustomers'),
          fRealRemainMob: sum('phones'),
          fRemainMobRate: percent(sum('phones'), sum('newCustomers')),
          fRealAddOrder: sold.length,
          fRealSceneOrder: atOnce,
          fRealAddPreOrder: later,
          fRealIntroduceOrder: referred,
          fRealContinueOrder: again,
          fOrderRate: percent(sold.length, received),
        }
      }),
    )
  }),
]
