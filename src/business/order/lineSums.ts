import { roundDouble } from '@/kit/money'
import { isTrue } from '@/kit/values'

/*
 * What the lines of an order or a purchase come to. A line's amount is worked out once, from the exact price, and from
 * then on shown, summed and sent as it is.
 */

/** The price that a discount is taken from: the list price in an order, the cost in a purchase. */
export type BasePrice = 'FStdUp' | 'fPchsUP'
export type PricedLine = Partial<Record<BasePrice | 'FQty' | 'famount' | 'FTJ' | 'FZP', unknown>>

/** What isn't filled in counts as 0. */
export const numberOf = (value: unknown) => Number(value) || 0
export const isSpecial = ({ FTJ }: PricedLine) => isTrue(FTJ)
/** Neither at a special price nor a gift: its price follows the discount of the document. */
export const isOrdinary = (line: PricedLine) => !isSpecial(line) && !isTrue(line.FZP)

export const amountOf = (lines: PricedLine[]) => lines.reduce((sum, { famount }) => sum + numberOf(famount), 0)
/** What gifts come to is owed, but no part of the goods' amount. */
export const soldAmountOf = (lines: PricedLine[]) =>
  amountOf(lines.filter((line) => isOrdinary(line) || isSpecial(line)))
/** What they would come to without any discount. */
export const listedAmountOf = (lines: PricedLine[], base: BasePrice = 'FStdUp') =>
  lines.reduce((sum, line) => sum + numberOf(line[base]) * numberOf(line.FQty), 0)

/** A line at so much percent of its price. */
export function priced<L extends PricedLine>(line: L, percent: number, base: BasePrice = 'FStdUp') {
  const whole = numberOf(line[base]) * percent
  return {
    ...line,
    FgDiscount: roundDouble(percent, 6),
    FOrderUp: roundDouble(whole / 100),
    famount: roundDouble((whole * numberOf(line.FQty)) / 100),
  }
}

/** Another discount prices all ordinary lines anew. */
export const allPriced = <L extends PricedLine>(lines: L[], percent: number, base?: BasePrice): L[] =>
  lines.map((line) => (isOrdinary(line) ? priced(line, percent, base) : line))
