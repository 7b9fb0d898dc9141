import { textOf } from './values'

const two = (n: number) => String(n).padStart(2, '0')
/** A day, as 2024-03-05. */
export const dateOf = (day: Date) => `${day.getFullYear()}-${two(day.getMonth() + 1)}-${two(day.getDate())}`
const clockOf = (time: Date) => `${two(time.getHours())}:${two(time.getMinutes())}:${two(time.getSeconds())}`

/** Today, as 2024-03-05. */
export const now = () => dateOf(new Date())

/** The day that lies so many days back. */
export function daysAgo(days: number) {
  const today = new Date()
  return dateOf(new Date(today.getFullYear(), today.getMonth(), today.getDate() - days))
}

/** The same day of the month before, or its last one where it has no such day. */
export function monthAgo(today = new Date()) {
  const last = new Date(today.getFullYear(), today.getMonth(), 0)
  return dateOf(new Date(last.getFullYear(), last.getMonth(), Math.min(today.getDate(), last.getDate())))
}

/** This moment, as 2024-03-05 08:07:09. */
export const nowtime = () => `${now()} ${clockOf(new Date())}`

/** The time of day with a blank before it, ready to follow a date. */
export const hs = () => ` ${clockOf(new Date()).slice(0, 5)}`

/** Today without leading zeros, as 2024-3-5: many forms begin with it, and servers and phones keep days in this spelling. */
export function dayKey(day = new Date()) {
  return [day.getFullYear(), day.getMonth() + 1, day.getDate()].join('-')
}

/** The day that lies n days before the Monday after this week's Sunday. Weeks begin on Sunday. */
function weekDay(n: number) {
  const today = new Date()
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() - today.getDay() + 1 - n)
}
export const getTimes = (n: number) => dateOf(weekDay(n))
export const getTime = (n: number) => two(weekDay(n).getDate())

/** Seconds since 1970, as local date and time with two blanks between. */
export function timeStamp2String(seconds: number | string) {
  const time = new Date(Number(seconds) * 1000)
  return `${dateOf(time)}  ${clockOf(time)}`
}

/**
 * A server's date in the form asked for, built from yyyy, MM, dd, hh (24 hours) and mm. Servers write 2024-03-05 or
 * 2024/3/5, with a time behind a blank or a T. What can't be read gives an empty text.
 */
export function getDateTimeByFmt(value: string | null | undefined, format = 'yyyy-MM-dd hh:mm') {
  const read = /^\s*(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:[T\s]+(\d{1,2}):(\d{1,2}))?/.exec(value ?? '')
  if (!read) return ''
  const [, yyyy = '', MM = '', dd = '', hh = '', mm = ''] = read.map((part) => (part ?? '').padStart(2, '0'))
  const parts: Record<string, string> = { yyyy, MM, dd, hh, mm }
  return format.replace(/yyyy|MM|dd|hh|mm/g, (token) => parts[token] ?? token)
}

/** A server's day as it was written down: with the time, where somebody gave one. */
export const givenTime = (value: string | null | undefined) => getDateTimeByFmt(value).replace(/ 00:00$/, '')

/** The day of a server's date, as 2024-03-05. */
export const dayOf = (value: unknown) => getDateTimeByFmt(textOf(value), 'yyyy-MM-dd')
