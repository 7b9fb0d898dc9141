import { field } from '@/kit/card/field'
import { codesIn } from '@/kit/list/tagSelection'
import { type CustomerListDefinition, leavesNoTags } from './customerList'
import { grades, noneOfGrade, tagsAs } from './filters'
import type { PoolCustomer } from './records'
import type { CustomerListExtras } from './windows'

/** Sales opportunities that belong to nobody. */
export const poolList: CustomerListDefinition<
  PoolCustomer,
  'strCustGrade' | 'strTagCode' | 'iOverDay',
  CustomerListExtras
> = {
  title: () => '客户公海',
  days: 'shown',
  counts: true,
  key: 'fPreCode',
  name: 'CustName',
  searchHint: '按名称或手机查询',
  search: { as: 'tapped', keptAs: 'search', startsOver: true },
  fromFigure: ({ custgrade }) => custgrade !== undefined,
  pageSize: 10,
  request: ({ search, page, pageSize, filters, extras: { followDataType = '', folowDayType = '' } }) => ({
    path: '/PreCustomer/GetPreCustomerListPublic',
    timeout: 10_000,
    fields: {
      ...filters,
      ...{ strSearchCondition: search, followDataType, folowDayType },
      ...{ CodeCount: codesIn(filters.strTagCode).length, PageIndex: page, PageSize: pageSize },
    },
  }),
  filters: [
    { sets: 'strCustGrade', start: ({ custgrade = '重要' }) => custgrade, keptAs: 'custgrade', options: grades },
    tagsAs('strTagCode'),
  ],
  panel: {
    folded: true,
    button: '筛选',
    lines: [['超过', { sets: 'iOverDay', as: 'number', start: '0', label: '多少天未跟进' }, '天未跟进']],
  },
  none: noneOfGrade,
  card: [
    field('意向代号', 'fPreCode'),
    field('最近跟进', 'STime', { date: true }),
    field('客户来源', 'CustFrom'),
    field('地址', 'CustAddress', { wide: true }),
  ],
  remembers: ({ fPreCode: CustCode }, { datatype = 0 }) => ({ CustCode, custtype: String(datatype) }),
  opens: ({ fPreCode }, { extras: { datatype = 0 } }) => [
    'HighSeasCustomers_details',
    { datacode: fPreCode, custtype: datatype },
  ],
  leaving: leavesNoTags,
}
