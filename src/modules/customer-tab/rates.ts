import { roundDecimal } from '@/kit/money'
import { wholePercent } from '@/kit/period/salesTotals'

type Rate = number | null | undefined

/** A share of all opportunities; from a tenth on it stands out. */
export const shareText = (rate: Rate) => ({
  note: wholePercent(rate),
  look: (rate ?? 0) >= 0.1 ? ('red' as const) : ('green' as const),
})

/** By how many points a rate has changed since the period before; a small fall is still one. */
export function changeOf(rate: Rate, before: Rate) {
  const change = Number(((rate ?? 0) - (before ?? 0)).toFixed(12))
  const points = roundDecimal(Number((Math.abs(change) * 100).toFixed(9)), 0)
  return change < 0 ? { text: `↓ -${points}`, look: 'green' as const } : { text: `↑ ${points}`, look: 'red' as const }
}
