import { field } from '@/kit/card/field'
import type { MasterDetail } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { documentList } from '@/kit/list/documentList'

/*
 * How deliveries with installing were dispatched before drivers had an app of their own. Nothing tells how one is
 * finished: its form only keeps what is filled in.
 */

interface Dispatch {
  stkOutNo: string
  custName: string | null
  CustMob: string | null
  CustSendAddress: string | null
  TSTime: string | null
}
const facts = [
  field<Dispatch>('客户', 'custName'),
  field<Dispatch>('电话', 'CustMob'),
  field<Dispatch>('送货日', 'TSTime', { date: true }),
  field<Dispatch>('地址', 'CustSendAddress', { wide: true }),
]

/** Only the latest of each state are listed. */
export const dispatches = documentList<Dispatch, 'orderState'>({
  title: '派发送装',
  request: ({ filters }) => ({
    path: '/dispatch/getlist',
    method: 'GET',
    fields: { ...filters, pageindex: 1, pagesize: 7 },
  }),
  filters: [
    {
      sets: 'orderState',
      start: '1',
      options: [
        { label: '待送装', value: '1' },
        { label: '送装中', value: '2' },
        { label: '已完成', value: '3' },
      ],
    },
  ],
  card: [field('送货单', 'stkOutNo'), ...facts],
  opens: ({ stkOutNo: getstkOutNo }) => ['pack_details', { getstkOutNo }],
})

export const dispatch = documentDetail<Dispatch, MasterDetail<Dispatch>>({
  title: '送装详情',
  number: 'getstkOutNo',
  load: (stkOutNo) => ({ path: '/dispatch/getdetail', fields: { stkOutNo } }),
  master: (reply) => reply?.list?.[0],
  lead: field('送货单', 'stkOutNo'),
  fields: facts,
  buttons: [{ text: '完成', does: [{ open: ({ number: getstkOutNo }) => ['pack_finish', { getstkOutNo }] }] }],
  main: {
    text: '开始送装',
    does: [
      { guard: 'untilReply' },
      { send: ({ number: stkOutNo }) => ({ path: '/dispatch/update', fields: { stkOutNo, orderState: '2' } }) },
      { reload: true },
    ],
  },
  leaving: () => undefined,
})

interface Chance {
  CustCode: string
  CustName: string
  CustMob: string | null
  CustAddress: string | null
}
export const chances = documentList<Chance, never>({
  title: '派发列表',
  key: 'CustCode',
  pageSize: 7,
  request: ({ page: pageindex, pageSize: pagesize }) => ({
    path: '/precustomer/getlist',
    method: 'GET',
    fields: { pageindex, pagesize },
  }),
  filters: [],
  card: [field('客户', 'CustName'), field('电话', 'CustMob'), field('地址', 'CustAddress', { wide: true })],
  add: [{ guard: 1000 }, { open: () => ['pack_add'] }],
})
