import type { Business, Records } from './business.ts'
import type { Colour } from './colours.ts'
import { customerReturns } from './customer-returns.ts'
import { deliveries } from './deliveries.ts'
import { factoryReturns } from './factory-returns.ts'
import { goodsIn } from './goods-in.ts'
import { loanReturns, loans } from './loans.ts'
import { orders } from './orders.ts'
import { otherGoodsIn, otherGoodsOut } from './other-goods.ts'
import type { Product } from './products.ts'
import type { MadeFor, StockLine, StockPaper } from './stock-papers.ts'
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

/** What a locked document did: more goods somewhere, or fewer. */
export interface Move {
  paper: StockPaper
  line: StockLine
  warehouse: Warehouse
  /** Less than 0 for goods that left. */
  quantity: number
}

/** The documents that bring goods, and those that take them away. */
const incoming: Records<StockPaper>[] = [goodsIn, customerReturns, otherGoodsIn, loanReturns]
const outgoing: Records<StockPaper>[] = [deliveries, factoryReturns, otherGoodsOut, loans, transfers]

/** Everything that has ever moved goods, oldest first. */
export function movesOf({ all }: Pick<Business, 'all'>): Move[] {
  const moved = (paper: StockPaper, sign: 1 | -1, warehouse = paper.warehouse) =>
    paper.lines.map((line): Move => ({ paper, line, warehouse, quantity: sign * line.quantity }))
  const locked = (sets: Records<StockPaper>[]) => sets.flatMap((set) => all(set).filter((paper) => paper.locked))
  return [
    ...locked(incoming).flatMap((paper) => moved(paper, 1)),
    ...locked(outgoing).flatMap((paper) => moved(paper, -1)),
    ...all(transfers)
      .filter(({ received }) => received)
      .flatMap((transfer) => moved(transfer, 1, transfer.to)),
  ].sort((one, other) => one.paper.time.localeCompare(other.paper.time))
}

const isSame = (stock: Stock, { warehouse, line }: Move) =>
  stock.warehouse === warehouse && stock.colour === line.colour && stock.madeFor?.line === line.madeFor?.line

/** What lies in the warehouses, as it follows from the documents. */
export function stockOf({ all }: Pick<Business, 'all'>, product?: Product): Stock[] {
  const lying = new Map<Product, Stock[]>()
  for (const move of movesOf({ all })) {
    const { line, warehouse, quantity } = move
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
  return [...lying.values()].flat().filter(({ quantity }) => quantity > 0)
}

const pick = ({ product, colour, place, batch, madeFor }: StockLine) => ({ product, colour, place, batch, madeFor })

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

/** Lines of locked orders whose goods are still here. */
export function promisedLines({ all }: Pick<Business, 'all'>): MadeFor[] {
  const left = new Set(all(deliveries).map((delivery) => (delivery.locked ? delivery.order : undefined)))
  return all(orders)
    .filter((order) => order.locked && !order.finished && !left.has(order))
    .flatMap((order) => order.lines.map((line) => ({ order, line })))
}

/** How much of what lies somewhere is held for customers' orders, the oldest goods first. */
export function reservedIn({ all }: Pick<Business, 'all'>, lying: Stock[]): Map<Stock, number> {
  const reserved = new Map<Stock, number>()
  for (const { order, line } of promisedLines({ all })) {
    let rest = line.quantity
    for (const stock of lying) {
      const fits = stock.madeFor
        ? stock.madeFor.line === line
        : !line.madeTo && stock.product === line.product && stock.colour === line.colour
      if (!fits || stock.warehouse !== warehouseOf({ all }, order.store)) continue
      const held = reserved.get(stock) ?? 0
      const taken = Math.min(rest, stock.quantity - held)
      reserved.set(stock, held + taken)
      rest -= taken
    }
  }
  return reserved
}
