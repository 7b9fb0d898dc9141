/*
 * Derives the arrivals from purchase orders and works out what is still missing. Each purchase
 * that is due by today becomes one goods-in with the same lines and full quantities. The other
 * direction compares arrived quantities with locked purchases, relying on arrived lines keeping
 * the id of the purchase line they fulfil.
 */
import { type Business, records } from './business.ts'
import { dayCode, daysFrom } from './calendar.ts'
import type { Partner } from './partners.ts'
import { type PurchaseLine, type PurchaseOrder, purchaseOrders } from './purchase-orders.ts'
import type { Staff } from './staff.ts'
import { placeOf, type StockLine, type StockPaper } from './stock-papers.ts'
import type { Store } from './stores.ts'

/** Goods that came from a factory. */
export interface GoodsIn extends StockPaper {
  factory: Partner
  purchase?: PurchaseOrder
  /** When the factory sent them. */
  sent: string
  store: Store
  /** Who has put it into the system. */
  enteredBy: Staff
  /** Who brought them, and on what terms. */
  carrier?: Partner
  carrierPhone: string
  transport: string
  freight: string
  waybill: string
  volume: string
  lines: ArrivedLine[]
}

/** Goods of several purchases can come at once. */
export interface ArrivedLine extends StockLine {
  /**
   * Goes before the purchase of the whole paper when arrivals are counted, which is how one paper
   * can serve several.
   */
  purchase?: PurchaseOrder
}

/** What of locked purchases is still to come. */
export function toReceive({ all }: Pick<Business, 'all'>, but?: string) {
  // Keyed by the line object itself, since line ids are looked up only within their own purchase.
  // Papers that aren't locked count too, and `but` leaves out one paper, so that its own
  // quantities don't reduce the result.
  const arrived = new Map<PurchaseLine, number>()
  for (const paper of all(goodsIn).filter(({ id }) => id !== but))
    for (const { id, quantity, purchase = paper.purchase } of paper.lines) {
      const line = purchase?.lines.find((one) => one.id === id)
      if (line) arrived.set(line, (arrived.get(line) ?? 0) + quantity)
    }
  // Of 5 ordered and 3 arrived, 2 remain. Lines that came in full or in excess drop out.
  return all(purchaseOrders)
    .filter(({ locked }) => locked)
    .flatMap((purchase) => purchase.lines.map((line) => ({ purchase, line })))
    .map((one) => ({ ...one, quantity: one.line.quantity - (arrived.get(one.line) ?? 0) }))
    .filter(({ quantity }) => quantity > 0)
}

export const goodsIn = records<GoodsIn>('goods in', ({ all, today }) => {
  // The new list from `filter` can be sorted without disturbing the order of the purchases.
  const arrived = all(purchaseOrders).filter((order) => new Date(order.due) <= today)
  return arrived
    .sort((one, other) => other.due.localeCompare(one.due))
    .map((purchase, index): GoodsIn => {
      const { due, factory, brand, warehouse, by, lines } = purchase
      const day = dayCode(new Date(due))
      // The latest are still to be checked, unless a customer waits for them.
      const checked = new Date(due) < daysFrom(today, -3) || !purchase.forStock
      // Numbers run through all arrivals and don't restart each day: of 12, the latest gets 0012
      // and the oldest 0001.
      return {
        id: `RK${day}${String(arrived.length - index).padStart(4, '0')}`,
        factory,
        purchase,
        sent: due,
        store: purchase.store,
        enteredBy: by,
        ...{ carrierPhone: '', transport: purchase.transport, freight: '', waybill: '', volume: '' },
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
          purchase,
          remark,
        })),
      }
    })
})
