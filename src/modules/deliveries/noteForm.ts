import { allStaff, type CodeName, stores, warehouses } from '@/business/lookup/organisation'
import { batchesOf } from '@/business/lookup/stock'
import { pickOption } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayKey } from '@/kit/dates'
import type { FieldChooser, LineChooser } from '@/kit/form/chooser'
import type { RowButton } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { required } from '@/kit/form/required'
import { asChoices, optionsFor } from '@/kit/lookup/lookup'
import { rowsIn, textOf } from '@/kit/values'
import { sayWhy, send } from '@/server/request'
import { currentUser, photoAddress } from '@/server/session'
import Down from '~icons/ph/caret-down'
import { staff as drivers } from './dispatching'
import { type headFields, saveOf } from './noteSent'
import type { DeliverableLine, DeliverableOrder } from './records'

/** A delivery note while it is written. */
export interface NewNote extends Record<Exclude<keyof typeof headFields, 'StkOutNo' | 'ReasCode'>, string> {
  storeName: string
  ComName: string
  /** The order's number on paper. */
  SCSO: string
  CustName: string
  installer: string
  lines: DeliverableLine[]
}

const noOrder = {
  ...{ so: '', SCSO: '', CustName: '', CustCode: '', CustMob: '', YDSTime: '', CustSendAddress: '', Remark: '' },
  lines: [] as DeliverableLine[],
}

const linesOf = (strSO: string, strStoreCode = '', strStoreName = '') => ({
  path: '/StoOut/fGetSOItemforAdd',
  fields: { strSO, strStoreCode, strStoreName },
})
/** What is said of a line on the order is no remark for whoever delivers. */
const taken = (line: DeliverableLine): DeliverableLine => ({ ...line, fRemark: '' })

/** Batches and positions are those of one warehouse. */
const movedTo = ({ ComCode, ComName }: CodeName) => ({
  StoreCode: ComCode,
  StoreName: ComName,
  SPositionCode: '',
  fBatchNo: '',
})

/** An order brings its lines along; if they don't come, the former order stays. */
const orders: FieldChooser<DeliverableOrder, NewNote> = {
  stop: ({ storeCode }) => !storeCode && '请先选择仓库',
  request: ({ ComName }) => ({ path: '/StoOut/GetOrderList', fields: { comCode: ComName } }),
  searchHint: '订单号/客户名称搜索',
  searches: ['SO', 'SCSO', 'CustMob', 'CustName'],
  marked: ({ SO }, { so }) => SO === so,
  card: [
    field('客户名称', 'CustName'),
    field('手机', 'CustMob'),
    field('流水单号', 'SO'),
    field('手工单号', 'SCSO'),
    field('分店', 'ComName'),
    field('预计出货日期', 'Stime', { date: true }),
    field('备注', 'Remark', { wide: true }),
  ],
  async fills(order, { storeCode, storeName }) {
    const reply = await send(linesOf(order.SO, storeCode, storeName))
    if (!reply.ok) return void sayWhy(reply)
    return {
      so: order.SO,
      SCSO: textOf(order.SCSO),
      CustName: textOf(order.CustName),
      CustCode: textOf(order.CustCode),
      CustMob: textOf(order.CustMob),
      CustSendAddress: textOf(order.custaddress),
      YDSTime: textOf(order.Stime).slice(0, 10),
      Remark: textOf(order.Remark),
      ComName: textOf(order.ComName),
      ComCode: textOf(order.ComCode),
      lines: rowsIn<DeliverableLine>(reply.data).map(taken),
    }
  },
}

const products: LineChooser<DeliverableLine, NewNote, DeliverableLine> = {
  stop: ({ so }) => !so && '流水订单号不能为空！！！',
  request: ({ so, storeCode, storeName }) => linesOf(so, storeCode, storeName),
  title: '选择送货产品',
  none: '暂无送货产品选择哟！！！',
  card: [
    field('产品名称', 'ffgName'),
    field('代号', 'ffgcode'),
    field('颜色', 'fClrName', { empty: '(空)' }),
    field('规格', 'ffgDesc'),
    field('数量', 'fSendQty', { look: 'strong' }),
  ],
  picture: ({ ffgcode }) => photoAddress(ffgcode),
  becomes: taken,
}

/** Anybody may drive; those who work here are known with their numbers. */
const driver: RowButton<NewNote> = {
  text: '选择送货司机',
  icon: Down,
  async does({ SJName }, here) {
    const known = await optionsFor(here, drivers)
    const value = known?.find(({ text }) => text === SJName)?.value
    const chosen = known && (await pickOption(here, known, { value, title: '送货司机' }))
    return chosen?.row && { SJName: chosen.row.StaffName, SJMobil: textOf(chosen.row.StaffTel) }
  },
}
const timeOfDay: RowButton<NewNote> = {
  text: '选择约定时间',
  icon: Down,
  async does({ YDSendRequest }, here) {
    const chosen = await pickOption(here, asChoices([' ', '上午', '下午']), { value: YDSendRequest, title: '约定时间' })
    return chosen && { YDSendRequest: chosen.text }
  },
}

const lost = '网络异常！异常代码 GetfColor'

export default documentForm<NewNote, Extras<'StkOutMst_add'>, { list: DeliverableLine[] | null }>({
  title: () => '添加客户送货单',
  load: ({ datacodeB, goodItems }) => (goodItems && datacodeB?.[0] ? linesOf(datacodeB[0].SO) : undefined),
  start({ datacodeB }, loaded) {
    const user = currentUser()
    const order = datacodeB?.[0]
    return {
      ...noOrder,
      ...{ storeCode: '', storeName: '', JobNum: '', installer: '', STime: dayKey(), TSTime: '', YDSendRequest: '' },
      ...{ CarNo: '', SJName: '', SJMobil: '', fYunFei: '' },
      ...(order && {
        so: order.SO,
        SCSO: textOf(order.SCSo),
        CustName: textOf(order.CustName),
        CustCode: textOf(order.CustCode),
        CustMob: textOf(order.CustMob),
        CustSendAddress: textOf(order.CustSendAddress),
        YDSTime: textOf(order.STime).slice(0, 10),
      }),
      SendType: textOf(order?.SendType),
      ComName: textOf(order ? order.ComName : user?.UserAdress),
      ComCode: textOf(order ? order.ComCode : user?.UserComCode),
      lines: rowsIn<DeliverableLine>(loaded).map(taken),
    }
  },
  rows: [
    [
      {
        as: 'option',
        label: '仓库',
        key: 'storeName',
        code: 'storeCode',
        from: warehouses,
        hint: '请选择仓库',
        required: true,
        // What was to leave from the former one goes along.
        fills: (warehouse: CodeName, { storeCode, lines }) =>
          storeCode
            ? { lines: lines.map((line) => (line.StoreCode === storeCode ? { ...line, ...movedTo(warehouse) } : line)) }
            : {},
      },
      {
        as: 'option',
        label: '分店',
        key: 'ComName',
        code: 'ComCode',
        from: { ...stores, first: { text: '全部', value: '' } },
        confirms: ({ so, lines }) => !!lines.length && `更换分店后，订单${so}和它的产品会清空。确定更换吗？`,
      },
      { as: 'sheet', label: '流水单号', key: 'so', from: orders, hint: '请选择流水单号', required: true },
      { as: 'shown', label: '手工单号', key: 'SCSO', when: ({ so }) => !!so },
      { as: 'shown', label: '客户', key: 'CustName', when: ({ so }) => !!so },
      { as: 'shown', label: '手机', key: 'CustMob', when: ({ so }) => !!so },
      { as: 'area', label: '送货地址', key: 'CustSendAddress', hint: '请输入送货地址', required: true },
    ],
    [
      { as: 'date', label: '单据日期', key: 'STime', required: true },
      { as: 'shown', label: '预订送货', key: 'YDSTime', when: ({ YDSTime }) => !!YDSTime },
      { as: 'date', label: '约定送货', key: 'TSTime', hint: '选择约定送货日期', required: true },
      { as: 'text', label: '约定时间', key: 'YDSendRequest', hint: '约定时间要求', button: timeOfDay },
      {
        as: 'option',
        label: '送货方式',
        key: 'SendType',
        hint: '选择送货方式',
        from: ['送货上门', '自提', '货运', '代发货运', '送货安装', '乐从装柜'],
      },
      {
        as: 'option',
        label: '安装师傅',
        key: 'installer',
        code: 'JobNum',
        from: allStaff,
        guard: 2000,
        hint: '选择安装师傅',
      },
      { as: 'text', label: '送货司机', key: 'SJName', button: driver },
      { as: 'phone', label: '司机手机', key: 'SJMobil' },
      { as: 'text', label: '车牌号', key: 'CarNo' },
      { as: 'money', label: '运费', key: 'fYunFei', hint: '0' },
      { as: 'text', label: '备注', key: 'Remark', hint: '请输入备注' },
    ],
  ],
  // Another store has other orders.
  changed: (_, key) => key === 'ComCode' && noOrder,
  lines: [
    {
      key: 'lines',
      heading: '产品明细',
      none: '------  底线在此  ------',
      card: [
        field('', 'ffgName'),
        field('代号', 'ffgcode'),
        field('品牌', 'fbrandCode'),
        field('颜色', 'fClrName'),
        field('规格', 'ffgDesc'),
        field('数量', 'fQty'),
      ],
      picture: ({ ffgcode }) => photoAddress(ffgcode),
      // What the order doesn't limit can be as many as there are.
      quantity: { key: 'fSendQty', most: ({ fQty }) => Number(fQty) || -1 },
      rows: [
        {
          as: 'option',
          label: '仓库',
          key: 'StoreName',
          code: 'StoreCode',
          hint: '请选择仓库',
          from: {
            ...warehouses,
            request: { path: '/query/GetStoreList', method: 'GET' },
            refused: '获取数据失败，请稍后再试。',
            lost,
          },
          fills: movedTo,
        },
        {
          as: 'option',
          label: '批次号',
          key: 'fBatchNo',
          from: ({ StoreCode, ffgcode, fClrCode }) => ({
            ...batchesOf(textOf(StoreCode), ffgcode, textOf(fClrCode)),
            lost,
          }),
        },
        { as: 'text', label: '备注', key: 'fRemark' },
      ],
      sources: [{ text: '选择产品', from: products }],
      mayDelete: [
        { title: '确认要删除当前产品吗？？', confirm: '是否删除当前产品', yes: '是', no: '否' },
        { does: () => toast('删除成功') },
      ],
    },
  ],
  checks: [
    required('storeName', '请先选择仓库'),
    required('TSTime', '约定送货日期不能为空！'),
    { stop: ({ form }) => !form.lines.length && '产品明细不能为空' },
  ],
  save: ({ form }) => saveOf(form),
  lost: '网络异常！异常StoOut',
  tells: (_, opener) => opener?.call('refresh'),
})
