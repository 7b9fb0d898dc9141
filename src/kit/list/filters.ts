import { computed, reactive } from 'vue'
import { temporaryStorage } from '@/phone/storage'
import type { Chosen, Filter } from './definition'

/** The choices of a list's filters. Whatever changes the request loads the list, and nothing else does. */
export function useFilters<Sets extends string>(all: Filter<Sets>[], changed: (filter: Filter<Sets>) => void) {
  const startOf = ({ start, keptAs }: Filter<Sets>) => (keptAs && temporaryStorage.get(keptAs)) || start
  const chosen = reactive(Object.fromEntries(all.map((filter) => [filter.sets, startOf(filter)]))) as Chosen<Sets>
  const shown = computed(() => all.filter(({ when }) => when?.(chosen) ?? true))

  function choose(filter: Filter<Sets>, value: string) {
    const { sets, keptAs } = filter
    if (chosen[sets] === value) return
    chosen[sets] = value
    if (keptAs) temporaryStorage.set(keptAs, value)
    changed(filter)
  }
  return { chosen, shown, choose }
}
