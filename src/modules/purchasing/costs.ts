import { type Field, field, type Value } from '@/kit/card/field'
import { isOff } from '@/kit/values'
import type { PurchaseChangeRow } from './records'

/** A field of what something costs, which not everybody may see: each record says so by itself. */
export const cost = <R extends { bfPchsUP: number }>(label: string, value: Value<R>, look?: 'red'): Field<R> =>
  field(label, value, { look, when: ({ bfPchsUP }) => !isOff(bfPchsUP) })
/** What it was before a change. */
export const formerCost = <R extends { bfPchsUP: number }>(label: string, value: Value<R>): Field<R> => ({
  ...cost(label, value),
  begins: true,
})

/** What a change makes of an order's sums. */
export const changedAmounts: Field<PurchaseChangeRow>[] = [
  formerCost('原价金额', 'OrderAmount2'),
  cost('改原价金额', 'OrderAmount', 'red'),
  formerCost('原折扣', 'Discount2'),
  cost('改折扣', 'Discount', 'red'),
  formerCost('原折后金额', 'DisAmount2'),
  cost('改折后金额', 'DisAmount', 'red'),
]
