import type { OrderDetail } from '@/business/order/records'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { type Request, sayWhy, send } from '@/server/request'
import { type EditedLine, type EditedOrder, editedOrder, type StoredOrder } from './order'
import { withLines } from './prices'
import { saveOf } from './sent'

export const orderRequest = (orderNo: string): Request => ({
  path: '/order/getdetail',
  method: 'GET',
  fields: { orderNo },
})

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** Lines as they stand by now, but for those that were changed, deleted or added here. */
function joinedLines({ lines, stored }: EditedOrder, now: EditedLine[]): EditedLine[] {
  const becomes = (line: EditedLine) => {
    const [was, is] = [stored.lines, lines].map((all) => all.find(({ fid }) => Number(fid) === Number(line.fid)))
    return was && !isSame(is, was) ? (is ?? []) : line
  }
  return [...now.flatMap(becomes), ...lines.filter(({ fid }) => !Number(fid))]
}

/** What wasn't changed here becomes what it is by now. */
export function joined(order: EditedOrder, now: EditedOrder): EditedOrder {
  const isTheirs = (name: keyof StoredOrder) => isSame(order[name], order.stored[name])
  const theirs = (Object.keys(now.stored) as (keyof StoredOrder)[]).filter(isTheirs)
  const whole: EditedOrder = {
    ...order,
    ...Object.fromEntries(theirs.map((name) => [name, now[name]])),
    lines: joinedLines(order, now.lines),
    stored: now.stored,
    agreedDiscount: isTheirs('Discount') ? now.agreedDiscount : order.agreedDiscount,
  }
  return isTheirs('lines') && isTheirs('TotalAmount') ? whole : { ...whole, ...withLines(whole) }
}

/** Orders as they were read before a save of which no answer has come: it may have changed them itself. */
const unanswered = new WeakSet<StoredOrder>()
export const goesOut = ({ stored }: EditedOrder) => unanswered.add(stored)
export const isRefused = ({ stored }: EditedOrder) => unanswered.delete(stored)

/**
 * Whether an order can go out as it stands here. What a colleague has changed since it was read joins what was changed
 * here, to be looked at first: nobody's goods are lost.
 */
export async function mayGoOut(order: EditedOrder, here: AppWindow): Promise<boolean> {
  if (unanswered.has(order.stored)) return true
  const reply = await send<OrderDetail>(orderRequest(order.SO))
  const now = reply.ok ? editedOrder(reply.data) : undefined
  if (!reply.ok) sayWhy(reply)
  if (now && isSame(saveOf(now.stored), saveOf(order.stored))) goesOut(order)
  else if (now) {
    here.run('joined', [now])
    toast('订单刚被他人修改，已合并到这里，请核对后再提交')
  }
  return unanswered.has(order.stored)
}
