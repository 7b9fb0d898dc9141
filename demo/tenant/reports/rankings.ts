/*
 * Ranks customers and products by the money sold over a span of days, through two endpoints. Both
 * draw on the nested `sold`, which refuses an unknown store and returns the order lines to count.
 * Those lines are then grouped, the groups narrowed by the search text, summed through sumsOf and
 * sorted by amount, highest first. The cut to pageSize comes last, since slicing any earlier would
 * drop rows before their rank is known.
 */
import type { RankedCustomer, RankedProduct } from '../../../src/modules/reports/records.ts'
import type { Business } from '../../business/business.ts'
import { everyStore } from '../../business/stores.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { grouped, percent } from './figures.ts'
import { linesOf, ordersBetween, type Sold, sumsOf } from './sold.ts'

type Part = (line: Sold) => string
const brand: Part = ({ product }) => product.brand.name
const store: Part = ({ order }) => order.store.name
const name: Part = ({ product }) => product.name
const group: Part = ({ product }) => product.group
const room: Part = ({ product }) => product.room
const style: Part = ({ product }) => product.style

/** What products are put together by, under the code that the app sends for it. */
const parts: Record<string, Part[]> = {
  '': [brand, name],
  1: [brand, store, name],
  2: [brand, store, group],
  3: [brand, store, room],
  4: [brand, store],
  5: [brand, name],
  6: [brand, group],
  7: [store, name],
  8: [store, group],
  9: [brand, room],
  10: [name, group],
  11: [name, room],
  12: [brand],
  13: [store],
  14: [group],
  15: [room],
  16: [style],
}

const parameters = ['strQuery', 'DTStart', 'DTEnd', 'strType', 'strComName', 'pageSize', 'pageIndex'] as const

/** Who bought most, and what was sold most. */
export function endpoints(business: Business): Endpoint[] {
  // '全部' asks for every store. Any other name must belong to a store, or Misuse is thrown, so a
  // misspelt name can't pass for a store without sales.
  function sold({ DTStart, DTEnd, strComName }: Record<'DTStart' | 'DTEnd' | 'strComName', string>) {
    if (strComName !== '全部' && !everyStore(business).some((one) => one.name === strComName))
      throw new Misuse(`strComName is "${strComName}"`)
    const orders = ordersBetween(business, DTStart, DTEnd, 'written')
    return linesOf(business, orders).filter((line) => strComName === '全部' || store(line) === strComName)
  }
  const quantity = (lines: Sold[]) => lines.reduce((sum, line) => sum + line.quantity, 0)

  return [
    get('/QuerydataStatistics/GetCustRankingList', parameters, ({ strQuery, strType, pageSize, ...asked }) => {
      if (strType) throw new Misuse(`strType is "${strType}"`)
      const customers = grouped(sold(asked), ({ order }) => order.customer)
        .filter(([customer]) => customer.name.includes(strQuery) || customer.seller?.name.includes(strQuery))
        .map(([customer, lines]): RankedCustomer & { fAmount: number } => ({
          CustName: customer.name,
          fqty: quantity(lines),
          fAmount: sumsOf(lines).amount,
          staffName: lines[0]?.order.seller.name ?? '',
        }))
        .sort((one, other) => other.fAmount - one.fAmount)
      // Number turns a pageSize that isn't numeric into NaN, which slice takes as 0, so the list
      // is then empty.
      return ok({ list: customers.slice(0, Number(pageSize)) })
    }),
    get('/QuerydataStatistics/GetProductRankingList', parameters, ({ strQuery, strType, pageSize, ...asked }) => {
      const by = parts[strType]
      if (!by) throw new Misuse(`strType is "${strType}"`)
      // The brand has a column of its own, FBrandCode, so it stays out of the row's name: strType
      // 4 groups by brand and store, yet FfgName holds the store alone.
      const called = by.filter((part) => part !== brand)
      // The joined texts are the key, so lines fall together when all the chosen parts read the
      // same; strType 8 gives a row for each pair of store and group.
      const products = grouped(sold(asked), (line) => by.map((part) => part(line)).join(' '))
        .filter(
          ([, [first]]) => first && (first.product.name.includes(strQuery) || first.product.id.includes(strQuery)),
        )
        .map(([, lines]): RankedProduct & { fAmount: number } => {
          // The cast holds because the filter above has dropped groups without a first line.
          const [first] = lines as [Sold]
          const { amount, earned } = sumsOf(lines)
          return {
            FfgName: called.map((part) => part(first)).join(' '),
            Ffgcode: by.includes(name) ? first.product.id : '',
            FBrandCode: by.includes(brand) ? brand(first) : '',
            fqty: quantity(lines),
            fAmount: amount,
            ffgRate: percent(earned, amount),
          }
        })
        .sort((one, other) => other.fAmount - one.fAmount)
      return ok({ list: products.slice(0, Number(pageSize)) })
    }),
  ]
}
