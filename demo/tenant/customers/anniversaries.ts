/*
 * Finds whose birthdays and other yearly days fall today, tomorrow, this month or next month. One
 * endpoint counts them by sort of day, the other lists the colleagues whose birthday falls in a
 * chosen period. Both rest on the same test, which ignores the year.
 */
import type { Anniversaries, StaffBirthday } from '../../../src/modules/customer-activities/records.ts'
import type { Business } from '../../business/business.ts'
import { daysFrom, dayText } from '../../business/calendar.ts'
import { customers } from '../../business/customers.ts'
import { colleagues } from '../../business/staff.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

type Period = 'Today' | 'Tomorrow' | 'Thismonth' | 'Nextmonth'
/**
 * The order is a contract: returnsIn turns the app's number into an index into this list.
 */
const periods: Period[] = ['Today', 'Tomorrow', 'Thismonth', 'Nextmonth']

/**
 * Compares text from the month onwards: a full month and day for the two single days, the month
 * alone for the others. On 2024-12-31, Tomorrow is "01-01" and Nextmonth is "01", so 1990-01-01
 * matches both. A missing date matches nothing.
 */
const within = ({ today }: Pick<Business, 'today'>, period: Period) => {
  // Counting from the first of the month keeps 31 January plus one month from spilling into March.
  const monthIn = (months: number) => dayText(new Date(today.getFullYear(), today.getMonth() + months, 1)).slice(5, 7)
  const starts: Record<Period, string> = {
    Today: dayText(today).slice(5),
    Tomorrow: dayText(daysFrom(today, 1)).slice(5),
    Thismonth: monthIn(0),
    Nextmonth: monthIn(1),
  }
  return (date?: string) => !!date?.slice(5).startsWith(starts[period])
}

/** Whether a day returns in a period, which the app counts from 1. */
export function returnsIn(business: Pick<Business, 'today'>, number: string) {
  // An empty number means 1, today, and "3" gives Thismonth. "0", "5" or a word finds no period
  // and throws.
  const period = periods[Number(number || 1) - 1]
  if (!period) throw new Misuse(`there is no period ${number}`)
  return within(business, period)
}

/** Days that return, by what they are called and whom they concern. */
export const endpoints = (business: Business): Endpoint[] => {
  const { all } = business
  const counted = (DayType: string, dates: (string | undefined)[]): Anniversaries => ({
    DayType,
    ...(Object.fromEntries(periods.map((period) => [period, dates.filter(within(business, period)).length])) as Record<
      Period,
      number
    >),
  })

  return [
    post('/query/getcustomerholiday', [], () => {
      // Opportunities and designers are left out of the three customer counts.
      const buyers = all(customers).filter(({ kind }) => kind === 'buyer')
      return ok([
        counted(
          '生日',
          buyers.map(({ birthday }) => birthday?.date),
        ),
        counted(
          '乔迁日',
          buyers.map(({ movedIn }) => movedIn?.date),
        ),
        counted(
          '结婚纪念日',
          buyers.map(({ wedding }) => wedding?.date),
        ),
        counted(
          '员工',
          colleagues(business).map(({ birthday }) => birthday),
        ),
      ])
    }),
    post(
      '/StaffData/GetStaffDataList',
      ['strQuery', 'pageSize', 'pageIndex', 'strDateType'],
      ({ strQuery, pageSize, pageIndex, strDateType }) => {
        const returns = returnsIn(business, strDateType)
        // An empty query matches every name. The total below is taken before the page is cut, so
        // it covers all matches.
        const found = colleagues(business).filter(({ name, birthday }) => name.includes(strQuery) && returns(birthday))
        const list = pageOf(found, pageIndex, pageSize).map(
          ({ name, phone, store, birthday }): StaffBirthday => ({
            staffName: name,
            StaffTel: phone,
            comname: store.name,
            IdAddress: `深圳市${store.district}`,
            brithday: `${birthday}T00:00:00`,
            DateType: '公历',
          }),
        )
        return ok({ list, total: found.length })
      },
    ),
  ]
}
