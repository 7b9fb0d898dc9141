/*
 * Sums up the sales of some days by store, brand and person, and breaks one of these down by
 * another. Both endpoints turn the request into orders with ordersBetween, spread them into lines
 * with linesOf and group the lines by the functions in `groupings`. The first returns all three
 * lists at once, while the second keeps the lines of a single store, brand or person and lets
 * `detail` choose the spelling of the row. Names that come from the request pass through `known`
 * before they index a table.
 */
import type {
  BrandInStore,
  BrandOfPerson,
  BrandSales,
  EarlierStoreSales,
  PersonalSales,
  PersonInBrand,
  PersonInStore,
  StoreInBrand,
  StoreOfPerson,
  StoreSales,
} from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { cents, total } from '../../business/money.ts'
import { goodsAmount, type Order } from '../../business/orders.ts'
import { paidFor } from '../../business/receipts.ts'
import { everyStore } from '../../business/stores.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'
import { seesCosts } from '../products/catalogue.ts'
import { amountOf, grouped } from './figures.ts'
import { returnedOf, sentOf } from './moved.ts'
import { linesOf, ordersBetween, type Sold, sumsOf } from './sold.ts'

/**
 * From the app's dateType to the state that ordersBetween asks for. The choice doesn't change
 * which days are searched: 'locked' and 'approved' only narrow the orders found for the same
 * period.
 */
const counts = { Ctime: 'written', ApproveDate: 'locked', faccDate: 'approved' } as const
/**
 * Each function returns the whole store, brand or seller, not just a name, because the rows read
 * both id and name from the group's key.
 */
const groupings = {
  fbranch: ({ order }: Sold) => order.store,
  Company: ({ product }: Sold) => product.brand,
  staffdata: ({ order }: Sold) => order.seller,
}

/**
 * Narrows text from a request to a key of `names`, so that the table can be indexed without a
 * further check. Anything else ends in Misuse, with `what` telling which field was wrong.
 */
function known<K extends string>(value: string, names: Record<K, unknown>, what: string): K {
  if (!(value in names)) throw new Misuse(`${what} is "${value}"`)
  return value as K
}

/** Sales summed up by store, brand or person, and each of them by another of the three. */
export function endpoints(business: Business): Endpoint[] {
  function storeSales(
    [store, lines]: [{ id: string; name: string }, Sold[]],
    mayCost: number,
  ): StoreSales & EarlierStoreSales {
    // An order turns up once for each of its lines. Without the Set, an order with three lines
    // would have its goods and payments counted three times below.
    const orders = [...new Set(lines.map(({ order }) => order))]
    const { amount, cost, earned, margin } = sumsOf(lines)
    // Splits the goods by the state of the whole order; the two calls below use opposite tests, so
    // each order lands in just one of the two amounts.
    const goods = (test: (order: Order) => boolean) => total(orders.filter(test).map(goodsAmount))
    // Taken from the orders themselves rather than from the lines' `paid` shares, which linesOf
    // has rounded one by one.
    const payed = total(orders.map((order) => paidFor(business, order)))
    const sent = sentOf(business, orders)
    const returned = returnedOf(business, orders)
    // The balance is what the orders come to less what was paid: 1,000 with 300 paid leaves 700.
    // Without mayCost the cost fields stay in the row as null, so its shape is the same for
    // everyone.
    return {
      branchcode: store.id,
      branchname: store.name,
      realamount: amount,
      disAmountUnLock: goods(({ locked }) => !locked),
      disAmountLock: goods(({ locked }) => locked),
      payedamount: payed,
      balance: cents(amountOf(orders) - payed),
      sendamount: sent.amount,
      freturnamount: returned.amount,
      totalAmount: amountOf(orders),
      disAmountfd: amount,
      disAmount: amount,
      sendamountfd: sent.amount,
      freturnamountfd: returned.amount,
      ...(mayCost
        ? {
            fOrdercostamount: cost,
            fMaoliRun: earned,
            fMaolilv: margin,
            fsendCostAmountfd: sent.cost,
            freturnCostAmountfd: returned.cost,
            freturCostAmountfd: returned.cost,
            fOrderCostAmountfd: cost,
          }
        : {
            fOrdercostamount: null,
            fMaoliRun: null,
            fMaolilv: null,
            fsendCostAmountfd: null,
            freturnCostAmountfd: null,
            freturCostAmountfd: null,
            fOrderCostAmountfd: null,
          }),
    }
  }
  // Shared by the brand and the person lists. The name is left to the caller, because the two
  // lists spell that field differently.
  const brandSales = (lines: Sold[]): Omit<BrandSales, 'comname'> => {
    const { listed, amount, discount, cost, earned, margin } = sumsOf(lines)
    return {
      fstdamount: listed,
      fdisAmount: amount,
      fgdiscount: discount,
      fcostAmount: cost,
      fmaolirun: earned,
      fmaolilv: margin,
    }
  }

  /** One row of a grouping by another: each pair has its own spelling. */
  function detail(
    masterType: keyof typeof groupings,
    detailType: keyof typeof groupings,
    id: string,
    name: string,
    lines: Sold[],
  ) {
    const { listed, amount, paid, discount, cost, earned, margin } = sumsOf(lines)
    const all = { fgDiscount: discount, fPchsAmount: cost, fMaoliRun: earned, fMaolilv: margin }
    // All six rows are built from the same sums and one is picked by its key, which lets
    // `satisfies` check each spelling against its record type. A grouping paired with itself, such
    // as 'fbranch fbranch', has no entry and is refused by `known`.
    const rows = {
      'fbranch Company': { ...all, comName: name, fStdAmount: listed, fOrderAmount: amount } satisfies BrandInStore,
      'fbranch staffdata': {
        ...all,
        staffname: name,
        fStdAmount: listed,
        realamount: amount,
        fPayedAmount: paid,
      } satisfies PersonInStore,
      'Company fbranch': {
        ...all,
        branchname: name,
        fstdamount: listed,
        forderamount: amount,
        realamount: amount,
        fPayedAmount: paid,
      } satisfies StoreInBrand,
      'Company staffdata': {
        ...all,
        staffname: name,
        fstdamount: listed,
        fdisAmount: amount,
        realamount: amount,
      } satisfies PersonInBrand,
      'staffdata fbranch': {
        ...all,
        comname: name,
        fstdamount: listed,
        realamount: amount,
        fpayedamount: paid,
      } satisfies StoreOfPerson,
      'staffdata Company': {
        ...all,
        comname: name,
        comcode: id,
        fstdamount: listed,
        forderamount: amount,
      } satisfies BrandOfPerson,
    }
    return rows[known(`${masterType} ${detailType}`, rows, 'the pair of groupings')]
  }

  return [
    post(
      '/Order/QuerySalesSum',
      ['dateType', 'DTStart', 'DTEnd', 'pageSize', 'pageIndex', 'strComCode', 'masterType', 'detailType'],
      ({ dateType, DTStart, DTEnd, strComCode, masterType }, me) => {
        const stores = everyStore(business)
        if (strComCode !== 'all' && !stores.some(({ id }) => id === strComCode))
          throw new Misuse(`strComCode is "${strComCode}"`)
        // Only a check: the answer holds all three lists whichever masterType is asked for.
        known(masterType, groupings, 'masterType')
        const lines = linesOf(
          business,
          ordersBetween(business, DTStart, DTEnd, counts[known(dateType, counts, 'dateType')]).filter(
            ({ store }) => strComCode === 'all' || store.id === strComCode,
          ),
        )
        const mayCost = seesCosts(me)
        const flag = { bfPchsUP: mayCost }
        // The same lines are grouped three ways, so the lists are different views of one set of
        // sales.
        return ok({
          list1: grouped(lines, groupings.fbranch).map((group) => ({ ...storeSales(group, mayCost), ...flag })),
          list2: grouped(lines, groupings.Company).map(([{ name }, own]) => ({
            comname: name,
            ...brandSales(own),
            ...flag,
          })),
          list3: grouped(lines, groupings.staffdata).map(([{ id, name }, own]): PersonalSales & typeof flag => ({
            jobnum: id,
            staffname: name,
            ...brandSales(own),
            frealamount: sumsOf(own).amount,
            ...flag,
          })),
          ViewfPchsUP: mayCost,
        })
      },
    ),
    post(
      '/Order/QuerySalesSumLoadDetail',
      ['dateType', 'DTStart', 'DTEnd', 'masterType', 'detailType', 'strName'],
      ({ dateType, DTStart, DTEnd, masterType, detailType, strName }, me) => {
        const master = known(masterType, groupings, 'masterType')
        const by = known(detailType, groupings, 'detailType')
        const orders = ordersBetween(business, DTStart, DTEnd, counts[known(dateType, counts, 'dateType')])
        // strName carries a name when the master is a brand, but an id for a store or a person.
        // Comparing the wrong one would match nothing and give an empty list.
        const own = linesOf(business, orders).filter((line) => {
          const { id, name } = groupings[master](line)
          return strName === (master === 'Company' ? name : id)
        })
        const rows = grouped(own, groupings[by]).map(([{ id, name }, lines]) => detail(master, by, id, name, lines))
        // The rows go under the list that belongs to the master, not to the detail: people within
        // one store arrive as list1, and stores of one person as list3.
        const list = { fbranch: 'list1', Company: 'list2', staffdata: 'list3' }[master]
        return ok({ [list]: rows, ViewfPchsUP: seesCosts(me) })
      },
    ),
  ]
}
