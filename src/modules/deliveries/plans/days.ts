import { dateOf } from '@/kit/dates'

/** A day as the server of the plans writes it: 2026/12/21. */
export const slashed = (day: string) => day.replaceAll('-', '/')

/** The Monday of a day's week, which ends with its Sunday. */
export const mondayOf = (today = new Date()) =>
  slashed(dateOf(new Date(today.getFullYear(), today.getMonth(), today.getDate() - ((today.getDay() + 6) % 7))))
