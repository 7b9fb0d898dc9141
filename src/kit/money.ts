import { textOf } from './values'

/** A decimal as it is written: so many units, each a tenth, a hundredth… of one. */
interface Decimal {
  units: bigint
  places: number
}

/** What isn't a number counts as 0. */
function read(value: number | string): Decimal {
  const text = String(value).trim()
  const plain = /e/i.test(text) ? Number(text).toFixed(20) : text
  const [, sign = '', whole = '', fraction = ''] = /^([-+]?)(\d*)\.?(\d*)$/.exec(plain) ?? []
  const units = BigInt(`0${whole}${fraction}`)
  return { units: sign === '-' ? -units : units, places: fraction.length }
}

function write(units: bigint, places: number): string {
  const digits = amountOf(units)
    .toString()
    .padStart(places + 1, '0')
  const cut = digits.length - places
  return (units < 0n ? '-' : '') + digits.slice(0, cut) + (places ? `.${digits.slice(cut)}` : '')
}

const amountOf = (units: bigint) => (units < 0n ? -units : units)
const tenTo = (places: number) => 10n ** BigInt(places)

/** A quotient rounded to a whole number; a tie goes away from zero. */
function divide(units: bigint, by: bigint): bigint {
  const rounded = (2n * amountOf(units) + amountOf(by)) / (2n * amountOf(by))
  return units < 0n === by < 0n ? rounded : -rounded
}

/**
 * Rounds the decimal number that is written, not the binary fraction that a computer keeps of it: 1.005 becomes 1.01.
 * A tie goes away from zero. What isn't a number counts as 0.
 */
export function roundDecimal(value: number | string, places: number): string {
  const exact = read(value)
  return write(divide(exact.units * tenTo(places), tenTo(exact.places)), places)
}

/** A figure as it's read. Servers that divide send all decimals that there are: 1.3569047619047619 is 1.36. */
export const readable = (value: unknown) => textOf(value).replace(/\d+\.\d{5,}/, (figure) => roundDecimal(figure, 2))

/** An amount × part ÷ whole, exact until it is rounded once: 100 × 1 ÷ 3 is 33.33. The whole can't be 0. */
export function shareOf(amount: number | string, part: number | string, whole: number | string, places = 2): string {
  const [of, by, to] = [read(amount), read(part), read(whole)] as const
  const dividend = of.units * by.units * tenTo(to.places + places)
  return write(divide(dividend, to.units * tenTo(of.places + by.places)), places)
}

/**
 * Rounds the number as a computer keeps it, as the tenant's own programs do: 0.125 becomes 0.13, but 1.005 becomes
 * 1.00, since it is kept a little smaller. What was added or multiplied before, and in which order, decides the cent.
 */
export function roundDouble(value: number, places = 2): string {
  const text = value.toFixed(places)
  return Number(text) === 0 ? text.replace('-', '') : text
}

function total(amounts: Decimal[]): string {
  const places = Math.max(0, ...amounts.map((amount) => amount.places))
  const units = amounts.reduce((sum, amount) => sum + amount.units * tenTo(places - amount.places), 0n)
  const text = write(units, places)
  return places ? text.replace(/\.?0+$/, '') : text
}

/** The exact sum of written decimals, without trailing zeros: 0.1 and 0.2 are 0.3. */
export const sumOf = (amounts: (number | string)[]) => total(amounts.map(read))

/** Their exact difference, in the same way: 0.3 less 0.1 is 0.2. */
export function subtract(from: number | string, amount: number | string): string {
  const { units, places } = read(amount)
  return total([read(from), { units: -units, places }])
}

/** A value from the server with as many decimals as the screen shows. */
export const toFiexds = (value: number | string | null | undefined, places: number | string) =>
  roundDecimal(value ?? 0, Number.parseInt(String(places), 10))

/** The cents of a written price, to be shown apart. */
export const subStr = (value: string, length: number | string) => {
  const start = value.indexOf('.') + 1
  return value.slice(start, start + Number.parseInt(String(length), 10))
}
