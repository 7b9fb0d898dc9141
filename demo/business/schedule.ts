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

const times: [day: number, from: number, to: number][] = [
  [0, 10, 11],
  [0, 15.5, 16],
  [1, 9.5, 10],
  [1, 14, 15.5],
  [2, 11, 11.5],
  [3, 16, 17],
  [-1, 10, 11],
  [-2, 15, 16],
]

/** What people plan by what they do, each for one of these times; with whom, if it's a customer. */
type Plan = [title: string, whom?: 'prospect' | 'buyer']
const selling: Plan[] = [
  ['上门量房：客厅与主卧', 'prospect'],
  ['到店确认餐桌岩板花色', 'prospect'],
  ['晨会：周末活动分工'],
  ['陪客户看沙发布样', 'prospect'],
  ['回访：床垫试睡一周', 'buyer'],
  ['送货安装，到场验收', 'buyer'],
  ['电话跟进：电视柜尺寸', 'prospect'],
  ['设计师到店看新品'],
]
const plans: Record<Staff['role'], Plan[]> = {
  manager: selling,
  sales: selling,
  warehouse: [
    ['工厂来车，点数入库'],
    ['抽查沙发库位'],
    ['晨会：明后两天的送货'],
    ['返修件打包寄回工厂'],
    ['核对未锁定的送货单'],
    ['盘点餐桌椅'],
    ['整理退货区'],
    ['检修扫码设备'],
  ],
  accountant: [
    ['核对昨天的收款'],
    ['商场对账'],
    ['晨会：本月回款'],
    ['到银行办理对公业务'],
    ['核对工厂账单'],
    ['整理月末单据'],
    ['核对国补到账'],
    ['发票归档'],
  ],
  driver: [
    ['送货安装：沙发与茶几', 'buyer'],
    ['上门调试衣柜门', 'buyer'],
    ['晨会：送货路线'],
    ['送货安装：餐桌椅', 'buyer'],
    ['上门更换床头柜', 'buyer'],
    ['送货安装，客户验收', 'buyer'],
    ['车辆保养'],
    ['上门补装电视柜', 'buyer'],
  ],
}

export const schedule = records<ScheduleItem>('schedule', ({ today, all }) => {
  const prospects = all(customers).filter(({ kind, lost }) => kind === 'opportunity' && !lost)
  const buyers = all(customers).filter(({ kind }) => kind === 'buyer')
  return all(staff).flatMap((by, who) => {
    const own = (some: Customer[]) => some.filter(({ seller, store }) => (by.plan ? seller === by : store === by.store))
    const known = { prospect: own(prospects), buyer: own(buyers) }
    return times.map(([day, from, to], index): ScheduleItem => {
      const [title, whom] = plans[by.role][index] as Plan
      const customer = whom && known[whom][index]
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
  })
})
