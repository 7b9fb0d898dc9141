import { callCustomer, dialPhoneLink } from '@/business/contact'
import { type CodeName, ownStores } from '@/business/lookup/organisation'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { documentList } from '@/kit/list/documentList'
import type { Lookup } from '@/kit/lookup/lookup'
import { calleeOf, orderCard, orderMarks, orderSums } from '../orderCard'
import type { OrderRow } from '../records'

/** Orders as they were listed at first: all in one list. */
export const first = documentList<OrderRow>({
  title: '订单',
  key: 'SO',
  searchHint: '请输入姓名/手机号/流水单号查询',
  search: { keptAs: 'order_search' },
  pageSize: 7,
  request: ({ page, pageSize, search }) => ({
    path: '/order/getlist',
    method: 'GET',
    fields: { query: search, pageindex: page, pagesize: pageSize },
  }),
  filters: [],
  card: orderCard,
  rings: field('电话', 'CustMob', { does: dialPhoneLink(calleeOf) }),
  sums: orderSums,
  marks: orderMarks,
  opens: ({ SO }) => ['order_details', { socode: SO }],
})

/** New orders are written at the order desk. */
const write: Action<unknown> = [
  { guard: 1000 },
  { right: 'M02I12I01', form: 'frmPreCustomer', refused: '没有添加客户订单权限,请联系管理员' },
  { open: () => ['order_create_mui'] },
]

/** Later one's own and those that one has a share in stood apart. */
export const second = documentList<OrderRow, 'kind' | 'comCode'>({
  title: '客户订单',
  key: 'SO',
  searchHint: '请输入名称或手机号码查询',
  search: { keptAs: 'order_search', per: 'kind' },
  pageSize: 10,
  request: ({ page, pageSize, search, filters: { kind, comCode } }) => ({
    path: kind,
    method: 'GET',
    fields: { query: search, pageindex: page, pagesize: pageSize, comCode },
  }),
  filters: [
    {
      sets: 'kind',
      start: '/order/getlist',
      options: [
        { label: '我的订单', value: '/order/getlist' },
        { label: '我的分单', value: '/order/getlistbyjobset' },
      ],
    },
    {
      sets: 'comCode',
      start: '',
      as: 'picker',
      label: '分店',
      keptAs: 'comCode',
      from: { ...ownStores, first: { text: '全部', value: '' } } satisfies Lookup<CodeName>,
    },
  ],
  card: orderCard,
  rings: field('电话', 'CustMob', { does: callCustomer(calleeOf) }),
  sums: orderSums,
  marks: orderMarks,
  opens: ({ SO }) => ['order_details', { socode: SO, fromTo: true }],
  add: write,
})
