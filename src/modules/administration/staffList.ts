import { ownStores } from '@/business/lookup/organisation'
import { field } from '@/kit/card/field'
import { documentList } from '@/kit/list/documentList'
import type { StaffRow } from './records'

/** Everybody who works here, or has. */
export default documentList<StaffRow, 'strtype' | 'strcomcode'>({
  title: '员工基本资料',
  searchHint: '用户姓名查询',
  pageSize: 10,
  request: ({ search, page, pageSize, filters }) => ({
    path: '/StaffData/GetStaffDataList',
    fields: { strQuery: search, pageSize, pageIndex: page, ...filters },
  }),
  filters: [
    {
      sets: 'strtype',
      start: 'WorkStatus',
      options: [
        { label: '全部', value: 'all' },
        { label: '在职', value: 'WorkStatus', count: 'SumunLock' },
        { label: '离职', value: 'unWorkStatus' },
      ],
    },
    {
      sets: 'strcomcode',
      as: 'picker',
      start: 'all',
      label: '分店',
      from: { ...ownStores, first: { text: '全部', value: '' }, refused: '获取分店数据失败，请稍后再试。' },
    },
  ],
  key: 'JobNum',
  card: [
    field('姓名', 'staffName'),
    field('工号', 'JobNum'),
    field('手机', 'StaffTel'),
    field('分店', 'comname'),
    field('职务', 'job', { filled: true }),
    field('入职日期', 'WorkTime', { date: true }),
  ],
  opens: ({ JobNum }) => ['Employee_details', { struserId: JobNum }],
  add: [
    { right: 'M07I01I01', form: 'FrmStaffData', refused: '没有[添加员工基本资料]权限,请联系管理员' },
    { open: () => ['Employee_add', {}] },
  ],
  watchesNetwork: true,
})
