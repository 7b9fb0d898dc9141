import { shareOf } from '@/kit/money'

/** What was sold and received in a period, in yuan, with the change against the period before as a fraction. */
export interface SalesTotals {
  SumOrderAmount: number
  SumOrderAmountBL: number
  BillCount: number
  BillCountBL: number
  SumPayedAmount: number
  SumPayedAmountBL: number
}

/** Yuan in ten thousands: with two decimals, or none from ten million yuan on. */
export const inTenThousands = (yuan: number | null | undefined) =>
  shareOf(yuan ?? 0, 1, 10_000, (yuan ?? 0) < 10_000_000 ? 2 : 0)

/** A fraction as a whole percentage: 0.125 is 13%. */
export const wholePercent = (fraction: number | null | undefined) => `${shareOf(fraction ?? 0, 100, 1, 0)}%`
