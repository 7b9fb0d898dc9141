import { field } from '@/kit/card/field'
import { documentList } from '@/kit/list/documentList'
import { joined } from '@/kit/values'
import { currentUser } from '@/server/session'
import { type LeaveRequest, typeName } from './records'

export default documentList<LeaveRequest, 'isAudit'>({
  title: '请假',
  request: ({ filters }) => ({
    path: '/leave/getlist',
    timeout: 10_000,
    method: 'GET',
    fields: { creater: currentUser()?.UserID, ...filters },
  }),
  filters: [
    {
      sets: 'isAudit',
      start: 'false',
      refreshes: true,
      options: [
        { label: '待审批', value: 'false' },
        { label: '已审批', value: 'true' },
      ],
    },
  ],
  key: 'Id',
  card: [
    field('', ({ Creater }) => joined`${Creater}的请假条`),
    field('请假类型：', typeName),
    field('', 'CreationDate', { date: true }),
  ],
  opens: ({ Id }) => ['leave_details', { leaveid: String(Id) }],
  add: [{ open: () => ['leave_add'] }],
})
