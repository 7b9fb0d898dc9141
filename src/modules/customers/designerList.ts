import { field } from '@/kit/card/field'
import { codesIn } from '@/kit/list/tagSelection'
import { customerList } from './customerList'
import { namedStores, tagsAs } from './filters'
import type { CustomerRow } from './records'
import type { CustomerListExtras } from './windows'

export default customerList<CustomerRow, 'comCode' | 'tagCodes', CustomerListExtras>({
  title: () => '设计师',
  key: 'CustCode',
  name: 'CustName',
  searchHint: '请输入名称或手机号码查询',
  search: { as: 'row', keptAs: 'search' },
  pageSize: 7,
  request: ({ search, page, pageSize, filters, extras: { datatype = 0, followDataType = '', folowDayType = '' } }) => ({
    path: '/precustomer/getcustomerlist',
    timeout: 10_000,
    fields: {
      ...filters,
      ...{ search, followDataType, folowDayType, CodeNum: codesIn(filters.tagCodes).length },
      ...{ pageindex: page, pagesize: pageSize, custtype: datatype, strJob: 'ALL' },
    },
  }),
  // Tags that another list has left count here too: then they are there to be taken away.
  filters: [namedStores, { ...tagsAs('tagCodes'), when: ({ tagCodes }) => !!tagCodes }],
  card: [field('导购', 'StaffName'), field('分店', 'ComName'), field('地址', 'CustAddress', { wide: true })],
  opens: ({ CustCode }, { extras: { datatype = 0 } }) => [
    'designer_details',
    { datacode: CustCode, custtype: datatype },
  ],
  add: [{ guard: 1000 }, { open: () => ['designer_add'] }],
})
