import { type Business, records } from './business.ts'
import { dayCode, daysBefore, dayText, timeText } from './calendar.ts'
import { type Customer, customers } from './customers.ts'
import { cents, total } from './money.ts'
import { type Order, orders, orderTotal } from './orders.ts'
import type { Staff } from './staff.ts'
import type { Store } from './stores.ts'

export const payMethods = ['微信', '支付宝', '刷卡', '现金', '银行转账'] as const

/** Money that a customer paid or got back: for an order, or in advance. */
export interface Receipt {
  id: string
  paperNumber: string
  kind: '收款' | '退款'
  /** What part of an order it pays; an advance has none. */
  category: '' | '首款' | '中期款' | '尾款' | '全款' | '国补'
  order?: Order
  customer: Customer
  store: Store
  by: Staff
  method: string
  time: string
  written: string
  amount: number
  /** What of it came from the mall, what went for other things, and what the bank kept. */
  cashBack: number
  otherFees: number
  bankFee: number
  remark: string
  pictures: string[]
  locked: boolean
  approved: boolean
  /** The subsidy has arrived. */
  subsidyPaid: boolean
  /** The advance that a refund draws on. */
  from?: Receipt
}

/** What it adds to the till: a refund takes away. */
export const worth = ({ kind, amount }: Receipt) => (kind === '退款' ? -amount : amount)

type Payment = Pick<Receipt, 'category' | 'amount' | 'time'> & { order?: Order; customer: Customer }

/**
 * A first part with the order, the rest when it's delivered; small orders are paid at once. What the state adds to an
 * order comes through the store.
 */
function paymentsFor(order: Order, today: string): Payment[] {
  const { customer, written, paid, due } = order
  const owed = orderTotal(order)
  if (owed < 3000) return [{ order, customer, category: '全款', amount: owed, time: written }]
  const amount = Math.round((owed * (paid ? 0.3 : 0.5)) / 100) * 100
  const first: Payment = { order, customer, category: '首款', amount, time: written }
  if (order.subsidy && owed > 5000) {
    const subsidy: Payment = { order, customer, category: '国补', amount: order.subsidy, time: written }
    return [first, subsidy]
  }
  return paid
    ? [first, { order, customer, category: '尾款', amount: cents(owed - amount), time: due < today ? due : today }]
    : [first]
}

export const receipts = records<Receipt>('receipts', ({ today, all, photoAddress }, chance) => {
  const advances = all(customers).flatMap((customer, index): Payment[] => {
    if (customer.kind === 'designer' || !customer.seller || index % 9 !== 3) return []
    const time = timeText(daysBefore(today, chance.between(0, 60), 15))
    return [{ customer, category: '', amount: chance.between(1, 10) * 500, time }]
  })
  const paid = [...all(orders).flatMap((order) => paymentsFor(order, timeText(today))), ...advances]
  return paid
    .sort((one, other) => other.time.localeCompare(one.time))
    .map(({ order, customer, category, amount, time }, index) => {
      // The till is counted every few days; advances wait longer.
      const counted = time < dayText(daysBefore(today, order ? 4 : 10, 0))
      const settled = order ? order.approved : counted
      return {
        id: `SK${dayCode(new Date(time))}${String(paid.length - index).padStart(4, '0')}`,
        paperNumber: index % 3 ? '' : `SJ${8820 - index}`,
        kind: '收款',
        category,
        order,
        customer,
        store: order?.store ?? customer.store,
        by: order?.seller ?? (customer.seller as Staff),
        method: chance.oneOf(payMethods),
        time,
        written: time,
        amount,
        cashBack: 0,
        otherFees: 0,
        bankFee: 0,
        remark: '',
        pictures: index % 4 ? [] : [photoAddress('slip')],
        locked: settled || counted,
        approved: settled,
        subsidyPaid: category === '国补' && settled && index % 2 === 0,
      }
    })
})

/** A part of an advance that pays for an order; the rest waits for the next one. */
export interface AdvanceOffset {
  id: string
  advance: Receipt
  order: Order
  amount: number
  by: Staff
  time: string
}

export const advanceOffsets = records<AdvanceOffset>('advance offsets', ({ all }) =>
  all(receipts)
    .filter((receipt) => !receipt.order)
    .flatMap((advance, index) => {
      const order = all(orders).find(
        (one) => one.customer === advance.customer && !one.paid && one.written > advance.time,
      )
      return order
        ? [{ id: String(index + 1), advance, order, amount: advance.amount / 2, by: order.seller, time: order.written }]
        : []
    }),
)

/** What has been paid for an order: in all, or as far as finance has confirmed it. */
export function paidFor({ all }: Pick<Business, 'all'>, order: Order, confirmed = false): number {
  const paid = all(receipts).filter((receipt) => receipt.order === order && (receipt.locked || !confirmed))
  const offset = all(advanceOffsets).filter((one) => one.order === order)
  return total([...paid.map(worth), ...offset.map(({ amount }) => amount)])
}

/** What the state has promised for an order, and hasn't paid yet. */
export const subsidyDue = ({ all }: Pick<Business, 'all'>, order: Order): number =>
  total(
    all(receipts)
      .filter((one) => one.order === order && one.category === '国补' && !one.subsidyPaid)
      .map(worth),
  )

/** What is left of an advance. */
export function leftOf({ all }: Pick<Business, 'all'>, advance: Receipt): number {
  const used = all(advanceOffsets).filter((one) => one.advance === advance)
  const refunded = all(receipts).filter((one) => one.from === advance)
  return cents(advance.amount - total([...used, ...refunded].map(({ amount }) => amount)))
}
