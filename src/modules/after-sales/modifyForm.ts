import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import type { MasterDetail } from '@/kit/detail/definition'
import { asJson, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import {
  complaintRows,
  documentRows,
  emptyForm,
  type OrderForm,
  productLines,
  productRecords,
  salesperson,
  settled,
  storeRow,
} from './orderForm'
import type { AfterSalesOrder, AfterSalesProduct } from './records'

const typed = [
  'fCstCode',
  'fCstMobile',
  'fCstAddress',
  'fComName',
  'fComCode',
  'fSale',
  'SendOut',
  'OrderSO',
  'ComplainantUser',
  'ComplainantBranch',
  'fRequest',
  'fChargeSuggest',
] as const

type Loaded = MasterDetail<AfterSalesOrder, AfterSalesProduct> | null
const orderOf = (strfsso: string | undefined) => ({
  path: '/SaleService/GetSaleServiceItemByfsso',
  fields: { strfsso },
})

export default documentForm<OrderForm, Extras<'AfterSales_modify'>, Loaded>({
  title: () => '修改售后单',
  adds: () => false,
  load: ({ strfsso }) => orderOf(strfsso),
  start(_, loaded) {
    const stored = loaded?.list?.[0]
    if (!stored) return
    return {
      ...emptyForm,
      ...textsOf(stored, [...typed]),
      stored,
      fSendDate: dayOf(stored.fSendDate),
      fBuyDate: dayOf(stored.fBuyDate),
      products: loaded.item ?? [],
      // A complaint is mostly about some of them: the document brings the others once somebody chooses it again.
      lacksProducts: true,
    }
  },
  facts: [
    field('服务单', ({ stored }) => stored.fSSO),
    field('建立人', ({ stored }) => stored.fSale),
    field('', ({ stored }) => stored.fRequestDate, { date: true }),
    field('客户', ({ stored }) => stored.fCstName),
    field('售后数量', ({ stored }) => stored.fqtyall, { look: 'red' }),
    field('回访次数', ({ stored }) => stored.fRevisit, { look: 'red' }),
  ],
  rows: [
    [
      { label: '手机', key: 'fCstMobile', as: 'phone', most: 11, required: true, hint: '请输入手机号码' },
      { label: '地址', key: 'fCstAddress', as: 'area' },
      { ...storeRow, hint: '(无)' },
      salesperson(),
    ],
    documentRows('送货日期', '购买日期', '(无)'),
    complaintRows.map((row) => (row.key === 'fRequest' ? { ...row, required: true } : row)),
  ],
  settled,
  lines: [{ ...productLines, heading: '产品详细', quantity: { key: 'fqty' } }],
  checks: [
    { stop: ({ form }) => !form.fCstMobile && '手机号不能为空' },
    { stop: ({ form }) => !form.fRequest && '请填写客户需求' },
  ],
  /** Somebody may have processed it meanwhile: what stands there now goes back. */
  consent: [
    { ask: ({ form }) => orderOf(form.stored.fSSO) },
    {
      does({ form }, _, asked) {
        const [now] = (asked as Loaded)?.list ?? []
        if (now) form.stored = now
      },
    },
  ],
  save: ({ form }) => {
    const { stored } = form
    return {
      path: '/SaleService/SQLEditSaleService',
      fields: asJson({
        strSaleServiceMst: {
          fSSO: stored.fSSO,
          fCstName: stored.fCstName,
          fCstMobile: form.fCstMobile,
          fCstAddress: form.fCstAddress,
          fSale: form.fSale,
          fComName: form.fComName,
          SendOut: form.SendOut,
          fSendDate: form.fSendDate,
          fRequest: form.fRequest,
          fChargeSuggest: form.fChargeSuggest,
          fBuyDate: form.fBuyDate,
          OrderSO: form.OrderSO,
          fCstCode: stored.fCstCode,
          fProcess: stored.fProcess,
          fFeedBack: stored.fFeedBack,
          fProcessUser: stored.fProcessUser,
          fProcessDate: stored.fProcessDate,
          fReciveFee: stored.fReciveFee,
          fPayFee: stored.fPayFee,
          fRemark: stored.fRemark,
          fComCode: form.fComCode,
          fCstTel: stored.fCstTel,
          fModiUser: stored.fModiUser,
          fRequestDate: stored.fRequestDate,
          fCharge: stored.fCharge,
          ComplainantUser: form.ComplainantUser,
          ComplainantBranch: form.ComplainantBranch,
        },
        strSaleServiceBuyMst: productRecords(form.products),
      }),
    }
  },
  tells: () => callWindow('AfterSales_detail', 'refresh'),
})
