/*
 * Saves who is credited with an order, through one endpoint for sellers and stores and another for
 * channel and design staff. Both first turn their JSON lines into shares and then call save, which
 * checks the order and the amounts before it calls back to store them. The two share one set of
 * order splits, told apart by kind, so each replaces its own kinds and leaves the other's alone.
 */
import type { Business } from '../../business/business.ts'
import { total } from '../../business/money.ts'
import { type OrderSplit, orderSplits, storeSplits } from '../../business/order-splits.ts'
import { type Order, orders, orderTotal } from '../../business/orders.ts'
import { staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { type Endpoint, Misuse, ok, post, type Reply, refused } from '../../http/endpoints.ts'

type Line = Record<string, string>

/** What a line has under a name; its fields are told exactly. */
const read = (line: Line, name: string) => {
  if (typeof line[name] !== 'string') throw new Misuse(`a line has no ${name}: ${JSON.stringify(line)}`)
  return line[name]
}

/** Who gets the credit for an order. Each save brings both halves whole. */
export function endpoints({ all, find }: Business): Endpoint[] {
  const memberOf = (line: Line, name = 'JobNum') => {
    const member = find(staff, read(line, name))
    if (!member) throw new Misuse(`there is no staff member "${line[name]}"`)
    return member
  }
  // Changes the array in place, so whoever holds it sees the new splits. The filter is worked out
  // before splice empties the array, as arguments are evaluated first.
  function replace<S extends { order: Order }>(set: S[], kept: (split: S) => boolean, added: S[]) {
    set.splice(0, set.length, ...set.filter(kept), ...added)
  }

  /** The server takes no more credit than there is order. */
  function save(strOrder: string, halves: { amount: number }[][], store: (order: Order) => void): Reply {
    const order = find(orders, JSON.parse(strOrder).SO)
    if (!order) throw new Misuse(`strOrder is ${strOrder}`)
    if (order.approved) return refused('客户订单已经财务核准，不能修改分单！')
    const most = orderTotal(order)
    // Each half is measured by itself: for an order of 1000, sellers and stores may both come to
    // 1000, but 600 and 500 within one half are refused. Less than the whole is accepted.
    if (halves.some((half) => total(half.map(({ amount }) => amount)) > most))
      return refused(`分单金额合计不能大于订单金额${most}！`)
    // Reached only after every check, so a refused save leaves the old splits as they were.
    store(order)
    return ok(null, '分单保存成功！')
  }

  return [
    post(
      '/Order/SQLModifyFDOrder',
      ['strOrder', 'strOrderUserfdItem', 'strOrderBranchfdItem'],
      ({ strOrder, strOrderUserfdItem, strOrderBranchfdItem }) => {
        const sellers = (JSON.parse(strOrderUserfdItem) as Line[]).map((line) => {
          const member = memberOf(line)
          // The store's code is accepted under two spellings. If it leads to no store, the
          // member's own store gets the share, whereas an unknown store in the other half is an
          // error.
          const code = 'BranchCode' in line ? read(line, 'BranchCode') : read(line, 'branchcode')
          return { member, store: find(stores, code) ?? member.store, amount: Number(read(line, 'fFDAmount')) }
        })
        const ofStores = (JSON.parse(strOrderBranchfdItem) as Line[]).map((line) => {
          const store = find(stores, read(line, 'ComCode2'))
          if (!store) throw new Misuse(`there is no store "${line.ComCode2}"`)
          return { store, amount: Number(read(line, 'fFDAmount2')) }
        })
        return save(strOrder, [sellers, ofStores], (order) => {
          replace(
            all(orderSplits),
            (split) => split.order !== order || split.kind !== 'sale',
            sellers.map((share) => ({ ...share, order, kind: 'sale' })),
          )
          replace(
            all(storeSplits),
            (split) => split.order !== order,
            ofStores.map((share) => ({ ...share, order })),
          )
        })
      },
    ),
    post(
      '/Order/SQLModifyMarketSJFDOrder',
      ['strOrder', 'strOrderMarketfdItem', 'strOrderSJfdItem', 'strtype'],
      ({ strOrder, strOrderMarketfdItem, strOrderSJfdItem, strtype }) => {
        // Both halves are replaced together below, so no narrower type is accepted.
        if (strtype !== 'all') throw new Misuse(`strtype is "${strtype}"`)
        // The names of the fields are parameters because the designers' lines carry them with a 2
        // at the end.
        const sharesIn = (text: string, JobNum: string, fFDAmount: string) =>
          (JSON.parse(text) as Line[]).map((line) => {
            const member = memberOf(line, JobNum)
            return { member, store: member.store, amount: Number(read(line, fFDAmount)) }
          })
        const channels = sharesIn(strOrderMarketfdItem, 'JobNum', 'fFDAmount')
        const designers = sharesIn(strOrderSJfdItem, 'JobNum2', 'fFDAmount2')
        // The opposite condition to the one for sales: channel and design splits of this order go,
        // sale splits stay. An empty list therefore clears its kind.
        return save(strOrder, [channels, designers], (order) =>
          replace(all(orderSplits), (split) => split.order !== order || split.kind === 'sale', [
            ...channels.map((share): OrderSplit => ({ ...share, order, kind: 'channel' })),
            ...designers.map((share): OrderSplit => ({ ...share, order, kind: 'design' })),
          ]),
        )
      },
    ),
  ]
}
