import type { CustomerText } from './records'

/** By which calendar a day returns. */
export const solar = '公历'
export const lunar = '农历'

/** The field that names the calendar of a day. */
const calendars = { Birthday: 'FBDateType', HomeDay: 'FHDateType', MerryDay: 'FMDateType' } as const
export const calendarFields = Object.values(calendars)
export const calendarOf = (day: CustomerText) => calendars[day as keyof typeof calendars]
