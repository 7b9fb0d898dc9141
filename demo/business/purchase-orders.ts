import type { Brand } from './brands.ts'
import { records } from './business.ts'
import { dayCode, daysFrom, timeText } from './calendar.ts'
import { cents, total } from './money.ts'
import type { Partner } from './partners.ts'
import { type Staff, staff } from './staff.ts'
import { type Store, stores } from './stores.ts'
import { type Goods, suppliesOf } from './supplies.ts'
import type { Warehouse } from './warehouses.ts'

export interface PurchaseLine extends Goods {
  id: number
  price: number
  /** In percent of the price. */
  discount: number
  amount: number
  batch?: string
  remark: string
}

/** What the business orders from a factory. */
export interface PurchaseOrder {
  id: string
  /** The factory's own number, and that of the invoice. */
  factoryNumber: string
  invoice: string
  factory: Partner
  brand: Brand
  store: Store
  warehouse: Warehouse
  by: Staff
  written: string
  /** Who has put it into the system, and when. */
  enteredBy: Staff
  entered: string
  /** When the goods are to be there, and when the factory confirms it. */
  due: string
  confirmed: string
  /** How they come, and where to. */
  transport: string
  phone: string
  address: string
  remark: string
  /** In percent of the factory's prices. */
  discount: number
  freight: number
  otherFees: number
  printed: number
  pictures: string[]
  reviewed: boolean
  locked: boolean
  approved: boolean
  lines: PurchaseLine[]
  /** Fills the warehouse; nobody waits for it. */
  forStock: boolean
}

export const purchaseAmount = ({ lines, freight, otherFees }: PurchaseOrder) =>
  total([...lines.map(({ amount }) => amount), freight, otherFees])

export const purchaseOrders = records<PurchaseOrder>('purchase orders', (business, chance) => {
  const { all, find, today } = business
  const supplies = suppliesOf(business, chance)
  return supplies
    .map((supply) => {
      const written = daysFrom(supply.arrives, -14, 11)
      return { ...supply, written: written > today ? daysFrom(today, -1, 11) : written }
    })
    .sort((one, other) => other.written.getTime() - one.written.getTime())
    .map(({ arrives, factory, warehouse, goods, written, forStock = false }, index): PurchaseOrder => {
      const settled = arrives <= today
      const locked = settled || index % 3 !== 1
      return {
        id: `CG${dayCode(written)}${String(supplies.length - index).padStart(4, '0')}`,
        // The factory answers what was sent to it, and bills what it has sent.
        factoryNumber: locked ? `${factory.id}-${7400 - index}` : '',
        invoice: index % 3 || !settled ? '' : `FP${61200 - index * 3}`,
        factory,
        brand: factory.brand as Brand,
        store: goods[0]?.madeFor?.order.store ?? (all(stores)[0] as Store),
        warehouse,
        by: find(staff, 'CK001') as Staff,
        written: timeText(written),
        enteredBy: find(staff, 'CK001') as Staff,
        entered: timeText(written),
        due: timeText(arrives),
        confirmed: timeText(arrives),
        transport: '货运',
        phone: factory.phone.replace('-', ''),
        address: '',
        remark: index % 5 ? '' : '整车发货，提前一天通知',
        discount: 100,
        forStock,
        freight: index % 4 ? 0 : 600,
        otherFees: 0,
        printed: settled ? 1 : 0,
        pictures: [],
        reviewed: locked,
        locked,
        approved: settled && index > 8,
        lines: goods.map((line, at) => ({
          ...line,
          id: at + 1,
          price: line.product.purchasePrice,
          discount: 100,
          amount: cents(line.product.purchasePrice * line.quantity),
          remark: '',
        })),
      }
    })
})
