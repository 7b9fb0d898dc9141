import { numberOf } from '@/business/order/lineSums'
import { roundDouble } from '@/kit/money'
import { isTrue } from '@/kit/values'
import { type ChangeForm, newFees } from './change'
import type { ChangeLine } from './line'

/*
 * What a change makes of an order. Sums are kept as they come, in this order, and rounded only where something is written:
 * the office's own program works out the same cents.
 */

/** How a line is priced: specials keep their price, gifts cost nothing, and all others follow the discount. */
type Price = 'ordinary' | 'gift' | 'special'
const priceOf = (isSpecial: unknown, isGift: unknown): Price =>
  isTrue(isSpecial) ? 'special' : isTrue(isGift) ? 'gift' : 'ordinary'
const isOrdinary = ({ fTJ, fZP }: ChangeLine) => priceOf(fTJ, fZP) === 'ordinary'
const wasOrdinary = ({ fTJ3, fZP3 }: ChangeLine) => priceOf(fTJ3, fZP3) === 'ordinary'

/** Lines that come, go, or stand there once as they are and once as they were. */
type Side = 'added' | 'cancelled' | 'after' | 'before'
const signs: [Side, 1 | -1][] = [
  ['added', 1],
  ['cancelled', -1],
  ['after', 1],
  ['before', -1],
]

interface Counted {
  side: Side
  price: Price
  /** At list prices, at what is charged, and at what it costs the business. */
  listed: number
  charged: number
  cost: number
}

const product = (price: unknown, quantity: unknown) => numberOf(price) * numberOf(quantity)

function sidesOf(line: ChangeLine): Counted[] {
  const { fStdUp, fOrderUp, fqty, fQty3, fPchsUP, famount, fAmount3 } = line
  const price = priceOf(line.fTJ, line.fZP)
  const now = { price, listed: product(fStdUp, fqty), cost: price === 'gift' ? product(fPchsUP, fqty) : 0 }
  const charge = (amount: number) => (price === 'gift' ? 0 : amount)
  if (line.fType === '新增') return [{ ...now, side: 'added', charged: charge(product(fqty, fOrderUp)) }]
  if (line.fType === '取消') return [{ ...now, side: 'cancelled', charged: charge(numberOf(famount)) }]
  const former = priceOf(line.fTJ3, line.fZP3)
  const before: Counted = {
    side: 'before',
    price: former,
    listed: former === 'special' ? numberOf(fAmount3) : product(fQty3, fStdUp),
    charged: former === 'gift' ? 0 : numberOf(fAmount3),
    cost: former === 'gift' ? product(fPchsUP, fQty3) : 0,
  }
  return [{ ...now, side: 'after', charged: charge(numberOf(famount)) }, before]
}

type Measure = 'listed' | 'charged' | 'cost'

/** What becomes of an amount of the order once all lines have come, gone or changed. */
function countingOf(lines: ChangeLine[]) {
  const all = lines.flatMap(sidesOf)
  const sum = (side: Side, price: Price, measure: Measure) =>
    all.filter((one) => one.side === side && one.price === price).reduce((total, one) => total + one[measure], 0)
  const moved = (start: unknown, measure: Measure, ...prices: Price[]) =>
    signs.reduce(
      (total, [side, sign]) => prices.reduce((so, price) => so + sign * sum(side, price, measure), total),
      numberOf(start),
    )
  return { sum, moved }
}

/** To six decimals, as far as it has them. */
const percentOf = (part: number, whole: number) => String(whole && Number(roundDouble((part / whole) * 100, 6)))

/** A line's discount follows from its prices; one without a list price has none. */
function withOwnDiscount(line: ChangeLine): ChangeLine {
  const follows = isOrdinary(line) || (line.fType === '修改' && wasOrdinary(line))
  if (!follows) return line
  const fgDiscount = percentOf(numberOf(line.fOrderUp), numberOf(line.fStdUp))
  return { ...line, fgDiscount, FgDiscount: fgDiscount }
}

const feesOf = (form: ChangeForm) => [form.fQAfee, ...newFees.map((name) => form[name])].map(numberOf)

/** The order's total, and by how much it differs, at what the goods are to come to. */
export function totalsAt(form: ChangeForm, real: number = numberOf(form.RealAmountNew)) {
  const total = feesOf(form).reduce((sum, fee) => sum + fee, real)
  return { TotalAmountNew: roundDouble(total), RealAmountDiff: roundDouble(total - numberOf(form.TotalAmount)) }
}

/** Without lines everything is as in the order, but for the fees. */
const restored = (form: ChangeForm): Partial<ChangeForm> => ({
  discountNew: form.discount,
  disAmountNew: form.disAmount,
  RealAmountNew: form.RealAmount,
  OrderAmountNew: form.OrderAmount,
  DisAmountDiff: '0',
  OrderAmountDiff: '0',
  ...totalsAt(form, numberOf(form.RealAmount)),
})

/** What the ordinary goods would come to without a discount, and what gifts cost where that counts against it. */
function discountBase({ summary, ordinaryAmount }: ChangeForm, { moved }: ReturnType<typeof countingOf>) {
  const giftCost = Number(summary.DiscountZPCB) === 1 ? moved(summary.ZPCBAmount, 'cost', 'gift') : 0
  return { listed: moved(ordinaryAmount, 'listed', 'ordinary'), giftCost }
}

/** Works everything out anew from the order and all lines. */
export function recounted(form: ChangeForm): Partial<ChangeForm> {
  if (!form.lines.length) return restored(form)
  const lines = form.lines.map(withOwnDiscount)
  const counting = countingOf(lines)
  const { moved } = counting
  const OrderAmountNew = roundDouble(moved(form.OrderAmount, 'listed', 'ordinary', 'gift', 'special'))
  const disAmountNew = roundDouble(moved(form.disAmount, 'charged', 'ordinary', 'special'))
  const { listed, giftCost } = discountBase(form, counting)
  const charged = moved(numberOf(form.disAmount) - numberOf(form.summary.TJAmount), 'charged', 'ordinary')
  return {
    lines,
    OrderAmountNew,
    disAmountNew,
    RealAmountNew: disAmountNew,
    discountNew: percentOf(charged - giftCost, listed),
    OrderAmountDiff: roundDouble(Number(OrderAmountNew) - numberOf(form.OrderAmount)),
    DisAmountDiff: roundDouble(Number(disAmountNew) - numberOf(form.disAmount)),
    ...totalsAt(form, Number(disAmountNew)),
  }
}

/** New products cost what the order's discount makes of them, and come on top of whatever was agreed. */
export function withProducts(form: ChangeForm, picked: ChangeLine[]): Partial<ChangeForm> {
  const start = form.lines.length ? form : { ...form, ...restored(form) }
  const discount = numberOf(start.discountNew)
  const added = picked.map((line) => {
    const fOrderUp = roundDouble((numberOf(line.fStdUp) * discount) / 100)
    return {
      ...line,
      ...{ fgDiscount: start.discountNew, FgDiscount: start.discountNew, fOrderUp, FOrderUp: fOrderUp },
      famount: roundDouble((numberOf(line.fStdUp) * discount * numberOf(line.fqty)) / 100),
    }
  })
  const sum = (name: 'famount' | 'fStdUp') => added.reduce((total, line) => total + numberOf(line[name]), 0)
  const disAmountNew = roundDouble(numberOf(start.disAmountNew) + sum('famount'))
  const OrderAmountNew = roundDouble(numberOf(start.OrderAmountNew) + sum('fStdUp'))
  return {
    lines: [...form.lines, ...added],
    discountNew: start.discountNew,
    disAmountNew,
    RealAmountNew: disAmountNew,
    OrderAmountNew,
    DisAmountDiff: roundDouble(numberOf(start.DisAmountDiff) + sum('famount')),
    OrderAmountDiff: roundDouble(Number(OrderAmountNew) - numberOf(form.OrderAmount)),
    ...totalsAt(form, Number(disAmountNew)),
  }
}

const atAmount = (form: ChangeForm, amount: number): Partial<ChangeForm> => ({
  DisAmountDiff: roundDouble(amount - numberOf(form.disAmount)),
  ...totalsAt(form, amount),
})

/** One discount for the whole order, special lines and gifts included. */
export function atDiscount(form: ChangeForm, typed: string): Partial<ChangeForm> {
  const amount = (Number(typed) * numberOf(form.OrderAmountNew)) / 100
  const disAmountNew = roundDouble(amount)
  return { discountNew: typed, disAmountNew, RealAmountNew: disAmountNew, ...atAmount(form, amount) }
}

/**
 * One amount for all goods. With lines, the added and changed ones bear what that takes, at one discount, and the last of
 * them takes what rounding leaves. Nothing where they would have to cost less than nothing, or have no list price.
 */
export function atRealAmount(form: ChangeForm, typed: string): Partial<ChangeForm> | undefined {
  const value = Number(typed)
  const { summary } = form
  const lines = form.lines.map(withOwnDiscount)
  const counting = countingOf(lines)
  const { listed, giftCost } = discountBase(form, counting)
  const whole = lines.length
    ? listed
    : numberOf(summary.AllOrderAmount) - numberOf(summary.TJAmount) - numberOf(summary.ZPAmount)
  const special = counting.moved(summary.TJAmount, 'charged', 'special')
  const spread = lines.length ? spreadOver(form, lines, value) : lines
  if (!spread || value - special < 0) return
  return {
    lines: spread,
    discountNew: percentOf(value - special - giftCost, whole),
    disAmountNew: String(value),
    RealAmountNew: String(value),
    ...atAmount(form, value),
  }
}

const stays = (line: ChangeLine) => line.fType === '取消' || !isOrdinary(line)
/** By how much a line moves what the goods come to. */
const movedBy = ({ fType, famount, fAmount3 }: ChangeLine) =>
  fType === '取消' ? -numberOf(famount) : numberOf(famount) - (fType === '修改' ? numberOf(fAmount3) : 0)

function spreadOver({ disAmount }: ChangeForm, lines: ChangeLine[], value: number): ChangeLine[] | undefined {
  const { sum } = countingOf(lines)
  const target = value - numberOf(disAmount)
  const moves = Number(roundDouble(lines.reduce((total, line) => total + movedBy(line), 0)))
  const charged = target - moves + sum('added', 'ordinary', 'charged') + sum('after', 'ordinary', 'charged')
  const listed = sum('added', 'ordinary', 'listed') + sum('after', 'ordinary', 'listed')
  if (!listed || charged < 0) return
  const percent = percentOf(charged, listed)
  const priced = lines.map((line) => {
    if (stays(line)) return line
    const fOrderUp = roundDouble((numberOf(line.fStdUp) * Number(percent)) / 100)
    const famount = roundDouble(Number(fOrderUp) * numberOf(line.fqty))
    return { ...line, fgDiscount: percent, FgDiscount: percent, fOrderUp, FOrderUp: fOrderUp, famount }
  })
  const reached = priced.reduce((total, line) => total + movedBy(line), 0)
  const last = priced.map((line) => !stays(line) && numberOf(line.fqty) !== 0).lastIndexOf(true)
  const balancing = priced[last]
  if (!balancing || reached === target) return priced
  const famount = roundDouble(numberOf(balancing.famount) - (reached - target))
  const fOrderUp = roundDouble(Number(famount) / numberOf(balancing.fqty))
  const fgDiscount = percentOf(Number(fOrderUp), numberOf(balancing.fStdUp))
  priced[last] = { ...balancing, famount, fOrderUp, FOrderUp: fOrderUp, fgDiscount, FgDiscount: fgDiscount }
  return priced
}
