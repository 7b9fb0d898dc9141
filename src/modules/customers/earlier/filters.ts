import { ownStores } from '@/business/lookup/organisation'
import type { Filter } from '@/kit/list/definition'

/** The stores to choose from, for this list alone. */
export const storeAlone: Filter<'comCode'> = {
  sets: 'comCode',
  start: '',
  as: 'picker',
  label: '分店',
  from: { ...ownStores, first: { text: '全部', value: '' } },
}

/** The choice counts for all lists. */
export const storeForAll: Filter<'comCode'> = { ...storeAlone, keptAs: 'comCode' }
