import type { Anniversaries, StaffBirthday } from '../../../src/modules/customer-activities/records.ts'
import type { Business } from '../../business/business.ts'
import { daysFrom, dayText } from '../../business/calendar.ts'
import { customers } from '../../business/customers.ts'
import { staff } from '../../business/staff.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

type Period = 'Today' | 'Tomorrow' | 'Thismonth' | 'Nextmonth'
const periods: Period[] = ['Today', 'Tomorrow', 'Thismonth', 'Nextmonth']

/** Days that return, by what they are called and whom they concern. */
export const endpoints = ({ all, today }: Business): Endpoint[] => {
  const monthIn = (months: number) => dayText(new Date(today.getFullYear(), today.getMonth() + months, 1)).slice(5, 7)
  const starts: Record<Period, string> = {
    Today: dayText(today).slice(5),
    Tomorrow: dayText(daysFrom(today, 1)).slice(5),
    Thismonth: monthIn(0),
    Nextmonth: monthIn(1),
  }
  const within = (period: Period) => (date?: string) => !!date?.slice(5).startsWith(starts[period])
  const counted = (DayType: string, dates: (string | undefined)[]): Anniversaries => ({
    DayType,
    ...(Object.fromEntries(periods.map((period) => [period, dates.filter(within(period)).length])) as Record<
      Period,
      number
    >),
  })

  return [
    post('/query/getcustomerholiday', [], () => {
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
          all(staff).map(({ birthday }) => birthday),
        ),
      ])
    }),
    post(
      '/StaffData/GetStaffDataList',
      ['strQuery', 'pageSize', 'pageIndex', 'strDateType'],
      ({ strQuery, pageSize, pageIndex, strDateType }) => {
        const period = periods[Number(strDateType) - 1]
        if (!period) throw new Misuse(`strDateType is "${strDateType}"`)
        const found = all(staff).filter(({ name, birthday }) => name.includes(strQuery) && within(period)(birthday))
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
