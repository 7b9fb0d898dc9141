import { roundDouble } from '@/kit/money'
import { newCustomers, orders, receptions } from './counts'
import type { CountKey, DailyReport } from './records'

export type Counts = Record<CountKey, string>

/** What is worked out from the counts while they are typed. */
export interface Sums {
  fRealNewCustQty: string
  TotalNumberReception: string
  RetentionRate: string
  TotalNumberBilling: string
  CloseRate: string
}

/** New customers by where they came from. */
const sources = newCustomers.counts.map(({ key }) => key).filter((key) => !/^fReal/.test(key))
const sumOf = (counts: Counts, keys: CountKey[]) => keys.reduce((sum, key) => sum + Number(counts[key]), 0)
const keysOf = ({ counts }: typeof receptions) => counts.map(({ key }) => key)

/** In percent; 0 where there is nothing to divide by. */
const rate = (part: number, whole: number, places: number) => (whole ? roundDouble((part * 100) / whole, places) : '0')

/** Groups that the tenant hides count as well. */
export function sumsOf(counts: Counts): Sums {
  const fresh = sumOf(counts, sources)
  const received = fresh + sumOf(counts, keysOf(receptions))
  const ordered = sumOf(counts, keysOf(orders))
  return {
    fRealNewCustQty: String(fresh),
    TotalNumberReception: String(received),
    RetentionRate: rate(Number(counts.fRealRemainMob), fresh, 1),
    TotalNumberBilling: String(ordered),
    CloseRate: rate(ordered, received, 1),
  }
}

/** How many new customers left a phone number, as a stored report tells it. */
export const retentionRate = ({ FRealRemainMob, FRealNewCustQty }: Partial<DailyReport>) =>
  rate(Number(FRealRemainMob), Number(FRealNewCustQty), 0)

export const closeRate = ({ CloseRate }: Partial<DailyReport>) => (CloseRate ? roundDouble(Number(CloseRate), 1) : '0')
