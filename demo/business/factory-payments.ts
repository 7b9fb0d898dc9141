import type { Brand } from './brands.ts'
import { type Business, records } from './business.ts'
import { dayCode, daysFrom, timeText } from './calendar.ts'
import { type PrepaymentSheet, prepayments } from './finance/prepayments.ts'
import { cents, total } from './money.ts'
import type { Partner } from './partners.ts'
import { type PurchaseLine, type PurchaseOrder, purchaseAmount, purchaseOrders } from './purchase-orders.ts'
import { type Staff, staff } from './staff.ts'
import type { Store } from './stores.ts'

export const paymentKinds = ['押金', '订金', '付款', '退款', '尾款', '全款'] as const

/** Money that went to a factory for what was ordered there, or came back from it. */
export interface FactoryPayment {
  id: string
  paperNumber: string
  kind: (typeof paymentKinds)[number]
  factory: Partner
  brand?: Brand
  /** Without one it counts for all stores. */
  store?: Store
  by: Staff
  method: string
  time: string
  written: string
  amount: number
  /** What of it was taken from prepayments. */
  offset: number
  bankFee: number
  /** The factory gave a discount on the whole bill. */
  discounted: boolean
  remark: string
  pictures: string[]
  reviewed: boolean
  locked: boolean
  approved: boolean
  lines: PaidOrder[]
  /** The products that it is about, where somebody has listed them. */
  goods: { purchase: PurchaseOrder; line: PurchaseLine }[]
  /** Other orders that prepayments were made for. */
  offsets: Offset[]
}

/** What a prepayment pays of an order. */
export interface Offset {
  purchase: PurchaseOrder
  offset: number
  prepayment?: PrepaymentSheet
}

export interface PaidOrder extends Offset {
  amount: number
  remark: string
}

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

  /** The oldest prepayment that the factory still owes something for; each pays once. */
  const open = all(prepayments).filter(({ ifApprove, UnOffsetAmount }) => ifApprove && UnOffsetAmount)
  const takePrepayment = (factory: Partner, time: string) => {
    const found = open.filter(({ DistName, CreateDate }) => DistName === factory.name && CreateDate < time).at(-1)
    if (found) open.splice(open.indexOf(found), 1)
    return found
  }

  const due = [...months.values()].sort((one, other) => other.time.getTime() - one.time.getTime())
  return due.map(({ factory, time, orders }, index): FactoryPayment => {
    const settled = index > 5
    const written = timeText(time)
    const lines = orders.map((purchase, at): PaidOrder => {
      const amount = cents(purchaseAmount(purchase) * (settled ? 1 : 0.6))
      const prepayment = index % 3 === 1 && !at ? takePrepayment(factory, written) : undefined
      return {
        purchase,
        amount,
        offset: Math.min(amount, prepayment?.UnOffsetAmount ?? 0),
        prepayment,
        remark: at ? '' : '已对账',
      }
    })
    const earlier = all(purchaseOrders).find((one) => one.factory === factory && one.written < written)
    const prepayment = index % 5 === 2 && earlier ? takePrepayment(factory, written) : undefined
    const offsets =
      earlier && prepayment ? [{ purchase: earlier, offset: cents(prepayment.UnOffsetAmount / 2), prepayment }] : []
    return {
      id: `GF${dayCode(time)}${String(due.length - index).padStart(4, '0')}`,
      paperNumber: index % 3 ? `HD${71200 - index * 9}` : '',
      kind: '付款',
      factory,
      brand: factory.brand,
      store: (orders[0] as PurchaseOrder).store,
      by: find(staff, 'CW001') as Staff,
      method: '银行转账',
      time: written,
      written,
      amount: total(lines.map(({ amount }) => amount)),
      offset: total([...lines, ...offsets].map(({ offset }) => offset)),
      bankFee: index % 4 ? 0 : 5.5,
      discounted: index % 9 === 4,
      remark: index % 5 ? '' : '月结货款',
      pictures: index % 3 ? [] : [photoAddress('slip')],
      reviewed: settled || index % 2 === 0,
      locked: settled || index % 3 === 2,
      approved: settled && index > 8,
      lines,
      goods:
        index % 2 && !lines.some(({ prepayment }) => prepayment)
          ? []
          : orders.flatMap((purchase) => purchase.lines.map((line) => ({ purchase, line }))),
      offsets,
    }
  })
})

type Payments = Pick<Business, 'all'>

/** What has been paid for a purchase order, in all or by the time when a payment was written. */
export function paidToFactory({ all }: Payments, purchase: PurchaseOrder, before?: FactoryPayment) {
  const payments = all(factoryPayments)
  return total(
    payments
      .slice(before ? payments.indexOf(before) + 1 : 0)
      .flatMap(({ kind, lines }) =>
        lines.filter((line) => line.purchase === purchase).map(({ amount }) => (kind === '退款' ? -amount : amount)),
      ),
  )
}

/** The payments that took something from a prepayment, each with how much. */
export const offsetsOf = ({ all }: Payments, prepayment: PrepaymentSheet) =>
  all(factoryPayments).flatMap((payment) =>
    [...payment.lines, ...payment.offsets]
      .filter((one) => one.prepayment?.fpreBillNo === prepayment.fpreBillNo && one.offset)
      .map(({ purchase, offset }) => ({ payment, purchase, offset })),
  )

/** What is left of a prepayment. */
export const balanceOf = (business: Payments, prepayment: PrepaymentSheet) =>
  total([prepayment.UnOffsetAmount, ...offsetsOf(business, prepayment).map(({ offset }) => -offset)])
