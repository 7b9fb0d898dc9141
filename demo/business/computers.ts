/*
 * Makes nine sample applications, newest first, when a business's computers are first asked for.
 * The staff set is made on the way, because applicants, users and the decider are looked up there
 * by code.
 */
import { records } from './business.ts'
import { daysBefore, timeText } from './calendar.ts'
import { type Staff, staff } from './staff.ts'

/** A desktop computer that may use the business's system, or would like to. */
export interface Computer {
  /** The number of its application. */
  id: string
  /** The address of its network adapter. */
  mac: string
  by: Staff
  /**
   * May differ from the applicant: FT002 applies for FT003.
   */
  user: Staff
  state: '申请中' | '已生效' | '已拒绝' | '已失效'
  written: string
  decidedBy?: Staff
  decided?: string
}

export const computers = records<Computer>('computers', ({ find, now }) => {
  // The last three pairs of the address are the number times 17, 58 and 183, modulo 256: 9 gives
  // 99-0A-6F. Open applications get no decision fields, so days - 1 is at least 11 where it is
  // used.
  const computer = (number: number, who: string, user: string, state: Computer['state'], days: number): Computer => ({
    id: `MAC${String(number).padStart(4, '0')}`,
    mac: `00-1B-44-${[17, 58, 183].map((step) => ((number * step) % 256).toString(16).padStart(2, '0')).join('-')}`.toUpperCase(),
    by: find(staff, who) as Staff,
    user: find(staff, user) as Staff,
    state,
    written: timeText(daysBefore(now(), days, 10)),
    ...(state !== '申请中' && {
      decidedBy: find(staff, 'NS001'),
      decided: timeText(daysBefore(now(), days - 1, 9)),
    }),
  })
  return [
    computer(9, 'FT002', 'FT003', '申请中', 0),
    computer(8, 'CK001', 'CK001', '申请中', 1),
    computer(7, 'LG001', 'LG002', '申请中', 2),
    computer(6, 'NS002', 'NS002', '已拒绝', 12),
    computer(5, 'LG001', 'LG001', '已生效', 80),
    computer(4, 'FT001', 'FT001', '已生效', 120),
    computer(3, 'CW001', 'CW001', '已生效', 200),
    computer(2, 'NS001', 'NS001', '已生效', 260),
    computer(1, 'BA001', 'BA002', '已失效', 400),
  ]
})
