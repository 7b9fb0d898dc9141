import { records } from './business.ts'
import { daysFrom, dayText } from './calendar.ts'
import { type Order, orders } from './orders.ts'
import type { Staff } from './staff.ts'
import { staff } from './staff.ts'

/** When the goods of an order are to be at the customer's. */
export interface DeliveryPlan {
  id: string
  order: Order
  /** Who looks after it. */
  by: Staff
  added: string
  day: string
  remark: string
  installing: string
  ended: boolean
}

const remarks = ['沙发等客厅铺完地板再送', '', '', '与橱柜安装错开']
const installing = ['待预约', '已预约', '', '部分安装']

/** Two of three open orders have one. Some are late; those of finished orders have ended. */
export const deliveryPlans = records<DeliveryPlan>('delivery plans', ({ all, find }) =>
  all(orders)
    .filter(({ locked, finished }, index) => (finished ? index % 5 === 0 : locked && index % 3 !== 2))
    .map((order, index) => ({
      id: String(4100 - index),
      order,
      by: find(staff, 'CK001') as Staff,
      added: order.written,
      // What was agreed on in the end lies around the day that the order tells.
      day: order.finished ? order.due : dayText(daysFrom(new Date(order.due), (index % 4) - 1)),
      remark: remarks[index % remarks.length] as string,
      installing: order.finished ? '已安装' : (installing[index % installing.length] as string),
      ended: order.finished,
    })),
)
