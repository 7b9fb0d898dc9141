import type { ProductRecord } from '@/business/products/records'
import { roundDecimal, shareOf, subtract, sumOf } from '@/kit/money'
import { photoAddress } from '@/server/session'
import type { Cart, CartLine } from '../records'

/** One piece of a product at its list price, as it is added by a tap or a scan. */
export function pieceOf(product: ProductRecord, colour: Pick<CartLine, 'productColor' | 'updatefClrCode'>): CartLine {
  const price = Number(product.fStdUp) || 0
  return {
    ...product,
    updataFStdUp: price,
    updateActualPrice: price,
    updateAmount: price,
    updataNumber: 1,
    updateDiscount: 100,
    updateRemark: '',
    ...colour,
    customization: '',
    AStatus: false,
    BStatus: false,
    DStatus: false,
    status: [],
    img: photoAddress(product.fPic ?? ''),
    ischecked: false,
    titlechecked: false,
  }
}

type SameLine = (one: CartLine, other: CartLine) => boolean

/** A line that was stored has lost what it didn't have. */
const fieldsOf = (line: CartLine) => Object.values(line).filter((value) => value !== undefined).length

/** Whether two pieces are one line: made in the same way, and the same thing. */
export const isSamePiece: SameLine = (one, other) =>
  fieldsOf(one) === fieldsOf(other) &&
  one.updatefClrCode === other.updatefClrCode &&
  one.DStatus === other.DStatus &&
  one.AStatus === other.AStatus &&
  one.BStatus === other.BStatus &&
  one.customization === other.customization
/** The same for lines that were edited: what was remarked keeps them apart. */
export const isSameLine: SameLine = (one, other) => isSamePiece(one, other) && one.updateRemark === other.updateRemark

export const amountOf = (price: number | string, quantity: number | string) => shareOf(price, quantity, 1)

const together = (known: CartLine, { updataFStdUp, updateActualPrice, updateDiscount, updataNumber }: CartLine) => {
  const quantity = Number(sumOf([known.updataNumber, updataNumber]))
  return {
    ...known,
    updataFStdUp,
    updateActualPrice,
    updateDiscount,
    updataNumber: quantity,
    updateAmount: amountOf(updateActualPrice, quantity),
  }
}

/** Puts a line into a cart: into an equal line of the same product, before its other lines, or before all others. */
export function withLine(cart: Cart, line: CartLine, isSame: SameLine): Cart {
  const group = cart.filter(([first]) => first?.ffgcode === line.ffgcode).at(-1)
  if (!group) return [[line], ...cart]
  const equal = group.filter((known) => isSame(known, line)).at(-1)
  const lines = equal ? group.map((known) => (known === equal ? together(known, line) : known)) : [line, ...group]
  return cart.map((other) => (other === group ? lines : other))
}

/** Takes lines out of a cart, and a group with its last one. */
export const withoutLines = (cart: Cart, gone: ReadonlySet<CartLine | undefined>): Cart =>
  cart
    .map((group) => (group.some((line) => gone.has(line)) ? group.filter((line) => !gone.has(line)) : group))
    .filter(({ length }) => length)

/** What the lines of a cart come to, at list prices and as agreed. */
export function sumsOf(lines: CartLine[]) {
  const listed = roundDecimal(sumOf(lines.map((line) => amountOf(line.updataFStdUp, line.updataNumber))), 2)
  const agreed = roundDecimal(sumOf(lines.map(({ updateAmount }) => updateAmount)), 2)
  return {
    quantity: sumOf(lines.map(({ updataNumber }) => updataNumber)),
    listed,
    agreed,
    rate: Number(listed) ? shareOf(agreed, 100, listed) : '0.00',
    saved: roundDecimal(subtract(listed, agreed), 2),
  }
}

/** One piece more or less; half a piece goes with it. */
export function withQuantity(line: CartLine, step: 1 | -1): CartLine {
  const whole = Math.trunc(line.updataNumber)
  if (step < 0 ? whole <= 1 : whole < 0) return line
  const updataNumber = whole + step
  return { ...line, updataNumber, updateAmount: amountOf(line.updateActualPrice, updataNumber) }
}
