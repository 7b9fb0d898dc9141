import { stores } from '@/business/lookup/organisation'
import { toast } from '@/host/toast'
import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import type { Group } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { joined, textOf } from '@/kit/values'
import { type Request, sayWhy, tenant } from '@/server/request'
import ChangeTerms from './ChangeTerms.vue'
import { type ChangeForm, newChange, newFees, ofOrder, storedChange, withoutOrder } from './change'
import { goods } from './goods'
import type { DiscountSummary, SourceOrder, SourceRow } from './records'
import { saveOf } from './sent'
import { totalsAt } from './totals'

interface Found<R> {
  listSO: R[] | null
}
const summaryOf = (strSO: string): Request => ({
  path: '/OrderGD/GetSo_ItemByIDForSumDiscount',
  fields: { strSO },
})

/** The store's orders, all at once: the phone searches them. */
const orders: FieldChooser<SourceRow, ChangeForm> = {
  request: ({ comCode }) => ({ path: '/OrderGD/GetSOinfoforGD', fields: { strComCode: comCode } }),
  stop: ({ comCode }) => !comCode && '请选择分店',
  searchHint: '请输入订单单号搜索',
  searches: ['SO', 'SCSO', 'CustName', 'custMob'],
  marked: ({ SO }, { so }) => SO === so,
  card: [
    field('客户名称', ({ CustName, custMob }) => joined`${CustName}（${custMob}）`),
    field('流水单号', 'SO'),
    field('手工单号', 'SCSO'),
    field('客户代号', 'CustCode'),
    field('预计出货日期', 'Stime', { date: true }),
    field('订单金额', 'TotalAmount'),
    field('收款金额', 'PayedAmount'),
  ],
  refuses: ({ SO, fsnoUnAPP }) => !!textOf(fsnoUnAPP) && `${SO}的订单还有变更单${fsnoUnAPP}未锁定，请检查！`,
  async fills({ SO: strSO }) {
    const { path, fields } = summaryOf(strSO)
    const [order, summary] = await Promise.all([
      tenant.post<Found<SourceOrder>>('/OrderGD/GetSOinfoforGDByStrSO', { strSO }),
      tenant.post<Found<DiscountSummary>>(path, fields),
    ])
    const refused = [order, summary].find(({ ok }) => !ok)
    if (refused && !refused.ok) {
      sayWhy(refused)
      return
    }
    const found = order.ok && order.data?.listSO?.[0]
    const sums = summary.ok && summary.data?.listSO?.[0]
    if (found && sums) return ofOrder({ ...found, SO: strSO }, sums)
    toast('没有找到该记录')
  },
}

const isOrderFixed = ({ fsNo }: ChangeForm) => !!fsNo
const order: Group<ChangeForm> = [
  {
    as: 'option',
    label: '分店',
    key: 'comName',
    code: 'comCode',
    hint: '请选择分店',
    from: stores,
    fixed: isOrderFixed,
    confirms: ({ so, lines }) => !!lines.length && `更换分店后，订单${so}和它的变更会清空。确定更换吗？`,
    fills: (_: unknown, form) => (form.so ? withoutOrder() : {}),
  },
  { as: 'sheet', label: '订单', key: 'so', hint: '选择客户订单', from: orders, fixed: isOrderFixed },
  { as: 'date', label: '日期', key: 'fsDate', hint: '请选择记录日期' },
]
const isFixed = () => true
const words: Group<ChangeForm> = [
  { as: 'area', label: '原地址', key: 'CustSendAddressold', fixed: isFixed },
  { as: 'area', label: '改地址', key: 'custSendAddress' },
  { as: 'area', label: '原单备注', key: 'Remarkold', fixed: isFixed },
  { as: 'area', label: '改单备注', key: 'Remark' },
  { as: 'area', label: '改单原因', key: 'GDReason' },
]

/** What the order comes to more is red, what it comes to less is green. */
const differences = (
  [
    [1, 'red'],
    [0, undefined],
    [-1, 'green'],
  ] as const
).map(([sign, look]) =>
  field<ChangeForm>('订单 差额', 'RealAmountDiff', {
    look,
    when: ({ so, RealAmountDiff }) => !!so && Math.sign(Number(RealAmountDiff)) === sign,
  }),
)

export default documentForm<ChangeForm, Extras<'OrderChange_Add'>, Found<DiscountSummary>>({
  title: (adds) => (adds ? '新增客户订单变更' : '修改客户订单变更'),
  adds: ({ hqj_li }) => hqj_li !== false,
  load: ({ datacodeA, hqj_li }) => (hqj_li === false ? summaryOf(textOf(datacodeA?.list[0]?.SO)) : undefined),
  start: ({ datacodeA, hqj_li }, loaded) => {
    if (hqj_li !== false) return newChange()
    const summary = loaded?.listSO?.[0]
    return datacodeA && summary && storedChange(datacodeA, summary)
  },
  facts: [
    field('', ({ CustName, custmob, so }) => so && joined`${CustName}（${custmob}）`),
    field('开单日', 'ctime', { filled: true }),
    field('销售员', 'StaffName', { filled: true }),
  ],
  rows: (form) => [order, ...(form.so ? [{ component: ChangeTerms }, words] : [])],
  changed: (form, key) => newFees.some((fee) => fee === key) && totalsAt(form),
  lines: ({ so }) => (so ? [goods] : []),
  totals: [field('订单总金额', 'TotalAmountNew', { when: ({ so }) => !!so }), ...differences],
  checks: [{ stop: ({ form }) => !form.so && '选择客户订单' }],
  savesInTitle: '立即提交',
  save: ({ form, adds }) => saveOf(form, adds),
  /** Somebody may have reviewed it, or carried it out, meanwhile. */
  async onRefusal(_, { adds }) {
    if (!adds) callWindow('OrderChange_detail', 'refresh')
  },
  tells: ({ adds }) =>
    adds ? callWindow('OrderChange', 'pulldownRefresh') : callWindow('OrderChange_detail', 'refresh'),
})
