import { records } from './business.ts'
import { daysFrom, timeText } from './calendar.ts'
import { type Customer, customers } from './customers.ts'
import { type Staff, staff } from './staff.ts'

export interface ScheduleItem {
  id: string
  /** Whose it is. */
  by: Staff
  customer?: Customer
  /** As they were written down, where the business doesn't know them. */
  name?: string
  phone?: string
  place: string
  title: string
  begins: string
  ends: string
  reminds: string
  remark: string
}

const plans: [day: number, from: number, to: number, title: string][] = [
  [0, 10, 11, '上门量房：客厅与主卧'],
  [0, 15.5, 16, '到店确认餐桌岩板花色'],
  [1, 9.5, 10, '晨会：周末活动分工'],
  [1, 14, 15.5, '陪客户看沙发布样'],
  [2, 11, 11.5, '回访：床垫试睡一周'],
  [3, 16, 17, '送货安装，到场验收'],
  [-1, 10, 11, '电话跟进：电视柜尺寸'],
  [-2, 15, 16, '设计师到店看新品'],
]

export const schedule = records<ScheduleItem>('schedule', ({ today, all }) =>
  all(staff).flatMap((by, who) => {
    const known = all(customers).filter(({ store }) => store === by.store)
    return plans.map(([day, from, to, title], index) => {
      const customer = known[who * 5 + index]
      return {
        id: String(who * 100 + index + 1),
        by,
        customer,
        place: customer?.address ?? '',
        title,
        begins: timeText(daysFrom(today, day, from)),
        ends: timeText(daysFrom(today, day, to)),
        reminds: timeText(daysFrom(today, day, from - 0.5)),
        remark: '',
      }
    })
  }),
)
