import { roundDouble } from '@/kit/money'
import { isTrue, textOf } from '@/kit/values'
import { numberOf } from './lineSums'

/**
 * How a field travels: as a text, a number, 1 or 0, or a text with so many decimals. An amount is sent as it was typed, and
 * as the number 0 where nothing was. What is only held for the server goes back as it came, and is 0 where nothing did.
 */
export type Manner = 'text' | 'number' | 'amount' | 'held' | 'flag' | 2 | 6

function written(value: unknown, manner: Manner) {
  if (manner === 'text') return textOf(value)
  if (manner === 'number') return numberOf(value)
  if (manner === 'amount') return textOf(value) || 0
  if (manner === 'held') return value ?? 0
  return manner === 'flag' ? Number(isTrue(value)) : roundDouble(numberOf(value), manner)
}

/** A record as a save sends it: exactly these fields, in this order, whatever else it holds or lacks. */
export const told = <Name extends string>(record: object, fields: Record<Name, Manner>) =>
  Object.fromEntries(
    Object.entries<Manner>(fields).map(([name, manner]) => [
      name,
      written(record[name as keyof typeof record], manner),
    ]),
  )
