import { ownStores } from '@/business/lookup/organisation'
import { field } from '@/kit/card/field'
import { documentList } from '@/kit/list/documentList'
import { replaceEmpty } from '@/kit/texts'
import type { MonthlyReport } from './records'
import { mayWrite } from './rights'

export default documentList<MonthlyReport, 'comcode'>({
  title: '月报列表',
  searchHint: '按流水号搜索',
  search: { as: 'row' },
  pageSize: 10,
  request: ({ search, page, pageSize, more, filters }) => ({
    path: '/DailyMonth/GetDailyMonthMstList',
    method: more ? 'GET' : undefined,
    fields: { strQuery: search, pageSize, pageIndex: page, ...filters },
  }),
  filters: [
    { sets: 'comcode', start: 'all', as: 'picker', from: { ...ownStores, first: { text: '全部', value: 'all' } } },
  ],
  card: [
    field('月报流水号', 'billNo'),
    field('分店', 'comName'),
    field('填报人', 'staffName'),
    field('重点工作', ({ fworkKey }) => replaceEmpty(fworkKey), { wide: true }),
    field('工作总结', ({ fsummary }) => replaceEmpty(fsummary), { wide: true }),
    field('建议', ({ fsuggest }) => replaceEmpty(fsuggest), { wide: true }),
    field('工作计划', ({ fPlan }) => replaceEmpty(fPlan), { wide: true }),
    field('备注', ({ remark }) => replaceEmpty(remark), { wide: true }),
  ],
  opens: ({ billNo }) => ['Add_Monthly_detail', { billno: billNo }],
  mayAdd: mayWrite,
  add: [{ guard: 1000 }, { open: () => ['Add_Monthly_add', { hqj_li: true }] }],
})
