/*
 * Makes the sellers' daily reports for 420 days back from today. Most figures are drawn by chance,
 * but for recent days in stores with cameras they are counted from the recorded visits, so that
 * reports and visits agree. The counts are gathered once, under a key of staff code and day, and
 * each report then looks up its own.
 */
import { type Business, records } from './business.ts'
import { daysFrom, dayText } from './calendar.ts'
import { customerVisits, watchedDays } from './faces.ts'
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

type Received = Pick<DailyReport, 'oldCustomers' | 'opportunities' | 'newCustomers' | 'phones'>

/** Whom people have received in stores with cameras, by person and day: their reports tell of the same visitors. */
function receivedBefore(cameras: Business) {
  const received = new Map<string, Received>()
  for (const { face, visit, marking } of customerVisits(cameras)) {
    const day = dayText(visit.time)
    const selling = sellers(cameras).filter(({ store }) => store === visit.store)
    // A visit that nobody marked goes to one of the store's sellers by its number, so the same
    // visit lands with the same person each time.
    const by = marking?.by ?? selling[visit.id % selling.length]
    const who = `${by?.id} ${day}`
    const so = received.get(who) ?? { oldCustomers: 0, opportunities: 0, newCustomers: 0, phones: 0 }
    // With a known customer, the day they first came decides. Otherwise only the last visit in the
    // face's list counts as new.
    const isNew = marking?.customer ? marking.customer.firstCame.startsWith(day) : visit === face.visits.at(-1)
    // The mark OLD goes before the test for new, so each visit raises just one of the three
    // visitor counts. Phones are counted among the new ones and can't exceed them.
    if (marking?.said.UserType === 'OLD') so.oldCustomers++
    else if (!isNew) so.opportunities++
    else {
      so.newCustomers++
      if (marking?.said.CustMob) so.phones++
    }
    received.set(who, so)
  }
  return received
}

export const dailyReports = records<DailyReport>('daily reports', (business, chance) => {
  const selling = sellers(business)
  // Counted before the loop, so the visits are walked once and not for every report.
  const received = receivedBefore(business)
  // Day 0 is today. On watched days every seller reports; before that, each reports every third
  // day, in turn.
  return Array.from({ length: 420 }, (_, days) => days).flatMap((days) =>
    selling
      .filter((_, index) => days < watchedDays || index % 3 === days % 3)
      .map((by, index) => {
        // Drawn first because it is the upper limit for phones.
        const newCustomers = chance.between(1, 5)
        const day = dayText(daysFrom(business.today, -days))
        const isWatched = by.store.camera && days < watchedDays
        // A watched day without visitors must show zeros; otherwise the drawn figures would stay.
        const none = { oldCustomers: 0, opportunities: 0, newCustomers: 0, phones: 0 }
        return {
          id: String(days * 10 + index + 1),
          by,
          store: by.store,
          day,
          oldCustomers: chance.between(0, 2),
          opportunities: chance.between(0, 3),
          newCustomers,
          phones: chance.between(0, newCustomers),
          ...(isWatched && (received.get(`${by.id} ${day}`) ?? none)),
          summary: chance.oneOf(summaries),
          review: days > 2 && index % 3 === 0 ? '留电率不错，继续保持。' : '',
          comments: [],
        }
      }),
  )
})
