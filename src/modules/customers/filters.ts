import { ownStores, staffOf } from '@/business/lookup/organisation'
import type { Filter } from '@/kit/list/definition'
import { currentUser } from '@/server/session'

/** Kept for all lists of customers. */
const tagsKeptAs = 'search_tags'

export const grades = ['重要', '意向', '潜在'].map((grade) => ({ label: grade, value: grade }))

/** Whose customers: everybody's, those that one helps with, or one's own. */
export const scopes = [
  { label: '全部', value: 'ALL' },
  { label: '我协助的', value: 'HELP' },
  { label: '我的', value: 'MY' },
]

/** These lists ask by POST. */
const postedStores = {
  ...ownStores,
  request: () => ({ path: '/query/GetBranchList', fields: { jobnum: currentUser()?.UserID } }),
}

export const storeFilter: Filter<'comCode'> = {
  sets: 'comCode',
  start: '',
  as: 'picker',
  keptAs: 'comCode',
  from: { ...postedStores, first: { text: '全部分店', value: '' } },
}

/** The same where the chip has a name of its own. */
export const anyStore: Filter<'comCode'> = {
  ...storeFilter,
  label: '分店',
  from: { ...postedStores, first: { text: '全部', value: '' } },
}

/** Who works in the chosen store. */
export const staffFilter: Filter<'comCode' | 'strjobnum'> = {
  sets: 'strjobnum',
  start: '',
  as: 'picker',
  from: ({ comCode }) => ({ ...staffOf(comCode), first: { text: '全部员工', value: '' } }),
}

/** The tags go out under a name of each list's own. */
export const tagsAs = <Sets extends string>(sets: Sets): Filter<Sets> => ({
  sets,
  start: '',
  as: 'tags',
  keptAs: tagsKeptAs,
  opens: (searchTags) => ['CustomTagFilter/customer', { searchTags }],
})
