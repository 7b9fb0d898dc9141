import { overlay } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { roundDouble } from '@/kit/money'
import { amountOf, type BasePrice, isOrdinary, isSpecial, listedAmountOf, numberOf, type PricedLine } from './lineSums'
import TotalDialog from './TotalDialog.vue'

/** Why goods can't be set to one amount, if they can't. What is sold takes one only where something has a price. */
export function whyFixed(lines: PricedLine[], base: BasePrice = 'FStdUp'): string | undefined {
  const ordinary = lines.filter(isOrdinary)
  if (!lines.length) return '购物车空空如也,不能修改'
  if (!ordinary.length) return '产品都是赠品或特价,不能统一修改'
  const someAreFree = base === 'FStdUp' && ordinary.some(({ FStdUp }) => !numberOf(FStdUp))
  if ((someAreFree && ordinary.length === lines.length) || !listedAmountOf(ordinary, base))
    return '售价为0的产品,价格是不会发生变化'
}

/** Why an amount can't be what they come to, if it can't. */
export function whyRefused(entered: string, special: number): string | undefined {
  const total = Number(entered)
  if (Number.isNaN(total)) return '不能包含非数字的其它字符'
  if (total < 0) return '总金额不能输入负数'
  if (total < special) return '修改总金额不能小于特价金额'
  if (total > 1_000_000_000) return '总金额不能大于1000000000'
}

interface Spreading {
  base?: BasePrice
  /** What is kept for special lines; their amounts when not given. */
  special?: number
  /** How exact the common discount is. */
  places?: 5 | 6
}

/**
 * Spreads an amount over the ordinary lines, at one discount. The last of them takes what rounding leaves, so that its
 * price and quantity needn't come to its amount: the amount counts.
 */
export function spread<L extends PricedLine>(lines: L[], total: number, how: Spreading = {}) {
  const { base = 'FStdUp', special = amountOf(lines.filter(isSpecial)), places = 5 } = how
  const percent = Number(
    roundDouble(((total - special) / listedAmountOf(lines.filter(isOrdinary), base)) * 100, places),
  )

  const follows = (line: L) => isOrdinary(line) && numberOf(line[base]) !== 0
  const becomes: L[] = lines.map((line) => {
    if (!follows(line)) return line
    const price = (numberOf(line[base]) * percent) / 100
    return {
      ...line,
      FgDiscount: roundDouble(percent, 6),
      FOrderUp: roundDouble(price),
      famount: roundDouble(numberOf(line.FQty) * price),
    }
  })

  const reached = amountOf(becomes.filter(follows)) + special
  const last = becomes.map((line) => follows(line) && numberOf(line.FQty) !== 0).lastIndexOf(true)
  const balancing = becomes[last]
  if (balancing && numberOf(roundDouble(total - reached))) {
    const famount = roundDouble(numberOf(balancing.famount) + total - reached)
    const FOrderUp = roundDouble(Number(famount) / numberOf(balancing.FQty))
    const FgDiscount = roundDouble((Number(FOrderUp) / numberOf(balancing[base])) * 100, 6)
    becomes[last] = { ...balancing, famount, FOrderUp, FgDiscount }
  }
  return { lines: becomes, percent }
}

interface Asking {
  /** What they come to now. */
  former: string
  title?: string
  base?: BasePrice
  special?: number
}

/**
 * Asks what the goods are to come to; nothing where that stays as it is. Whoever gives up learns as well why they can't be
 * changed.
 */
export async function askTotal(here: AppWindow, lines: PricedLine[], { former, title, base, special }: Asking) {
  const kept = special ?? amountOf(lines.filter(isSpecial))
  const refuses = (entered: string) => whyFixed(lines, base) ?? whyRefused(entered, kept)
  const entered = await overlay<string>(here, TotalDialog, { title, former, refuses })
  const total = Number(roundDouble(Number(entered)))
  if (entered && total !== Number(former)) return total
  toast(whyFixed(lines, base) ?? '')
}
