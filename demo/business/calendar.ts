const two = (value: number) => String(value).padStart(2, '0')

/** 2026-06-18 */
export const dayText = (date: Date) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`

/** 2026-06-18T09:41:00, as the servers write a point in time. */
export const timeText = (date: Date) =>
  `${dayText(date)}T${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`

/** A day as forms send it, 2026-6-18, at the time of day that it is now. */
export function timeOn(day: string, now: Date): string {
  const [year = 0, month = 0, date = 0] = day.slice(0, 10).split('-').map(Number)
  return timeText(new Date(year, month - 1, date, now.getHours(), now.getMinutes(), now.getSeconds()))
}

/** A day as forms send it, for something that has its time of day already: that stays as long as the day does. */
export function stillOn(sent: string, time: string): string {
  const day = sent
    .slice(0, 10)
    .split('-')
    .map((part) => part.padStart(2, '0'))
    .join('-')
  return day && (time.startsWith(day) ? time : `${day}T00:00:00`)
}

/** 260618, the part of a document's number that tells its day. */
export const dayCode = (date: Date) => dayText(date).replaceAll('-', '').slice(2)

/** A point in time so many days away, at a time of day in hours: 9.5 is half past nine. */
export const daysFrom = (date: Date, days: number, hour = 0) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days, 0, Math.round(hour * 60))

/**
 * A point in time so many days ago, at a time of day. Of today only a part is over: what is to happen in its twelve hours of
 * business has happened since it began, one after the other, whatever the clock says.
 */
export function daysBefore(now: Date, days: number, hour: number): Date {
  if (days > 0) return daysFrom(now, -days, hour)
  const time = now.getHours() + now.getMinutes() / 60
  const opening = Math.min(9, time * 0.9)
  const part = Math.min(Math.max((hour - 9) / 12, 0), 1)
  return new Date(
    now.getFullYear(),
    now.getMonth(),
    now.getDate(),
    0,
    Math.floor((opening + (time - opening) * part) * 60),
  )
}

export interface Period {
  /** First and last day, 2026-06-18. */
  start: string
  end: string
}

export const within = (time: string, { start, end }: Period) => time.slice(0, 10) >= start && time.slice(0, 10) <= end

/** Kind 1 day, 2 week from Monday, 3 month, 4 year; index 0 holds today, -1 is the one before. */
export function period(today: Date, kind: string, index: number): Period {
  const year = today.getFullYear()
  const month = today.getMonth()
  const monday = today.getDate() - ((today.getDay() + 6) % 7)
  const bounds: Record<string, [Date, Date]> = {
    1: [daysFrom(today, index), daysFrom(today, index)],
    2: [new Date(year, month, monday + 7 * index), new Date(year, month, monday + 7 * index + 6)],
    3: [new Date(year, month + index, 1), new Date(year, month + index + 1, 0)],
    4: [new Date(year + index, 0, 1), new Date(year + index, 11, 31)],
  }
  const found = bounds[kind]
  if (!found) throw new RangeError(`there is no period of kind "${kind}"`)
  return { start: dayText(found[0]), end: dayText(found[1]) }
}
