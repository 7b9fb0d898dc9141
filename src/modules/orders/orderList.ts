import { callCustomer } from '@/business/contact'
import type { CodeName } from '@/business/lookup/organisation'
import type { OrderHeader } from '@/business/order/records'
import { type Extras, showWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import { documentList } from '@/kit/list/documentList'
import type { Lookup } from '@/kit/lookup/lookup'
import { isOff, isTrue, rowsIn } from '@/kit/values'
import { calleeOf, orderCard, orderMarks, orderSums } from './orderCard'
import type { OrderRow } from './records'

const own = '/order/getlist'
const notFinished = { stop: ({ FOver }: OrderRow) => isTrue(FOver) && '客户订单已经结束不能收款！！！' }

/** Opened from a figure of orders that wait for their delivery. */
const isFigure = ({ hqj_li }: Extras<'order'>) => Number(hqj_li) === 5

export default documentList<OrderRow, 'kind' | 'comCode' | 'strtype', Extras<'order'>>({
  title: '客户订单',
  key: 'SO',
  searchHint: '请输入名称或手机号码查询',
  pageSize: 10,
  request({ page, pageSize, search, filters: { kind, comCode, strtype }, extras }) {
    const fields = { query: search, pageindex: page, pagesize: pageSize, comCode }
    const sWhereFilter = isFigure(extras) ? extras.sWhereFilter : ''
    return { path: kind, method: 'GET', fields: kind === own ? { ...fields, strtype, sWhereFilter } : fields }
  },
  fromFigure: isFigure,
  filters: [
    {
      sets: 'kind',
      start: own,
      as: 'views',
      clearsSearch: true,
      options: [
        { label: '我的订单', value: own },
        { label: '我的分单', value: '/order/getlistbyjobset' },
        { label: '渠道分单', value: '/order/GetListBychannel' },
        { label: '设计分单', value: '/order/GetListBydesign' },
      ],
    },
    {
      sets: 'strtype',
      start: 'unFover',
      when: ({ kind }) => kind === own,
      options: [
        { label: '全部', value: 'all' },
        { label: '正启用', value: 'unFover', count: 'SumUnfover' },
        // What waits for somebody stands where it is seen without scrolling.
        { label: '未锁定', value: 'unlock', count: 'SumunLock' },
        { label: '未核准', value: 'unFacc' },
        { label: '国补未核', value: 'unGov' },
        { label: '已锁定', value: 'lock' },
        { label: '已核准', value: 'facc' },
        { label: '已结束', value: 'fover' },
      ],
    },
    {
      sets: 'comCode',
      start: '',
      as: 'picker',
      label: '分店',
      inTitle: true,
      keptAs: 'comCode',
      from: {
        request: { path: '/query/GetBranchList', method: 'GET', fields: { strtype: 'all' } },
        value: 'ComCode',
        text: 'ComName',
        first: { text: '全部', value: '' },
      } satisfies Lookup<CodeName>,
    },
  ],
  card: orderCard,
  rings: field('电话', 'CustMob', { does: callCustomer(calleeOf) }),
  sums: orderSums,
  marks: orderMarks,
  rowActions: [
    {
      text: '收款',
      does: [
        notFinished,
        { ask: ({ SO }) => ({ path: '/order/getdetail', method: 'GET', fields: { orderNo: SO } }), refused: '' },
        { guard: 1000 },
        {
          open: (row, asked) => [
            'gathering_add',
            {
              strComCode: row.ComCode,
              productInfo: rowsIn<OrderHeader>(asked)[0] ?? row,
              hqj_Info: false,
              unconfirmed: isOff(row.sysPayBillNeedLock) ? undefined : row.PayAmount,
            },
          ],
        },
      ],
    },
    {
      text: '预收款',
      does: [
        notFinished,
        { right: 'M06I06I01', form: 'frmPaybill', refused: '没有[预收款冲账]权限,请联系管理员' },
        {
          ask: ({ CustCode }) => ({
            path: '/paybill/GetExistPrePaybillByCustcode',
            method: 'GET',
            fields: { strcustcode: CustCode },
          }),
          refused: '没有预收款，不能做预收款冲账！',
          lost: 'kind',
        },
        { open: ({ SO, CustCode }) => ['AdvancePayment_add', { orderNo: SO, CustCode, hqj_Info: false }] },
      ],
    },
  ],
  opens: ({ SO }) => ['order_details', { socode: SO, fromTo: true }],
  offers: ['loadfistPageList'],
  leaving: () => showWindow('work'),
})
