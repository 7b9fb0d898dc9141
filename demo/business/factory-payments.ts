import { type Business, records } from './business.ts'
import { dayCode, daysFrom, timeText } from './calendar.ts'
import { cents, total } from './money.ts'
import type { Partner } from './partners.ts'
import { type PurchaseOrder, purchaseAmount, purchaseOrders } from './purchase-orders.ts'
import { type Staff, staff } from './staff.ts'
import type { Store } from './stores.ts'

/** Money that went to a factory for what was ordered there, or came back from it. */
export interface FactoryPayment {
  id: string
  paperNumber: string
  kind: '付款' | '退款'
  factory: Partner
  store: Store
  by: Staff
  method: string
  time: string
  written: string
  bankFee: number
  remark: string
  pictures: string[]
  reviewed: boolean
  locked: boolean
  approved: boolean
  lines: PaidOrder[]
}

export interface PaidOrder {
  purchase: PurchaseOrder
  amount: number
  /** What of it was taken from a prepayment, and from which. */
  offset: number
  prepayment: string
  remark: string
}

export const paymentAmount = ({ lines }: FactoryPayment) => total(lines.map(({ amount }) => amount))

/** Each month's goods are paid for in the next, all of a factory's together; the latest only in part. */
export const factoryPayments = records<FactoryPayment>('factory payments', ({ all, find, today, photoAddress }) => {
  const months = new Map<string, { factory: Partner; time: Date; orders: PurchaseOrder[] }>()
  for (const order of all(purchaseOrders)) {
    const due = new Date(order.due)
    const time = new Date(due.getFullYear(), due.getMonth() + 1, 10, 15)
    if (time > daysFrom(today, 0, 24)) continue
    const key = `${order.factory.id} ${time.getTime()}`
    const month = months.get(key) ?? { factory: order.factory, time, orders: [] }
    month.orders.push(order)
    months.set(key, month)
  }
  const due = [...months.values()].sort((one, other) => other.time.getTime() - one.time.getTime())
  return due.map(({ factory, time, orders }, index): FactoryPayment => {
    const settled = index > 5
    return {
      id: `GF${dayCode(time)}${String(due.length - index).padStart(4, '0')}`,
      paperNumber: index % 3 ? `HD${71200 - index * 9}` : '',
      kind: '付款',
      factory,
      store: (orders[0] as PurchaseOrder).store,
      by: find(staff, 'CW001') as Staff,
      method: '银行转账',
      time: timeText(time),
      written: timeText(time),
      bankFee: index % 4 ? 0 : 5.5,
      remark: index % 5 ? '' : '月结货款',
      pictures: index % 3 ? [] : [photoAddress('slip')],
      reviewed: settled || index % 2 === 0,
      locked: settled || index % 3 === 2,
      approved: settled && index > 8,
      lines: orders.map((purchase) => ({
        purchase,
        amount: cents(purchaseAmount(purchase) * (settled ? 1 : 0.6)),
        offset: 0,
        prepayment: '',
        remark: '',
      })),
    }
  })
})

/** What has been paid for a purchase order. */
export const paidToFactory = ({ all }: Pick<Business, 'all'>, purchase: PurchaseOrder) =>
  total(
    all(factoryPayments).flatMap(({ kind, lines }) =>
      lines.filter((line) => line.purchase === purchase).map(({ amount }) => (kind === '退款' ? -amount : amount)),
    ),
  )
