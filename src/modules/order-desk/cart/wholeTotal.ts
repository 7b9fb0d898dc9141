import { roundDecimal, shareOf, subtract, sumOf } from '@/kit/money'
import type { Cart, CartLine } from '../records'
import { amountOf } from './lines'

const isSpecial = ({ AStatus }: CartLine) => AStatus
const isOrdinary = ({ AStatus, BStatus }: CartLine) => !AStatus && !BStatus
const listed = (lines: CartLine[]) => sumOf(lines.map((line) => amountOf(line.updataFStdUp, line.updataNumber)))

/** Why a cart can't be set to one total, if it can't. */
export function whyFixed(cart: Cart): string | undefined {
  const lines = cart.flat()
  const ordinary = lines.filter(isOrdinary)
  if (!lines.length) return '购物车空空如也,不能修改'
  if (!ordinary.length) return '产品都是赠品或特价,不能统一修改'
  const free = ordinary.filter(({ updataFStdUp }) => !Number(updataFStdUp))
  if (free.length && (ordinary.length === lines.length || free.length === ordinary.length))
    return '售价为0的产品,价格是不会发生变化'
}

/** Why an amount can't be the total, if it can't. */
export function whyRefused(cart: Cart, total: string): string | undefined {
  const value = Number(total)
  if (value < Number(listed(cart.flat().filter(isSpecial)))) return '修改总金额不能小于特价金额'
  if (value > 1_000_000_000) return '总金额不能大于1000000000'
}

/**
 * Spreads a total over the ordinary lines, at one rate. The last of them takes what rounding leaves, so that its price
 * and quantity needn't come to its amount: the amount counts.
 */
export function spread(cart: Cart, total: string): Cart {
  const lines = cart.flat()
  const special = listed(lines.filter(isSpecial))
  const ordinary = listed(lines.filter(isOrdinary))
  const rate = Number(ordinary) ? shareOf(subtract(total, special), 100, ordinary, 6) : '100.000000'
  const changes = (line: CartLine) => isOrdinary(line) && Number(line.updataFStdUp) !== 0
  const last = lines.findLast(changes)

  const atRate = (line: CartLine): CartLine => ({
    ...line,
    updateDiscount: rate,
    updateAmount: shareOf(shareOf(line.updataFStdUp, line.updataNumber, 1, 6), rate, 100),
    updateActualPrice: shareOf(line.updataFStdUp, rate, 100),
  })
  const amounts = lines.filter(changes).map((line) => atRate(line).updateAmount)
  const rest = subtract(total, sumOf([...amounts, special]))

  function withRest(line: CartLine): CartLine {
    const updateAmount = roundDecimal(sumOf([line.updateAmount, rest]), 2)
    const updateActualPrice = shareOf(updateAmount, 1, line.updataNumber)
    return {
      ...line,
      updateAmount,
      updateActualPrice,
      updateDiscount: shareOf(updateActualPrice, 100, line.updataFStdUp, 6),
    }
  }
  return cart.map((group) =>
    group.map((line) => {
      if (!changes(line)) return line
      return line === last && Number(rest) ? withRest(atRate(line)) : atRate(line)
    }),
  )
}
