import { allPriced, amountOf, isSpecial, listedAmountOf, numberOf, soldAmountOf } from '@/business/order/lineSums'
import { askTotal, spread } from '@/business/order/wholeTotal'
import type { AppWindow } from '@/host/windows'
import { roundDouble } from '@/kit/money'
import type { EditedPurchase } from './purchase'

/* What a purchase comes to while it is written. Everything goes by the cost, never by a list price. */

const base = 'fPchsUP'

const withFees = ({ YunFei, OtherFei }: EditedPurchase, goods: number) => ({
  TotalAmount: roundDouble(numberOf(YunFei) + numberOf(OtherFei) + goods),
})

/** More lines, or fewer: the discount stays, for those to come. */
export function withLines(purchase: EditedPurchase): Partial<EditedPurchase> {
  const { lines } = purchase
  const goods = amountOf(lines)
  if (!lines.length) return { ...withFees(purchase, 0), Discount: '100', DisAmount: '0', OrderAmount: '0' }
  return {
    ...withFees(purchase, goods),
    DisAmount: roundDouble(goods),
    OrderAmount: roundDouble(listedAmountOf(lines, base)),
  }
}

/** A line with a price of its own changes what the discount is altogether. */
export function withEditedLine(purchase: EditedPurchase): Partial<EditedPurchase> {
  const sums = withLines(purchase)
  const [discounted, listed] = [Number(sums.DisAmount), Number(sums.OrderAmount)]
  if (!discounted) return { ...sums, Discount: '100' }
  return { ...sums, Discount: listed ? roundDouble((discounted / listed) * 100, 6) : purchase.Discount }
}

/** What follows from a typed discount or fee. */
export function withTyped(purchase: EditedPurchase, key: string): Partial<EditedPurchase> | undefined {
  if (key === 'YunFei' || key === 'OtherFei') return withFees(purchase, amountOf(purchase.lines))
  if (key !== 'Discount') return
  const lines = allPriced(purchase.lines, numberOf(purchase.Discount), base)
  return { lines, ...withFees(purchase, amountOf(lines)), DisAmount: roundDouble(soldAmountOf(lines)) }
}

/** What special lines would cost without their special price: so much is kept for them. */
const specialIn = ({ lines }: EditedPurchase) => listedAmountOf(lines.filter(isSpecial), base)

/** One amount for all goods. */
export function withTotal(purchase: EditedPurchase, total: number): Partial<EditedPurchase> {
  const { lines, percent } = spread(purchase.lines, total, { base, special: specialIn(purchase) })
  return { lines, ...withFees(purchase, total), Discount: roundDouble(percent, 5), DisAmount: String(total) }
}

export async function changeTotal(purchase: EditedPurchase, here: AppWindow) {
  const { lines, DisAmount } = purchase
  const special = specialIn(purchase)
  const total = await askTotal(here, lines, { title: '修改折后金额', former: DisAmount, base, special })
  return total === undefined ? undefined : withTotal(purchase, total)
}
