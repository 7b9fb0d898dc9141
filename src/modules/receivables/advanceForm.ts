import { customerSearch, type FoundCustomer, nameAndMobile } from '@/business/lookup/customers'
import { allStaff, stores } from '@/business/lookup/organisation'
import { amountRow } from '@/business/payment/amountRow'
import { otherKind, payMethodRow, payMethods } from '@/business/payment/methods'
import { billPictures, pictureChecks, pictureRule } from '@/business/payment/pictures'
import { savePayBill } from '@/business/payment/save'
import { callWindow, type Extras } from '@/host/windows'
import { documentForm } from '@/kit/form/documentForm'
import type { Lookup } from '@/kit/lookup/lookup'
import { type AdvanceForm, newAdvance, noSource, type RefundSource, sourceOf, storedAdvance } from './advanceBill'
import RefundSums from './RefundSums.vue'

/** Store and seller are the customer's; nobody gets back what another customer has paid. */
const taken = (found: FoundCustomer): Partial<AdvanceForm> => ({
  CustCode: found.CustCode,
  customer: nameAndMobile(found),
  ComCode: found.comCode,
  ComName: found.comName,
  JobNum: found.JobNum,
  StaffName: found.StaffName,
  SCBillNo: '',
  ...noSource,
})

/** The customer's advances of which something is left. */
const refundable = ({ CustCode }: AdvanceForm): Lookup<RefundSource> => ({
  request: { path: '/AccPrePayForOrder/GetPrePayBillInfoForOffset', fields: { strCustcode: CustCode } },
  value: 'billnoNeedOffSet',
  text: 'billnoNeedOffSet',
  none: '没有需要退款的预收款！！！',
})

const isNew = ({ BillNo }: AdvanceForm) => BillNo === ''
const isStored = (form: AdvanceForm) => !isNew(form)
const isRefund = ({ PType }: AdvanceForm) => PType === '退款'

export default documentForm<AdvanceForm, Extras<'PrePayForOrder_add'>>({
  title: () => '添加预收款',
  adds: ({ hqj_fromTo }) => hqj_fromTo !== true,
  start: ({ productInfo }) => (productInfo ? storedAdvance(productInfo) : newAdvance()),
  asides: [{ ...payMethods, lost: undefined, refused: undefined }, pictureRule],
  rows: (form) => [
    [
      { label: '流水单号', key: 'BillNo', as: 'shown', leads: true, when: isStored },
      {
        label: '匹配',
        key: 'search',
        as: 'text',
        hint: '根据手机号/姓名匹配',
        when: isNew,
        button: customerSearch('CustCode', taken, 'order'),
      },
      { label: '客户', key: 'customer', as: 'shown' },
    ],
    [
      {
        label: '结算类型',
        key: 'PType',
        as: 'option',
        from: ['收款', '退款'],
        open: isNew(form) || undefined,
        fixed: isStored,
      },
      {
        label: '收款单号',
        key: 'billnoNeedOffSet',
        as: 'option',
        from: refundable,
        fills: sourceOf,
        hint: '请选择需要退款的预收款',
        when: isRefund,
      },
      { label: '未冲账金额', key: 'fBalance', as: 'own', component: RefundSums, when: isRefund },
      { ...amountRow(isRefund(form) ? '本次退款' : '本次收款'), required: true },
    ],
    [
      { label: '手工收款单', key: 'SCBillNo', as: 'text', hint: '请输入手工单号', required: true },
      payMethodRow('收款方式'),
      { label: isRefund(form) ? '退款日期' : '收款日期', key: 'PTime', as: 'date', required: true },
      { label: '分店', key: 'ComName', code: 'ComCode', as: 'option', from: stores },
      { label: '经手人', key: 'StaffName', code: 'JobNum', as: 'option', from: allStaff, guard: 2000 },
      { label: '备注', key: 'Remark', as: 'area', hint: '请输入备注' },
    ],
    ...(isNew(form) ? ['pictures' as const] : []),
  ],
  // Refunds are paid in other ways, and the store can have changed meanwhile.
  changed: ({ ComCode }, key) => key === 'PType' && { ...otherKind, payStore: ComCode, PayAmount: '' },
  pictures: billPictures,
  checks: pictureChecks,
  ...savePayBill<AdvanceForm>({
    says: ({ adds }) => (adds ? '客户预收款单添加成功！！！' : '客户预收款单修改成功！！！'),
    more: sourceOf,
  }),
  saves: '确定',
  tells({ adds }) {
    if (!adds) callWindow('PrePayForOrder_details', 'refresh')
    callWindow('PrePayForOrder', 'pulldownRefresh')
  },
})
