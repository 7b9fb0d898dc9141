import { shallowRef, watch } from 'vue'
import type { Value } from '../card/field'
import type { Column, Sorted } from '../look/ReportTable.vue'
import { numberIn, textOf } from '../values'

const words = new Intl.Collator('zh', { numeric: true })

/** Numbers by their size, then words; what is empty comes last, whichever way the others stand. */
export function sortedBy<R>(rows: R[], by: Value<R>, down: boolean): R[] {
  const keyed = rows.map((row) => {
    const value = typeof by === 'function' ? by(row) : row[by]
    return { row, number: numberIn(value), text: textOf(value).trim() }
  })
  const rank = ({ number, text }: (typeof keyed)[number]) => (number !== undefined ? 0 : text ? 1 : 2)
  return keyed
    .sort((one, other) => {
      const apart = rank(one) - rank(other)
      if (apart) return apart
      const order = rank(one) ? words.compare(one.text, other.text) : (one.number ?? 0) - (other.number ?? 0)
      return down ? -order : order
    })
    .map(({ row }) => row)
}

/** Whether the next tap on a head sorts the other way round. */
export interface Turn {
  reversed: boolean
}

/**
 * Rows that a tap on a head of their table sorts, as they stand there by then; new ones come in the server's order.
 * Whichever head is tapped, the direction turns with every tap: tables that share a `turn` turn together.
 */
export function useSorting<R>(loaded: () => R[] | null | undefined, turn: Turn = { reversed: false }) {
  const rows = shallowRef<R[]>([])
  const sorted = shallowRef<Sorted<R>>()
  watch(
    loaded,
    (now) => {
      rows.value = now ?? []
      sorted.value = undefined
    },
    { immediate: true, flush: 'sync' },
  )
  function sort(column: Column<R>) {
    if (!column.sorts || !rows.value.length) return
    const { by, highestFirst = false } = column.sorts
    const down = highestFirst !== turn.reversed
    rows.value = sortedBy(rows.value, by, down)
    sorted.value = { column, down }
    turn.reversed = !turn.reversed
  }
  return { rows, sorted, sort }
}
