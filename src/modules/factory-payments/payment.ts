import { dayKey, dayOf } from '@/kit/dates'
import { textsOf } from '@/kit/form/definition'
import { kept } from '@/kit/form/kept'
import { toFiexds } from '@/kit/money'
import { isTrue } from '@/kit/values'
import { currentUser } from '@/server/session'
import type { FactoryPayment, OffsetOrderLine, PaymentOrderLine, PaymentProductLine } from './records'

/** In the order in which they are offered. */
export const paymentKinds = ['押金', '订金', '付款', '退款', '尾款', '全款']

const blank = {
  BillNo: '',
  SCBillNo: '',
  PTime: '',
  JobNum: '',
  StaffName: '',
  ComCode: '',
  ComName: '',
  BranchCode: '',
  BranchName: '',
  DistCode: '',
  DistName: '',
  PType: '付款',
  PayCode: '',
  Remark: '',
  PayTotalAmount: '',
  PayedAmount: '',
  PayAmount: '',
  PayRate: '0',
  shouldPayAmount: '',
  OffsetAmount: '',
  fee: '',
  fOffset: false,
  goodItems: [] as PaymentOrderLine[],
  goodItemsRev: [] as PaymentProductLine[],
  goodItemsSOInfo: [] as OffsetOrderLine[],
  stored: undefined as FactoryPayment | undefined,
}
/** A payment while it is filled in. Its lines bear the names under which the windows hand them on. */
export type Payment = typeof blank

export function newPayment(): Payment {
  const { UserID = '', UserName = '', UserComCode = '', UserAdress = '' } = currentUser() ?? {}
  return {
    ...blank,
    PTime: dayKey(),
    JobNum: UserID,
    StaffName: UserName,
    BranchCode: UserComCode,
    BranchName: UserAdress,
  }
}

export interface StoredLines {
  goodItems?: PaymentOrderLine[] | null
  goodItemsRev?: PaymentProductLine[] | null
  goodItemsSOInfo?: OffsetOrderLine[] | null
}

export function storedPayment(stored: FactoryPayment, lines: StoredLines): Payment {
  return {
    ...textsOf(stored, [
      'BillNo',
      'SCBillNo',
      'JobNum',
      'StaffName',
      'ComCode',
      'ComName',
      'BranchCode',
      'BranchName',
      'DistCode',
      'DistName',
      'PType',
      'PayCode',
      'Remark',
      'PayTotalAmount',
      'PayedAmount',
      'PayAmount',
      'shouldPayAmount',
      'OffsetAmount',
      'fee',
    ]),
    PTime: dayOf(stored.PTime),
    PayRate: toFiexds(stored.PayRate, 2),
    fOffset: isTrue(stored.fOffset),
    goodItems: lines.goodItems ?? [],
    goodItemsRev: (lines.goodItemsRev ?? []).map(asOffered),
    goodItemsSOInfo: lines.goodItemsSOInfo ?? [],
    stored,
  }
}

/** A stored product bears other names than one that is offered; the server takes both back. */
const asOffered = (line: PaymentProductLine): PaymentProductLine => ({
  ...line,
  Stime: line.STime,
  ffgname: line.ffgName,
  UnPayAmount: line.RestAmount,
})

/** The payment as the server takes it: it wants these keys in this order. */
export const master = (payment: Payment) => ({
  BillNo: payment.BillNo,
  SCBillNo: payment.SCBillNo,
  PType: payment.PType,
  PTime: payment.PTime,
  PayCode: payment.PayCode,
  DistCode: payment.DistCode,
  PayAmount: payment.PayAmount,
  JobNum: payment.JobNum,
  Remark: payment.Remark,
  ComCode: payment.ComCode,
  ComName: payment.ComName,
  BranchCode: payment.BranchCode,
  ...kept(payment.stored, { AccountNo: '' }),
  fee: payment.fee || 0,
  ...kept(payment.stored, { YM: '' }),
  shouldPayAmount: payment.shouldPayAmount,
  OffsetAmount: payment.OffsetAmount || 0,
  fOffset: payment.fOffset ? 1 : 0,
})
