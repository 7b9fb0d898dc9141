import { authoriseDiscount } from '@/business/authorisation/authorise'
import { type DiscountRequest, discountToLock, isDiscountRefusal } from '@/business/authorisation/discountRequest'
import { toast } from '@/host/toast'
import type { Action } from '@/kit/action/action'
import { sayWhy, tenant } from '@/server/request'
import type { Order } from './order'

export const lockRight = { right: 'M04I00I04', form: 'FrmOrder', refused: '没有[锁定订单]权限,请联系管理员' }

/** The discount that was asked for goes on where it was, until the order is loaded anew. */
const requests = new WeakMap<Order, DiscountRequest>()

async function lockUnchecked(orderno: string) {
  const reply = await tenant.post('/order/lockorder', { orderno, strnocheckdiscount: 'nocheckdiscount' })
  if (reply.ok) toast(reply.message)
  else sayWhy(reply)
  // It may be locked although the reply got lost: the order is loaded anew then as well.
  return reply.ok || !!reply.failure
}

export const lock: Action<Order> = [
  { guard: 'untilReply' },
  lockRight,
  { title: '锁定订单', confirm: '确定要锁定订单吗？' },
  {
    send: ({ number }) => ({ path: '/order/lockorder', fields: { orderno: number, strnocheckdiscount: '' } }),
    onRefusal(refusal, order, here) {
      if (!isDiscountRefusal(refusal)) return
      const request = requests.get(order) ?? discountToLock(refusal, order.master)
      requests.set(order, request)
      return authoriseDiscount(here, request, () => lockUnchecked(order.number))
    },
  },
  { reload: true },
]

export const unlock: Action<Order> = [
  { guard: 'untilReply' },
  lockRight,
  { title: '解锁订单', confirm: '确定要解锁定订单吗？' },
  {
    send: ({ number, master }) => ({
      path: '/order/UnApproveLockOrder',
      fields: { strOrderNo: number, strCustCode: master.CustCode },
    }),
  },
  { reload: true },
]
