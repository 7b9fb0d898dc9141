import { tenant } from '@/server/request'
import { dayOf } from '../dates'
import type { PeriodSelector } from './period'

/** First and last day of a period, as 2024-05-07. */
export interface DateRange {
  DTimeS: string
  DTimeE: string
}

/** The days of a period as the tenant's server counts them. */
export async function daysOf({ iTabNavDataID, ipageIndex }: PeriodSelector, unwanted?: AbortSignal) {
  const reply = await tenant.post<{ DateStart: string; DateEnd: string }[]>(
    '/Query/GetDayStartEndByTypeAndIndex',
    { DtdType: iTabNavDataID, pageIndex: ipageIndex },
    { unwanted },
  )
  if (!reply.ok) return reply
  const days = reply.data?.[0]
  const range: DateRange | undefined = days && { DTimeS: dayOf(days.DateStart), DTimeE: dayOf(days.DateEnd) }
  return { ...reply, data: range }
}
