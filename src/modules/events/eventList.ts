import { field } from '@/kit/card/field'
import { finished, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import { type EventRow, period } from './records'

export default documentList<EventRow>({
  title: '活动管理',
  searchHint: '活动名称/单号查询',
  pageSize: 10,
  request: documentRequest('/CustActivity/GetCustActivityMstList'),
  filters: [
    {
      sets: 'strtype',
      start: 'unlock',
      options: [
        { label: '全部', value: 'all' },
        { label: '未确认', value: 'unlock', count: 'SumunLock' },
        { label: '已确认', value: 'lock' },
        { label: '已结束', value: 'fover' },
      ],
    },
  ],
  key: 'billNo',
  card: [
    field('', 'ActivityName'),
    field('活动时间', period, { wide: true }),
    field('活动地址', 'ActivityAddress', { wide: true }),
    field('单号', 'billNo'),
    field('参与人数', 'BranchName'),
    field('建立人', 'CreateUser'),
    field('备注', 'Remark', { empty: '(无)', wide: true }),
  ],
  marks: [locked('ifApprove', '已确认', '未确认'), finished('fover')],
  date: { label: '建立日期', value: 'CreateDate' },
  opens: ({ billNo }) => ['ActivityManagement_detail', { strStkOutNo: billNo }],
  watchesNetwork: true,
})
