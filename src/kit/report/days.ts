import { toast } from '@/host/toast'

/** First and last day of what is asked for, as 2024-03-05. */
export interface Days {
  start: string
  end: string
}

/** Whether days can be asked for; what is wrong with them is said. The last one may lie ahead. */
export function canAsk({ start, end }: Days, today: string) {
  if (start > end) toast('日期筛选，起始时间不能大于结束时间！')
  else if (start > today) toast('日期筛选，起始时间不能大于今天！')
  else return true
  return false
}
