import type { CustomerText } from './records'

/** By which calendar a day returns. */
export const calendars = ['公历', '农历']

/** The field that names the calendar of a day. */
const calendarFields: Partial<Record<CustomerText, CustomerText>> = {
  Birthday: 'FBDateType',
  HomeDay: 'FHDateType',
  MerryDay: 'FMDateType',
}
export const calendarOf = (day: CustomerText) => calendarFields[day] ?? 'FBDateType'
