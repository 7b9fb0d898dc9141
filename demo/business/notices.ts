/*
 * Gives each staff member a few messages about orders, goods and accounts, dated back from today.
 * The texts are written first, those from the person themselves are dropped, and the rest get ids
 * and times.
 */
import { records } from './business.ts'
import { daysBefore, timeText } from './calendar.ts'
import { orders } from './orders.ts'
import { type Staff, staff } from './staff.ts'

/** A message to one person. */
export interface Notice {
  id: string
  to: Staff
  /** The name of a colleague, or 系统. */
  from: string
  title: string
  text: string
  time: string
  read: boolean
}

export const notices = records<Notice>('notices', ({ today, all }) =>
  all(staff).flatMap((to, who) => {
    // The first order this person sold, else the one at their own position, so that people who
    // sell nothing get one too.
    const order = all(orders).find(({ seller }) => seller === to) ?? all(orders)[who]
    const texts: [title: string, from: string, days: number, text: string, read: boolean][] = [
      ['新订单', '系统', 0, `客户订单 ${order?.id} 已建立，请及时跟进。`, false],
      ['门店活动', '李雯', 0, '本周六门店活动，请提前一天完成样品清洁。', false],
      ['到货通知', '陈国栋', 1, '云朵三人布艺沙发到货 6 件，可以安排配送。', who % 2 === 0],
      ['月末对账', '吴静', 2, '上月收款单请在今天下班前核对完毕。', who % 3 === 0],
      ['价目表更新', '系统', 5, '新版价目表已生效。', true],
    ]
    // Filtering comes before numbering, so the ids and the half-hour steps back from 9 have no
    // gaps.
    const others = texts.filter(([, from]) => from !== to.name)
    return others.map(([title, from, days, text, read], index) => ({
      id: String(who * 100 + index + 1),
      to,
      from,
      title,
      text,
      time: timeText(daysBefore(today, days, 9 - index / 2)),
      read,
    }))
  }),
)
