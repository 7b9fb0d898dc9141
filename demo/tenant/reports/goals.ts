/*
 * Compares what was sold in a month with the targets, for one staff member and their store or for
 * each seller of a store. Sales come from the orders of the month, and targets from planned. An
 * unreadable month or an unknown staff member raises Misuse instead of giving zeros.
 */
import type { Goals, Score } from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { type Period, period } from '../../business/calendar.ts'
import type { Order } from '../../business/orders.ts'
import { sellers, staff } from '../../business/staff.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { amountOf, ordersIn } from './figures.ts'
import { planned } from './targets.ts'

const parameters = ['JobNum', 'ComCode', 'date'] as const

/** What somebody and their colleagues have sold in a month, and what they are to sell, in yuan. */
export function endpoints(business: Business): Endpoint[] {
  function monthOf(date: string): Period {
    // A failed match falls back to an empty array, so year is undefined and the next line can
    // report it.
    const [, year, month] = /^(\d{4})-(\d\d)$/.exec(date) ?? []
    if (!year) throw new Misuse(`date is "${date}"`)
    // Months count from 0 in Date: '2024-03' becomes new Date(2024, 2, 1).
    return period(new Date(Number(year), Number(month) - 1, 1), '3', 0)
  }
  // No further choice is passed to ordersIn, so unlocked orders and those of closed stores count
  // too.
  const sold = (time: Period, test: (order: Order) => boolean) => amountOf(ordersIn(business, time).filter(test))
  const colleagues = (code: string) => sellers(business).filter(({ store }) => store.id === code)

  return [
    get('/query/getgoals', parameters, ({ JobNum, ComCode, date }) => {
      const member = business.find(staff, JobNum)
      if (!member) throw new Misuse(`there is no staff member "${JobNum}"`)
      const time = monthOf(date)
      // Targets are kept in ten thousands, so 12 becomes 120,000 yuan. The store's score goes by
      // the store on the order, its goals by the store its sellers belong to.
      const goals: Goals = {
        ThisMonthPerScores: sold(time, ({ seller }) => seller === member),
        ThisMonthPerGoals: planned([member], 'month') * 10_000,
        ThisYearPerGoals: planned([member], 'year') * 10_000,
        ThisMonthStoreScores: sold(time, ({ store }) => store.id === ComCode),
        ThisMonthStoreGoals: planned(colleagues(ComCode), 'month') * 10_000,
        ThisYearStoreGoals: planned(colleagues(ComCode), 'year') * 10_000,
      }
      return ok([goals])
    }),
    get('/query/getscores', parameters, ({ ComCode, date }) =>
      ok(
        colleagues(ComCode).map(
          (member): Score => ({
            JobNum: member.id,
            ThisMonthPerScores: sold(monthOf(date), ({ seller }) => seller === member),
            ThisMonthPerGoals: planned([member], 'month') * 10_000,
          }),
        ),
      ),
    ),
  ]
}
