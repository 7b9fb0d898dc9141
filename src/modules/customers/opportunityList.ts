import { addOpportunity } from '@/business/customer/addOpportunity'
import { field } from '@/kit/card/field'
import { getDateTimeByFmt } from '@/kit/dates'
import { codesIn } from '@/kit/list/tagSelection'
import { textOf } from '@/kit/values'
import { customerList, leavesNoTags } from './customerList'
import { grades, noneOfGrade, opportunityStores, scopes, staffFilter, tagsAs } from './filters'
import { isDesigners, kindOf, titled } from './kind'
import type { Opportunity } from './records'
import { contact, sell } from './rowActions'
import type { CustomerListExtras } from './windows'

type Sets =
  | 'strCustGrade'
  | 'comCode'
  | 'strjobnum'
  | 'strJob'
  | 'strTagCode'
  | 'iOverDay'
  | 'iJdDPOverDay'
  | 'strJdDPOverDayType'
  | 'strJDdpType'

const comment = ({ fDPUserName, fDPDate, fDPDateDiff, fJdProcessDP }: Opportunity) => {
  const days = textOf(fDPDateDiff) && `(${fDPDateDiff}天前)`
  const by = fDPUserName ? [fDPUserName, getDateTimeByFmt(fDPDate, 'yyyy-MM-dd'), days] : []
  return [by.filter(Boolean).join(' '), fJdProcessDP].filter(Boolean).join('\n')
}

export default customerList<Opportunity, Sets, CustomerListExtras>({
  title: titled('销售机会'),
  days: 'shown',
  counts: true,
  key: 'fPreCode',
  name: 'CustName',
  searchHint: '按名称或手机查询',
  search: { as: 'tapped', keptAs: 'search', startsOver: true },
  fromFigure: ({ custgrade }) => custgrade !== undefined,
  pageSize: 7,
  request: ({ search, page, pageSize, filters, extras: { followDataType = '', folowDayType = '' } }) => ({
    path: '/precustomer/getprecustomerlist',
    timeout: 10_000,
    fields: {
      ...filters,
      strSearchCondition: search,
      followDataType,
      folowDayType,
      CodeCount: codesIn(filters.strTagCode).length,
      PageSize: pageSize,
      PageIndex: page,
    },
  }),
  filters: [
    { sets: 'strCustGrade', start: ({ custgrade = '重要' }) => custgrade, keptAs: 'custgrade', options: grades },
    { ...opportunityStores, forOthers: true },
    staffFilter,
    { sets: 'strJob', start: 'ALL', as: 'panel', options: scopes },
    { ...tagsAs('strTagCode'), when: (_, extras) => !isDesigners(extras) },
  ],
  panel: {
    folded: true,
    button: '筛选',
    lines: [
      ['超过', { sets: 'iOverDay', as: 'number', start: '0', label: '多少天未跟进' }, '天未跟进'],
      [
        '点评',
        { sets: 'iJdDPOverDay', as: 'number', start: '0', label: '点评多少天' },
        '天',
        { sets: 'strJdDPOverDayType', as: 'word', start: '以内', options: ['以前', '以内'], label: '点评时间' },
        { sets: 'strJDdpType', as: 'word', start: '全部', options: ['全部', '未点评', '已点评'], label: '点评状态' },
      ],
    ],
  },
  none: noneOfGrade,
  card: [
    field('导购', 'StaffName'),
    field('分店', 'ComName'),
    field('最近跟进', 'STime', { date: true }),
    field('客户来源', 'CustFrom'),
    field('地址', 'CustAddress', { wide: true }),
    field('点评', ({ fJdDPState }) => (fJdDPState === '已点评' ? undefined : fJdDPState), { wide: true, look: 'red' }),
    field('点评', (row) => (row.fJdDPState === '未点评' ? undefined : comment(row)), { wide: true }),
  ],
  rowActions: [
    {
      text: '跟进客户',
      does: [{ guard: 2000 }, { open: (row) => ['change_state', { datacodeB: row, hqj_li: false }] }],
    },
    contact,
    sell,
    {
      text: '跟进历史',
      // The history calls the sales opportunity CustCode, and the customer fPreCode.
      does: [
        { guard: 2000 },
        {
          open: (row) => [
            'customer_newpage',
            { fPreCode: row.CustCode, CustCode: row.fPreCode, datacodeB: row, hqj_Li: false },
          ],
        },
      ],
    },
  ],
  remembers: ({ fPreCode }, extras) => ({ CustCode: fPreCode, custtype: kindOf(extras) }),
  opens: ({ fPreCode }, { extras }) => ['customer_details', { datacode: fPreCode, custtype: kindOf(extras) }],
  add: addOpportunity,
  leaving: leavesNoTags,
})
