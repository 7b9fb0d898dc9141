import { type Business, records } from './business.ts'
import { dayCode, daysBefore, timeText } from './calendar.ts'
import type { Customer } from './customers.ts'
import { deliveries } from './deliveries.ts'
import { type Staff, sellers, staff } from './staff.ts'

export const serviceKinds = ['免费保养', '收费维修', '拆装搬运', '软装搭配']
export const serviceItems = ['沙发清洁', '床垫除螨', '柜门调试', '补漆', '家具移位']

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
    const { customer } = installed[(index * 4) % installed.length] ?? chance.oneOf(installed)
    const time = daysBefore(today, index * 4, chance.between(20, 34) / 2)
    return {
      id: `FW${dayCode(time)}${String(24 - index).padStart(4, '0')}`,
      customer,
      by: customer.seller ?? chance.oneOf(sellers(business)),
      helper: index % 2 ? find(staff, 'SH002') : undefined,
      time: timeText(time),
      kind: chance.oneOf(serviceKinds),
      item: chance.oneOf(serviceItems),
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
