import { stores } from '@/business/lookup/organisation'
import TotalDialog from '@/business/order/TotalDialog.vue'
import { alert, overlay } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type AppWindow, callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import type { Filled, Group, Row } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { isTrue, joined, textOf } from '@/kit/values'
import { type Refusal, type Request, sayWhy, tenant } from '@/server/request'
import { type ChangeForm, newChange, newFees, ofOrder, storedChange, withoutOrder } from './change'
import { goods } from './goods'
import type { DiscountSummary, SourceOrder, SourceRow } from './records'
import { saveOf } from './sent'
import { atDiscount, atRealAmount, totalsAt } from './totals'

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

/** Asks for what all goods are to come to, or to cost in percent. */
async function askFor(here: AppWindow, title: string, start: string, refuses: (typed: string) => string | undefined) {
  const [label, decimals] = title === '修改折扣' ? ['改后折扣', 6] : ['改实收金额', 2]
  return overlay<string>(here, TotalDialog, {
    title,
    label,
    decimals,
    start,
    refuses: (typed: string) => (typed === '' ? '不能为空！！！' : refuses(typed)),
  })
}

async function changeDiscount(form: ChangeForm, here: AppWindow) {
  if (form.lines.length) {
    toast('变更单存在明细调整，不能直接修改折扣')
    return
  }
  const typed = await askFor(here, '修改折扣', form.discountNew, () => undefined)
  return typed === undefined ? undefined : atDiscount(form, typed)
}

const isPriceFixed = ({ fType, fTJ, fZP }: ChangeForm['lines'][number]) =>
  fType === '取消' || isTrue(fTJ) || isTrue(fZP)

async function changeAmount(form: ChangeForm, here: AppWindow) {
  if (form.lines.length && form.lines.every(isPriceFixed)) {
    toast('变更单存在明细调整，且无新增，修改明细行！不能直接修改整单折后金额')
    return
  }
  const refuses = (typed: string) => (atRealAmount(form, typed) ? undefined : '该金额会使产品价格小于0，不能修改')
  const typed = await askFor(here, '修改实收金额', form.RealAmountNew, refuses)
  return typed === undefined ? undefined : atRealAmount(form, typed)
}

type Name = keyof ChangeForm & string
/** A new amount, with the former one above it. */
const money = (label: string, key: (typeof newFees)[number], old: string, was: Name): Row<ChangeForm> => ({
  as: 'money',
  label,
  key,
  below: field(old, was),
  narrow: true,
})
const was = (old: string, value: string) => `${old}　${value || '(无)'}`

const isOrderFixed = ({ fsNo }: ChangeForm) => !!fsNo
const order = (form: ChangeForm): Group<ChangeForm> => ({
  facts: form.so
    ? [
        field('客户', ({ CustName, custmob }) => joined`${CustName}（${custmob}）`),
        field('开单日', 'ctime'),
        field('销售员', 'StaffName'),
      ]
    : undefined,
  rows: [
    {
      as: 'option',
      label: '分店',
      key: 'comName',
      code: 'comCode',
      hint: '请选择分店',
      from: stores,
      fixed: isOrderFixed,
      fills: (_: unknown, form) => (form.so ? withoutOrder() : {}),
    },
    { as: 'sheet', label: '订单', key: 'so', hint: '选择客户订单', from: orders, fixed: isOrderFixed },
    { as: 'date', label: '日期', key: 'fsDate', hint: '请选择记录日期' },
  ],
})

const changes = (form: ChangeForm): Group<ChangeForm>[] => [
  [
    { as: 'text', label: '改手工单', key: 'scsonew', note: was('手工单号', form.SCSO) },
    {
      as: 'date',
      label: '改后交期',
      key: 'StimeNew',
      note: was('原单交期', form.Stime),
    },
  ],
  {
    rows: [
      money('改货运', 'YunfeiNew', '原货运', 'Yunfei'),
      money('改定制', 'OtherfeiNew', '原定制', 'Otherfei'),
      money('改税费', 'fTaxationNew', '原税费', 'fTaxation'),
      money('改佣金', 'fCommissionNew', '原佣金', 'fCommission'),
      money('改设计费', 'SJSfeeNew', '设计费', 'SJSfee'),
    ],
  },
  {
    rows: [
      {
        as: 'asked',
        label: '改后折扣',
        key: 'discountNew',
        note: was('原单折扣', form.discount),
        asks: changeDiscount,
      },
      {
        as: 'asked',
        label: '改实收金额',
        key: 'RealAmountNew',
        note: was('原实收金额', form.RealAmount),
        asks: changeAmount,
      },
      {
        as: 'money',
        label: '改原价金额',
        key: 'OrderAmountNew',
        below: field('旧原价金额', 'OrderAmount'),
        fixed: () => true,
      },
      {
        as: 'money',
        label: '改折后金额',
        key: 'disAmountNew',
        below: field('原折后金额', 'disAmount'),
        fixed: () => true,
      },
    ],
    sums: [field('原价 差额', 'OrderAmountDiff'), field('折后 差额', 'DisAmountDiff')],
  },
  [
    { as: 'area', label: '改地址', key: 'custSendAddress', note: was('原地址', form.CustSendAddressold) },
    { as: 'area', label: '改单备注', key: 'Remark', note: was('原单备注', form.Remarkold) },
    { as: 'area', label: '改单原因', key: 'GDReason' },
  ],
]

/** Somebody may have reviewed it, or carried it out, meanwhile. */
async function sayNo(refusal: Refusal, { adds }: Filled<ChangeForm>, here: AppWindow) {
  if (refusal.message.length > 40) await alert(here, refusal.message)
  else sayWhy(refusal)
  if (!adds) callWindow('OrderChange_detail', 'refresh')
  return false
}

export default documentForm<ChangeForm, Extras<'OrderChange_Add'>, Found<DiscountSummary>>({
  title: (adds) => (adds ? '新增客户订单变更' : '修改客户订单变更'),
  adds: ({ hqj_li }) => hqj_li !== false,
  load: ({ datacodeA, hqj_li }) => (hqj_li === false ? summaryOf(textOf(datacodeA?.list[0]?.SO)) : undefined),
  start: ({ datacodeA, hqj_li }, loaded) => {
    if (hqj_li !== false) return newChange()
    const summary = loaded?.listSO?.[0]
    return datacodeA && summary && storedChange(datacodeA, summary)
  },
  rows: (form) => [order(form), ...(form.so ? changes(form) : [])],
  changed: (form, key) => newFees.some((fee) => fee === key) && totalsAt(form),
  lines: ({ so }) => (so ? [goods] : []),
  totals: [
    field('订单总金额', 'TotalAmountNew', { when: ({ so }) => !!so }),
    field('订单 差额', 'RealAmountDiff', { when: ({ so }) => !!so, look: 'red' }),
  ],
  checks: [{ stop: ({ form }) => !form.so && '选择客户订单' }],
  savesInTitle: '立即提交',
  save: ({ form, adds }) => saveOf(form, adds),
  onRefusal: sayNo,
  tells: ({ adds }) =>
    adds ? callWindow('OrderChange', 'pulldownRefresh') : callWindow('OrderChange_detail', 'refresh'),
})
