import { allStaff } from '@/business/lookup/organisation'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { codesIn } from '@/kit/list/tagSelection'
import { textOf } from '@/kit/values'
import { customerList } from './customerList'
import { scopes, storeFilter, tagsAs } from './filters'
import { isDesigners, kindOf, titled } from './kind'
import type { OldCustomer } from './records'
import { contactBuyer, sell } from './rowActions'
import type { CustomerListExtras } from './windows'

/** What somebody has bought, or when they came. */
const activities = (hqj_false: 1 | 2): Action<OldCustomer> => [
  { guard: 2000 },
  { open: (row) => ['customer_newpage', { CustCode: row.CustCode, datacodeB: row, hqj_Li: true, hqj_false }] },
]

/** From a figure of anniversaries, the list holds nobody else, and is called so. */
const days = ['今日', '明日', '本月']
const celebrating = ({ followDataType, folowDayType }: CustomerListExtras) =>
  followDataType ? `${days[Number(followDataType) - 1] ?? ''}${textOf(folowDayType)}` : ''

export default customerList<OldCustomer, 'comCode' | 'strjobnum' | 'strJob' | 'tagCodes', CustomerListExtras>({
  title: (extras) => celebrating(extras) || titled('老客户')(extras),
  key: 'CustCode',
  name: 'CustName',
  searchHint: '按名称或手机查询',
  search: { as: 'tapped', keptAs: 'search', startsOver: true },
  fromFigure: ({ followDataType }) => !!followDataType,
  pageSize: 7,
  request: ({ search, page, pageSize, filters, extras }) => ({
    path: '/precustomer/getcustomerlist',
    timeout: 10_000,
    fields: {
      ...filters,
      search,
      followDataType: extras.followDataType ?? '',
      folowDayType: extras.folowDayType ?? '',
      CodeNum: codesIn(filters.tagCodes).length,
      pageindex: page,
      pagesize: pageSize,
      custtype: kindOf(extras),
    },
  }),
  filters: [
    { sets: 'strJob', start: 'ALL', options: scopes, when: (_, extras) => kindOf(extras) === '-1' },
    storeFilter,
    { sets: 'strjobnum', start: '', as: 'picker', from: { ...allStaff, first: { text: '全部员工', value: '' } } },
    { ...tagsAs('tagCodes'), when: (_, extras) => !isDesigners(extras) },
  ],
  card: [
    field('积分', 'points'),
    field('成交金额', 'sumDisAmount', { look: 'strong' }),
    field('导购', 'StaffName'),
    field('分店', 'ComName'),
    field('最近成交', 'PYTime', { date: true }),
    field('地址', 'CustAddress', { wide: true }),
  ],
  rowActions: [
    { text: '客户交易', does: activities(1) },
    contactBuyer,
    sell,
    { text: '跟进历史', does: activities(2) },
  ],
  opens: ({ CustCode }, { extras }) => ['customer_details', { datacode: CustCode, custtype: kindOf(extras) }],
  mayAdd: ({ extras }) => isDesigners(extras),
  add: [{ guard: 1000 }, { open: () => ['designer_add'] }],
})
