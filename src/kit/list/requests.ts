import type { Fields, Request } from '@/server/request'
import type { Ask, OpenFilter, Option } from './definition'

/** Counts over all documents take some servers long. */
const timeout = 60_000

/** Most lists of documents ask in the same way; `fields` are what a server wants besides. */
export const documentRequest =
  (path: string, fields?: Fields) =>
  ({ search, page, pageSize, filters }: Ask<string>): Request => ({
    path,
    fields: { strQuery: search, pageSize, pageIndex: page, ...filters, ...fields },
    timeout,
  })

/** The lists of stock documents ask for their later pages by GET. */
export const stockRequest =
  (path: string, limit = timeout) =>
  (ask: Ask<string>): Request => ({
    ...documentRequest(path)(ask),
    method: ask.more ? 'GET' : undefined,
    timeout: limit,
  })

/** The first tabs of most lists. How the server spells the states that follow differs. */
export const lockTabs: Option[] = [
  { label: '全部', value: 'all' },
  { label: '未锁定', value: 'unLock', count: 'SumunLock' },
  { label: '已锁定', value: 'Lock' },
]

/** The states of stock documents, of which servers spell one in two ways. */
export const stockStates = (unapproved: string, count: string): OpenFilter<'strtype', object> => ({
  sets: 'strtype',
  start: 'all',
  options: [...lockTabs, { label: '未核准', value: unapproved, count }, { label: '已核准', value: 'facc' }],
})
