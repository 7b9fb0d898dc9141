import { nameAndMobile } from '@/business/lookup/customers'
import { newPayment, type Payment } from '@/business/payment/bill'
import { dayOf } from '@/kit/dates'
import { textsOf } from '@/kit/form/definition'
import { kept } from '@/kit/form/kept'
import { textOf } from '@/kit/values'
import type { Advance } from './records'

/** The advance that a refund draws on: its number and amount, what of it has paid for orders, and what is left. */
export interface RefundSource {
  billnoNeedOffSet: string
  PrePayAmount: string
  SOAmount: string
  fBalance: string
}
export const noSource: RefundSource = { billnoNeedOffSet: '', PrePayAmount: '', SOAmount: '', fBalance: '' }

export const sourceOf = (told: { [K in keyof RefundSource]: string | number | null }): RefundSource =>
  textsOf(told, ['billnoNeedOffSet', 'PrePayAmount', 'SOAmount', 'fBalance'])

/** An advance or its refund, while it is filled in. */
export interface AdvanceForm extends Payment, RefundSource {
  /** What the customer is looked up by. */
  search: string
  /** The customer as the form shows them. */
  customer: string
}

export const newAdvance = (): AdvanceForm => ({ ...newPayment(), ...noSource, search: '', customer: '' })

export const storedAdvance = (stored: Advance): AdvanceForm => ({
  ...newAdvance(),
  ...sourceOf(stored),
  ...kept(stored, { SJSLink: '', CustLink: '' }),
  ...textsOf(stored, ['BillNo', 'CustCode', 'ComCode', 'JobNum', 'StaffName', 'SCBillNo', 'PayAmount', 'Remark']),
  PType: stored.PType === '退款' ? '退款' : '收款',
  customer: nameAndMobile(stored),
  ComName: textOf(stored.ComName ?? stored.comName),
  PTime: dayOf(stored.PTime),
  payStore: textOf(stored.ComCode),
  PayCode: textOf(stored.PayCode),
  PayedAmountOdd: Number(stored.PayAmount),
  stored,
})
