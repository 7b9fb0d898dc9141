import { type Business, records } from './business.ts'
import { type Claim, claimsOn, type Stock, stockOf } from './stock.ts'
import type { MadeFor } from './stock-papers.ts'

/** Goods that somebody holds for a line of an order. */
export interface Reservation {
  stock: Omit<Stock, 'quantity'>
  heldFor: MadeFor
  quantity: number
}

export const reservations = records<Reservation>('reservations', (business) =>
  claimsOn(business, stockOf(business)).flatMap(({ stock, quantity, heldFor }) =>
    heldFor ? { stock, quantity, heldFor } : [],
  ),
)

export const isSameStock = (stock: Omit<Stock, 'quantity'>, other: Omit<Stock, 'quantity'>) =>
  stock.warehouse === other.warehouse &&
  stock.product === other.product &&
  stock.colour === other.colour &&
  stock.place === other.place &&
  stock.batch === other.batch

/** Who claims what of the goods that lie somewhere: documents that are about to take them, and whoever holds them. */
export const claimed = (business: Pick<Business, 'all'>, lying: Stock[]): Claim[] => [
  ...claimsOn(business, lying).filter(({ heldFor }) => !heldFor),
  ...business.all(reservations).flatMap(({ stock: held, ...claim }) => {
    const stock = lying.find((one) => isSameStock(one, held) && one.madeFor?.line === held.madeFor?.line)
    return stock ? [{ ...claim, stock }] : []
  }),
]
