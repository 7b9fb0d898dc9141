/*
 * Makes sample returns out of installed deliveries and works out what a customer could still give
 * back. Both sides meet in the line id: a delivery line keeps the id of its order line, and a
 * return line copies it from the delivery. Making returns asks for deliveries first, which in turn
 * ask for orders.
 */
import { type Business, records } from './business.ts'
import type { Customer } from './customers.ts'
import { type Delivery, deliveries } from './deliveries.ts'
import type { Order } from './orders.ts'
import { papers } from './papers.ts'
import { type Staff, staff } from './staff.ts'
import { placeOf, type StockPaper } from './stock-papers.ts'

/** Goods that a customer gives back. */
export interface CustomerReturn extends StockPaper {
  order: Order
  delivery: Delivery
  customer: Customer
  address: string
  /** What the customer gets back, why less than the price, and who brings the goods. */
  refund: number
  freight: number
  feeReason: string
  transport: string
}

/** What of an order's goods is at the customer's: each line with the delivery that brought it, less what came back. */
export function toReturn({ all }: Pick<Business, 'all'>, order: Order, but?: string) {
  // Leaving out the paper `but` counts its goods as still at the customer's, so a return being
  // changed doesn't use up its own quantity.
  const back = all(customerReturns).flatMap((paper) => (paper.order === order && paper.id !== but ? paper.lines : []))
  // A delivery counts once it is locked, whatever its state, so drafts offer nothing to return.
  return all(deliveries)
    .filter((delivery) => delivery.order === order && delivery.locked)
    .flatMap((delivery) => delivery.lines.map((line) => ({ delivery, line })))
    .map(({ delivery, line }) => {
      const returned = back.filter(({ id }) => id === line.id).reduce((sum, { quantity }) => sum + quantity, 0)
      // With 3 delivered and 1 returned, 2 remain; a line with nothing left drops out below.
      return { delivery, line, quantity: line.quantity - returned }
    })
    .filter(({ quantity }) => quantity > 0)
}

const reasons: [reason: string, remark: string][] = [
  ['尺寸不合适', '进不了电梯，改订小一号'],
  ['质量问题', '开箱发现有磕伤，换同款'],
  ['颜色不满意', ''],
  ['客户退单', '房子暂不入住\n已与店长确认'],
]

export const customerReturns = records<CustomerReturn>(
  'customer returns',
  ({ today, all, find, photoAddress }, chance) => {
    // A replacement for broken goods has no order and is left out, which is what makes the cast to
    // Order below hold.
    const delivered = all(deliveries).filter(({ order, state }) => order && state === '已安装')
    return papers(today, chance, 'TH', 16, 9).map((paper, index): CustomerReturn => {
      const earlier = delivered.filter(({ agreed }) => agreed < paper.written)
      // Deliveries run from the latest written to the oldest, so the first paper takes the fourth
      // earlier one and later papers go further back. When the list is too short, the oldest
      // earlier one serves, then the oldest of all. At least one installed delivery is needed.
      const delivery = (earlier[index + 3] ?? earlier.at(-1) ?? delivered.at(-1)) as Delivery
      const order = delivery.order as Order
      // A delivery always keeps its order's first line, so this price belongs to the same goods
      // that the return lists.
      const [line] = order.lines
      const [reason, remark] = reasons[index % reasons.length] as (typeof reasons)[number]
      return {
        id: paper.id,
        order,
        delivery,
        customer: order.customer,
        address: order.address,
        by: find(staff, 'CK001') as Staff,
        time: paper.written,
        written: paper.written,
        warehouse: delivery.warehouse,
        brand: delivery.brand,
        partnerNumber: '',
        invoice: '',
        reason,
        remark,
        printed: paper.locked ? 1 : 0,
        pictures: index % 3 ? [] : delivery.lines.slice(0, 1).map(({ product }) => photoAddress(product.photo)),
        refund: line?.price ?? 0,
        freight: index % 2 ? 0 : 150,
        feeReason: index % 2 ? '' : '上门取货费',
        transport: index % 2 ? '客户自送' : '上门取货',
        reviewed: paper.locked || index % 3 === 0,
        locked: paper.locked,
        approved: paper.approved,
        lines: delivery.lines.slice(0, 1).map((one) => ({
          ...one,
          quantity: 1,
          defective: reason === '质量问题' ? 1 : 0,
          place: placeOf(delivery.warehouse, one.product),
          batch: paper.id.slice(2, 8),
          remark: '',
        })),
      }
    })
  },
)
