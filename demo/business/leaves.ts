/*
 * Lists four fixed requests for leave, placed relative to today so that they stay current. Three
 * lie ahead and are undecided, one is past and granted.
 */
import { records } from './business.ts'
import { daysFrom, timeText } from './calendar.ts'
import { type Staff, staff } from './staff.ts'

export interface Leave {
  id: string
  by: Staff
  kind: string
  /** Undefined while it waits for a decision. */
  granted?: boolean
  begins: string
  ends: string
  days: number
  cause: string
  written: string
  decidedBy?: Staff
  opinion: string
}

export const leaves = records<Leave>('leaves', ({ today, find }) => {
  // A request is written the day before the leave, but no later than yesterday: day 3 gives -1,
  // day -6 gives -7. The superior is named only once there is a decision.
  const leave = (id: string, who: string, kind: string, day: number, cause: string, granted?: boolean): Leave => {
    const by = find(staff, who) as Staff
    return {
      id,
      by,
      kind,
      granted,
      begins: timeText(daysFrom(today, day, 9)),
      ends: timeText(daysFrom(today, day, 18)),
      days: 1,
      cause,
      written: timeText(daysFrom(today, Math.min(day, 0) - 1, 17)),
      decidedBy: granted === undefined ? undefined : by.superior,
      opinion: granted ? '同意' : '',
    }
  }
  return [
    leave('4', 'NS001', '调休', 3, '上周日新店开业加班'),
    leave('3', 'FT002', '事假', 2, '家里装宽带'),
    leave('2', 'LG002', '年假', 5, '陪家人出行'),
    leave('1', 'NS002', '病假', -6, '感冒发烧', true),
  ]
})
