import { nameAndMobile } from '@/business/lookup/customers'
import { dayOf, now } from '@/kit/dates'
import { textsOf } from '@/kit/form/definition'
import { textOf } from '@/kit/values'
import { currentUser } from '@/server/session'
import type { OtherReceivable } from './records'

const blank = {
  BillNo: '',
  SCBillNo: '',
  PayCode: '',
  PTime: '',
  CustCode: '',
  /** The customer as the form shows them: name and mobile number. */
  customer: '',
  PayAmount: '',
  PayedAmount: '',
  JobNum: '',
  StaffName: '',
  Remark: '',
  ComCode: '',
  ComName: '',
  BranchCode: '',
  BranchName: '',
  fsso: '',
  CreateDate: null as string | null,
  CreateUser: '' as string | null,
}
/** What a customer owes beside their orders, while it is filled in. */
export type Bill = typeof blank

export function newBill(): Bill {
  const { UserID = '', UserName = '', UserComCode = '', UserAdress = '' } = currentUser() ?? {}
  return {
    ...blank,
    PTime: now(),
    JobNum: UserID,
    StaffName: UserName,
    BranchCode: UserComCode,
    BranchName: UserAdress,
  }
}

export const storedBill = (stored: OtherReceivable): Bill => ({
  ...textsOf(stored, [
    'BillNo',
    'SCBillNo',
    'CustCode',
    'PayAmount',
    'PayedAmount',
    'JobNum',
    'StaffName',
    'Remark',
    'ComCode',
    'ComName',
    'BranchCode',
    'BranchName',
    'fsso',
  ]),
  PayCode: textOf(stored.payCode),
  PTime: dayOf(stored.PTime),
  customer: nameAndMobile(stored),
  CreateDate: stored.CreateDate,
  CreateUser: stored.CreateUser,
})

/** The bill as the server takes it, in this order; a changed one tells who changed it, and when. */
export const recordOf = (bill: Bill, adds: boolean) => ({
  BillNo: bill.BillNo,
  SCBillNo: bill.SCBillNo,
  PayCode: bill.PayCode,
  PTime: bill.PTime,
  CustCode: bill.CustCode,
  PayAmount: bill.PayAmount,
  PayedAmount: bill.PayedAmount,
  JobNum: bill.JobNum,
  Remark: bill.Remark,
  ComCode: bill.ComCode,
  ComName: bill.ComName,
  CreateDate: bill.CreateDate,
  CreateUser: bill.CreateUser,
  BranchCode: bill.BranchCode,
  fsso: bill.fsso,
  ...(adds ? {} : { EUser: textOf(currentUser()?.UserName), EditDate: now() }),
})
