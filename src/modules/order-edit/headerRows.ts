import { contactsButton } from '@/business/contact'
import { referrerRow } from '@/business/customer/referrer'
import { designers } from '@/business/lookup/customers'
import { staffOf, stores } from '@/business/lookup/organisation'
import { regionRows } from '@/business/order/region'
import { type Field, field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import type { Row, Sheet } from '@/kit/form/definition'
import type { EditedOrder } from './order'

type HeaderRow = Row<EditedOrder>

const sources: FieldChooser<{ custfrom: string }, EditedOrder> = {
  request: () => ({ path: '/Cust/GetcustFrom', fields: { strType: 'strOrder' } }),
  rows: ({ torderUsed }: { torderUsed: { custfrom: string }[] | null }) => torderUsed,
  title: '订单来源',
  card: [field('', 'custfrom')],
  marked: ({ custfrom }, { fOrderType }) => fOrderType.split('|').includes(custfrom),
  fillsAll: (chosen) => ({ fOrderType: chosen.map(({ custfrom }) => custfrom).join('|') }),
}
const isCustomerFixed = (order: EditedOrder) => order.isCustomerFixed
const isMobileFixed = (order: EditedOrder) => order.isCustomerFixed || order.isUsed

const customer: HeaderRow[] = [
  { as: 'text', label: '客户名称', key: 'CustName', required: true, fixed: isCustomerFixed },
  {
    as: 'phone',
    label: '手机号',
    key: 'CustMob',
    required: true,
    fixed: isMobileFixed,
    button: {
      ...contactsButton<EditedOrder>(({ name, mobile }) => ({ CustName: name, CustMob: mobile })),
      when: (order) => !isMobileFixed(order),
    },
  },
  { as: 'date', label: '生日', key: 'Birthday' },
  { as: 'option', label: '生日历法', key: 'fBDateType', from: ['公历', '农历'], open: true },
]

const delivery: HeaderRow[] = [
  ...regionRows,
  { as: 'area', label: '送货地址', key: 'CustSendAddress', required: true },
  { as: 'date', label: '预送日期', key: 'STime' },
]

const sale: HeaderRow[] = [
  {
    as: 'option',
    label: '分店',
    key: 'ComName',
    code: 'ComCode',
    from: { ...stores, refused: '获取分店数据失败，请稍后再试。' },
    // Whoever may not choose a salesperson keeps the one who stands there.
    fills: (_: unknown, { isSellerFixed }) => (isSellerFixed ? {} : { CUser: '', JobNum: '' }),
    required: true,
  },
  {
    as: 'option',
    label: '销售员',
    key: 'CUser',
    code: 'JobNum',
    from: ({ ComCode }) => staffOf(ComCode, 'GET'),
    fixed: ({ isSellerFixed }) => isSellerFixed,
    required: true,
  },
  { as: 'date', label: '开单日期', key: 'CTime' },
  { as: 'text', label: '手工单号', key: 'SCSo', required: true },
  { as: 'text', label: '合同号', key: 'SCON' },
]

const origin: HeaderRow[] = [
  { as: 'option', label: '设计师', key: 'SJSName', code: 'SJSLink', from: designers },
  referrerRow,
  { as: 'sheet', label: '订单来源', key: 'fOrderType', from: sources },
]

const fees: HeaderRow[] = [
  { as: 'money', label: '货运费', key: 'YunFei' },
  { as: 'money', label: '定制费', key: 'OtherFei' },
  { as: 'money', label: '佣金', key: 'fCommission' },
  { as: 'money', label: '设计师费', key: 'SJSfee' },
  { as: 'money', label: '税费', key: 'fTaxation' },
  { as: 'money', label: '折扣 %', key: 'Discount' },
]

/** What can't be changed here. */
export const facts: Field<EditedOrder>[] = [
  field('订单号', 'SO'),
  field('经手人', 'Establish'),
  field('客户编号', 'CustCode'),
  field('微信/电话', 'CustTel', { filled: true }),
  field('小区', 'fXQ', { filled: true }),
  field('送货方式', 'SendType', { filled: true }),
  field('时间要求', 'SendRequest', { filled: true }),
  field('配置', 'fLevel', { filled: true }),
  field('建单人', 'CreateUser', { filled: true }),
  field('建单日期', 'CreateDate', { filled: true, date: true }),
  field('售价合计', 'OrderAmount'),
  field('结算费', 'SettleFee', { when: ({ SettleFee }) => Number(SettleFee) !== 0 }),
  field('已收金额', 'PayedAmount'),
]

/** The products come first: most changes are theirs. */
export const headerRows: Sheet<EditedOrder>[] = [
  { tab: '客户', rows: customer },
  { tab: '客户', rows: delivery },
  { tab: '订单', rows: [...sale, ...origin, { as: 'area', label: '备注', key: 'Remark' }] },
  { tab: '订单', facts: facts.slice(1), rows: [] },
  { tab: '费用', rows: fees },
]
