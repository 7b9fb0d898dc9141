import { type Business, records } from './business.ts'
import { dayCode, daysBefore, dayText, timeText } from './calendar.ts'
import type { Colour } from './colours.ts'
import { type Customer, customers } from './customers.ts'
import { goodsIn } from './goods-in.ts'
import { total } from './money.ts'
import { type Order, orders, orderTotal } from './orders.ts'
import { type Product, products } from './products.ts'
import type { Staff } from './staff.ts'
import type { StockLine, StockPaper } from './stock-papers.ts'

/** What customers can get for their points: small things, each in its colours. */
export interface Gift {
  /** The codes of product and colour. */
  id: string
  product: Product
  colour: Colour
  /** Each is worth a yuan. */
  points: number
}

export const gifts = records<Gift>('gifts', ({ all }) =>
  all(products)
    .filter(({ group, listPrice, discontinued }) => group !== '餐桌' && listPrice < 860 && !discontinued)
    .flatMap((product) =>
      product.colours.map((colour) => ({
        id: `${product.id}/${colour.id}`,
        product,
        colour,
        points: product.listPrice,
      })),
    ),
)

/** Gifts that a customer got at once. They leave the warehouse with a document of their own. */
export interface Exchange {
  id: string
  customer: Customer
  day: string
  reason: string
  remark?: string
  /** What one piece of each line cost. */
  points: number[]
  paper: StockPaper
}

/** The document with which gifts go out: they are gone at once. */
export const giftsOut = (
  { id, by, written, warehouse, remark }: Pick<StockPaper, 'id' | 'by' | 'written' | 'warehouse' | 'remark'>,
  lines: Omit<StockLine, 'id' | 'defective' | 'remark'>[],
): StockPaper => ({
  ...{ id, by, written, warehouse, remark, time: written, reason: '积分兑换' },
  ...{ partnerNumber: '', invoice: '', printed: 0, pictures: [], reviewed: true, locked: true, approved: false },
  brand: (lines[0] as StockLine).product.brand,
  lines: lines.map((line, index) => ({ ...line, id: index + 1, defective: 0, remark: '' })),
})

export const pointsIn = ({ paper, points }: Exchange) =>
  total(paper.lines.map(({ quantity }, index) => quantity * (points[index] ?? 0)))

type Points = Pick<Business, 'all'>
const locked = ({ all }: Points, whose: (order: Order) => boolean) =>
  all(orders).filter((order) => order.locked && whose(order))

/** One for every ten yuan that somebody has bought for. */
export const pointsBought = (business: Points, customer: Customer) =>
  Math.floor(total(locked(business, (order) => order.customer === customer).map(orderTotal)) / 10)

/** A hundred for each order of somebody whom they have sent. */
export const pointsRecommended = (business: Points, customer: Customer) =>
  100 * locked(business, ({ referrer, customer: buyer }) => referrer === customer && buyer !== customer).length

const reasons = ['会员日兑换', '', '老客户回店', '生日月礼遇']

export const exchanges = records<Exchange>('exchanges', (business) => {
  const { all, today } = business
  const offered = all(gifts)
  const early = timeText(daysBefore(today, 90, 0))
  /** Gifts that were there by then, in numbers from which one isn't missed. */
  const came = all(goodsIn)
    .filter(({ time }) => time < early)
    .flatMap(({ warehouse, lines }) => lines.map((line) => ({ warehouse, line })))
  const there = offered.flatMap((gift) => {
    const plenty = came.find(
      ({ line }) => line.product === gift.product && line.colour === gift.colour && !line.madeFor && line.quantity > 4,
    )
    return plenty ? { ...plenty, gift } : []
  })
  return all(customers)
    .filter((customer) => customer.kind === 'buyer' && pointsBought(business, customer) >= 900)
    .slice(0, there.length)
    .map((customer, index): Exchange => {
      const time = daysBefore(today, 1 + index * 4, 10 + (index % 8))
      const { gift, warehouse, line } = there[index] as (typeof there)[number]
      const id = `${dayCode(time)}${String(113 - index).padStart(4, '0')}`
      return {
        id: `DH${id}`,
        customer,
        day: dayText(time),
        reason: reasons[index % reasons.length] ?? '',
        points: [gift.points],
        paper: giftsOut(
          { id: `QC${id}`, by: customer.seller as Staff, written: timeText(time), warehouse, remark: customer.name },
          [{ ...line, quantity: 1, batch: '' }],
        ),
      }
    })
})

export const exchangesOf = ({ all }: Points, customer: Customer) =>
  all(exchanges).filter((one) => one.customer === customer)

export const pointsSpent = (business: Points, customer: Customer) =>
  total(exchangesOf(business, customer).map(pointsIn))

export const pointsLeft = (business: Points, customer: Customer) =>
  pointsBought(business, customer) + pointsRecommended(business, customer) - pointsSpent(business, customer)

/** The number on a customer's VIP card; who has bought has one. */
export const cardOf = ({ id, kind }: Customer) => (kind === 'buyer' ? `V2026${id.slice(2)}` : '')
