import { authoriseDiscount } from '@/business/authorisation/authorise'
import { discountToSave, isDiscountRefusal } from '@/business/authorisation/discountRequest'
import { alert } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type AppWindow, openWindow, topWindow } from '@/host/windows'
import { askAgain } from '@/kit/form/sendingNew'
import { type Failure, type Refusal, sayWhy, tenant } from '@/server/request'
import type { OrderCart } from '../cart/cart'
import type { SavedOrder } from '../records'
import type { OrderHeader } from './order'

/** An order as it travels: the texts stay what they are, whatever is asked in between. */
export interface OrderTexts {
  strOrder: string
  strOrderItem: string
}

/**
 * Saves an order: once, whatever the network does. A refused discount leads to somebody who may grant it, and on from
 * there. Answers whether the order is saved; its cart is then empty, and what was saved is shown.
 */
export async function saveOrder(
  here: AppWindow,
  cart: OrderCart,
  order: OrderTexts,
  { strImage, alerts = false }: { strImage?: string; alerts?: boolean } = {},
): Promise<boolean> {
  const wasOpen = cart.sending.isOpen()
  if (wasOpen && !(await askAgain(here))) return false
  let saved: SavedOrder | undefined
  let isLost = false

  async function post(strOrder: string) {
    cart.sending.start()
    const fields = { strOrder, strOrderItem: order.strOrderItem, ...(strImage !== undefined && { strImage }) }
    const reply = await here.staysFor(tenant.post<SavedOrder>('/order/Add', fields))
    // A refusal says nothing of the try before it.
    isLost = !reply.ok && (isLost || (!!reply.failure && !reply.undone))
    if (!isLost && !wasOpen) cart.sending.over()
    if (reply.ok) {
      saved = reply.data
      cart.clear()
      // Nothing opens over what somebody has gone on to.
      if (topWindow() !== here) toast(`订单${saved.strSO}保存成功`)
    }
    return reply
  }
  function say(reply: Refusal | Failure) {
    sayWhy(reply)
    if (alerts && !reply.failure) alert(here, reply.message)
  }

  const reply = await post(order.strOrder)
  const header: OrderHeader = JSON.parse(order.strOrder)
  const canBeGranted = 'strNoCheckDiscount' in header
  if (!reply.ok && !reply.failure && isDiscountRefusal(reply) && canBeGranted) {
    await authoriseDiscount(here, discountToSave(reply, header), async () => {
      if (isLost && !(await askAgain(here))) return false
      const allowed = await post(JSON.stringify({ ...header, strNoCheckDiscount: 'nocheckdiscount' }))
      if (!allowed.ok) say(allowed)
      return allowed.ok
    })
  } else if (!reply.ok) say(reply)

  if (saved && topWindow() === here)
    await openWindow('successfulOrder', {
      orderNumber: saved.strSO,
      Customer: saved,
      orderful: order.strOrder,
      orderfuk: order.strOrderItem,
    })
  return !!saved
}
