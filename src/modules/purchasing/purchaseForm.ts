import { type FunctionalComponent, h } from 'vue'
import { allStaff, brandCompanies, stores } from '@/business/lookup/organisation'
import { factoriesOf, usualFactory } from '@/business/lookup/stock'
import type { PickedLine } from '@/business/products/pickedLine'
import { callWindow, type Extras } from '@/host/windows'
import { type Field, field } from '@/kit/card/field'
import type { LineChooser } from '@/kit/form/chooser'
import type { Group } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { isTrue, rowsIn } from '@/kit/values'
import PurchaseGoods from './PurchaseGoods.vue'
import PurchaseTotals from './PurchaseTotals.vue'
import { type EditedPurchase, purchaseFrom } from './purchase'
import { type BoughtLine, type OrderedRow, orderedLine, pickedProduct } from './purchaseLines'
import { saveOf } from './purchaseSent'
import { withEditedLine, withLines, withTyped } from './purchaseSums'

const seesCosts = (purchase: EditedPurchase) => purchase.seesCosts

const head: Group<EditedPurchase>[] = [
  [
    { as: 'text', label: '工厂订单号', key: 'CSSo', hint: '请输入工厂订单号', leads: true },
    { as: 'text', label: '发票号', key: 'InvoiceNo', hint: '请输入发票号' },
    { as: 'date', label: '开单日期', key: 'CTime' },
    {
      as: 'option',
      label: '品牌',
      key: 'ComName',
      code: 'ComCode',
      hint: '请选择品牌',
      from: { ...brandCompanies, request: { path: '/query/GetCompanyList', method: 'GET' } },
      fills: usualFactory('GET'),
    },
    {
      as: 'option',
      label: '分店',
      key: 'BranchName',
      code: 'BranchCode',
      hint: '请选择分店',
      from: { ...stores, first: { text: '全部', value: '' } },
    },
    {
      as: 'option',
      label: '工厂',
      key: 'DistName',
      code: 'DistCode',
      hint: '请选择工厂',
      from: ({ ComCode }) => factoriesOf(ComCode),
    },
    {
      as: 'option',
      label: '下单人',
      key: 'StaffName',
      code: 'JobNum',
      hint: '请选择下单人',
      from: allStaff,
      guard: 2000,
    },
  ],
  [
    { as: 'date', label: '送货日期', key: 'STime' },
    { as: 'option', label: '送货方式', key: 'SendType', from: ['货运', '送货上门', '自提'], guard: 1000 },
    { as: 'date', label: '工厂回复时间', key: 'CSSTime' },
    { as: 'phone', label: '电话', key: 'DistTel', hint: '货运电话' },
    { as: 'text', label: '地址', key: 'DistAddress', wraps: true, hint: '请输入地址' },
    { as: 'text', label: '备注', key: 'Remark', hint: '请输入备注' },
  ],
  [
    { as: 'own', label: '折后金额', key: 'DisAmount', component: PurchaseTotals, when: seesCosts },
    { as: 'money', label: '折扣', key: 'Discount', unit: '%', narrow: true, when: seesCosts },
    { as: 'money', label: '其它金额', key: 'OtherFei', hint: '0', narrow: true, when: seesCosts },
    { as: 'money', label: '运费', key: 'YunFei', hint: '0', narrow: true, when: seesCosts },
    { as: 'switch', label: '同步成本到销售手册', key: 'ModifyffgCost', half: true },
    { as: 'switch', label: '同步成本到客户订单', key: 'ModifyOrderCost', half: true },
  ],
]

/** Lines of customers' orders that are still to be bought. */
const ordered = (costs: Field<OrderedRow>[]): LineChooser<OrderedRow, EditedPurchase, BoughtLine> => ({
  stop: ({ ComName }) => !ComName && '品牌不能为空！！！',
  request: ({ ComCode, BranchCode }) => ({
    path: '/Pchsorder/GetOrderSOInfo',
    fields: { strcomcode: ComCode, strbranchcode: BranchCode },
  }),
  searchHint: '请输入关联单号搜索',
  searches: ['SO', 'SCSO', 'CustName', 'ffgName', 'ffgCode'],
  card: [
    field('产品名称', 'ffgName'),
    field('客户名称', 'CustName'),
    field('分店', 'ComName'),
    field('流水单号', 'SO'),
    field('手工单号', 'SCSO'),
    field('产品代号', 'ffgCode'),
    field('颜色', 'fClrName', { empty: '(无)' }),
    field('规格', 'ffgDesc'),
    ...costs,
    field('数量', 'fqty', { look: 'strong' }),
  ],
  becomes: (row, { Discount }) => orderedLine(row, Discount),
})

const CostlessGoods: FunctionalComponent<{ line: BoughtLine }> = ({ line }, { slots }) =>
  h(PurchaseGoods, { line, costless: true }, slots)
CostlessGoods.props = ['line']

const rightOf = (purchase: EditedPurchase) => Number(purchase.seesCosts)

export default documentForm<EditedPurchase, Extras<'PchsOrder_Add'>>({
  title: (adds) => (adds ? '添加工厂订货单' : '修改工厂订货单'),
  adds: ({ hqj_li }) => hqj_li,
  asides: [
    {
      request: () => ({ path: '/Pchsorder/GetPchsOrderCostAuthor' }),
      fills(reply) {
        const [rights] = rowsIn<{ bViewPchsRights: number }>(reply)
        return rights ? { seesCosts: isTrue(rights.bViewPchsRights) } : {}
      },
      lost: '网络异常！',
      refused: '',
    },
  ],
  start: purchaseFrom,
  rows: head,
  changed: withTyped,
  lines: (purchase) => [
    {
      key: 'lines',
      heading: '产品明细',
      none: '------  底线在此  ------',
      card: purchase.seesCosts ? PurchaseGoods : CostlessGoods,
      sources: [
        {
          text: '添加产品',
          opens: () => ['order_nav', { fromTo: 6, bViewPchsRights: rightOf(purchase) }],
          by: 'getCode',
          takes: (picked: PickedLine[], { Discount }) => picked.map((line) => pickedProduct(line, Discount)),
        },
        { text: '客户订单采购', from: ordered(purchase.seesCosts ? [field('成本价', 'fPchsUP')] : []) },
      ],
      editor: {
        opens: (line) => [
          'GoodDetail',
          {
            productInfo: line,
            goodId: line.Ffgcode,
            fromTo: 5,
            bViewPchsRights: rightOf(purchase),
          },
        ],
        by: 'getData',
        takes: (changed: BoughtLine) => changed,
      },
      added: withLines,
      edited: withEditedLine,
      deleted: withLines,
    },
  ],
  totals: [
    field('折后金额', 'DisAmount', { when: seesCosts }),
    field('订单总金额', 'TotalAmount', { when: seesCosts }),
  ],
  save: ({ form, adds }) => saveOf(form, adds),
  lost: '网络异常！异常Return',
  tells: ({ adds }) => (adds ? callWindow('PchsOrder', 'pulldownRefresh') : callWindow('PchsOrderdetails', 'refresh')),
})
