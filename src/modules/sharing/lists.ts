import { field } from '@/kit/card/field'
import type { ListDefinition } from '@/kit/list/definition'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import { temporaryStorage } from '@/phone/storage'
import { type ActivityRow, addressesIn, type CaseRow, type ProductRow, type ShareRow } from './records'
import { tagsKeptAs } from './tags'

type Own<R> = Pick<ListDefinition<R, 'strTag'>, 'title' | 'searchHint' | 'opens' | 'add' | 'mayAdd'>

/** Shares by their pictures, to be found by name and tags. */
const listOf = <R extends ShareRow>(path: string, name: Extract<keyof R, string>, own: Own<R>) =>
  documentList<R, 'strTag'>({
    ...own,
    key: ({ billNo }) => billNo,
    name,
    pageSize: 7,
    request: documentRequest(path, { strtype: 'all' }),
    filters: [
      {
        sets: 'strTag',
        start: '',
        as: 'tags',
        keptAs: tagsKeptAs,
        opens: (searchTags) => ['CustomTagFilter/share', { searchTags }],
      },
    ],
    tile: ({ fImages }) => addressesIn(fImages)[0],
    card: [field('', name)],
    leaving: () => temporaryStorage.set(tagsKeptAs, ''),
  })

export const activities = listOf<ActivityRow>('/Share/GetShareActivitiesList', 'Activitydesc', {
  title: '活动分享列表',
  searchHint: '活动名称查询',
  opens: (datacodeB) => ['ActivitySharing_details', { datacodeB }],
})

export const cases = listOf<CaseRow>('/Share/GetShareExamplesList', 'fTitle', {
  title: '案例分享列表',
  searchHint: '案例名称查询',
  opens: (datacodeB) => ['CaseSharing_details', { datacodeB }],
  add: [{ guard: 1000 }, { open: () => ['CaseSharing_add', { hqj_li: 1 }] }],
  mayAdd: { right: 'M02I3201', form: 'frmshareExamples', refused: '', lost: '网络异常！' },
})

export const products = listOf<ProductRow>('/Share/GetShareffgList', 'ffgname', {
  title: '产品分享列表',
  searchHint: '产品名称查询',
  opens: (datacodeB) => ['share_case_details', { datacodeB }],
})
