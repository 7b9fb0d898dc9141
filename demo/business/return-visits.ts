/*
 * Derives follow-up calls from installed deliveries and finished after-sales cases. Both are
 * brought into one shape, dated a week later, thinned out and sorted with the newest first. The
 * position in that sorted list then decides the answers, the number and the state of each call.
 */
import { type AfterSalesCase, afterSalesCases } from './after-sales.ts'
import { records } from './business.ts'
import { dayCode, daysFrom, dayText, timeText } from './calendar.ts'
import type { Customer } from './customers.ts'
import { type Delivery, deliveries } from './deliveries.ts'
import { type Staff, staff } from './staff.ts'

/** What is asked after a delivery, a repair or a service. */
export const checklist = [
  ...['预约', '礼貌用语', '带鞋套', '摆放到位', '铺地垫'],
  ...['清洁', '送货签单', '扫二维码', '抽烟'],
]

/** A call to hear whether somebody is content. */
export interface ReturnVisit {
  id: string
  kind: '销售回访' | '送装回访' | '售后回访' | '服务回访'
  customer: Customer
  /** The number of the order, delivery, case or service that it is about. */
  about: string
  address: string
  by: Staff
  time: string
  /**
   * Empty unless there was a complaint; then it's the day two weeks after the call.
   */
  next: string
  content: '非常满意' | '满意' | '一般' | '不满意'
  opinion: string
  complaint: string
  openQuestions: string
  wishes: string
  suggestion: string
  remark: string
  /** The points of the checklist that were kept. */
  kept: string[]
  locked: boolean
  finished: boolean
}

const answers: [content: ReturnVisit['content'], opinion: string, complaint: string, wishes: string][] = [
  ['非常满意', '师傅很细心，走之前把地都拖了', '', ''],
  ['满意', '沙发坐感不错', '', '希望送货再准时一点'],
  ['非常满意', '', '', ''],
  ['一般', '柜门要再调一次', '安装时间太长', ''],
  ['不满意', '', '等了三周才补到配件', '配件应该有备货'],
]

/** A week after a delivery, and after a repair. */
export const returnVisits = records<ReturnVisit>('return visits', ({ all, find, today }) => {
  // Deliveries without an order get no call.
  const delivered = all(deliveries)
    .filter(({ order, state }) => order && state === '已安装')
    .map(({ id, customer, agreed }: Delivery) => ({ kind: '送装回访' as const, about: id, customer, after: agreed }))
  const repaired = all(afterSalesCases)
    .filter(({ finished }) => finished)
    .map(({ id, customer, handled }: AfterSalesCase) => ({
      kind: '售后回访' as const,
      about: id,
      customer,
      after: handled,
    }))
  // Every third entry is taken by its place in the joined list, before sorting, and only if its
  // call already lies in the past.
  const due = [...delivered, ...repaired]
    .map((visit) => ({ ...visit, time: daysFrom(new Date(visit.after), 7, 16) }))
    .filter(({ time }, index) => time < today && index % 3 === 0)
    .sort((one, other) => other.time.getTime() - one.time.getTime())
  return due.map(({ kind, about, customer, time }, index): ReturnVisit => {
    const [content, opinion, complaint, wishes] = answers[index % answers.length] as (typeof answers)[number]
    // Numbers count down, so the oldest call ends on 0001. The newest five are still unlocked, and
    // the newest ten unfinished. Of the checklist, 抽烟 is never among the points kept, and every
    // fifth of the others is left out: the first call lacks 预约 and 清洁.
    return {
      id: `HF${dayCode(time)}${String(due.length - index).padStart(4, '0')}`,
      kind,
      customer,
      about,
      address: customer.address,
      by: find(staff, 'CW001') as Staff,
      time: timeText(time),
      next: complaint ? dayText(daysFrom(time, 14)) : '',
      content,
      opinion,
      complaint,
      openQuestions: '',
      wishes,
      suggestion: complaint ? '两周后再回访一次' : '',
      remark: '',
      kept: checklist.filter((_, at) => at < 8 && (index + at) % 5),
      locked: index > 4,
      finished: index > 9,
    }
  })
})
