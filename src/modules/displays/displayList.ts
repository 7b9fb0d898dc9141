import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import type { DisplayRow } from './records'

export default documentList<DisplayRow>({
  title: '摆场申请单',
  searchHint: '请输入摆场单号查询',
  pageSize: 10,
  request: documentRequest('/BranchShow/GetBranchShowMstList'),
  filters: [
    {
      sets: 'strtype',
      start: 'all',
      options: [
        { label: '全部', value: 'all' },
        { label: '未审核', value: 'unLock', count: 'SumunLock' },
        { label: '已审核', value: 'Lock' },
        { label: '财务核准', value: 'unfacc', count: 'Sumunfacc' },
        { label: '财务已审', value: 'facc' },
      ],
    },
  ],
  card: [
    field('单号', 'billNo'),
    field('分店', 'ComName'),
    field('申请日', 'Ctime', { date: true }),
    field('申请人', 'CreateUser'),
    field('摆场日', 'Stime', { date: true }),
    field('备注', 'Remark', { wide: true }),
  ],
  marks: [locked('ifApprove', '已审核', '未审核'), approved('fAcc', '财务已审', '财务核准')],
  opens: ({ billNo }) => ['DisplayApplication_detail', { strStkOutNo: billNo }],
  add: [
    { right: 'M10I0601', form: 'frmBranchShow', refused: '没有[添加摆场申请单]权限,请联系管理员' },
    { open: () => ['DisplayApplicationForm'] },
  ],
  watchesNetwork: true,
})
