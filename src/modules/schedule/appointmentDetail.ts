import { dialPhoneLink } from '@/business/contact'
import { field } from '@/kit/card/field'
import { getDateTimeByFmt } from '@/kit/dates'
import { documentDetail } from '@/kit/detail/documentDetail'
import { rowsIn } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import type { ScheduleItem } from './records'

const time = (value: string) => getDateTimeByFmt(value)

export default documentDetail<ScheduleItem, ScheduleItem[]>({
  title: '日程详情',
  number: 'dataid',
  load: (id) => ({ path: '/schedule/getdetail', method: 'GET', fields: { id } }),
  master: (reply) => rowsIn<ScheduleItem>(reply)[0],
  lead: field('日程内容', 'Title'),
  fields: [
    field('客户姓名', 'Name'),
    field('客户电话', 'Phone', { does: dialPhoneLink(({ Name, Phone }) => ({ name: Name, mobile: Phone })) }),
    field('开始时间', ({ BeginTime }) => time(BeginTime), { wide: true }),
    field('结束时间', ({ EndTime }) => time(EndTime), { wide: true }),
    field('提醒时间', ({ RemindTime }) => time(RemindTime), { wide: true }),
    field('地点', 'Place', { wide: true }),
    field('备注', 'Remarks', { wide: true }),
  ],
  buttons: [
    {
      text: '删除',
      does: [
        { guard: 1000 },
        { confirm: '您确认要删除日程吗？', yes: '是', no: '否' },
        { send: ({ number: id }) => ({ path: '/schedule/delete', method: 'GET', fields: { id } }) },
        { leave: true },
      ],
    },
  ],
  main: {
    text: '修改',
    icon: Pencil,
    does: [{ guard: 1000 }, { open: ({ number: dataid }) => ['task_add', { dataid }] }],
  },
  leaving: ({ opener }) => opener?.call('refresh'),
})
