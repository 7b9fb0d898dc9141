import { allStaff } from '@/business/lookup/organisation'
import { relatedBills } from '@/business/lookup/relatedBills'
import { callWindow, type Extras } from '@/host/windows'
import { dayKey } from '@/kit/dates'
import { asJson, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import type { Lookup } from '@/kit/lookup/lookup'
import { isTrue } from '@/kit/values'
import { type CheckNames, checkNames } from './checkNames'
import FormChecks from './FormChecks.vue'
import { type Check, checks } from './records'

const texts = [
  'CustName',
  'CustCode',
  'CustMob',
  'CustAddress',
  'ComName',
  'ComCode',
  'fSalesMan',
  'SUser',
  'JobNum',
  'FSType',
  'FMYD',
  'FBMYYY',
  'FMYPJ',
  'FYLWT',
  'FJY',
  'FSuggest',
  'FRemark',
  'FSNo',
] as const

/** A return visit while it is filled in. */
export interface VisitForm extends Record<(typeof texts)[number], string>, Record<Check, boolean> {
  FSO: string
  STime: string
  NextTime: string
  /** The customer is given: there is no document to choose. */
  isGiven: boolean
  names?: CheckNames
}

const bills = relatedBills<VisitForm>(
  ({ FSType }) => FSType,
  (bill) => ({
    ...textsOf(bill, ['CustName', 'CustCode', 'CustMob', 'ComName', 'ComCode', 'CustAddress']),
    FSNo: bill.BillNo,
    fSalesMan: bill.StaffName ?? '',
  }),
  ({ FSNo }) => FSNo,
)

const satisfactions: Lookup<{ fMYD: string | number; fRemark: string }> = {
  request: { path: '/CustRevisit/GetCustRevisitMYD' },
  rows: 'item',
  value: 'fMYD',
  text: 'fRemark',
}

/** The customer comes with the document, or is given. */
const isKnown = ({ CustName }: VisitForm) => !!CustName

const newVisit = (): VisitForm => ({
  ...textsOf({} as Record<(typeof texts)[number], string>, [...texts]),
  ...(Object.fromEntries(checks.map(({ key }) => [key, false])) as Record<Check, boolean>),
  FSO: '',
  FSType: '销售回访',
  FMYD: '非常满意',
  STime: dayKey(),
  NextTime: dayKey(),
  isGiven: false,
})

export default documentForm<VisitForm, Extras<'ReturnVisit_add'>>({
  title: () => '添加回访记录',
  adds: ({ hqj_li }) => hqj_li !== false,
  start({ hqj_li, hqj_liorder, datacodeA, userInfo }) {
    const isGiven = hqj_liorder === false
    const customer = isGiven ? userInfo?.[0] : undefined
    const visit: VisitForm = {
      ...newVisit(),
      isGiven,
      ...(customer && {
        ...textsOf(customer, ['CustName', 'CustMob', 'CustCode']),
        CustAddress: customer.CustAddress ?? '',
        ComName: customer.Comname ?? '',
        ComCode: customer.Comcode ?? '',
        fSalesMan: customer.StaffName ?? '',
      }),
    }
    if (hqj_li !== false || !datacodeA) return visit
    return {
      ...visit,
      ...textsOf(datacodeA, [...texts]),
      ...(Object.fromEntries(checks.map(({ key }) => [key, isTrue(datacodeA[key])])) as Record<Check, boolean>),
      FSO: datacodeA.FSO,
      STime: datacodeA.STime?.slice(0, 10) ?? '',
      NextTime: datacodeA.NextTime?.slice(0, 10) ?? '',
    }
  },
  asides: [{ request: () => checkNames, fills: (names: CheckNames) => ({ names }), lost: '网络异常！' }],
  rows: [
    {
      heading: '客户资料',
      rows: [
        {
          label: '回访类型',
          key: 'FSType',
          as: 'option',
          from: ['销售回访', '送装回访', '售后回访', '服务回访'],
        },
        { label: '回访日期', key: 'STime', as: 'date', hint: '请选择回访日期' },
        {
          label: '关联单据',
          key: 'FSNo',
          as: 'sheet',
          from: bills,
          hint: '根据回访类型匹配关联单据',
          when: ({ isGiven }) => !isGiven,
        },
        { label: '客户', key: 'CustName', as: 'shown', when: isKnown },
        { label: '手机', key: 'CustMob', as: 'shown', when: isKnown },
        { label: '分店', key: 'ComName', as: 'shown', when: isKnown },
        { label: '销售员', key: 'fSalesMan', as: 'shown', when: isKnown },
        { label: '满意度', key: 'FMYD', as: 'option', from: satisfactions, guard: 2000 },
        {
          label: '回访人员',
          key: 'SUser',
          code: 'JobNum',
          as: 'option',
          from: allStaff,
          guard: 2000,
          required: true,
          hint: '选择回访人',
        },
        { label: '下次回访', key: 'NextTime', as: 'date' },
        { label: '地址', key: 'CustAddress', as: 'area', hint: '请输入客户地址' },
      ],
    },
    { component: FormChecks },
    [
      { label: '客户评价', key: 'FMYPJ', as: 'area', hint: '请输入客户评价' },
      { label: '不满意原因', key: 'FBMYYY', as: 'area', hint: '不满意原因' },
      { label: '遗留问题', key: 'FYLWT', as: 'area', hint: '请输入遗留问题' },
      { label: '客户建议', key: 'FJY', as: 'area', hint: '请输入客户建议' },
      { label: '跟踪建议', key: 'FSuggest', as: 'area', hint: '请输入跟踪建议' },
      { label: '备注', key: 'FRemark', as: 'area', hint: '请输入备注' },
    ],
  ],
  checks: [{ stop: ({ form }) => !form.SUser && '请选择回访人员！！！' }],
  save: ({ form, adds }) => ({
    path: adds ? '/CustRevisit/SQLAddCstRevisit' : '/CustRevisit/SQLEditCstRevisit',
    fields: asJson({
      strCstRevisit: {
        fSNo: form.FSNo,
        CustName: form.CustName,
        CustCode: form.CustCode,
        CustMob: form.CustMob,
        BranchName: form.ComName,
        CustAddress: form.CustAddress,
        ComCode: form.ComCode,
        SUser: form.SUser,
        JobNum: form.JobNum,
        STime: form.STime,
        NextTime: form.NextTime,
        fSalesMan: form.fSalesMan,
        FMYD: form.FMYD,
        FJY: form.FJY,
        FYLWT: form.FYLWT,
        FRemark: form.FRemark,
        FSuggest: form.FSuggest,
        FSType: form.FSType,
        ...(!adds && { FSO: form.FSO }),
        FMYPJ: form.FMYPJ,
        fBMYYY: form.FBMYYY,
        FYY: Number(form.FYY),
        FXT: Number(form.FXT),
        FBFDW: Number(form.FBFDW),
        FQJ: Number(form.FQJ),
        FLMYY: Number(form.FLMYY),
        FQSHD: Number(form.FQSHD),
        FPDD: Number(form.FPDD),
        FSEWM: Number(form.FSEWM),
        FCY: Number(form.FCY),
      },
    }),
  }),
  saves: '立即提交',
  savesInTitle: '立即提交',
  tells({ adds }) {
    if (!adds) callWindow('ReturnVisit_detail', 'refresh')
    callWindow('ReturnVisit', 'pulldownRefresh')
  },
})
