import TotalDialog from '@/business/order/TotalDialog.vue'
import { overlay } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { roundDouble } from '@/kit/money'
import type { EditedLine, EditedOrder } from './order'
import { amountOf, isOrdinary, isSpecial, numberOf, owed } from './prices'

const listed = (lines: EditedLine[]) =>
  lines.reduce((sum, { FStdUp, FQty }) => sum + numberOf(FStdUp) * numberOf(FQty), 0)

/** Why the goods can't be set to one amount, if they can't. */
export function whyFixed(lines: EditedLine[]): string | undefined {
  const ordinary = lines.filter(isOrdinary)
  if (!lines.length) return '购物车空空如也,不能修改'
  if (!ordinary.length) return '产品都是赠品或特价,不能统一修改'
  const someAreFree = ordinary.some(({ FStdUp }) => !numberOf(FStdUp))
  if ((someAreFree && ordinary.length === lines.length) || !listed(ordinary)) return '售价为0的产品,价格是不会发生变化'
}

/** Why an amount can't be what they come to, if it can't. */
export function whyRefused(lines: EditedLine[], entered: string): string | undefined {
  const total = Number(entered)
  if (Number.isNaN(total)) return '不能包含非数字的其它字符'
  if (total < 0) return '总金额不能输入负数'
  if (total < amountOf(lines.filter(isSpecial))) return '修改总金额不能小于特价金额'
  if (total > 1_000_000_000) return '总金额不能大于1000000000'
}

/** Spreads an amount over the ordinary lines, at one discount. The last of them takes what rounding leaves. */
export function spread(order: EditedOrder, entered: string): Partial<EditedOrder> {
  const total = Number(roundDouble(Number(entered)))
  const special = amountOf(order.lines.filter(isSpecial))
  const ordinary = listed(order.lines.filter(isOrdinary))
  const percent = Number(roundDouble(((total - special) / ordinary) * 100, 5))

  const follows = (line: EditedLine) => isOrdinary(line) && numberOf(line.FStdUp) !== 0
  const lines = order.lines.map((line) => {
    if (!follows(line)) return line
    const price = (numberOf(line.FStdUp) * percent) / 100
    return {
      ...line,
      FgDiscount: roundDouble(percent, 6),
      FOrderUp: roundDouble(price),
      famount: roundDouble(numberOf(line.FQty) * price),
    }
  })

  const rest = total - amountOf(lines.filter(follows)) - special
  const last = lines.findLastIndex((line) => follows(line) && numberOf(line.FQty) !== 0)
  const balancing = lines[last]
  if (balancing && numberOf(roundDouble(rest))) {
    const famount = roundDouble(numberOf(balancing.famount) + rest)
    const FOrderUp = roundDouble(Number(famount) / numberOf(balancing.FQty))
    const FgDiscount = roundDouble((Number(FOrderUp) / numberOf(balancing.FStdUp)) * 100, 6)
    lines[last] = { ...balancing, famount, FOrderUp, FgDiscount }
  }

  const agreedDiscount = roundDouble(percent)
  return { lines, agreedDiscount, Discount: agreedDiscount, ...owed(order, total), DisAmount: String(total) }
}

/** Asks what the goods are to come to. Whoever gives up learns as well why they can't be changed. */
export async function changeTotal(order: EditedOrder, here: AppWindow) {
  const { lines, DisAmount: former } = order
  const refuses = (entered: string) => whyFixed(lines) ?? whyRefused(lines, entered)
  const total = await overlay<string>(here, TotalDialog, { former, refuses })
  if (total) Object.assign(order, spread(order, total))
  else toast(whyFixed(lines) ?? '')
}
