import { roundDecimal, shareOf, subtract } from '@/kit/money'
import { amountOf } from '../cart/lines'

/** The prices of a line as they are typed, and what they come to. */
export interface Prices {
  list: string
  deal: string
  /** In percent of the list price. */
  rate: string
  quantity: string
  amount: string
}
export type PriceKey = 'list' | 'deal' | 'rate' | 'quantity'

const isNothing = (value: string) => !Number(value)
const withAmount = (prices: Omit<Prices, 'amount'>): Prices => ({
  ...prices,
  amount: amountOf(prices.deal, prices.quantity),
})

/** What follows when one of them changes, with each key that is typed. */
const rules: Record<PriceKey, (prices: Prices) => Prices> = {
  list: (prices) =>
    isNothing(prices.list)
      ? { ...prices, deal: '0', rate: '0.00', amount: '0.00' }
      : withAmount({ ...prices, deal: prices.list, rate: '100' }),
  deal: (prices) =>
    withAmount({ ...prices, rate: isNothing(prices.list) ? '0.00' : shareOf(prices.deal, 100, prices.list) }),
  rate: (prices) =>
    isNothing(prices.list) || isNothing(prices.rate)
      ? { ...prices, deal: '0', rate: isNothing(prices.list) ? '0.00' : prices.rate, amount: '0.00' }
      : withAmount({ ...prices, deal: shareOf(prices.list, prices.rate, 100) }),
  quantity: (prices) => withAmount({ ...prices, quantity: Number(prices.quantity) > 0 ? prices.quantity : '1' }),
}

export const priced = (prices: Prices, key: PriceKey, value: string | number): Prices =>
  rules[key]({ ...prices, [key]: String(value) })

/**
 * Prices as a line brings them: one that costs nothing has no discount to show. An amount that was agreed for all its
 * pieces stays until a price changes: it differs from the price of each by what rounding left.
 */
export function loadedPrices(brought: Omit<Prices, 'amount'>, agreed = ''): Prices {
  const free = isNothing(brought.list) || isNothing(brought.deal)
  const prices = withAmount({ ...brought, ...(free && { rate: '0.00' }) })
  const rest = Math.abs(Number(subtract(agreed, prices.amount)))
  return agreed && rest <= (Number(prices.quantity) + 1) / 200 ? { ...prices, amount: roundDecimal(agreed, 2) } : prices
}

/** What is special about a line. */
export interface Flags {
  made: boolean
  special: boolean
  gift: boolean
}

/** Which prices the flags of a line lock. */
export function locksOf({ made, special, gift }: Flags): Record<'list' | 'deal' | 'rate', boolean> {
  if (made) return { list: false, deal: false, rate: special || gift }
  if (special) return { list: false, deal: true, rate: true }
  return { list: true, deal: gift, rate: gift }
}

/** Why a line can't be kept so, if it can't. */
export function whyNot({ made, special, gift }: Flags, { rate, deal }: Prices, madeTo: string): string | undefined {
  if (!made) return
  if (!madeTo.trim()) return '请输入定制内容'
  if (special && Number(rate) !== 100) return '特价产品折价必须等于售价'
  if (gift && Number(deal) !== 0) return '赠品折价必须为零'
}
