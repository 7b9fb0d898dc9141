import { records } from './business.ts'
import { claimsOn, type Stock, stockOf } from './stock.ts'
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

/** Whether a month of the warehouses' books is being closed. */
export const monthClosing = records<{ open: boolean }>('month closing', () => [{ open: false }])
