import { brands, warehouses } from '@/business/lookup/organisation'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { documentList } from '@/kit/list/documentList'
import { isOff, isTrue, joined, textOf } from '@/kit/values'
import type { StockPlace } from './windows'

/** Goods in stock that are held for a line of an order. */
interface Reservation extends StockPlace {
  ffgName: string
  so: string
  fID: number | string
  scso: string | null
  comName: string | null
  ffgDesc: string | null
  fNeedType: string | null
  fQty: number
  LockQty: number
  CanLockQty: number
  CustName: string | null
  CustMob: string | null
  CustSendAddress: string | null
  jobName: string | null
  fStdUp: number | null
  fPchsUp: number | null
  fclrName: string | null
  frmTypeName: string | null
  fBrandName: string | null
  fUnit: string | null
  STime: string | null
  /** 0 hides prices, and 1 shows the customer's number. */
  bfPchsUP: number
  bshowcust: number
}

const form = 'frmInStoreSetCust'
const mayHold = '没有[库存按客户留货]权限,请联系管理员'
const hold: Action<Reservation> = [
  { right: 'M05I17I01', form, refused: mayHold },
  {
    open: ({ ffgCode, fclrCode, StoreCode, SPositionCode, fBatchNo }) => [
      'LnventoryRetention_details',
      {
        ffgCode,
        fclrCode: textOf(fclrCode),
        StoreCode,
        SPositionCode: textOf(SPositionCode),
        fBatchNo: textOf(fBatchNo),
      },
    ],
  },
]
const mayRelease = '没有[库存解锁]权限,请联系管理员'
const release: Action<Reservation> = [
  { guard: 'untilReply' },
  { right: 'M05I17I03', form, refused: mayRelease },
  { title: '解锁库存', confirm: '确认解锁当前库存？' },
  {
    send: ({ StoreCode, SPositionCode, fBatchNo, ffgCode, fclrCode, LockQty, so, fID }) => ({
      path: '/storeLock/SQLDelStoreLock',
      fields: {
        strstorelockItem: JSON.stringify({
          ...{ StoreCode, SPositionCode, fBatchNo, ffgcode: ffgCode, fclrCode },
          ...{ flockqty: textOf(LockQty), SO: so, fid: textOf(fID) },
        }),
      },
    }),
    lost: '网络异常！ SQLDelStoreLock',
  },
  { reload: true },
]

const seesPrices = ({ bfPchsUP }: Reservation) => !isOff(bfPchsUP)

export default documentList<Reservation, 'strstoreCode' | 'strbrand'>({
  title: '库存按客户留货',
  key: ({ so, fID, ffgCode, StoreCode, SPositionCode, fBatchNo }) =>
    [so, fID, ffgCode, StoreCode, SPositionCode, fBatchNo].join('|'),
  searchHint: '产品/订单号查询',
  pageSize: 10,
  request: ({ search, page, pageSize, filters: { strstoreCode, strbrand } }) => ({
    path: '/storeLock/GetstoreLockList',
    fields: { strQuery: search, strstoreCode, strbrand, pageSize, pageIndex: page },
  }),
  filters: [
    {
      sets: 'strstoreCode',
      as: 'picker',
      start: '',
      label: '全部仓库',
      clearsSearch: true,
      from: {
        ...warehouses,
        request: { path: '/Query/GetStoreList', method: 'GET', fields: { strType: '' } },
        first: { text: '全部', value: '' },
      },
    },
    {
      sets: 'strbrand',
      as: 'picker',
      start: '',
      label: '全部品牌',
      clearsSearch: true,
      from: { ...brands, first: { text: '全部', value: '' } },
    },
  ],
  card: [
    field('', 'ffgName'),
    field('流水订单号', ({ so, fID }) => joined`${so}（${fID}）`),
    field('手工单号', 'scso'),
    field('客户', 'CustName'),
    field('手机', 'CustMob', { when: ({ bshowcust }) => isTrue(bshowcust) }),
    field('导购', 'jobName'),
    field('分店', 'comName'),
    field('颜色', 'fclrName'),
    field('规格描述', 'ffgDesc'),
    field('材质', 'frmTypeName'),
    field('品牌', 'fBrandName'),
    field('仓位', 'SPositionCode'),
    field('批次', 'fBatchNo'),
    field('备货级别', 'fNeedType'),
    field('约定送货', 'STime', { date: true }),
    field('单位', 'fUnit', { when: ({ bshowcust }) => !isTrue(bshowcust) }),
    field('市场价', 'fStdUp', { when: seesPrices }),
    field('成本价', 'fPchsUp', { when: seesPrices }),
    field('送货地址', 'CustSendAddress', { wide: true }),
  ],
  sums: [
    field('库存', 'fQty'),
    field('可留', 'CanLockQty', { look: 'red' }),
    field('留货', 'LockQty', { look: 'red' }),
  ],
  rowActions: [
    { text: '库存留货', does: hold },
    { text: '库存解锁', does: release },
  ],
  watchesNetwork: true,
})
