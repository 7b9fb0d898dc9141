import { field } from '@/kit/card/field'
import { documentDetail } from '@/kit/detail/documentDetail'
import { rowsIn } from '@/kit/values'
import { currentUser } from '@/server/session'
import { type LeaveRequest, stands, states, typeName } from './records'

const waits = (leave: LeaveRequest) => stands(leave, '0')
const isOwn = ({ Creater }: LeaveRequest) => Creater === currentUser()?.UserID
const decided = (value: 'Auditor' | 'Opinion') => (leave: LeaveRequest) => (waits(leave) ? undefined : leave[value])

export default documentDetail<LeaveRequest, LeaveRequest[]>({
  title: '请假详情',
  number: 'leaveid',
  load: (id) => ({ path: '/leave/getdetail', method: 'GET', fields: { id } }),
  master: (reply) => rowsIn<LeaveRequest>(reply)[0],
  lead: field('', typeName),
  sums: [
    ...states.map(({ status, word, look }) =>
      field<LeaveRequest>('状态', (leave) => (stands(leave, status) ? word : undefined), { look }),
    ),
    field('请假时长', ({ TimeLength }) => `${TimeLength ?? 0}小时`),
  ],
  fields: [
    field('申请人', 'Creater'),
    field('审批编号', 'Id'),
    field('所属门店', 'BranchCode'),
    field('开始时间', 'BeginTime', { wide: true }),
    field('结束时间', 'EndTime', { wide: true }),
    field('请假事由', 'Cause', { wide: true }),
    field('审批人', (leave) => (waits(leave) && isOwn(leave) ? leave.Auditor : undefined)),
    field('上级领导', decided('Auditor')),
    field('审批意见', decided('Opinion'), { wide: true }),
  ],
  main: {
    text: '请假审批',
    when: ({ master }) => waits(master) && !isOwn(master),
    does: [{ open: () => ['review'] }],
  },
  buttons: [
    {
      text: '撤销请假',
      when: ({ master }) => waits(master) && isOwn(master),
      does: [
        { guard: 'untilReply' },
        {
          send: ({ number: id, master: { Creater: creater } }) => ({
            path: '/leave/delete',
            method: 'GET',
            fields: { id, creater },
          }),
        },
        { leave: true },
      ],
    },
  ],
})
