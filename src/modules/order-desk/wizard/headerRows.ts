import { referrerRow } from '@/business/customer/referrer'
import { type DesignerEntry, designers, orderSources } from '@/business/lookup/customers'
import { allStaff, staffOf, stores } from '@/business/lookup/organisation'
import { regionRows } from '@/business/order/region'
import { pickOption } from '@/host/dialogs'
import { field } from '@/kit/card/field'
import { chooseForField } from '@/kit/form/chooseRows'
import type { FieldChooser } from '@/kit/form/chooser'
import type { Row, RowButton } from '@/kit/form/definition'
import { asChoices } from '@/kit/lookup/lookup'
import { textOf } from '@/kit/values'
import Down from '~icons/ph/caret-down'
import type { OrderDraft } from '../records'
import { matchCustomer } from './customer'

/** The header of an order while it is filled in. */
export interface HeaderForm extends OrderDraft {
  /** What a customer is looked up by. */
  match: string
  /** The name alone doesn't tell who has sold it. */
  isSellerUnclear: boolean
}
type HeaderRow = Row<HeaderForm>

/** Words that can be chosen beside a field, which takes any others as well. */
const offers = (
  key: 'temporalDemand' | 'shippingMethod' | 'config',
  title: string,
  words: string[],
): RowButton<HeaderForm> => ({
  text: '选择',
  icon: Down,
  async does(form, here) {
    const chosen = await pickOption(here, asChoices(words), { value: form[key], title })
    return chosen && { [key]: chosen.text }
  },
})

const searchedDesigners: FieldChooser<DesignerEntry, HeaderForm> = {
  request: () => ({ path: '/order/getsjsinfo' }),
  rows: ({ torderUsed }: { torderUsed: DesignerEntry[] | null }) => torderUsed,
  searchHint: '请输入设计师名称搜索',
  searches: ['CustName', 'CustMob'],
  card: [field('设计师', 'CustName'), field('手机', 'CustMob'), field('编号', 'CustCode')],
  fills: ({ CustName, CustCode }) => ({ SJSName: textOf(CustName), SJSLink: textOf(CustCode) }),
}

const chosenSources: FieldChooser<{ custfrom: string }, HeaderForm> = {
  request: () => ({ path: '/Cust/GetcustFrom', fields: { strType: 'strOrder' } }),
  rows: ({ torderUsed }: { torderUsed: { custfrom: string }[] | null }) => torderUsed,
  title: '订单来源',
  card: [field('', 'custfrom')],
  marked: ({ custfrom }, { orderType }) => orderType.split('|').includes(custfrom),
  fillsAll: (sources) => ({ orderType: sources.map(({ custfrom }) => custfrom).join('|') }),
}

const day = (label: string, key: 'openDate' | 'sendDate' | 'Birthday', required?: true): HeaderRow => ({
  as: 'date',
  label,
  key,
  required,
})
const fee = (label: string, key: 'shipping' | 'customization' | 'fTaxation' | 'fCommission' | 'SJSfee' | 'SettleFee') =>
  ({ as: 'money', label, key }) satisfies HeaderRow

const numbers: HeaderRow[] = [
  { as: 'text', label: '手工单号', key: 'manualNumber', required: true, fixed: ({ Jx_fSCSoAsSO }) => Jx_fSCSoAsSO },
  { as: 'switch', label: '与订单号同步', key: 'Jx_fSCSoAsSO' },
  { as: 'text', label: '合同号', key: 'SCON' },
]
const person: HeaderRow[] = [
  { as: 'text', label: '客户姓名', key: 'name', required: true },
  { as: 'digits', label: '客户手机', key: 'mobile', most: 11, required: true },
  { as: 'text', label: '客户电话', key: 'telPhone', most: 13 },
  day('生日', 'Birthday'),
  { as: 'option', label: '生日历法', key: 'fBDateType', from: ['公历', '农历'], open: true },
]
const remark: HeaderRow = { as: 'area', label: '备注', key: 'remark' }

/** An order for whoever stands at the desk. */
export const anybodysRows: HeaderRow[][] = [
  [
    {
      as: 'text',
      label: '手机号',
      key: 'match',
      hint: '手机号/姓名匹配客户信息',
      button: { text: '匹配', does: matchCustomer },
    },
    ...person,
  ],
  [
    ...regionRows,
    { as: 'text', label: '送货地址', key: 'address', wraps: true, required: true },
    day('预送日期', 'sendDate', true),
    {
      as: 'text',
      label: '时间',
      key: 'temporalDemand',
      button: offers('temporalDemand', '时间', ['加急', '不限', '暂定']),
    },
    {
      as: 'text',
      label: '送货方式',
      key: 'shippingMethod',
      button: offers('shippingMethod', '送货方式', [
        ...['送货上门', '自提', '货运', '代发货运', '送货安装', '快递'],
        ...['乐从装柜', '仓库自提', '工厂送货', '物流自提', '物流安装', '工厂至物流'],
      ]),
    },
  ],
  [
    { as: 'option', label: '门店', key: 'store', code: 'UserComCode', from: stores, required: true },
    {
      as: 'option',
      label: '销售员',
      key: 'storePersion',
      code: 'fSaleCode',
      from: staffOf('all', 'GET'),
      required: true,
    },
    day('开单日期', 'openDate', true),
    ...numbers,
  ],
  [
    {
      as: 'option',
      label: '设计师',
      key: 'SJSName',
      code: 'SJSLink',
      from: { ...designers, first: { text: ' ', value: ' ' } },
      button: { text: '搜索', does: (form, here) => chooseForField(here, { ...searchedDesigners, guard: 0 }, form) },
    },
    referrerRow,
    { as: 'sheet', label: '订单来源', key: 'orderType', from: chosenSources },
    { as: 'text', label: '配置', key: 'config', button: offers('config', '配置', ['高', '中', '普', '活动']) },
  ],
  [
    fee('货运费', 'shipping'),
    fee('定制费', 'customization'),
    fee('税费', 'fTaxation'),
    fee('佣金', 'fCommission'),
    fee('设计费', 'SJSfee'),
    fee('结算费', 'SettleFee'),
  ],
  [remark],
]

/** An order for a customer who was chosen before: store and salesperson are known. */
export const customersRows: HeaderRow[][] = [
  person,
  [
    { as: 'text', label: '送货地址', key: 'address', wraps: true, required: true },
    day('预送日期', 'sendDate', true),
    { as: 'option', label: '时间要求', key: 'temporalDemand', from: [' ', '加急', '不限', '暂定'] },
    {
      as: 'option',
      label: '送货方式',
      key: 'shippingMethod',
      from: [' ', '送货上门', '自提', '货运', '代发货运', '送货安装', '仓库自提'],
    },
  ],
  [
    { as: 'shown', label: '门店', key: 'store' },
    {
      as: 'option',
      label: '销售员',
      key: 'storePersion',
      code: 'fSaleCode',
      from: allStaff,
      fixed: ({ isSellerUnclear }) => !isSellerUnclear,
    },
    day('开单日期', 'openDate', true),
    ...numbers,
  ],
  [
    { as: 'option', label: '设计师', key: 'SJSName', code: 'SJSLink', from: designers },
    { as: 'option', label: '订单来源', key: 'orderType', from: orderSources, guard: 1000 },
    { as: 'option', label: '配置', key: 'config', from: [' ', '高', '中', '普'] },
  ],
  [fee('货运费', 'shipping'), fee('定制费', 'customization'), fee('税费', 'fTaxation'), fee('佣金', 'fCommission')],
  [remark],
]
