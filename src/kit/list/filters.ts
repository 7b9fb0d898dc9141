import { computed, reactive } from 'vue'
import { temporaryStorage } from '@/phone/storage'
import type { Filter } from './definition'

type Chosen = Record<string, string>

/** The choices of a list's filters. Whatever changes the request loads the list, and nothing else does. */
export function useFilters(definitions: Filter<Chosen>[], changed: (filter: Filter<Chosen>) => void) {
  const startOf = ({ start, keptAs }: Filter<Chosen>) => (keptAs && temporaryStorage.get(keptAs)) || start
  const chosen = reactive<Chosen>(Object.fromEntries(definitions.map((filter) => [filter.sets, startOf(filter)])))
  const shown = computed(() => definitions.filter(({ when }) => when?.(chosen) ?? true))

  function choose(filter: Filter<Chosen>, value: string) {
    const { sets, keptAs } = filter
    if (chosen[sets] === value) return
    chosen[sets] = value
    if (keptAs) temporaryStorage.set(keptAs, value)
    changed(filter)
  }
  return { chosen, shown, choose }
}
