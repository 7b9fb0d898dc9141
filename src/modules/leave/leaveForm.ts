import { documentForm } from '@/kit/form/documentForm'
import { leaveTypes } from './records'

interface Leave {
  LeaveType: string
  BeginTime: string
  EndTime: string
  Cause: string
  Copyfor: string
}

export default documentForm<Leave>({
  title: () => '申请请假',
  start: () => ({ LeaveType: '', BeginTime: '', EndTime: '', Cause: '', Copyfor: '' }),
  rows: [
    [
      { label: '请假类型', key: 'LeaveType', as: 'option', from: leaveTypes, hint: '请选择请假类型' },
      { label: '开始时间', key: 'BeginTime', as: 'minute' },
      { label: '结束时间', key: 'EndTime', as: 'minute' },
      { label: '请假事由', key: 'Cause', as: 'area', hint: '请输入请假事由' },
      {
        label: '审批人',
        key: 'Copyfor',
        as: 'option',
        from: ['总经理', '领导', '副总经理', '店长'],
        hint: '请选择审批人',
      },
    ],
  ],
  save: ({ form: { Cause, BeginTime, EndTime, LeaveType, Copyfor } }) => ({
    path: '/leave/add',
    fields: {
      Cause,
      BeginTime,
      EndTime,
      BranchCode: '',
      LeaveType: LeaveType || '请选择请假类型',
      Copyfor: Copyfor || '请选择审批人',
    },
    timeout: 20_000,
  }),
  saves: '立即提交',
  stays: true,
})
