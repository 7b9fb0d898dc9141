import type { Business, Records } from './business.ts'
import type { Colour } from './colours.ts'
import { customerReturns } from './customer-returns.ts'
import { type Delivery, deliveries } from './deliveries.ts'
import { factoryReturns } from './factory-returns.ts'
import { goodsIn } from './goods-in.ts'
import { loanReturns, loans } from './loans.ts'
import { type Order, orders } from './orders.ts'
import { otherGoodsIn, otherGoodsOut } from './other-goods.ts'
import { moveWithin, positionMoves } from './position-moves.ts'
import type { Product } from './products.ts'
import { purchaseOrders } from './purchase-orders.ts'
import { type MadeFor, ownerOf, piecesOf, placeOf, type StockLine, type StockPaper } from './stock-papers.ts'
import { transfers } from './transfers.ts'
import { type Place, type Warehouse, warehouseOf } from './warehouses.ts'

/** Goods of one kind that lie together. */
export interface Stock {
  warehouse: Warehouse
  place?: Place
  batch: string
  product: Product
  colour: Colour
  madeFor?: MadeFor
  quantity: number
}

/** What a document does once it's locked: more goods somewhere, or fewer. */
export interface Move {
  /** What the document is called. */
  kind: string
  paper: StockPaper
  line: StockLine
  warehouse: Warehouse
  /** Less than 0 for goods that leave. */
  quantity: number
}

/** The documents that bring goods, and those that take them away. */
export const incoming: [kind: string, papers: Records<StockPaper>][] = [
  ['工厂入库单', goodsIn],
  ['客户退货单', customerReturns],
  ['其他入库单', otherGoodsIn],
  ['借货归还单', loanReturns],
]
export const outgoing: [kind: string, papers: Records<StockPaper>][] = [
  ['客户送货单', deliveries],
  ['工厂退货单', factoryReturns],
  ['其他出库单', otherGoodsOut],
  ['借出单', loans],
  ['仓库调拨单', transfers],
]

const moved = (kind: string, paper: StockPaper, sign: 1 | -1, to?: Warehouse) =>
  paper.lines.map((line): Move => {
    const warehouse = to ?? line.warehouse ?? paper.warehouse
    // What arrives in another warehouse gets a place there.
    const lying = to ? { ...line, place: placeOf(to, line.product) } : line
    return { kind, paper, line: lying, warehouse, quantity: sign * line.quantity }
  })

/** What the documents move that are locked, or those that aren't yet. */
const movesOn = ({ all }: Pick<Business, 'all'>, sets: typeof incoming, sign: 1 | -1, locked: boolean) =>
  sets.flatMap(([kind, papers]) =>
    all(papers).flatMap((paper) => (paper.locked === locked ? moved(kind, paper, sign) : [])),
  )

/** Everything that has ever moved goods, oldest first. */
export const movesOf = ({ all }: Pick<Business, 'all'>): Move[] =>
  [
    ...movesOn({ all }, incoming, 1, true),
    ...movesOn({ all }, outgoing, -1, true),
    ...all(transfers)
      .filter(({ received }) => received)
      .flatMap((transfer) => moved('仓库调拨单', transfer, 1, transfer.to)),
    // Plain comparing, as there are thousands: the days are all written in one way.
  ].sort((one, other) => Number(one.paper.time > other.paper.time) - Number(one.paper.time < other.paper.time))

/** What documents are about to bring and to take away. */
export const comingMoves = (business: Pick<Business, 'all'>) => movesOn(business, incoming, 1, false)
export const leavingMoves = (business: Pick<Business, 'all'>) => movesOn(business, outgoing, -1, false)

const isSame = (stock: Stock, { warehouse, line }: Move) =>
  stock.warehouse === warehouse && stock.colour === line.colour && stock.madeFor?.line === ownerOf(line)?.line

/** What lies in the warehouses, as it follows from the documents; or what lay there at an earlier time. */
export function stockOf({ all }: Pick<Business, 'all'>, product?: Product, then?: string): Stock[] {
  const lying = new Map<Product, Stock[]>()
  for (const move of movesOf({ all })) {
    const { line, warehouse, quantity, paper } = move
    if (then && paper.time > then) break
    if (product && line.product !== product) continue
    const known = lying.get(line.product) ?? []
    lying.set(line.product, known)
    const alike = known.filter((stock) => isSame(stock, move))
    if (quantity > 0) {
      const there = alike.find((stock) => stock.place === line.place && stock.batch === line.batch)
      if (there) there.quantity += quantity
      else known.push({ ...pick(line), warehouse, quantity })
    } else take(alike, line, -quantity)
  }
  for (const move of then ? [] : all(positionMoves)) moveWithin(lying.get(move.product) ?? [], move)
  return [...lying.values()].flat().filter(({ quantity }) => quantity > 0)
}

const pick = (line: StockLine) => ({
  ...{ product: line.product, colour: line.colour, place: line.place, batch: line.batch },
  madeFor: ownerOf(line),
})

/** Takes goods from the place and the batch that the line names, or from the oldest. */
function take(alike: Stock[], { place, batch }: StockLine, quantity: number) {
  let rest = quantity
  for (const stock of alike) {
    if ((place && stock.place !== place) || (batch && stock.batch !== batch)) continue
    const taken = Math.min(rest, stock.quantity)
    stock.quantity -= taken
    rest -= taken
  }
}

/** The first line of a document that asks for more than there is where it leaves from, if one does. */
function shortOf(business: Pick<Business, 'all'>, paper: StockPaper): StockLine | undefined {
  const lying = new Map(paper.lines.map(({ product }) => [product, stockOf(business, product)]))
  return moved('', paper, -1).find((move) => {
    const alike = (lying.get(move.line.product) ?? []).filter(
      (stock) => isSame(stock, move) && (!move.line.batch || stock.batch === move.line.batch),
    )
    const there = alike.reduce((sum, { quantity }) => sum + quantity, 0)
    take(alike, move.line, -move.quantity)
    return there + move.quantity < 0
  })?.line
}

/** Why the goods of a document can't leave, if they can't. */
export function whyShort(business: Pick<Business, 'all'>, paper: StockPaper): string | undefined {
  const short = shortOf(business, paper)
  return short && `产品[${short.product.name}]在仓库[${(short.warehouse ?? paper.warehouse).name}]的库存不足！`
}

/** A line of an order with how many pieces of it are still to come. */
export interface Promised extends MadeFor {
  quantity: number
}

/** What of locked orders is on none of these delivery notes. */
function without({ all }: Pick<Business, 'all'>, counts: (delivery: Delivery) => boolean): Promised[] {
  const noted = new Map<Order, StockLine[]>()
  for (const delivery of all(deliveries).filter(counts))
    if (delivery.order) noted.set(delivery.order, [...(noted.get(delivery.order) ?? []), ...delivery.lines])
  return all(orders)
    .filter((order) => order.locked && !order.finished)
    .flatMap((order) =>
      order.lines.map((line) => {
        const gone = (noted.get(order) ?? []).filter(({ id }) => id === line.id)
        return { order, line, quantity: line.quantity - piecesOf({ lines: gone }) }
      }),
    )
    .filter(({ quantity }) => quantity > 0)
}

/** What of locked orders is still here. */
export const promisedLines = (business: Pick<Business, 'all'>) => without(business, ({ locked }) => locked)

/** Those of them that nobody has bought for their customers yet. */
export function toBuy({ all }: Pick<Business, 'all'>): Promised[] {
  const bought = new Set(all(purchaseOrders).flatMap(({ lines }) => lines.map(({ madeFor }) => madeFor?.line)))
  return promisedLines({ all }).filter(({ line }) => !bought.has(line))
}

/** Goods that lie somewhere and are spoken for: a document is about to take them, or they are held for an order. */
export interface Claim {
  stock: Stock
  quantity: number
  move?: Move
  heldFor?: MadeFor
}

/** Who claims what of the goods that lie somewhere, the oldest first. What is on a delivery note is held no longer. */
export function claimsOn({ all }: Pick<Business, 'all'>, lying: Stock[]): Claim[] {
  const free = new Map(lying.map((stock) => [stock, stock.quantity]))
  const known = new Map<Product, Stock[]>()
  for (const stock of lying) known.set(stock.product, [...(known.get(stock.product) ?? []), stock])
  const claim = (
    { product, quantity: wanted }: { product: Product; quantity: number },
    fits: (stock: Stock) => boolean,
    by: Pick<Claim, 'move' | 'heldFor'>,
  ): Claim[] => {
    let rest = wanted
    return (known.get(product) ?? []).flatMap((stock) => {
      const quantity = rest && fits(stock) ? Math.min(rest, free.get(stock) ?? 0) : 0
      rest -= quantity
      free.set(stock, (free.get(stock) ?? 0) - quantity)
      return quantity ? { stock, quantity, ...by } : []
    })
  }
  return [
    ...leavingMoves({ all }).flatMap((move) => claim(move.line, (stock) => isSame(stock, move), { move })),
    ...without({ all }, () => true).flatMap(({ order, line, quantity }) => {
      const warehouse = warehouseOf({ all }, order.store)
      const fits = (stock: Stock) =>
        stock.warehouse === warehouse &&
        (stock.madeFor ? stock.madeFor.line === line : !line.madeTo && stock.colour === line.colour)
      return claim({ product: line.product, quantity }, fits, { heldFor: { order, line } })
    }),
  ]
}
