import { ownStores, staffOf } from '@/business/lookup/organisation'
import type { Filter } from '@/kit/list/definition'
import { currentUser } from '@/server/session'

/** Kept for all lists of customers. */
const tagsKeptAs = 'search_tags'

export const grades = ['重要', '意向', '潜在'].map((grade) => ({ label: grade, value: grade }))

interface Searched {
  search: string
  filters: { strCustGrade: string; strTagCode: string }
}
/** A list holds one grade, and a search leaves its tags: who is looked up may stand under another one, or lack a tag. */
export const noneOfGrade = ({ search, filters: { strCustGrade, strTagCode } }: Searched) =>
  search ? `“${strCustGrade}”中没有找到“${search}”，请${strTagCode ? '清除标签，或' : ''}看其他分类` : undefined

/** Whose customers: everybody's, those that one helps with, or one's own. */
export const scopes = [
  { label: '全部', value: 'ALL' },
  { label: '我协助的', value: 'HELP' },
  { label: '我的', value: 'MY' },
]

const ofStore = { sets: 'comCode', start: '', as: 'picker', keptAs: 'comCode' } as const
/** Where the chip has a name of its own, the first entry needn't say what it's about. */
const named = { ...ofStore, label: '分店' } as const
const inTitle = { ...named, inTitle: true } as const
const all = { text: '全部', value: '' }
const allStores = { text: '全部分店', value: '' }

export const storeFilter: Filter<'comCode'> = { ...ofStore, from: { ...ownStores, first: allStores } }
export const namedStores: Filter<'comCode'> = { ...named, from: { ...ownStores, first: all } }

/** Lists of opportunities ask for the stores by POST. */
const posted = {
  ...ownStores,
  request: () => ({ path: '/query/GetBranchList', fields: { jobnum: currentUser()?.UserID } }),
}
export const opportunityStores: Filter<'comCode'> = { ...ofStore, from: { ...posted, first: allStores } }
export const outcomeStores: Filter<'comCode'> = { ...inTitle, from: { ...posted, first: all } }

/** Who works in the chosen store. */
export const staffFilter: Filter<'comCode' | 'strjobnum'> = {
  sets: 'strjobnum',
  start: '',
  as: 'picker',
  within: 'comCode',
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
