import { roundDecimal } from '../money'
import { numberIn, textOf } from '../values'

/** An amount with so many decimals; what is no number is empty. */
export const amountWith = (value: unknown, places: number) =>
  numberIn(value) === undefined ? '' : roundDecimal(textOf(value), places)

/** From a thousand on the decimals don't matter. */
export const shortAmount = (value: unknown) => amountWith(value, (numberIn(value) ?? 0) < 1000 ? 2 : 0)
