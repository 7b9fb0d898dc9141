import { records } from './business.ts'
import { dayCode, daysFrom } from './calendar.ts'
import type { Partner } from './partners.ts'
import { type PurchaseOrder, purchaseOrders } from './purchase-orders.ts'
import { placeOf, type StockPaper } from './stock-papers.ts'

/** Goods that came from a factory. */
export interface GoodsIn extends StockPaper {
  factory: Partner
  purchase?: PurchaseOrder
  /** When the factory sent them. */
  sent: string
}

export const goodsIn = records<GoodsIn>('goods in', ({ all, today }) => {
  const arrived = all(purchaseOrders).filter((order) => new Date(order.due) <= today)
  return arrived
    .toSorted((one, other) => other.due.localeCompare(one.due))
    .map((purchase, index): GoodsIn => {
      const { due, factory, brand, warehouse, by, lines } = purchase
      const day = dayCode(new Date(due))
      // The latest are still to be checked, unless a customer waits for them.
      const checked = new Date(due) < daysFrom(today, -3) || !purchase.forStock
      return {
        id: `RK${day}${String(arrived.length - index).padStart(4, '0')}`,
        factory,
        purchase,
        sent: due,
        by,
        time: due,
        written: due,
        warehouse,
        brand,
        partnerNumber: `${factory.id}-S${4210 - index}`,
        invoice: purchase.invoice,
        reason: '',
        remark: index % 6 === 2 ? '两件外箱破损，已拍照' : '',
        printed: index % 3,
        pictures: [],
        reviewed: checked,
        locked: checked,
        approved: checked && index > 9,
        lines: lines.map(({ id, product, colour, quantity, madeFor, remark }) => ({
          id,
          product,
          colour,
          quantity,
          defective: 0,
          place: placeOf(warehouse, product),
          batch: day,
          madeFor,
          remark,
        })),
      }
    })
})
