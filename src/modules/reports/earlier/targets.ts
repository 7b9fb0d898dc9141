import { roundDouble } from '@/kit/money'
import { numberIn } from '@/kit/values'
import type { Amount } from '../records'

/** How much of a target is reached. */
export function completion(score: Amount, target: Amount) {
  const goal = numberIn(target) ?? 0
  return goal > 0 ? `${roundDouble(((numberIn(score) ?? 0) / goal) * 100)}%` : '0%'
}

/** A month by its name: the current one without a leading zero, a chosen one as it was picked. */
export const monthName = (month: string, chosen: boolean) => {
  const [year, number = ''] = month.split('-')
  return `${year}年${chosen ? number : Number(number)}月`
}
