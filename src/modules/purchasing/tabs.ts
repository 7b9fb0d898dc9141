import type { Filter } from '@/kit/list/definition'
import { lockTabs } from '@/kit/list/requests'

/** The states of what is ordered from factories, and of its changes. */
export const purchaseTabs: Filter = {
  sets: 'strtype',
  start: 'all',
  options: [...lockTabs, { label: '未核准', value: 'unFacc', count: 'SumunFacc' }, { label: '已核准', value: 'facc' }],
}
