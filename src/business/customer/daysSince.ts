import { getDateTimeByFmt } from '@/kit/dates'

/** Local midnight of a day written as 2024/03/05. */
function midnight(day: string) {
  const [year = 0, month = 1, date = 1] = day.split('/').map(Number)
  return new Date(year, month - 1, date).getTime()
}

/** How many days lie between two, whichever is earlier. Where clocks change, a day is an hour longer or shorter. */
const daysBetween = (one: string, other: string) => Math.round(Math.abs(midnight(one) - midnight(other)) / 86_400_000)

/** How many days ago somebody was last followed up; nothing when they never were. */
export function daysSince(time: string | null, today = new Date()) {
  const day = getDateTimeByFmt(time, 'yyyy/MM/dd')
  return day ? daysBetween([today.getFullYear(), today.getMonth() + 1, today.getDate()].join('/'), day) : undefined
}

/** How long that is, where a ring tells it. */
export const ageOf = (days: number) => (days >= 30 ? 'month' : days >= 15 ? 'fortnight' : days >= 7 ? 'week' : 'fresh')
