import { field } from '@/kit/card/field'
import { approved } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { joined } from '@/kit/values'
import { currentUser } from '@/server/session'
import { type LeaveRequest, stands, states, typeName } from './records'

const stateOf = (leave: LeaveRequest) => {
  const { status, word } = states.find(({ status }) => stands(leave, status)) ?? {}
  return status === '0' ? '审批中' : (word ?? '')
}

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
  card: [field('', ({ Creater }) => joined`${Creater}的请假条`), field('请假类型', typeName)],
  marks: [{ ...approved((leave) => stands(leave, '1')), says: stateOf }],
  date: { label: '', value: 'CreationDate' },
  opens: ({ Id }) => ['leave_details', { leaveid: String(Id) }],
  add: [{ open: () => ['leave_add'] }],
})
