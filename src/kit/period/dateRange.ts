import { computed, watch } from 'vue'
import { toast } from '@/host/toast'
import { useAnswer } from '@/kit/answer'
import { tenant } from '@/server/request'
import { dayOf } from '../dates'
import type { PeriodSelector } from './period'

/** First and last day of a period, as 2024-05-07. */
export interface DateRange {
  DTimeS: string
  DTimeE: string
}

/** The days of a period as the tenant's server counts them; nothing until it has told those of the latest one. */
export function useDateRange(period: () => PeriodSelector) {
  const { answer, late, trouble, again } = useAnswer(
    (unwanted) => {
      const { iTabNavDataID, ipageIndex } = period()
      return tenant.post<{ DateStart: string; DateEnd: string }[]>(
        '/Query/GetDayStartEndByTypeAndIndex',
        { DtdType: iTabNavDataID, pageIndex: ipageIndex },
        { unwanted },
      )
    },
    (reply) => {
      if (reply.failure) toast('网络异常1！')
    },
  )
  const range = computed((): DateRange | undefined => {
    const days = late.value ? undefined : answer.value?.[0]
    return days && { DTimeS: dayOf(days.DateStart), DTimeE: dayOf(days.DateEnd) }
  })

  /** Waits for the days, and asks once more if they got lost; nothing when none come. */
  async function known() {
    if (trouble.value) again()
    await new Promise<void>((done) => {
      const stop = watch(
        [late, trouble],
        () => {
          if (late.value && !trouble.value) return
          done()
          queueMicrotask(() => stop())
        },
        { immediate: true, flush: 'post' },
      )
    })
    return range.value
  }
  return { range, known }
}
