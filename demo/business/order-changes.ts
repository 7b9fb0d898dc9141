import { records } from './business.ts'
import { daysFrom, timeText } from './calendar.ts'
import { cents, total } from './money.ts'
import { goodsAmount, type Order, type OrderLine, orders, rateOf } from './orders.ts'
import { papers } from './papers.ts'
import type { Staff } from './staff.ts'

/** What an order says beside its lines, before a change or after it. */
export interface Terms {
  paperNumber: string
  due: string
  address: string
  remark: string
  freight: number
  otherFees: number
  tax: number
  commission: number
  designFee: number
  /** The goods at their list prices, at what they are sold for, and what the customer pays for them. */
  listed: number
  goods: number
  charged: number
  /** In percent. */
  discount: number
}

/** A line that comes to an order, is another one afterwards, or is taken off it. */
export interface LineChange {
  before?: OrderLine
  after?: OrderLine
}

/** What a customer wants changed in an order that is written already. */
export interface OrderChange {
  id: string
  order: Order
  by: Staff
  written: string
  day: string
  reason: string
  before: Terms
  after: Terms
  lines: LineChange[]
  pictures: string[]
  printed: number
  reviewed: boolean
  /** Carried out, in the usual way or whatever spoke against it. */
  locked: boolean
  forced: boolean
}

export const termsOf = (order: Order, lines: OrderLine[] = order.lines): Terms => {
  const { paperNumber, due, address, remark, freight, otherFees, tax, commission, designFee } = order
  const goods = goodsAmount({ lines })
  return {
    ...{ paperNumber, due, address, remark, freight, otherFees, tax, commission, designFee },
    listed: total(lines.map(({ listPrice, quantity }) => listPrice * quantity)),
    goods,
    charged: cents(goods - (order.roundedOff ?? 0)),
    discount: rateOf(lines),
  }
}
export const termsTotal = ({ charged, freight, otherFees, tax, commission, designFee }: Terms) =>
  total([charged, freight, otherFees, tax, commission, designFee])

const changedLines = (lines: OrderLine[], changes: LineChange[]) => [
  ...lines.flatMap((line) => {
    const change = changes.find(({ before }) => before?.id === line.id)
    return change ? (change.after ?? []) : line
  }),
  ...changes.flatMap(({ before, after }) => (after && !before ? after : [])),
]

/** Writes a change into its order. Goods that were bought for a line stay with it; the change keeps what the line was. */
export function carryOut({ order, lines, after }: OrderChange) {
  const last = Math.max(0, ...order.lines.map(({ id }) => id))
  for (const change of lines) {
    const line = order.lines.find(({ id }) => id === change.before?.id)
    if (!line) continue
    change.before = { ...line }
    if (change.after) Object.assign(line, change.after)
    else order.lines = order.lines.filter((one) => one !== line)
  }
  const added = lines.flatMap(({ before, after }) => (after && !before ? after : []))
  order.lines = [...order.lines, ...added.map((line, index) => ({ ...line, id: last + index + 1 }))]
  const { paperNumber, due, address, remark, freight, otherFees, tax, commission, designFee } = after
  Object.assign(order, { paperNumber, due, address, remark, freight, otherFees, tax, commission, designFee })
  order.roundedOff = cents(goodsAmount(order) - after.charged)
}

const withPieces = (line: OrderLine, more: number): OrderLine => {
  const quantity = line.quantity + more
  return { ...line, quantity, amount: cents(line.price * quantity) }
}

/** What customers come back with: the first ones have been carried out, and their orders stand as they left them. */
const wishes: [reason: string, lines: (lines: OrderLine[]) => LineChange[], days: number][] = [
  ['客户减少一件', ([line]) => (line ? [{ before: withPieces(line, 1), after: line }] : []), 0],
  ['新房交楼推迟，延期送货', () => [], 14],
  ['客户加购一件', ([line]) => (line ? [{ before: line, after: withPieces(line, 1) }] : []), 0],
  ['客户取消部分产品', (lines) => lines.slice(-1).map((before) => ({ before })), 0],
  ['新房交楼推迟，延期送货', () => [], 14],
]

export const orderChanges = records<OrderChange>('order changes', ({ all, today }, chance) => {
  const open = all(orders).filter(({ finished }) => !finished)
  return papers(today, chance, 'BG', 12, 4).map((paper, index): OrderChange => {
    const order = open[(index * 3 + 3) % open.length] as Order
    const { locked, id, written } = paper
    const [reason, changesOf, days] = wishes[locked ? index % 2 : 2 + (index % 3)] as (typeof wishes)[number]
    const lines = changesOf(order.lines)
    const now = termsOf(order)
    const other = locked
      ? order.lines.map((line) => lines.find(({ after }) => after === line)?.before ?? line)
      : changedLines(order.lines, lines)
    const due = timeText(daysFrom(new Date(order.due), locked ? -days : days, 14))
    const then = { ...termsOf(order, other), due: days ? due : order.due }
    return {
      id,
      written,
      day: written.slice(0, 10),
      order,
      by: order.seller,
      reason,
      before: locked ? then : now,
      after: locked ? now : then,
      lines,
      pictures: [],
      printed: locked ? 1 : 0,
      reviewed: locked || index % 4 === 1,
      locked,
      forced: locked && index % 5 === 4,
    }
  })
})
