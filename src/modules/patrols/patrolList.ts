import { field } from '@/kit/card/field'
import { locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import type { PatrolRow } from './records'

export default documentList<PatrolRow>({
  title: '巡店管理',
  searchHint: '巡店单号查询',
  pageSize: 10,
  request: ({ search, page, pageSize, filters: { strtype } }) => ({
    path: '/ShopInspection/GetShopInspectionMstList',
    fields: { strQuery: search, pageSize, pageIndex: page, strtype, comCode: '' },
  }),
  filters: [
    {
      sets: 'strtype',
      start: 'all',
      options: [
        { label: '全部', value: 'all' },
        { label: '未锁定', value: 'unLock', count: 'SumunLock' },
        { label: '已锁定', value: 'Lock' },
      ],
    },
  ],
  key: 'fsNo',
  card: [
    field('分店', 'ComName'),
    field('巡店单号', 'fsNo', { wide: true }),
    field('日期', 'fStime', { date: true }),
    field('巡店人', 'fStaffNumName'),
    field('建立人', 'CreateUser'),
    field('修改人', 'EUser', { filled: true }),
    field('修改时间', 'EditDate', { wide: true }),
    field('备注', 'fRemark', { wide: true }),
  ],
  sums: [field('分数合计', 'fTotalScore', { look: 'red' }), field('总体评分', 'fOverallScore', { look: 'red' })],
  marks: [locked('ifApprove')],
  date: { label: '', value: 'CreateDate' },
  opens: ({ fsNo }) => ['ShopPatrolManagement_details', { strfsNo: fsNo }],
  add: [{ guard: 1000 }, { open: () => ['ShopPatrolManagement_add', { hqj_li: 1 }] }],
  watchesNetwork: true,
})
