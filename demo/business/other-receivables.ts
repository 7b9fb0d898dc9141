/*
 * Makes up charges that customers owe beside their orders, such as refitting or urgent freight.
 * Papers supply numbers, dates and progress; customer, store, seller and brand come from an
 * after-sales case or, failing that, from an order. Whether a paper is locked then decides if its
 * money has come in.
 */
import { type AfterSalesCase, afterSalesCases } from './after-sales.ts'
import type { Brand } from './brands.ts'
import { records } from './business.ts'
import type { Customer } from './customers.ts'
import { type Order, orders } from './orders.ts'
import { papers } from './papers.ts'
import type { Staff } from './staff.ts'
import type { Store } from './stores.ts'

/** What a customer owes beside their orders. */
export interface OtherReceivable {
  id: string
  paperNumber: string
  customer: Customer
  store: Store
  /** Whose goods it is about. */
  brand: Brand
  by: Staff
  /** The after-sales case that it comes from, if it does. */
  about?: AfterSalesCase
  reason: string
  method: string
  time: string
  written: string
  amount: number
  /**
   * Either nothing or the whole amount here, depending on whether the paper is locked.
   */
  received: number
  remark: string
  pictures: string[]
  locked: boolean
  approved: boolean
  subsidyPaid: boolean
}

const reasons: [reason: string, amount: number, remark: string][] = [
  ['拆装费', 480, '搬家后重新安装'],
  ['加急运费', 300, ''],
  ['配件费', 120, '铰链两副，滑轨一副'],
  ['清洁保养费', 260, ''],
]

export const otherReceivables = records<OtherReceivable>('other receivables', ({ today, all, photoAddress }, chance) =>
  papers(today, chance, 'QS', 18, 7).map((paper, index): OtherReceivable => {
    // Even positions look for a case written before the paper, so that no charge is older than its
    // cause. Index 4 takes the second such case; if there are too few, the result is undefined.
    const about =
      index % 2 ? undefined : all(afterSalesCases).filter(({ written }) => written < paper.written)[index % 3]
    // Cases and orders share these four fields, so either will do. The order must exist: index 17
    // reads order 51. It leaves no trace in the record, where about stays undefined.
    const { customer, store, seller, lines } = about ?? (all(orders)[index * 3] as Order)
    const [reason, amount, remark] = reasons[index % reasons.length] as (typeof reasons)[number]
    return {
      id: paper.id,
      paperNumber: index % 3 ? '' : `SJ${4410 - index}`,
      customer,
      store,
      brand: lines[0]?.product.brand as Brand,
      by: seller,
      about,
      reason,
      method: chance.oneOf(['微信', '现金', '刷卡']),
      time: paper.written,
      written: paper.written,
      amount,
      received: paper.locked ? amount : 0,
      remark,
      pictures: index % 4 ? [] : [photoAddress('slip')],
      locked: paper.locked,
      approved: paper.approved,
      subsidyPaid: false,
    }
  }),
)
