import { allStaff, brandCompanies, type CodeName, stores, warehouses } from '@/business/lookup/organisation'
import { type Factory, factoriesOf, supplyOf, usualFactory } from '@/business/lookup/stock'
import type { PickedLine } from '@/business/products/pickedLine'
import { confirm } from '@/host/dialogs'
import { type AppWindow, callWindow, type Extras } from '@/host/windows'
import { type Field, field, type Key } from '@/kit/card/field'
import { dayKey } from '@/kit/dates'
import type { LineChooser } from '@/kit/form/chooser'
import { documentForm } from '@/kit/form/documentForm'
import type { Lookup } from '@/kit/lookup/lookup'
import { isOff, isTrue, joined, rowsIn, textOf } from '@/kit/values'
import { type Request, sayWhy, send } from '@/server/request'
import { currentUser } from '@/server/session'
import { type ArrivingLine, type OrderedLine, orderedLine, pickedProduct, storedLine, toEdit } from './goodsInLines'
import { type headFields, saveOf } from './goodsInSent'
import type { GoodsIn, GoodsInLine } from './records'

type Settled =
  'ReasCode' | 'ifApprove' | 'Auser' | 'ApproveDate' | 'fAcc' | 'fAccUser' | 'fAccDate' | 'fImages' | 'cuser'
type Synced = 'ModifyffgCost' | 'ModifyOrderCost'
/** A goods-in document while it is written. */
export interface EditedGoodsIn
  extends Record<Exclude<keyof typeof headFields, Settled | Synced>, string>,
    Record<Synced, boolean> {
  receiver: string
  BranchName: string
  DistName: string
  carrier: string
  lines: ArrivingLine[]
  /** What stood there when the form was opened, and whatever it has sent since. */
  known: Set<string>
  /** The ways in which the business lets goods in: as products, for customers' orders, and for purchases. */
  ways?: boolean[]
  stored?: GoodsIn
}

/** A factory's purchase that can arrive, and a customer's order whose goods can. */
export interface ArrivingPurchase {
  SO: string
  CTime: string
  InvoiceNo: string | null
  CSSo: string | null
}
export interface ArrivingOrder {
  SO: string
  SCSO: string | null
  /** The store, and the brand. */
  ComName: string | null
  ComName2: string | null
  CustNameSo: string | null
}

interface Carrier {
  fWLCode: string
  fWLName: string
  PriTel: string | null
}
const carriersOf = (ComCode: string): Lookup<Carrier> => ({
  request: supplyOf(ComCode, 'GET'),
  rows: 'WLcompanylist',
  value: 'fWLCode',
  text: 'fWLName',
})

const needsBrand = ({ ComName }: EditedGoodsIn) => !ComName && '品牌不能为空！！！'

/** One order brings all of its lines. */
const bringing = <R extends { SO: string }>(
  asks: (form: EditedGoodsIn) => Request,
  rows: (reply: never) => R[] | null | undefined,
  searches: Key<R>[],
  card: Field<R>[],
  lines: (order: R, form: EditedGoodsIn) => Request,
): LineChooser<R, EditedGoodsIn, ArrivingLine> => ({
  stop: needsBrand,
  request: asks,
  rows,
  searchHint: '请输入关联单号搜索',
  searches,
  card,
  async brings(order, form) {
    const reply = await send(lines(order, form))
    if (!reply.ok) return void sayWhy(reply)
    return rowsIn<OrderedLine>(reply.data, 'orderSOlist').map(orderedLine)
  },
})

const purchases = bringing<ArrivingPurchase>(
  ({ ComName, ComCode, DistCode }) => ({
    path: '/StoIn/getPchSObystoin',
    fields: { strComName: ComName, strComCode: ComCode, strDist: DistCode },
  }),
  ({ PchsSOlist }: { PchsSOlist: ArrivingPurchase[] | null }) => PchsSOlist,
  ['SO', 'CSSo', 'InvoiceNo'],
  [
    field('订货单号', 'SO'),
    field('下单日期', 'CTime', { date: true }),
    field('发票号', 'InvoiceNo'),
    field('工厂订货单号', 'CSSo'),
  ],
  ({ SO }, { DistCode }) => ({
    path: '/StoIn/getpchsSOitembystoinbypchsSO',
    fields: { strSO: SO, strDist: DistCode },
  }),
)
const orders = bringing<ArrivingOrder>(
  ({ ComCode }) => ({ path: '/StoIn/getSObystoin', fields: { strcomCode: ComCode } }),
  ({ orderSOlist }: { orderSOlist: ArrivingOrder[] | null }) => orderSOlist,
  ['SO', 'SCSO', 'CustNameSo'],
  [
    field('流水单号', 'SO'),
    field('客户名称', 'CustNameSo'),
    field('分店', 'ComName'),
    field('手工单号', 'SCSO'),
    field('品牌区域', 'ComName2'),
  ],
  ({ SO }, { ComCode }) => ({ path: '/StoIn/getSOitembystoinbyorderSO', fields: { strSO: SO, strcomcode: ComCode } }),
)

/** The server may number and sort the lines anew. */
const goodsOf = (lines: ArrivingLine[]) =>
  String(lines.map(({ ffgcode, fSendQty }) => `${ffgcode} ${Number(fSendQty)}`).sort())

/** Colleagues scan into open documents: what has come since the form was opened isn't overwritten unasked. */
async function mayReplace({ StkInNo, known, lines }: EditedGoodsIn, here: AppWindow) {
  const reply = await send({ path: '/StoIn/GetStoInItemByStkNo', method: 'GET', fields: { strStkInNo: StkInNo } })
  if (!reply.ok) {
    sayWhy(reply)
    return false
  }
  known.add(goodsOf(lines))
  if (known.has(goodsOf(rowsIn<GoodsInLine>(reply.data, 'item').map(storedLine)))) return true
  return confirm(here, { message: '打开之后，入库单的产品有了改动，保存会覆盖这些改动。确定保存吗？' })
}

interface Supply {
  Distlist: Factory[] | null
  Typelist: { fvalue: string | number }[] | null
}

export default documentForm<EditedGoodsIn, Extras<'StkInMst_Add'>>({
  title: (adds) => (adds ? '添加工厂入库单' : '修改工厂入库单'),
  adds: ({ hqj_li }) => hqj_li !== false,
  asides: [
    {
      // Most businesses have one brand: it stands there at once.
      request: ({ hqj_li }) => (hqj_li === false ? undefined : { path: '/query/GetCompanyList', method: 'GET' }),
      fills(reply, { ComCode }) {
        const [brand] = rowsIn<CodeName>(reply)
        return brand && !ComCode ? { ComCode: brand.ComCode, ComName: brand.ComName } : {}
      },
    },
    {
      request: (_, form) => (form?.ComCode && !form.ways ? supplyOf(form.ComCode, 'GET') : undefined),
      fills(supply: Supply | null, { StkInNo, DistCode }) {
        const { Distlist, Typelist } = supply ?? {}
        const usual = StkInNo || DistCode ? undefined : Distlist?.[0]
        return {
          ways: (Typelist ?? []).map(({ fvalue }) => !isOff(fvalue)),
          ...(usual && { DistCode: usual.distcode, DistName: usual.distName }),
        }
      },
    },
  ],
  start({ datacodeA, goodItems, hqj_li }) {
    const user = currentUser()
    const stored = datacodeA?.[0]
    if (hqj_li === false && !stored) return
    const kept = (name: keyof GoodsIn, otherwise = '') => textOf(stored ? stored[name] : otherwise)
    const today = dayKey()
    return {
      StkInNo: kept('stkInNo'),
      YM: kept('YM'),
      CreateUser: kept('createUser', user?.UserName),
      CreateDate: kept('CreateDate', today),
      EUser: stored ? textOf(user?.UserName) : '',
      EditDate: stored ? today : '',
      SCSendNo: kept('SCSendNo'),
      InvoiceNo: kept('InvoiceNo'),
      STime: kept('stime', today),
      CSSTime: kept('CSSTime', today),
      storeName: kept('storeName'),
      storeCode: kept('storeCode'),
      receiver: kept('staffName', user?.UserName),
      JobNum: kept('jobNum', user?.UserID),
      ComName: kept('ComName'),
      ComCode: kept('ComCode'),
      BranchName: kept('BranchName', user?.UserAdress),
      BranchCode: kept('BranchCode', user?.UserComCode),
      DistName: kept('DistName'),
      DistCode: kept('DistCode'),
      carrier: kept('fwlName'),
      SendCompany: kept('SendCompany'),
      SendTel: kept('SendTel'),
      SendType: kept('SendType'),
      fYunFei: kept('fYunFei'),
      sendHYDH: kept('sendHYDH'),
      sendHYTJ: kept('sendHYTJ'),
      Remark: kept('remark'),
      ModifyffgCost: false,
      ModifyOrderCost: false,
      lines: (goodItems ?? []).map(storedLine),
      known: new Set([goodsOf((goodItems ?? []).map(storedLine))]),
      stored,
    }
  },
  rows: [
    [
      { as: 'text', label: '工厂送货单号', key: 'SCSendNo', required: true },
      { as: 'text', label: '发票号', key: 'InvoiceNo' },
      { as: 'date', label: '收货日期', key: 'STime', required: true },
      {
        as: 'option',
        label: '仓库',
        key: 'storeName',
        code: 'storeCode',
        from: warehouses,
        hint: '请选择仓库',
        required: true,
        confirms: ({ storeName, lines }) =>
          lines.some(({ SPositionCode }) => SPositionCode) &&
          `已选的仓位在${storeName}，更换仓库后会清空。确定更换吗？`,
      },
      {
        as: 'option',
        label: '收货员',
        key: 'receiver',
        code: 'JobNum',
        from: allStaff,
        guard: 2000,
        hint: '请选择收货员',
        required: true,
      },
      {
        as: 'option',
        label: '品牌',
        key: 'ComName',
        code: 'ComCode',
        from: { ...brandCompanies, request: { path: '/query/GetCompanyList', method: 'GET' } },
        fills: usualFactory('GET'),
      },
      { as: 'option', label: '工厂', key: 'DistName', code: 'DistCode', from: ({ ComCode }) => factoriesOf(ComCode) },
      { as: 'option', label: '分店', key: 'BranchName', code: 'BranchCode', from: stores },
    ],
    [
      { as: 'date', label: '发货日期', key: 'CSSTime' },
      {
        as: 'option',
        label: '货运公司',
        key: 'carrier',
        code: 'SendCompany',
        hint: '货运公司',
        from: ({ ComCode }) => carriersOf(ComCode),
        fills: ({ PriTel }: Carrier) => ({ SendTel: textOf(PriTel) }),
      },
      { as: 'phone', label: '货运电话', key: 'SendTel', hint: '货运电话' },
      { as: 'text', label: '送货方式', key: 'SendType', hint: '送货方式' },
      { as: 'number', label: '货运费', key: 'fYunFei', hint: '货运费' },
      { as: 'text', label: '货运单号', key: 'sendHYDH', hint: '货运单号' },
      { as: 'text', label: '货运体积', key: 'sendHYTJ', hint: '货运体积' },
      { as: 'text', label: '备注', key: 'Remark', hint: '请输入备注' },
    ],
    [
      { as: 'switch', label: '同步成本到销售手册', key: 'ModifyffgCost', half: true },
      { as: 'switch', label: '同步成本到客户订单', key: 'ModifyOrderCost', half: true },
    ],
  ],
  // Another warehouse has other positions.
  changed: ({ lines }, key) =>
    key === 'storeCode' && { lines: lines.map((line) => ({ ...line, SPositionCode: '', SPositionName: '' })) },
  lines: [
    {
      key: 'lines',
      heading: '产品明细',
      none: '------  底线在此  ------',
      card: [
        field('', 'ffgName'),
        field('产品代号', 'ffgcode'),
        field('颜色', 'fclrName', { empty: '(空)' }),
        field('规格', 'ffgDesc', { filled: true }),
        field('仓位', 'SPositionName', { look: 'strong' }),
        field('批次号', 'fBatchNo'),
        field('定制内容', ({ fDZ, ffgCust }) => (isTrue(fDZ) ? ffgCust || '定制' : undefined), { wide: true }),
        field('备注', 'fRemark', { wide: true }),
      ],
      picture: ({ img }) => img ?? '',
      apart: [
        field('客户', 'CustName', { filled: true }),
        field('订单号', ({ CSO, fID }) => (CSO ? joined`${CSO}（${fID}）` : undefined)),
        field('采购单号', 'So', { filled: true }),
        field('手工单号', 'SCSO', { filled: true }),
      ],
      quantity: { key: 'fSendQty', typed: true },
      sources: [
        {
          text: '产品入库',
          when: ({ ways }) => !!ways?.[0],
          first: [{ stop: needsBrand }],
          opens: () => ['order_nav', { fromTo: 5 }],
          by: 'getCode',
          takes: (picked: PickedLine[]) => picked.map(pickedProduct),
        },
        { text: '订货单入库', when: ({ ways }) => !!ways?.[2], from: purchases },
        { text: '客户订单入库', when: ({ ways }) => !!ways?.[1], from: orders },
      ],
      editor: {
        opens: (line, { storeCode }) => [
          'DisplayApplicationFormmodify',
          { productInfo: toEdit(line), goodId: line.ffgcode, fromTo: 2, strStore: storeCode },
        ],
        by: 'getData',
        // The editor puts the quantity wherever one stands: how many were ordered stays.
        takes: (changed: ArrivingLine, { fQty }) => ({ ...changed, fQty }),
      },
    },
  ],
  checks: [
    { stop: ({ form }) => !form.storeCode && '仓库不能为空！！！' },
    { stop: ({ form }) => !form.JobNum && '收货员不能为空！！！' },
  ],
  consent: [{ does: ({ form, adds }, here) => adds || mayReplace(form, here) }],
  save: ({ form, adds }) => saveOf(form, adds),
  lost: '网络异常！异常Return',
  tells: ({ adds }) =>
    adds ? callWindow('warehouseentryOrder', 'pulldownRefresh') : callWindow('warehouseentryOrder_details', 'refresh'),
})
