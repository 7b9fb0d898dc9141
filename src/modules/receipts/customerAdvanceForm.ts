import { staffOf } from '@/business/lookup/organisation'
import { amountRow } from '@/business/payment/amountRow'
import { newPayment, type Payment } from '@/business/payment/bill'
import { payMethodRow, payMethods } from '@/business/payment/methods'
import { billPictures, pictureChecks, pictureRule } from '@/business/payment/pictures'
import { savePayBill } from '@/business/payment/save'
import { bringForward, callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayOf } from '@/kit/dates'
import { documentForm } from '@/kit/form/documentForm'
import { textOf } from '@/kit/values'

interface CustomerAdvance extends Payment {
  CustName: string
  CustMob: string
  /** A list has opened it, and not the customer's own page. */
  fromList: boolean
}

/** Money that a customer pays before there is an order. */
export default documentForm<CustomerAdvance, Extras<'Advance_collection'>>({
  title: () => '客户预收款单',
  adds: ({ hqj_fromTo }) => hqj_fromTo !== true,
  start({ productInfo: payer, strComCode, hqj_if, hqj_fromTo }) {
    const fromList = hqj_if === false
    const stored = hqj_fromTo ? payer : undefined
    return {
      ...newPayment(),
      BillNo: textOf(stored?.BillNo),
      CustCode: textOf(payer.CustCode ?? payer.strcustCode),
      CustName: textOf(payer.CustName),
      CustMob: textOf(payer.CustMob),
      CustLink: textOf(payer.CustLink),
      SJSLink: textOf(payer.SJSLink),
      // Whoever takes money in passing takes it for their own store.
      ...(!fromList && {
        ComCode: textOf(payer.ComCode ?? payer.Comcode),
        ComName: textOf(payer.ComName ?? payer.Comname),
      }),
      payStore: fromList ? textOf(payer.BranchCode) : strComCode,
      SCBillNo: textOf(stored?.SCBillNo),
      ...(stored?.PTime && { PTime: dayOf(stored.PTime) }),
      PayAmount: textOf(stored?.PayAmount),
      PayedAmountOdd: stored && Number(stored.PayAmount ?? 0),
      Remark: textOf(stored?.Remark),
      stored,
      fromList,
    }
  },
  asides: [payMethods, pictureRule],
  facts: [
    field('客户姓名', 'CustName'),
    field('客户代号', 'CustCode'),
    field('客户手机', 'CustMob'),
    field('门店', 'ComName'),
  ],
  rows: [
    [{ ...amountRow('本次收款'), signed: true }],
    [
      {
        label: '经手人',
        key: 'StaffName',
        code: 'JobNum',
        as: 'option',
        from: ({ ComCode }) => staffOf(ComCode, 'GET'),
      },
      { label: '手工收款单', key: 'SCBillNo', as: 'text' },
      { label: '收款日期', key: 'PTime', as: 'date' },
      payMethodRow('结算方式'),
      { label: '备注内容', key: 'Remark', as: 'area' },
    ],
  ],
  changed: ({ Remark }, key) => key === 'Remark' && { Remark: Remark.replace(/\s/g, '') },
  pictures: billPictures,
  checks: pictureChecks,
  ...savePayBill<CustomerAdvance>({
    says: ({ form, adds }) => (adds || form.fromList ? '客户预收款操作成功！！！' : '客户预收款单修改成功！！！'),
  }),
  saves: '确定',
  tells({ form }) {
    if (form.fromList) return callWindow('face_tow', 'pulldownRefresh')
    bringForward('customer_details')
    callWindow('customer_details', 'refresh')
  },
})
