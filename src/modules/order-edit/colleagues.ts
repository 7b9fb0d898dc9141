import { numberOf } from '@/business/order/lineSums'
import type { OrderDetail } from '@/business/order/records'
import { told } from '@/business/order/sent'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { roundDouble } from '@/kit/money'
import { textOf } from '@/kit/values'
import { type Request, sayWhy, send } from '@/server/request'
import { type EditedLine, type EditedOrder, editedOrder, type StoredOrder } from './order'
import { withLines } from './prices'
import { lineFields, saveOf } from './sent'

export const orderRequest = (orderNo: string): Request => ({
  path: '/order/getdetail',
  method: 'GET',
  fields: { orderNo },
})

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** Orders as they were read before a save of which no answer has come: it may have changed them itself. */
const unanswered = new WeakSet<StoredOrder>()
export const goesOut = ({ stored }: EditedOrder) => unanswered.add(stored)
export const isRefused = ({ stored }: EditedOrder) => unanswered.delete(stored)

const lineIn = (lines: EditedLine[], { fid }: EditedLine) => lines.find((line) => Number(line.fid) === Number(fid))
const goodsOf = ({ Ffgcode, FClrCode, FQty, famount }: EditedLine) =>
  JSON.stringify([Ffgcode, textOf(FClrCode), Number(FQty), Number(famount)])

/** Lines that were added here, but for those that a save without an answer has stored. */
function addedLines({ lines, stored }: EditedOrder, now: EditedLine[]): EditedLine[] {
  const added = lines.filter(({ fid }) => !Number(fid))
  if (!unanswered.has(stored)) return added
  const arrived = now.filter((line) => !lineIn(stored.lines, line)).map(goodsOf)
  return added.filter((line) => !arrived.includes(goodsOf(line)))
}

/** What a line costs hangs together: whoever changes one of these has changed its price. */
const price = ['FStdUp', 'FOrderUp', 'FgDiscount', 'FTJ', 'FZP'] as const
const names = Object.keys(lineFields) as (keyof typeof lineFields)[]

/** A line that was changed here: what was left alone is as it stands by now, such as the pieces below another discount. */
function joinedLine(is: EditedLine, was: EditedLine, now: EditedLine): EditedLine {
  const [here, before] = [is, was].map((line) => told(line, lineFields)) as [EditedLine, EditedLine]
  const isOurs = (name: (typeof names)[number]) => here[name] !== before[name]
  const isPriced = price.some(isOurs)
  const theirs = names.filter((name) => !(price.some((one) => one === name) ? isPriced : isOurs(name)))
  const line = { ...is, ...Object.fromEntries(theirs.map((name) => [name, now[name]])) }
  const [amount, other] = isOurs('famount') ? [is, now] : [now, is]
  const priced = [amount, other].find((one) =>
    [...price, 'FQty' as const].every((name) => isSame(one[name], line[name])),
  )
  return { ...line, famount: priced?.famount ?? roundDouble(numberOf(line.FOrderUp) * numberOf(line.FQty)) }
}

/** Lines as they stand by now, with what was changed, deleted or added here. */
function joinedLines(order: EditedOrder, now: EditedLine[]): EditedLine[] {
  const becomes = (line: EditedLine) => {
    const [was, is] = [order.stored.lines, order.lines].map((lines) => lineIn(lines, line))
    if (!was || isSame(is, was)) return line
    return is ? joinedLine(is, was, line) : []
  }
  return [...now.flatMap(becomes), ...addedLines(order, now)]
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

/**
 * The order as it can go out. What a colleague has changed since it was read joins what was changed here, to be looked at
 * first: nobody's goods are lost. Where all of this is stored already, there is nothing to look at. Answers false where
 * there is, and nothing where the order can't be read.
 */
export async function whatGoesOut(order: EditedOrder, here: AppWindow): Promise<EditedOrder | false | undefined> {
  const reply = await send<OrderDetail>(orderRequest(order.SO))
  const now = reply.ok ? editedOrder(reply.data) : undefined
  if (!reply.ok) sayWhy(reply)
  else if (!now) toast('没有找到该记录')
  if (!now) return
  if (isSame(saveOf(now), saveOf(order.stored))) {
    goesOut(order)
    return order
  }
  const both = joined(order, now)
  here.run('joined', [now])
  if (isSame(saveOf(now), saveOf(both))) return both
  toast('订单刚被他人修改，已合并到这里，请核对后再提交')
  return false
}
