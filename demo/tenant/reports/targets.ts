/*
 * Compares what stores and sellers have sold with their plans for the month and the year, and
 * ranks them by it. Both endpoints go through `ranked`, which gets the period from `times`, the
 * plan from the staff that `plans` names, and the sales from the orders that `sold` accepts. It
 * therefore works alike for a store and for a person.
 */
import type { StaffTarget, StoreTarget } from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { type Period, period } from '../../business/calendar.ts'
import { total } from '../../business/money.ts'
import type { Order } from '../../business/orders.ts'
import { type Staff, sellers } from '../../business/staff.ts'
import { everyStore } from '../../business/stores.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { amountOf, ordersIn, percent, tenThousand, type Which } from './figures.ts'

/**
 * Staff without a plan add 0, so they can be passed in along with the others.
 */
export const planned = (members: Staff[], of: 'month' | 'year') => total(members.map(({ plan }) => plan?.[of] ?? 0))

/** How far the stores and their people have got with what they are to sell. */
export function endpoints(business: Business): Endpoint[] {
  /** The month of a day and its year. */
  function times(day: string): [month: Period, year: Period] {
    // A day that doesn't match leaves `year` undefined, which the next line turns into Misuse.
    // One-digit months and days are accepted, and the day itself isn't used: '2026-6-18' leads to
    // 1 June 2026, as Date counts months from 0.
    const [, year, month] = /^(\d{4})-(\d{1,2})-\d{1,2}$/.exec(day) ?? []
    if (!year) throw new Misuse(`the day is "${day}"`)
    const first = new Date(Number(year), Number(month) - 1, 1)
    return [period(first, '3', 0), period(first, '4', 0)]
  }
  /** Who has reached most of their plan comes first. */
  function ranked<Of>(
    all: Of[],
    day: string,
    which: Which,
    plans: (of: Of) => Staff[],
    sold: (of: Of, order: Order) => boolean,
  ) {
    const [month, year] = times(day)
    // Sales are converted to ten thousands before the division, so plans have to be kept in that
    // unit too.
    const reached = (of: Of, time: Period, plan: number) =>
      percent(tenThousand(amountOf(ordersIn(business, time, which).filter((order) => sold(of, order)))), plan)
    // Only the month decides the order. Equal results still get different ranks: 80, 80 and 50
    // become 1, 2 and 3, with the tied two left in the order they came in.
    return all
      .map((of) => {
        const [monthPlan, yearPlan] = [planned(plans(of), 'month'), planned(plans(of), 'year')]
        return { of, monthPlan, yearPlan, inMonth: reached(of, month, monthPlan), inYear: reached(of, year, yearPlan) }
      })
      .sort((one, other) => other.inMonth - one.inMonth)
      .map((one, index) => ({ ...one, rank: index + 1 }))
  }

  return [
    get(
      '/SalePlan/GetSalePlanCollectByComCodeList',
      ['dtdtype', 'OrderStatus', 'BranchStatus'],
      ({ dtdtype, ...which }) => {
        // Closed stores are removed before ranking, so they take up no rank.
        const shown = everyStore(business).filter(({ closed }) => which.BranchStatus === 'all' || !closed)
        // A store's plan is the sum of its sellers' plans, while its sales come from the orders
        // written for the store.
        const people = (store: (typeof shown)[number]) => sellers(business).filter((one) => one.store === store)
        return ok(
          ranked(shown, dtdtype, which, people, (store, order) => order.store === store).map(
            ({ of, rank, ...reached }): StoreTarget => ({
              ComCode: of.id,
              ComName: of.name,
              fbranchrankingNum: rank,
              fbranchmonthplan: reached.monthPlan,
              fbranchmonthbili: reached.inMonth,
              fbranchyearplan: reached.yearPlan,
              fbranchYearBili: reached.inYear,
            }),
          ),
        )
      },
    ),
    get(
      '/SalePlan/GetSalePlanCollectByJobNumList',
      ['DtdType', 'strComCode', 'OrderStatus', 'BranchStatus'],
      ({ DtdType, strComCode, ...which }) => {
        // Ranking comes before the filter by store, so a rank is the place among all sellers; one
        // store's list may well begin at 4.
        const everybody = ranked(
          sellers(business),
          DtdType,
          which,
          (member) => [member],
          (member, order) => order.seller === member,
        )
        return ok(
          everybody
            .filter(({ of }) => of.store.id === strComCode)
            .map(
              ({ of, rank, ...reached }): StaffTarget => ({
                staffName: of.name,
                fsalerankingNum: rank,
                fsalemonthplan: reached.monthPlan,
                fsalemonthbili: reached.inMonth,
                fsaleYearPlan: reached.yearPlan,
                fsaleYearBili: reached.inYear,
              }),
            ),
        )
      },
    ),
  ]
}
