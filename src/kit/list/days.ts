import { daysAgo, now } from '../dates'
import { refusedDays } from '../report/days'
import type { Panel } from './definition'

/** The days that a list is asked for, from so many days ago until today. The last one may lie ahead. */
export const days = <From extends string, To extends string>(from: From, to: To, since: number): Panel<From | To> => ({
  button: '查询',
  lines: [
    [
      { sets: from, as: 'day', label: '开始日期', title: '请选择日期', start: () => daysAgo(since) },
      '至',
      { sets: to, as: 'day', label: '结束日期', title: '请选择日期', start: () => now() },
    ],
  ],
  refuses: ({ [from]: start, [to]: end }: Record<From | To, string>) => refusedDays({ start, end }, now()),
})
