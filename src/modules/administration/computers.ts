import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import type { ListDefinition } from '@/kit/list/definition'
import type { Request } from '@/server/request'
import type { ComputerAccess } from './records'

/** Asks before it decides; the application leaves its tab then. */
const decide = (title: string, confirm: string, send: (row: ComputerAccess) => Request): Action<ComputerAccess> => [
  { guard: 1000 },
  { title, confirm },
  { send },
  { reload: true },
]
const answer =
  (strtype: 'lock' | 'refuse') =>
  ({ billNO: strbillNo }: ComputerAccess): Request => ({ path: '/mac/ApproveLockMac', fields: { strbillNo, strtype } })

const states = [
  { word: '申请中', strtype: 'unlock', look: 'amber' },
  { word: '已生效', strtype: 'lock', look: 'green' },
  { word: '已拒绝', strtype: 'refuse', look: 'red' },
  { word: '已失效', strtype: 'ineffective', look: undefined },
] as const
const is = (word: (typeof states)[number]['word']) => (row: ComputerAccess) => row.fstate === word
const isPending = is('申请中')
const isDecided = (row: ComputerAccess) => !isPending(row)

/** Desktop computers that want to use the business's system. */
export const computers: ListDefinition<ComputerAccess> = {
  title: 'MAC设置',
  searchHint: '按MAC码/申请人查询',
  request: ({ search, filters: { strtype } }) => ({
    path: '/mac/GetMacMstList',
    fields: { strQuery: search, strtype },
  }),
  filters: [
    { sets: 'strtype', start: 'unlock', options: states.map(({ word, strtype }) => ({ label: word, value: strtype })) },
  ],
  key: 'billNO',
  card: [
    field('申请人', 'ApplyUser'),
    ...states.map(({ word, look }) => field<ComputerAccess>('状态', 'fstate', { look, when: is(word) })),
    field('分店', 'ComName'),
    field('使用人', 'userName'),
    field('申请MAC', 'Mac'),
    field('申请单号', 'billNO'),
    field('申请时间', 'CreateTime', { wide: true }),
    field('审核人', 'Auser', { when: isDecided }),
    field('审核时间', 'ApproveDate', { wide: true, when: isDecided }),
  ],
  rowActions: [
    {
      text: '通过',
      look: 'red',
      when: isPending,
      does: decide('通过本次注册申请', '确定通过本次注册申请？', answer('lock')),
    },
    {
      text: '拒绝',
      look: 'blue',
      when: isPending,
      does: decide('通过拒绝注册申请', '确定拒绝本次注册申请？', answer('refuse')),
    },
    {
      text: '删除',
      look: 'red',
      when: is('已生效'),
      does: decide('确定删除当前已生效MAC设置', '删除后 电脑客户端将不能使用系统！', ({ Mac: sMac }) => ({
        path: '/mac/DelMac',
        fields: { sMac },
      })),
    },
  ],
}
