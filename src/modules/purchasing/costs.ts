import { type Field, field, type Value } from '@/kit/card/field'
import { isOff } from '@/kit/values'

/** A field of what something costs, which not everybody may see: each record says so by itself. */
export const cost = <R extends { bfPchsUP: number }>(label: string, value: Value<R>, look?: 'red'): Field<R> =>
  field(label, value, { look, when: ({ bfPchsUP }) => !isOff(bfPchsUP) })
