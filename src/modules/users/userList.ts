import { ownStores } from '@/business/lookup/organisation'
import { field } from '@/kit/card/field'
import { documentList } from '@/kit/list/documentList'
import { joined } from '@/kit/values'
import type { UserRow } from './records'

/** Who may use the business's system. */
export default documentList<UserRow, 'strtype' | 'strcomCode'>({
  title: '用户及分店权限',
  searchHint: '用户姓名查询',
  pageSize: 10,
  request: ({ search, page, pageSize, filters }) => ({
    path: '/User/getUserList',
    fields: { strQuery: search, pageSize, pageIndex: page, ...filters },
  }),
  filters: [
    {
      sets: 'strtype',
      start: 'unlock',
      options: [
        { label: '全部', value: 'all' },
        { label: '正常', value: 'unlock', count: 'SumunLock' },
        { label: '停用', value: 'lock' },
      ],
    },
    {
      sets: 'strcomCode',
      as: 'picker',
      start: 'all',
      label: '分店',
      from: { ...ownStores, first: { text: '全部', value: '' } },
    },
  ],
  key: 'UserID',
  card: [
    field('用户姓名', 'UserName'),
    field('用户ID', 'UserID'),
    field('职务', 'UserJob'),
    field('分店', 'UserAdress', { wide: true }),
    field('最低折扣', ({ FDiscount }) => joined`${FDiscount}%`),
    field('特许比例', ({ FAllowPchs }) => joined`${FAllowPchs}%`),
  ],
  opens: ({ UserID }) => ['UserRights_details', { struserId: UserID }],
  add: [{ guard: 1000 }, { open: () => ['UserRights_add'] }],
  watchesNetwork: true,
})
