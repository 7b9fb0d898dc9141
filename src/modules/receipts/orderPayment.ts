import { type Amounts, count } from '@/business/payment/amounts'
import { newPayment, type OrderPayment } from '@/business/payment/bill'
import { otherKind } from '@/business/payment/methods'
import { dayOf } from '@/kit/dates'
import { textOf } from '@/kit/values'
import type { PaidOrder } from './records'

type Included = Pick<Amounts, 'ReplyAmount' | 'CommissionFee'>

/** A payment of an order, with the order's sums beside it. */
export interface OrderForm extends OrderPayment {
  CustName: string
  CustMob: string
  /** What has been taken for the order and isn't confirmed yet. */
  unconfirmed: string
  /** What the amount includes, as somebody entered it: on the way to 2000, the amount is 2 for a moment. */
  entered: Included
}

/** Begins with an order, or with one of its receipts. */
export function paymentOf(record: PaidOrder, payStore: string, isStored: boolean): OrderForm {
  const entered = { ReplyAmount: textOf(record.ReplyAmount), CommissionFee: textOf(record.CommissionFee) }
  return {
    ...newPayment(),
    unconfirmed: '',
    ...(isStored && record.PTime && { PTime: dayOf(record.PTime) }),
    PType: record.PType === '退款' ? '退款' : '收款',
    BillNo: isStored ? textOf(record.BillNo) : '',
    SO: textOf(record.SO || record.strSO),
    CustCode: textOf(record.CustCode || record.strcustCode),
    CustName: textOf(record.CustName),
    CustMob: textOf(record.CustMob),
    CustLink: textOf(record.CustLink),
    SJSLink: textOf(record.SJSLink),
    ComCode: textOf(record.ComCode),
    ComName: textOf(record.ComName),
    TotalAmount: textOf(record.TotalAmount ?? record.totalAmount),
    PayedAmount: textOf(record.PayedAmount ?? 0),
    ActualAmount: textOf(record.RAmount ?? 0),
    JobNum: textOf(record.JobNum),
    StaffName: textOf(isStored ? record.StaffName : record.CUser),
    PAType: isStored ? textOf(record.PAType) : '首款',
    SCBillNo: textOf(record.SCBillNo),
    payStore,
    PayCode: textOf(record.PayCode),
    PayAmount: textOf(record.PayAmount),
    ...entered,
    entered,
    fee: textOf(record.fee),
    Remark: isStored ? textOf(record.Remark) : '',
    PayedAmountOdd: isStored ? Number(record.PayAmount ?? 0) : undefined,
    stored: isStored ? record : undefined,
  }
}

const atLeastZero = (amount: string) => (Number(amount) > 0 ? amount : '0')

/** What follows when somebody changes the kind, the amount, or what is included in it. */
export function follows(form: OrderForm, key: string): Partial<OrderForm> | undefined {
  if (key === 'PType') {
    const { PType, ReplyAmount, CommissionFee } = form
    const entered =
      PType === '退款'
        ? { ReplyAmount: atLeastZero(ReplyAmount), CommissionFee: atLeastZero(CommissionFee) }
        : { ReplyAmount, CommissionFee }
    return { ...otherKind, entered, ...entered, ...count({ ...form, ...entered }) }
  }
  if (key === 'PayAmount') return count({ ...form, ...form.entered })
  if (key !== 'ReplyAmount' && key !== 'CommissionFee') return
  const entered = { ...form.entered, [key]: form[key] }
  return { entered, ...count({ ...form, ...entered }) }
}
