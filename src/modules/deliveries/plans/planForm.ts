import { toast } from '@/host/toast'
import { callWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import { chooseForField } from '@/kit/form/chooseRows'
import type { FieldChooser } from '@/kit/form/chooser'
import { asJson, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { kept } from '@/kit/form/kept'
import { joined } from '@/kit/values'
import type { DeliveryPlan } from '../records'

const told = ['fCstName', 'fCstTel', 'fCstAddress', 'fBillNo', 'fAmount', 'fSolveName', 'fRemark', 'fSO'] as const
const days = ['fOrderDate', 'fPreSendDate', 'fSendDate'] as const

/** A plan while it is filled in. */
interface PlanForm extends Record<(typeof told)[number] | (typeof days)[number] | 'fInstallation', string> {
  fid: string
  /** Whose order is looked for. */
  strCustInfo: string
  stored?: DeliveryPlan
}

/** What a plan takes from its order; how far installing has got is the plan's own. */
const planned = (order: DeliveryPlan) => ({
  ...textsOf(order, [...told]),
  ...{
    fOrderDate: dayOf(order.fOrderDate),
    fPreSendDate: dayOf(order.fPreSendDate),
    fSendDate: dayOf(order.fSendDate),
  },
})

const orders: FieldChooser<DeliveryPlan, PlanForm> = {
  request: ({ strCustInfo }) => ({ path: '/StoSendPlan/GetOrderforSendPlan', fields: { strCustInfo } }),
  searchHint: '流水单号/客户名称搜索',
  searches: ['fSO', 'fCstName'],
  marked: ({ fSO }, form) => fSO === form.fSO,
  card: [
    field('客户名称', ({ fCstName, fcustmob }) => joined`${fCstName}（${fcustmob}）`),
    field('流水单号', 'fSO'),
    field('手工单号', 'fBillNo'),
    field('分店', 'ComName'),
    field('预计日期', 'fPreSendDate', { date: true }),
    field('送货地址', 'fCstAddress', { wide: true }),
    field('备注', 'fRemark', { wide: true }),
  ],
  fills: planned,
  guard: 0,
}

/** A new plan for an order, or one that is changed. */
export default documentForm<PlanForm, { hqj_li: boolean; primaryTable?: DeliveryPlan[] }>({
  title: () => '添加客户配送计划表',
  adds: ({ hqj_li }) => hqj_li,
  start({ primaryTable }) {
    const [plan] = primaryTable ?? []
    return {
      ...planned(plan ?? ({} as DeliveryPlan)),
      ...textsOf(plan ?? ({} as DeliveryPlan), ['fInstallation']),
      fid: String(plan?.fID ?? ''),
      strCustInfo: '',
      stored: plan,
    }
  },
  rows: [
    {
      heading: '送货信息',
      rows: [
        {
          label: '匹配客户',
          key: 'strCustInfo',
          as: 'text',
          hint: '根据客户名称/手机号搜索',
          when: ({ fid }) => !fid,
          button: {
            text: '搜索',
            does: (form, here) =>
              form.strCustInfo ? chooseForField(here, orders, form) : void toast('搜索条件不能为空！'),
          },
        },
        { label: '流水单号', key: 'fSO', as: 'shown', required: true },
        { label: '手工单号', key: 'fBillNo', as: 'shown', required: true },
        { label: '配送客户', key: 'fCstName', as: 'shown' },
        { label: '联系电话', key: 'fCstTel', as: 'shown' },
        { label: '订单日期', key: 'fOrderDate', as: 'shown' },
        { label: '预订交期', key: 'fPreSendDate', as: 'shown' },
        { label: '确认交期', key: 'fSendDate', as: 'date' },
        { label: '订单金额', key: 'fAmount', as: 'shown', half: true },
        { label: '经手人', key: 'fSolveName', as: 'shown', half: true },
        { label: '配送地址', key: 'fCstAddress', as: 'shown', required: true },
        { label: '备注', key: 'fRemark', as: 'area', hint: '请输入备注' },
        { label: '安装情况', key: 'fInstallation', as: 'area', hint: '请输入安装情况' },
      ],
    },
  ],
  save: ({ form, adds }) => ({
    path: adds ? '/StoSendPlan/sqlAddSendPlan' : '/StoSendPlan/sqlEidtSendPlan',
    fields: asJson({
      strSendPlaninfo: {
        ...(!adds && { fid: form.fid }),
        fOrderDate: form.fOrderDate,
        fPreSendDate: form.fPreSendDate,
        fSendDate: form.fSendDate,
        fCstName: form.fCstName,
        fCstTel: form.fCstTel,
        fCstAddress: form.fCstAddress,
        fBillNo: form.fBillNo,
        fAmount: form.fAmount,
        fSolveName: form.fSolveName,
        ...kept(adds ? undefined : form.stored, { fType: '近期未交' }),
        fRemark: form.fRemark,
        fSO: form.fSO,
        fInstallation: form.fInstallation,
      },
    }),
  }),
  lost: '网络异常！异常StoOut',
  tells({ adds }, opener) {
    if (!adds) return callWindow('GetStoSendPlanList_details', 'refresh')
    // The page of an order without a plan has had its use.
    if (opener?.id === 'GetStoSendPlanList_details') opener.close()
    callWindow('GetStoSendPlanList', 'pulldownRefresh')
  },
})
