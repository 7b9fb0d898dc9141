import { askTotal, spread } from '@/business/order/wholeTotal'
import type { AppWindow } from '@/host/windows'
import type { Cart, CartLine } from '../records'

/** A line of the cart in the words of an order. */
const orderedLine = (line: CartLine) => ({
  FStdUp: line.updataFStdUp,
  FOrderUp: line.updateActualPrice,
  FgDiscount: line.updateDiscount,
  FQty: line.updataNumber,
  famount: line.updateAmount,
  FTJ: line.AStatus,
  FZP: line.BStatus,
})

export function withTotal(cart: Cart, total: number): Cart {
  const lines = cart.flat()
  const priced = spread(lines.map(orderedLine), total, { places: 6 }).lines
  const becomes = new Map(
    priced.map(({ FOrderUp, famount, FgDiscount }, at) => [
      lines[at],
      { updateActualPrice: FOrderUp, updateAmount: famount, updateDiscount: FgDiscount },
    ]),
  )
  return cart.map((group) => group.map((line) => ({ ...line, ...becomes.get(line) })))
}

/** Asks for one total for all goods; nothing where it stays as it is. */
export const askCartTotal = (here: AppWindow, cart: Cart, former: string) =>
  askTotal(here, cart.flat().map(orderedLine), { former })
