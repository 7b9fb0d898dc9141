/** First and last day of what is asked for, as 2024-03-05. */
export interface Days {
  start: string
  end: string
}

/** Why these days can't be asked for, if they can't. The last one may lie ahead. */
export function refusedDays({ start, end }: Days, today: string) {
  if (start > end) return '日期筛选，起始时间不能大于结束时间！'
  return start > today && '日期筛选，起始时间不能大于今天！'
}
