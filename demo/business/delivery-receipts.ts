import { records } from './business.ts'
import { daysFrom, timeText } from './calendar.ts'
import { type Delivery, deliveries } from './deliveries.ts'
import { type Staff, staff } from './staff.ts'

/** What a customer said when the goods had been brought. */
export interface DeliveryReceipt {
  id: string
  delivery: Delivery
  by: Staff
  written: string
  /** They post it among their friends, and add the store's own contact. */
  shares: boolean
  contact: boolean
  rooms: string
  livingRooms: string
  area: string
  wants: string
  remark: string
  suggestion: string
  /** Addresses of pictures. */
  pictures: string[]
  approved: boolean
}

const wants = ['次卧想配书桌和书柜', '', '明年换餐桌', '']
const suggestions = ['安装师傅很细心', '', '希望送货前再打一次电话', '']

/** Every delivery that is over has one. The latest still wait for the office. */
export const deliveryReceipts = records<DeliveryReceipt>('delivery receipts', ({ all, find, photoAddress }) =>
  all(deliveries)
    .filter(({ state }) => state === '已配送' || state === '已安装')
    .map((delivery, index) => ({
      id: delivery.id.replace('CK', 'HZ'),
      delivery,
      by: delivery.installer ?? (find(staff, 'SH001') as Staff),
      written: timeText(daysFrom(new Date(delivery.agreed), 0, 16)),
      shares: index % 3 !== 1,
      contact: index % 2 === 0,
      rooms: String(delivery.customer.rooms || ''),
      livingRooms: String(delivery.customer.livingRooms || ''),
      area: String(delivery.customer.area || ''),
      wants: wants[index % wants.length] as string,
      remark: '',
      suggestion: suggestions[index % suggestions.length] as string,
      pictures: delivery.lines
        .slice(0, 1 + (index % 3))
        .flatMap(({ product }) => (product.picture ? [photoAddress(product.picture)] : [])),
      approved: index >= 5,
    })),
)
