import { customerSearch, type FoundCustomer } from '@/business/lookup/customers'
import { allStaff, stores, warehouses } from '@/business/lookup/organisation'
import { productPicture } from '@/business/products/picture'
import { callWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayKey } from '@/kit/dates'
import type { MasterDetail } from '@/kit/detail/definition'
import { type FieldChooser, type LineChooser, matching } from '@/kit/form/chooser'
import { documentForm } from '@/kit/form/documentForm'
import { required } from '@/kit/form/required'
import { textOf } from '@/kit/values'
import { currentUser, photoAddress } from '@/server/session'
import { type headFields, saveOf } from './customerReturnSent'
import type { CustomerReturn, CustomerReturnLine } from './records'

/** An order from which goods can come back. */
export interface ReturnableOrder {
  so: string
  SCSO: string | null
  CustName: string | null
  CustCode: string | null
  CustMob: string | null
  CustAddress: string | null
}
/** A line of it. What the server tells besides goes back with the return. */
export interface ReturnableLine {
  fID: number
  ffgName: string
  ffgcode: string
  ffgDesc: string | null
  fClrCode: string | null
  fClrName: string | null
  fPic?: string | null
  /** Ordered, and given back. */
  fqty: number
  fsendqty: number | string
  fDZ: number | boolean
  fStdUp: number
  fOrderUp: number
  fUnit: string | null
  forderQty: number
  /** The delivery note on which the goods left. */
  StkOutNo: string | null
}

/** A return while it is written. */
export interface EditedReturn extends Record<Exclude<keyof typeof headFields, 'SendType'>, string> {
  /** What a customer is looked up by. */
  search: string
  SCSO: string
  storeName: string
  receiver: string
  seller: string
  CustName: string
  CustMob: string
  lines: ReturnableLine[]
  stored?: CustomerReturn
}

/** What comes back, and what is paid for it, belongs to one order. */
const noGoods = { lines: [], fFee: '', fYunFei: '', fFeeReason: '' }

/** A customer brings their store along; the order of another one goes. */
const taken = (found: FoundCustomer, { SO }: EditedReturn): Partial<EditedReturn> => ({
  CustName: found.CustName,
  CustCode: found.CustCode,
  CustMob: found.CustMob,
  CustSendAddress: found.custaddress,
  ComName: found.comName,
  ComCode: found.comCode,
  seller: found.StaffName,
  ...{ SO: '', SCSO: '' },
  ...(SO && noGoods),
})

/** A search goes through all orders of the store, and not only those of the customer. */
const orders: FieldChooser<ReturnableOrder, EditedReturn> = {
  request: ({ ComName, CustMob }, search) => ({
    path: '/StoReturn/fGetSOforCustReturn',
    fields: { strComName: ComName, strCust: search ? '' : CustMob },
  }),
  rows: ({ torderUsed }: { torderUsed: ReturnableOrder[] | null }, search) =>
    matching(torderUsed ?? [], ['CustName', 'CustMob', 'so'], search),
  searchHint: '请输入订单单号搜索',
  card: [
    field('客户', 'CustName'),
    field('手机', 'CustMob'),
    field('流水单号', 'so'),
    field('手工单号', 'SCSO'),
    field('地址', 'CustAddress', { wide: true }),
  ],
  marked: ({ so }, { SO }) => so === SO,
  fills: (order, { SO }) => ({
    SO: order.so,
    SCSO: textOf(order.SCSO),
    CustName: textOf(order.CustName),
    CustCode: textOf(order.CustCode),
    CustMob: textOf(order.CustMob),
    CustSendAddress: textOf(order.CustAddress),
    ...(SO && noGoods),
  }),
}

const pictureOf = ({ fPic, ffgcode }: ReturnableLine) => (fPic ? productPicture(fPic) : photoAddress(ffgcode))
const goods = [
  field<ReturnableLine>('', 'ffgName'),
  field<ReturnableLine>('型号', 'ffgcode'),
  field<ReturnableLine>('颜色', 'fClrName', { empty: '(空)' }),
  field<ReturnableLine>('规格', 'ffgDesc'),
]

const products: LineChooser<ReturnableLine, EditedReturn, ReturnableLine> = {
  stop: ({ SO }) => !SO && '流水订单号不能为空！！！',
  request: ({ SO }) => ({ path: '/StoReturn/fGetSOItemforCustReturn', fields: { strSO: SO } }),
  rows: ({ torderUsed }: { torderUsed: ReturnableLine[] | null }) => torderUsed,
  title: '选择退货产品',
  none: '暂无退货产品选择哟！！！',
  card: [...goods, field('数量', 'fqty', { look: 'strong' })],
  picture: pictureOf,
  // Remark, position and batch are those of a return, and not of the order.
  becomes: (line) => ({ ...line, fRemark: '', SPositionCode: '', fBatchNo: '' }),
}

/** A stored return spells its lines in another way than the order. */
const storedLine = ({ fid, fdz, fQty, ffgdesc, fsendQty, ...line }: CustomerReturnLine): ReturnableLine => ({
  ...{ fID: fid, fDZ: fdz, fqty: fQty, ffgDesc: ffgdesc, fsendqty: fsendQty },
  ...line,
})

export default documentForm<EditedReturn, { strStkRetNo?: string }, MasterDetail<CustomerReturn, CustomerReturnLine>>({
  title: (adds) => (adds ? '添加客户退货单' : '修改客户退货单'),
  adds: ({ strStkRetNo }) => !strStkRetNo,
  load: ({ strStkRetNo }) =>
    strStkRetNo ? { path: '/StoReturn/GetStoReturnItemByStkRetNo', fields: { strStkRetNo } } : undefined,
  start({ strStkRetNo }, loaded) {
    const user = currentUser()
    const stored = loaded?.list?.[0]
    if (strStkRetNo && !stored) return
    const kept = <K extends keyof CustomerReturn>(name: K) => textOf(stored?.[name])
    return {
      search: '',
      StkRetNo: kept('StkRetNo'),
      SO: kept('SO'),
      SCSO: kept('SCSo'),
      STime: stored ? kept('stime').slice(0, 10) : dayKey(),
      storeName: kept('storeName'),
      storeCode: kept('storeCode'),
      receiver: kept('staffName'),
      Jobnum: kept('jobNum'),
      ComName: stored ? kept('branchName') : textOf(user?.UserAdress),
      ComCode: stored ? kept('ComCode') : textOf(user?.UserComCode),
      seller: stored ? kept('createUser') : textOf(user?.UserName),
      CustName: kept('custName'),
      CustMob: kept('CustMob'),
      CustCode: kept('CustCode'),
      CustSendAddress: kept('CustSendAddress'),
      Remark: kept('remark'),
      fFee: kept('fFee'),
      fYunFei: kept('fYunFei'),
      fFeeReason: kept('ReasCode'),
      lines: (loaded?.item ?? []).map(storedLine),
      stored,
    }
  },
  rows: [
    [
      {
        as: 'text',
        label: '匹配',
        key: 'search',
        hint: '根据手机号/姓名匹配',
        when: ({ StkRetNo }) => !StkRetNo,
        button: customerSearch('CustCode', taken),
      },
      { as: 'shown', label: '退货单号', key: 'StkRetNo', when: ({ StkRetNo }) => !!StkRetNo },
      { as: 'sheet', label: '流水单号', key: 'SO', from: orders, hint: '请选择流水单号', required: true },
      { as: 'shown', label: '手工单号', key: 'SCSO', when: ({ SCSO }) => !!SCSO },
      { as: 'shown', label: '客户', key: 'CustName', when: ({ CustName }) => !!CustName },
      { as: 'shown', label: '手机', key: 'CustMob', when: ({ CustMob }) => !!CustMob },
      { as: 'area', label: '地址', key: 'CustSendAddress', hint: '请输入客户地址', required: true },
    ],
    [
      { as: 'date', label: '退货日期', key: 'STime', required: true },
      {
        as: 'option',
        label: '仓库',
        key: 'storeName',
        code: 'storeCode',
        from: warehouses,
        hint: '请选择仓库',
        required: true,
      },
      {
        as: 'option',
        label: '收货员',
        key: 'receiver',
        code: 'Jobnum',
        from: allStaff,
        guard: 2000,
        hint: '请选择收货员',
        required: true,
      },
      { as: 'option', label: '分店', key: 'ComName', code: 'ComCode', from: stores },
      { as: 'shown', label: '销售员', key: 'seller' },
      { as: 'text', label: '备注', key: 'Remark', hint: '请输入备注' },
    ],
    [
      { as: 'money', label: '实际退款', key: 'fFee', hint: '请输入实际退款' },
      { as: 'money', label: '退货运杂费', key: 'fYunFei', hint: '请输入退货运杂费' },
      { as: 'text', label: '扣款原因', key: 'fFeeReason', hint: '请输入扣款原因' },
    ],
  ],
  lines: [
    {
      key: 'lines',
      heading: '产品明细',
      none: '------  底线在此  ------',
      card: goods,
      picture: pictureOf,
      quantity: { key: 'fsendqty', typed: true },
      sources: [{ text: '选择产品', from: products }],
    },
  ],
  checks: [
    required('SO', '流水订单号不能为空！！！'),
    { stop: ({ form }) => !form.storeCode && '仓库不能为空！！！' },
    { stop: ({ form }) => !form.Jobnum && '收货员不能为空！！！' },
    { stop: ({ form, adds }) => adds && !form.lines.length && '产品明细不能为空' },
  ],
  save: ({ form, adds }) => saveOf(form, adds),
  lost: '网络异常！异常Return',
  tells({ adds }) {
    if (!adds) callWindow('customerReturnNote_Details', 'refresh')
    callWindow('customerReturnNote', 'refresh')
  },
})
