import { dateOf } from '@/kit/dates'

const slashed = (day: string) => day.replaceAll('-', '/')

/** The Monday of a day's week, which ends with its Sunday: 2026/12/21, as the server of the plans writes days. */
export const mondayOf = (today = new Date()) =>
  slashed(dateOf(new Date(today.getFullYear(), today.getMonth(), today.getDate() - ((today.getDay() + 6) % 7))))

/** A day that somebody has picked, 2026-12-21, in the same way; the one that a list begins with counts for nothing. */
export const pickedDay = (day: string) => (day.includes('-') ? slashed(day) : '')
