import { computed, reactive, ref, watch } from 'vue'
import type { AppWindow } from '@/host/windows'
import { plainMobile } from '@/phone/numbers'
import { temporaryStorage } from '@/phone/storage'
import { patient, send } from '@/server/request'
import { matching } from '../form/chooser'
import type { Ask, AtHand, Filter, ListDefinition } from './definition'
import { useFilters } from './filters'
import { pagedRows } from './pagedRows'

export type List<R, Sets extends string, Extras> = ReturnType<typeof useList<R, Sets, Extras>>

/** What a list knows and does, apart from how it looks. */
export function useList<R, Sets extends string, Extras>(definition: ListDefinition<R, Sets, Extras>, here: AppWindow) {
  const { pageSize, search: { keptAs = '', among, neverAsks, asTyped, startsOver, per } = {}, fromFigure } = definition
  const extras = here.extras as Extras
  const { chosen, blanks, isSet, choose, startOver } = useFilters(definition, extras)
  /** What the search is for, where there are several. */
  const searched = computed(() => (per ? chosen[per] : ''))
  const keeps = searched.value
  const texts = reactive<Record<string, string>>({
    [keeps]: (!fromFigure?.(extras) && temporaryStorage.get(keptAs)) || '',
  })
  const search = computed({
    get: () => texts[searched.value] ?? '',
    set: (text) => {
      texts[searched.value] = text
    },
  })
  /** What stands in the search box. */
  const typed = ref(search.value)
  const showSearch = () => {
    typed.value = search.value
  }
  watch([search, searched], showSearch)
  /** Where the phone searches among the rows, it does so until others come. */
  const narrowed = ref('')
  /** What was asked last in the panel. */
  const panelSays = ref('全部')

  const question = () => JSON.stringify([search.value, chosen])
  let after: Ask<Sets>['after']
  /** The question that the rows answer, and the search in it. */
  let answered = ''
  let searchedFor = ''

  const keyOf = (row: R) => {
    const key = definition.key ?? definition.card[0]?.value
    return typeof key === 'function' ? (key(row) ?? '') : String(key ? row[key] : '')
  }
  /** What can be searched at once on the phone is searched for by the server with whatever else it's asked. */
  const asksAlong = asTyped || (among && !neverAsks)
  const list = pagedRows<R>({
    pageSize,
    lost: definition.lost,
    keyOf,
    async load(wanted, unwanted) {
      if (asksAlong) search.value = typed.value
      if (!wanted.more) {
        answered = question()
        searchedFor = search.value
      }
      const ask = { ...wanted, search: plainMobile(search.value), after, filters: { ...chosen }, extras }
      after = undefined
      const reply = await send<unknown>({ timeout: patient, ...definition.request(ask) }, unwanted)
      if (!unwanted.aborted) narrowed.value = ''
      return reply
    },
  })

  const rows = computed(() =>
    among ? matching(list.rows.value, among, neverAsks ? search.value : narrowed.value) : list.rows.value,
  )
  const at = computed(
    (): AtHand<R, Sets, Extras> => ({
      rows: rows.value,
      reply: list.reply.value,
      search: search.value,
      filters: chosen,
      extras,
    }),
  )

  /** Asks for the same once more. The rows stay, so that only this shows that the tap counted. */
  const refresh = () => here.awaits(list.reload())

  return {
    ...list,
    refresh,
    rows,
    keyOf,
    at,
    search,
    typed,
    chosen,
    blanks,
    isSet,
    panelSays,
    /** A choice loads when it changes what is asked for, and only then. */
    choose(filter: Filter<Sets, Extras>, value: string) {
      const isOther = choose(filter, value)
      if (!isOther && !('refreshes' in filter)) return
      here.turnsAway()
      if (filter.clearsSearch) search.value = ''
      // A text that nobody has searched for would look as if it were in force.
      if (!asksAlong || filter.clearsSearch) showSearch()
      after = filter.sets
      if (filter.as === 'panel') panelSays.value = filter.options.find((option) => option.value === value)?.label ?? ''
      if (isOther) list.restart()
      else refresh()
    },
    askPanel() {
      if (definition.panel) panelSays.value = definition.panel.button
      if (definition.panel?.clearsSearch) {
        search.value = ''
        showSearch()
      }
      list.restart()
    },
    find(wanted: string, by: 'search' | 'label' = 'search') {
      const text = asTyped ? typed.value : wanted
      const isOther = text !== search.value
      search.value = text
      typed.value = text
      if (keptAs && searched.value === keeps) temporaryStorage.set(keptAs, text)
      if (neverAsks) return
      if (among && !searchedFor) {
        narrowed.value = text
        return
      }
      after = by
      if (!isOther && list.loaded.value) return refresh()
      if (startsOver) {
        startOver()
        panelSays.value = '全部'
      }
      return list.restart()
    },
    /** What was filled in since the first page makes another list, which begins at its top. */
    more: () => (list.atEnd.value || question() === answered ? list.more() : list.restart()),
  }
}
