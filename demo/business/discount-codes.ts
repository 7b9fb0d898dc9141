import { type Business, records } from './business.ts'
import { daysBefore, timeText } from './calendar.ts'
import { type Order, orders, rateOf } from './orders.ts'
import type { Staff } from './staff.ts'

/** A code with which somebody may grant a discount that goes beyond what a colleague may give. */
export interface DiscountCode {
  id: string
  /** Six digits. */
  code: string
  from: Staff
  to: Staff
  /** What the discount is asked for, in words. */
  request: string
  /** In tenths of the list prices: 8.5. */
  discount: string
  /** An order that isn't saved yet has none. */
  order?: Order
  time: string
  read: boolean
}

export const discountCodes = records<DiscountCode>('discount codes', ({ all, today }) =>
  all(orders)
    .filter(({ submitted }) => submitted)
    .slice(0, 6)
    .flatMap((order, index) => {
      const discount = String(wholeDiscount(order.lines))
      const { seller: from, store, paperNumber, customer } = order
      if (!from.superior) return []
      return {
        id: String(7000 + index),
        code: String(483_016 + index * 71_293),
        from,
        to: from.superior,
        request: `系统用户${from.name}申请授权客户订单[${store.name}][${paperNumber}][${customer.name}]整单[${discount}]折`,
        discount,
        order,
        time: timeText(daysBefore(today, index, 9)),
        read: index > 3,
      }
    }),
)

/** The lowest that somebody may give by themselves, in the same way. */
export const lowestFor = ({ lowestDiscount }: Staff) => lowestDiscount / 10

/** Codes are good for a day. */
export const isValid = ({ now }: Pick<Business, 'now'>, { time }: DiscountCode) =>
  now().getTime() - Date.parse(time) < 86_400_000

/** What an order's goods cost, in tenths of their list prices. */
export const wholeDiscount = (lines: Parameters<typeof rateOf>[0]) => Math.round(rateOf(lines)) / 10
