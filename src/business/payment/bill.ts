import type { Choice } from '@/host/dialogs'
import { dayKey } from '@/kit/dates'
import { kept } from '@/kit/form/kept'
import { currentUser } from '@/server/session'
import { type Amounts, count, type Kind } from './amounts'

/** Money that passes between a customer and a store, as it travels. What is null has no field on the form. */
export interface PayBill {
  PType: Kind
  ComCode: string
  /** Empty for a new one. */
  BillNo: string
  JobNum: string
  PAType?: string
  /** The order that it pays; empty for an advance. */
  SO: string
  CustCode: string
  ComName: string
  SCBillNo: string
  PTime: string
  PayCode: string | null
  PayAmount: number
  ActualAmount: number | null
  fee?: number
  ReplyAmount: number | null
  CommissionFee: number | null
  Remark: string
  EXpoints: number
  UsePoints: number
  SJSLink: string
  CustLink: string
  TotalAmount: number | null
  PayedAmount: number | null
  /** The amount before it was changed. */
  PayedAmountOdd?: number
}

/** What every form of a payment holds. */
export interface Payment {
  PType: Kind
  BillNo: string
  SO: string
  CustCode: string
  ComCode: string
  ComName: string
  /** Who took the money. */
  JobNum: string
  StaffName: string
  SCBillNo: string
  PTime: string
  PayAmount: string
  Remark: string
  SJSLink: string
  CustLink: string
  PayedAmountOdd?: number
  /** Whose ways to pay are offered. */
  payStore: string
  /** How it was paid: the code that is sent, and what is read. Null stands for the first that is offered. */
  PayCode: string | null
  method: string
  /** What the store offers for this kind of payment, once it is known. */
  methods?: Choice[]
  Images: string
  /** The business takes no new bill without a picture. */
  needsPicture?: boolean
  /** The bill as it was, where one is changed. */
  stored?: object
}

/** Somebody takes money, today and for their own store. */
export function newPayment(): Payment {
  const { UserID = '', UserName = '', UserComCode = '', UserAdress = '' } = currentUser() ?? {}
  return {
    PType: '收款',
    BillNo: '',
    SO: '',
    CustCode: '',
    ComCode: UserComCode,
    ComName: UserAdress,
    JobNum: UserID,
    StaffName: UserName,
    SCBillNo: '',
    PTime: dayKey(),
    PayAmount: '',
    Remark: '',
    SJSLink: '',
    CustLink: '',
    payStore: UserComCode,
    PayCode: null,
    method: '',
    Images: '',
  }
}

/** What only the payments of orders tell. */
export interface OrderPayment extends Payment, Amounts {
  PAType: string
  fee: string
  ActualAmount: string
  TotalAmount: string
  PayedAmount: string
}

const numberOf = (text: string) => Number(text) || 0
const isForOrder = (form: Payment | OrderPayment): form is OrderPayment => 'fee' in form

/** The actual amount follows from the others as they are now, whatever was shown before. */
function sumsOf(form: OrderPayment) {
  const sums = { ...form, ActualAmount: '', ...count(form) }
  return {
    ActualAmount: numberOf(sums.ActualAmount),
    fee: numberOf(sums.fee),
    ReplyAmount: numberOf(sums.ReplyAmount),
    CommissionFee: numberOf(sums.CommissionFee),
    TotalAmount: numberOf(sums.TotalAmount),
    PayedAmount: numberOf(sums.PayedAmount),
  }
}

/** An advance has no fields for its sums: one that is changed keeps what is included in it. */
const sumsOfAdvance = ({ stored }: Payment) => ({
  ActualAmount: null,
  ...kept(stored, { fee: undefined, ReplyAmount: null, CommissionFee: null }),
  TotalAmount: null,
  PayedAmount: null,
})

/** The bill that a form makes. */
export const payBill = (form: Payment | OrderPayment): PayBill => ({
  PType: form.PType,
  ComCode: form.ComCode,
  BillNo: form.BillNo,
  JobNum: form.JobNum,
  PAType: form.SO && isForOrder(form) ? form.PAType : undefined,
  SO: form.SO,
  CustCode: form.CustCode,
  ComName: form.ComName,
  SCBillNo: form.SCBillNo,
  PTime: form.PTime,
  PayCode: form.PayCode,
  PayAmount: numberOf(form.PayAmount),
  ...(isForOrder(form) ? sumsOf(form) : sumsOfAdvance(form)),
  Remark: form.Remark,
  ...kept(form.stored, { EXpoints: 0, UsePoints: 0 }),
  SJSLink: form.SJSLink,
  CustLink: form.CustLink,
  PayedAmountOdd: form.PayedAmountOdd,
})
