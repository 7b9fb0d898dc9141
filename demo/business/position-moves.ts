import { records } from './business.ts'
import type { Stock } from './stock.ts'
import type { Place } from './warehouses.ts'

/** Goods that were put elsewhere in their warehouse; without a place they were put away, or taken down. */
export interface PositionMove extends Pick<Stock, 'warehouse' | 'product' | 'colour' | 'madeFor' | 'quantity'> {
  from?: Place
  to?: Place
}

export const positionMoves = records<PositionMove>('position moves', () => [])

/** Puts the goods of a move where they lie now. */
export function moveWithin(lying: Stock[], { quantity, from, to, ...goods }: PositionMove) {
  let rest = quantity
  for (const stock of [...lying]) {
    const isSame =
      stock.warehouse === goods.warehouse &&
      stock.product === goods.product &&
      stock.colour === goods.colour &&
      stock.madeFor?.line === goods.madeFor?.line
    if (!isSame || (from && stock.place !== from) || stock.place === to) continue
    const taken = Math.min(rest, stock.quantity)
    stock.quantity -= taken
    rest -= taken
    if (taken) lying.push({ ...stock, place: to, quantity: taken })
  }
}
