import { reactive } from 'vue'
import { temporaryStorage } from '@/phone/storage'
import type { Blank, Chosen, Filter, ListDefinition } from './definition'

/** The choices of a list's filters and of its panel. */
export function useFilters<R, Sets extends string, Extras>(
  { filters, panel, fromFigure }: ListDefinition<R, Sets, Extras>,
  extras: Extras,
) {
  type Choice = Filter<Sets, Extras> | Blank<Sets, Extras>
  const blanks = panel?.lines.flat().filter((part) => typeof part !== 'string') ?? []
  const outlives = (choice: Choice) => 'keptAs' in choice && !!choice.keptAs && !choice.forOthers

  const startOf = ({ start }: Choice) => (typeof start === 'function' ? start(extras) : start)
  const keptOf = (choice: Filter<Sets, Extras>) =>
    outlives(choice) && !fromFigure?.(extras) ? temporaryStorage.get(choice.keptAs ?? '') : undefined
  const chosen = reactive(
    Object.fromEntries([
      ...filters.map((filter) => [filter.sets, keptOf(filter) || startOf(filter)]),
      ...blanks.map((blank) => [blank.sets, startOf(blank)]),
    ]),
  ) as Chosen<Sets>

  return {
    chosen,
    blanks,
    isSet: (choice: Choice) => chosen[choice.sets] !== startOf(choice),
    /** Answers whether the choice changes what is asked for. */
    choose({ sets, keptAs }: Filter<Sets, Extras>, value: string) {
      if (chosen[sets] === value) return false
      chosen[sets] = value
      if (keptAs) temporaryStorage.set(keptAs, value)
      for (const filter of filters)
        if ('within' in filter && filter.within === sets) chosen[filter.sets] = startOf(filter)
      return true
    },
    /** All choices are as they were at first, but for those that outlive the window. */
    startOver() {
      for (const choice of [...filters, ...blanks]) if (!outlives(choice)) chosen[choice.sets] = startOf(choice)
    },
  }
}
