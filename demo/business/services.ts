import { type Business, records } from './business.ts'
import { dayCode, daysBefore, timeText } from './calendar.ts'
import type { Customer } from './customers.ts'
import { deliveries } from './deliveries.ts'
import { type Staff, sellers, staff } from './staff.ts'

/** What is done in each kind of service. */
const offered: Record<string, string[]> = {
  免费保养: ['沙发清洁', '床垫除螨'],
  收费维修: ['柜门调试', '补漆'],
  拆装搬运: ['家具移位'],
  软装搭配: ['窗帘搭配', '挂画布置'],
}
export const serviceKinds = Object.keys(offered)
export const serviceItems = Object.values(offered).flat()

/** What somebody does for a customer who has bought. */
export interface Service {
  id: string
  customer: Customer
  by: Staff
  helper?: Staff
  time: string
  kind: string
  item: string
  address: string
  /** What the customer said, and what came of it. */
  said: string
  gained: string
  wants: string
  suggestion: string
  remark: string
  pictures: string[]
  locked: boolean
  finished: boolean
}

export const services = records<Service>('services', (business, chance) => {
  const { all, find, today, photoAddress } = business
  const installed = all(deliveries).filter(({ state }) => state === '已安装')
  return Array.from({ length: 24 }, (_, index): Service => {
    const { customer } = installed[(index * 4 + 2) % installed.length] ?? chance.oneOf(installed)
    const kind = chance.oneOf(serviceKinds)
    const time = daysBefore(today, index * 4, chance.between(20, 34) / 2)
    return {
      id: `FW${dayCode(time)}${String(24 - index).padStart(4, '0')}`,
      customer,
      by: customer.seller ?? chance.oneOf(sellers(business)),
      helper: index % 2 ? find(staff, 'SH002') : undefined,
      time: timeText(time),
      kind,
      item: chance.oneOf(offered[kind] ?? serviceItems),
      address: customer.address,
      said: chance.oneOf(['', '床垫睡得很好', '想给父母也换一张']),
      gained: chance.oneOf(['', '介绍了一位邻居', '加了家人微信']),
      wants: chance.oneOf(['', '书房要添一张书桌', '餐椅再加两把']),
      suggestion: chance.oneOf(['', '月底再联系']),
      remark: '',
      pictures: index % 3 ? [] : [photoAddress('sofa'), photoAddress('mattress')],
      locked: index > 5,
      finished: index > 10,
    }
  })
})

/** How often a customer has been served, this time included. */
export const servicesOf = ({ all }: Pick<Business, 'all'>, customer: Customer) =>
  all(services).filter((service) => service.customer === customer)
