/*
 * Counts the customers' visits seen by the cameras and sorts them into classes A to E. Every
 * endpoint resolves its stores with `selected`, finds the visits of a period with `visitsIn` and
 * classes them with `classOf`, so their counts agree with each other. One compares a period with
 * the one before it, one looks at what became of each class, and one lists the classes by store.
 */
import type { ClassedVisitors, VisitorCount } from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { dayText, type Period, within } from '../../business/calendar.ts'
import { customerVisits } from '../../business/faces.ts'
import { type Store, stores } from '../../business/stores.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { amountOf, change, ordersIn, periodAsked, tenThousand } from './figures.ts'

const parameters = ['DtdType', 'pageIndex', 'comCode'] as const
const grades: Record<string, string> = { 重要: 'A', 意向: 'B' }

/** From A to C by their grade, D for those who have left no number, and E for whom nobody has marked. */
function classOf({ marking }: ReturnType<typeof customerVisits>[number]): string {
  // The order of the tests matters: an unmarked visit is E before anything else is read. After
  // that a number must be there for the grade to count, so a customer graded 重要 without mobile or
  // telephone is D, not A.
  if (!marking) return 'E'
  const { CustMob, CustTel, CustGrade = '' } = marking.said
  return CustMob || CustTel ? (grades[CustGrade] ?? 'C') : 'D'
}

/** Whom the cameras have seen: the visits that the list of faces shows, and the daily reports tell of. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  /** One store's code, "all", or several codes in one pair of quotes. */
  function selected(comCode: string): Store[] {
    if (comCode === 'all') return all(stores)
    // Strips the quotes if there are any, so '"NS01,FT01"' becomes NS01 and FT01; empty pieces, as
    // after a trailing comma, are dropped. The stores keep the order of the codes.
    const codes = (/^"(.*)"$/.exec(comCode)?.[1] ?? comCode).split(',').filter(Boolean)
    return codes.map((code) => {
      const store = find(stores, code)
      if (!store) throw new Misuse(`comCode is "${comCode}"`)
      return store
    })
  }

  const visitsIn = (time: Period, among: Store[]) =>
    customerVisits({ all }).filter(({ visit }) => within(dayText(visit.time), time) && among.includes(visit.store))

  return [
    get('/precustomer/GetFaceCollectByComCode', parameters, ({ DtdType, pageIndex, comCode }) => {
      const among = selected(comCode)
      const figures = (index: number) => {
        const time = periodAsked(business, DtdType, String(index))
        const classed = visitsIn(time, among).map(classOf)
        const orders = ordersIn(business, time).filter(({ store }) => among.includes(store))
        // Marked is every class but E, and named needs a number as well. Visits of classes A, C, D
        // and E give 4 seen, 3 marked and 2 named.
        const [marked, named] = ['ABCD', 'ABC'].map((some) => classed.filter((one) => some.includes(one)).length)
        return {
          进店人数: classed.length,
          打标人数: marked ?? 0,
          留电人数: named ?? 0,
          成交单数: orders.length,
          '成交金额(万)': tenThousand(amountOf(orders)),
        }
      }
      const [current, before] = [figures(Number(pageIndex)), figures(Number(pageIndex) - 1)]
      return ok(
        Object.entries(current).map(([RowName, CountQty]): VisitorCount => {
          // Both periods come from the same function, so each row name of the current one is also
          // found in the earlier one.
          const PreCountQty = before[RowName as keyof typeof before]
          return { RowName, CountQty, PreCountQty, CountHB: change(CountQty, PreCountQty) }
        }),
      )
    }),
    get('/precustomer/GetFaceTotalByComCode', parameters, ({ DtdType, pageIndex, comCode }) => {
      const time = periodAsked(business, DtdType, pageIndex)
      const visits = visitsIn(time, selected(comCode))
      return ok(
        [...'ABCDE'].map((letter): VisitorCount => {
          const own = visits.filter((visit) => classOf(visit) === letter)
          // Visits without a known customer fall away, and the Set counts someone who came twice
          // only once.
          const came = new Set(own.flatMap(({ marking }) => marking?.customer ?? []))
          const bought = new Set(ordersIn(business, time).map(({ customer }) => customer))
          // The row type is reused with other meanings: CountQty is visits, PreCountQty the
          // customers among them who ordered in the period, and CountHB those who were lost in it.
          return {
            RowName: letter === 'E' ? '未打标' : `${letter}类`,
            CountQty: own.length,
            PreCountQty: [...came].filter((one) => bought.has(one)).length,
            CountHB: [...came].filter(({ lost }) => lost && within(lost.time, time)).length,
          }
        }),
      )
    }),
    get('/precustomer/GetFaceSumListComCode', parameters, ({ DtdType, pageIndex, comCode }) =>
      ok(
        selected(comCode).map((store): ClassedVisitors => {
          const classed = visitsIn(periodAsked(business, DtdType, pageIndex), [store]).map(classOf)
          // classOf returns just these five letters, so the five counts add up to ALLQty.
          const [AQty = 0, BQty = 0, CQty = 0, DQty = 0, EQty = 0] = [...'ABCDE'].map(
            (letter) => classed.filter((one) => one === letter).length,
          )
          return { StrComName: store.name, AQty, BQty, CQty, DQty, EQty, ALLQty: classed.length }
        }),
      ),
    ),
  ]
}
