import { shareOf } from '@/kit/money'

/** Visitors of a period, as the daily reports count them. */
export interface DailyTotals {
  OldCustQty?: number
  PreCustQty?: number
  NewCustQty?: number
  TotalQty?: number
  /** Those who left a phone number. */
  MobCustQty?: number
}

/** How many of the new customers left a phone number. */
export const phoneRate = ({ MobCustQty, NewCustQty }: DailyTotals) =>
  `${MobCustQty && NewCustQty && Number(NewCustQty) ? shareOf(100, MobCustQty, NewCustQty) : '0.00'} %`
