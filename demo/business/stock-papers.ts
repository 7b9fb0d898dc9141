import type { Brand } from './brands.ts'
import type { Colour } from './colours.ts'
import type { Order, OrderLine } from './orders.ts'
import { monthOf } from './papers.ts'
import type { Product } from './products.ts'
import type { Staff } from './staff.ts'
import type { Place, Warehouse } from './warehouses.ts'

/** What documents have in common that move goods. They do so as soon as they are locked. */
export interface StockPaper {
  id: string
  by: Staff
  /** The day that it counts for, and when it was written. */
  time: string
  written: string
  /** The month that it counts for, where that of its day was closed before it was through. */
  carriedTo?: string
  warehouse: Warehouse
  brand: Brand
  /** The number that the other side gave it, and that of the invoice. */
  partnerNumber: string
  invoice: string
  reason: string
  remark: string
  /** How often it has been printed. */
  printed: number
  pictures: string[]
  /** By the business, and by finance. */
  reviewed: boolean
  locked: boolean
  approved: boolean
  lines: StockLine[]
}

export interface StockLine {
  /** Its number within the document, or within the order that it belongs to. */
  id: number
  product: Product
  colour: Colour
  quantity: number
  /** How many of them are damaged. */
  defective: number
  /** Where the goods lie, and the batch that they came with; those that go out without them are taken from the oldest. */
  place?: Place
  batch: string
  /** Where they leave from, if that isn't the document's own warehouse. */
  warehouse?: Warehouse
  /** The customer's order that they were made for. */
  madeFor?: MadeFor
  remark: string
}

export interface MadeFor {
  order: Order
  line: OrderLine
}

/** The month of the books that a document belongs to: 2026-06. */
export const periodOf = ({ carriedTo, time }: StockPaper) => carriedTo ?? monthOf(time)

/** Whose goods they are: only what was made to measure can't go to anybody else. */
export const ownerOf = ({ madeFor }: Pick<StockLine, 'madeFor'>) => (madeFor?.line.madeTo ? madeFor : undefined)

export const piecesOf = ({ lines }: { lines: { quantity: number }[] }) =>
  lines.reduce((sum, { quantity }) => sum + quantity, 0)

/** What the goods of a document cost the business. */
export const costOf = ({ lines }: { lines: { product: Product; quantity: number }[] }) =>
  lines.reduce((sum, { product, quantity }) => sum + product.purchasePrice * quantity, 0)

/** Where a warehouse keeps a product; small ones have no numbered places. */
export const placeOf = ({ places }: Warehouse, { id }: Product): Place | undefined =>
  places[[...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % (places.length || 1)]
