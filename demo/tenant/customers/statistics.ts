/*
 * Counts customers, receptions and follow-ups for the figures on sales opportunities. The figure
 * functions take a kind of period, an index and a `Test` that says whose customers count.
 * `summary` passes a test that accepts everybody, while `tables` passes one for each store or each
 * seller, so totals and tables share their calculations. Nothing is stored: a request filters the
 * business's current rows again.
 */
import type {
  DealLossRow,
  FollowChannelCounts,
  GradeCounts,
  ReceptionTimeCounts,
  SourceRow,
  SourceTotal,
} from '../../../src/modules/customer-tab/records.ts'
import { followUps, receptions } from '../../business/activities.ts'
import type { Business } from '../../business/business.ts'
import { type Period, period, within } from '../../business/calendar.ts'
import { type Customer, customers, sources } from '../../business/customers.ts'
import { ordersOf } from '../../business/orders.ts'
import { type Staff, sellers } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { type Endpoint, get, getOrPost, ok, post } from '../../http/endpoints.ts'

type Test = (customer: Customer) => boolean

/**
 * A lost customer is neither worked on nor in the pool. An open one is in exactly one of the two,
 * depending on `seller`.
 */
const isOpen: Test = ({ kind, lost }) => kind === 'opportunity' && !lost
/** Somebody works on them, or nobody does. */
export const isWorkedOn: Test = (one) => isOpen(one) && !!one.seller
export const isInPool: Test = (one) => isOpen(one) && !one.seller

/** What became of a period's opportunities: who came and is still wanted, who bought, and who was lost. */
export const outcomes = (business: Business, time: Period): Record<'new' | 'valid' | 'deal' | 'loss', Test> => {
  // Takes in customers who were lost or have bought since; only designers are left out. `valid`
  // then drops the lost ones.
  const came: Test = ({ kind, firstCame }) => kind !== 'designer' && within(firstCame, time)
  return {
    new: came,
    valid: (one) => came(one) && !one.lost,
    // Goes by the day of the order and not by the first visit, so a customer who came last month
    // and buys in this one is a deal now without being new.
    deal: (one) => ordersOf(business, one).some(({ written }) => within(written, time)),
    loss: ({ lost }) => !!lost && within(lost.time, time),
  }
}

/** Sales opportunities in figures: of all, of each store, and of those who work there. */
export const endpoints = (business: Business): Endpoint[] => {
  const { all, today } = business
  const count = (test: Test, rows = all(customers)) => rows.filter(test).length
  // Gives a share with four decimals: 1 of 3 is rounded at 3333 and becomes 0.3333. A whole of 0
  // gives 0 instead of NaN or Infinity.
  const rate = (part: number, whole: number) => (whole ? Math.round((part / whole) * 10_000) / 10_000 : 0)

  const byGrade = (test: Test): GradeCounts => ({
    CustGradeACount: count((one) => test(one) && one.grade === '重要'),
    CustGradeBCount: count((one) => test(one) && one.grade === '意向'),
    CustGradeCCount: count((one) => test(one) && one.grade === '潜在'),
  })

  function dealLoss(kind: string, index: number, of: Test): Omit<DealLossRow, 'ComName'> {
    const figures = (at: number) => {
      const is = outcomes(business, period(today, kind, at))
      const [CstFAllQty, CstFQty, CstFDealQty, CstFLossQty] = [is.new, is.valid, is.deal, is.loss].map((test) =>
        count((one) => of(one) && test(one)),
      ) as [number, number, number, number]
      // Those who bought or were lost needn't have come in the same period, so they can outnumber
      // those who did. With 2 who came, 3 deals and 1 loss, the whole is max(2, 4) = 4 and the
      // rates are 0.75 and 0.25. Dividing by 2 would give a deal rate of 1.5.
      const whole = Math.max(CstFAllQty, CstFDealQty + CstFLossQty)
      return {
        ...{ CstFAllQty, CstFQty, CstFDealQty, CstFLossQty },
        ...{ CstDealBL: rate(CstFDealQty, whole), CstLossBL: rate(CstFLossQty, whole) },
      }
    }
    // The preceding period is calculated in full, but only its two rates are passed on, for
    // comparison.
    const before = figures(index - 1)
    return { ...figures(index), CstDealBLPre: before.CstDealBL, CstLossBLPre: before.CstLossBL }
  }

  // Counts receptions and not customers, so two receptions of one customer count twice. `of` is
  // asked about the customer, so a reception falls to the customer's present seller even if
  // somebody else wrote it.
  function receptionTimes(kind: string, index: number, of: Test): ReceptionTimeCounts {
    const time = period(today, kind, index)
    const minutes = all(receptions)
      .filter((one) => of(one.customer) && within(one.time, time))
      .map((one) => one.minutes)
    // The bands don't overlap: 30 minutes belong to the first, 29 and 10 to the second, 9 to the
    // third.
    return {
      CstfJDThirtyUp: minutes.filter((one) => one >= 30).length,
      CstfJDTenAlsoThirty: minutes.filter((one) => one >= 10 && one < 30).length,
      CstfJDTenDown: minutes.filter((one) => one < 10).length,
    }
  }

  function channels(kind: string, index: number, of: Test): FollowChannelCounts {
    const time = period(today, kind, index)
    const found = all(followUps).filter((one) => of(one.customer) && within(one.time, time))
    const by = (means: string) => found.filter((one) => one.means === means).length
    return {
      DHFollowCount: by('电话'),
      DXFollowCount: by('短信'),
      WXFollowCount: by('微信'),
      QTFollowCount: by('其它'),
    }
  }

  // Takes the period first and the source later, so that one call serves a whole list of sources.
  // Only customers who are new in that period count, and without `of` it is everybody's.
  const from =
    (kind: string, index: number) =>
    (source: string, of: Test = () => true) =>
      count((one) => of(one) && one.source === source && outcomes(business, period(today, kind, index)).new(one))
  function bySource(kind: string, index: number, of: Test): Omit<SourceRow, 'ComName'> {
    const counted = from(kind, index)
    // The row has 50 fields, `CustFrom0` to `CustFrom49`, however many sources there are. A
    // position without a source gets -99, which keeps it apart from a source with 0 customers:
    // with 12 sources, `CustFrom12` and those after it would be -99.
    const slots = Array.from({ length: 50 }, (_, at) => [`CustFrom${at}`, sources[at] ? counted(sources[at], of) : -99])
    return Object.fromEntries(slots)
  }

  /** The figures of every store, and those of everybody in one. */
  const tables = (
    storesPath: `/${string}`,
    peoplePath: `/${string}`,
    figures: (kind: string, index: number, of: Test) => object,
    name = 'StaffName',
  ): Endpoint[] => [
    get(storesPath, ['dtdtype', 'pageIndex'], ({ dtdtype, pageIndex }) =>
      ok(
        all(stores).map((store) => ({
          ComName: store.name,
          ...figures(dtdtype || '1', Number(pageIndex), (one) => one.store === store),
        })),
      ),
    ),
    get(peoplePath, ['comname', 'dtdtype', 'pageIndex'], ({ comname, dtdtype, pageIndex }) =>
      ok(
        sellers(business)
          .filter(({ store }) => store.name === comname)
          .map((member: Staff) => ({
            ComName: comname,
            [name]: member.name,
            ...figures(dtdtype, Number(pageIndex), (one) => one.seller === member),
          })),
      ),
    ),
  ]
  // Answers with a single row in a list. The kind of period is read from `DtdType` here, whereas
  // `tables` reads `dtdtype`.
  const summary = (path: `/${string}`, figures: (kind: string, index: number, of: Test) => object) =>
    get(path, ['DtdType', 'pageIndex'], ({ DtdType, pageIndex }) =>
      ok([figures(DtdType, Number(pageIndex), () => true)]),
    )

  // The grade figures know no period: they show how customers stand at the moment of asking, and
  // their tables ignore the kind and index that they are handed.
  return [
    post('/precustomer/GetPreCustomerTotalByCustGrade', [], () => ok([byGrade(isWorkedOn)])),
    getOrPost('/precustomer/GetPreCustomerTotalByCustGradePublic', [], () => ok([byGrade(isInPool)])),
    summary('/Precustomer/GetPreCustomerTotalDealLoss', dealLoss),
    summary('/Precustomer/GetPreCustomerTotalByCustJDTime', receptionTimes),
    summary('/Precustomer/GetPreCstFollowTotal', channels),
    get('/Precustomer/GetPreCustomerTotalByCustFrom', ['DtdType', 'pageIndex'], ({ DtdType, pageIndex }) => {
      const counted = from(DtdType, Number(pageIndex))
      return ok(sources.map((custfrom): SourceTotal => ({ custfrom, CustCount: counted(custfrom) })))
    }),
    ...tables(
      '/PreCustomer/GetPreCstTotalDealLossbyComCode',
      '/PreCustomer/GetPreCstTotalDealLossbyComCodebyJob',
      dealLoss,
      'staffName',
    ),
    ...tables(
      '/PreCustomer/GetPreCstTotalByCustJDTimebyComCode',
      '/PreCustomer/GetPreCstTotalByCustJDTimeByComCodeByJob',
      receptionTimes,
    ),
    ...tables(
      '/PreCustomer/GetPreCstFollowTotalByComCode',
      '/PreCustomer/GetPreCstFollowTotalByComCodeByJob',
      channels,
    ),
    ...tables(
      '/PreCustomer/GetPreCstTotalByCustFromByComCode',
      '/PreCustomer/GetPreCstTotalByCustFromByComCodeByJob',
      bySource,
    ),
    ...tables(
      '/PreCustomer/GetPreCstTotalByCustGradeByComCode',
      '/PreCustomer/GetPreCstTotalByCustGradeByComCodebyJob',
      (_, __, of) => byGrade((one) => isWorkedOn(one) && of(one)),
    ),
  ]
}
