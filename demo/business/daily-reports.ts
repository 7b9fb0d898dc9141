import { records } from './business.ts'
import { daysFrom, dayText } from './calendar.ts'
import { type Staff, sellers } from './staff.ts'
import type { Store } from './stores.ts'

/** One person's report of one day: how many came, and who they were. */
export interface DailyReport {
  id: string
  by: Staff
  store: Store
  day: string
  oldCustomers: number
  opportunities: number
  newCustomers: number
  /** How many of the new ones left a phone number. */
  phones: number
  summary: string
  review: string
  comments: { by: Staff; time: string; text: string }[]
  /** As somebody filled it in, field by field. */
  filled?: Record<string, string>
}

const summaries = [
  '今天周边小区交房，客流比平时多。',
  '两组客户约了周末复看。',
  '沙发区新陈列反响不错。',
  '下雨客流少，整理了客户资料。',
]

export const dailyReports = records<DailyReport>('daily reports', (business, chance) => {
  const selling = sellers(business)
  return Array.from({ length: 420 }, (_, days) => days).flatMap((days) =>
    selling
      .filter((_, index) => days < 30 || index % 3 === days % 3)
      .map((by, index) => {
        const newCustomers = chance.between(1, 5)
        return {
          id: String(days * 10 + index + 1),
          by,
          store: by.store,
          day: dayText(daysFrom(business.today, -days)),
          oldCustomers: chance.between(0, 2),
          opportunities: chance.between(0, 3),
          newCustomers,
          phones: chance.between(0, newCustomers),
          summary: chance.oneOf(summaries),
          review: days > 2 && index % 3 === 0 ? '留电率不错，继续保持。' : '',
          comments: [],
        }
      }),
  )
})
