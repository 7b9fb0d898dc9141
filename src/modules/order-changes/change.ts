import { dayKey, dayOf } from '@/kit/dates'
import { textsOf } from '@/kit/form/definition'
import { textOf } from '@/kit/values'
import { currentUser } from '@/server/session'
import { type ChangeLine, storedLine } from './line'
import type { Change, ChangeReply, DiscountSummary, SourceOrder } from './records'

/** What a change says in words, and what it comes to, under the names that a save sends. */
const words = ['CustName', 'custmob', 'CustCode', 'JobNum', 'StaffName', 'so', 'ctime', 'SCSO', 'scsonew'] as const
const more = ['Stime', 'StimeNew', 'CustSendAddressold', 'custSendAddress', 'Remarkold', 'Remark', 'GDReason'] as const
const fees = ['Yunfei', 'Otherfei', 'fTaxation', 'fCommission', 'SJSfee'] as const
export const newFees = ['YunfeiNew', 'OtherfeiNew', 'fTaxationNew', 'fCommissionNew', 'SJSfeeNew'] as const
const before = ['discount', 'RealAmount', 'OrderAmount', 'disAmount', 'TotalAmount', 'fQAfee'] as const
const after = ['discountNew', 'RealAmountNew', 'OrderAmountNew', 'disAmountNew', 'TotalAmountNew'] as const
const differences = ['OrderAmountDiff', 'DisAmountDiff', 'RealAmountDiff', 'TotalAmountDiff'] as const
const delivered = ['fSendAmountStd', 'fSendAmount'] as const
const names = [...words, ...more, ...fees, ...newFees, ...before, ...after, ...differences, ...delivered]

/** A change while it is written down: the order as it is, and what becomes of it. */
export interface ChangeForm extends Record<(typeof names)[number], string> {
  /** Its number, once it has one. */
  fsNo: string
  fsDate: string
  comName: string
  comCode: string
  /** The day of delivery stays as it is. */
  isDayFixed: boolean
  /** What the ordinary goods of the order would come to without a discount. */
  ordinaryAmount: number
  summary: DiscountSummary
  lines: ChangeLine[]
}

const nothing: DiscountSummary = { DiscountZPCB: 0, TJAmount: 0, ZPAmount: 0, ZPCBAmount: 0, AllOrderAmount: 0 }
const blank = (): ChangeForm => ({
  ...(Object.fromEntries(names.map((name) => [name, ''])) as Record<(typeof names)[number], string>),
  fsNo: '',
  fsDate: dayKey(),
  comName: textOf(currentUser()?.UserAdress),
  comCode: textOf(currentUser()?.UserComCode),
  isDayFixed: false,
  ordinaryAmount: 0,
  summary: nothing,
  lines: [],
})
export const newChange = blank

/** Without an order there is nothing to change; the store and the day stay. */
export function withoutOrder(): Partial<ChangeForm> {
  const { comName: _name, comCode: _code, fsDate: _day, ...emptied } = blank()
  return emptied
}

const isFixed = (flag: unknown) => textOf(flag) !== '' && Number(flag) === 0

/** The order that is to be changed: at first all stays as it is. */
export function ofOrder(order: SourceOrder, summary: DiscountSummary): Partial<ChangeForm> {
  const told = textsOf(order, ['CustName', 'custmob', 'CustCode', 'JobNum', 'StaffName', 'SCSO', 'GDReason'])
  const amounts = textsOf(order, ['discount', 'RealAmount', 'OrderAmount', 'disAmount', 'TotalAmount', 'fQAfee'])
  const stays = textsOf(order, ['Yunfei', 'Otherfei', 'fTaxation', 'fCommission', 'Remark', 'custSendAddress'])
  const SJSfee = textOf(order.sjsfee)
  return {
    ...told,
    ...amounts,
    ...stays,
    SJSfee,
    so: order.SO,
    ctime: dayOf(order.ctime),
    Stime: dayOf(order.Stime),
    StimeNew: dayOf(order.Stime),
    scsonew: told.SCSO,
    YunfeiNew: stays.Yunfei,
    OtherfeiNew: stays.Otherfei,
    fTaxationNew: stays.fTaxation,
    fCommissionNew: stays.fCommission,
    SJSfeeNew: SJSfee,
    discountNew: amounts.discount,
    RealAmountNew: amounts.RealAmount,
    OrderAmountNew: amounts.OrderAmount,
    disAmountNew: amounts.disAmount,
    TotalAmountNew: amounts.TotalAmount,
    OrderAmountDiff: '0',
    DisAmountDiff: '0',
    RealAmountDiff: '0',
    TotalAmountDiff: textOf(order.TotalAmountDiff),
    CustSendAddressold: stays.custSendAddress,
    Remarkold: stays.Remark,
    fSendAmountStd: textOf(order.fSendAmountSTD),
    fSendAmount: textOf(order.fSendAmount),
    isDayFixed: isFixed(order.bEditStime),
    ordinaryAmount: ordinaryOf(order, summary),
    summary,
    lines: [],
  }
}

/** Some replies leave it out: it's what all goods come to without the special ones and the gifts. */
const ordinaryOf = (
  { fnofzpftjOrderAmount: told }: Pick<Change, 'fnofzpftjOrderAmount'>,
  { AllOrderAmount, TJAmount, ZPAmount }: DiscountSummary,
) => (textOf(told) === '' ? Number(AllOrderAmount) - Number(TJAmount) - Number(ZPAmount) : Number(told))

/** A change that was asked for before, as its page holds it. */
export function storedChange({ list, item }: ChangeReply, summary: DiscountSummary): ChangeForm | undefined {
  const [change] = list
  if (!change) return
  const same = textsOf(change, [
    ...(['CustName', 'CustCode', 'JobNum', 'StaffName', 'scsonew', 'GDReason', 'Remark', 'Remarkold'] as const),
    ...(['CustSendAddressold', 'fTaxation', 'fCommission', 'SJSfee', 'SJSfeeNew', 'fQAfee', 'fSendAmount'] as const),
    ...(['RealAmount', 'RealAmountNew', 'OrderAmount', 'OrderAmountNew', 'TotalAmount', 'TotalAmountNew'] as const),
    ...(['OrderAmountDiff', 'DisAmountDiff', 'RealAmountDiff', 'TotalAmountDiff'] as const),
  ])
  return {
    ...blank(),
    ...same,
    fsNo: change.fsNo,
    fsDate: change.fsDate,
    comName: change.ComName,
    comCode: change.ComCode,
    so: textOf(change.SO),
    custmob: textOf(change.CustMob),
    ctime: dayOf(change.CTime),
    SCSO: textOf(change.SCSo),
    Stime: dayOf(change.STime),
    StimeNew: dayOf(change.StimeNew),
    custSendAddress: textOf(change.CustSendAddress),
    Yunfei: textOf(change.YunFei),
    YunfeiNew: textOf(change.YunFeinew),
    Otherfei: textOf(change.OtherFei),
    OtherfeiNew: textOf(change.OtherFeinew),
    fTaxationNew: textOf(change.fTaxationnew),
    fCommissionNew: textOf(change.fCommissionnew),
    discount: textOf(change.Discount),
    discountNew: textOf(change.DiscountNew),
    disAmount: textOf(change.DisAmount),
    disAmountNew: textOf(change.DisAmountNew),
    fSendAmountStd: textOf(change.fSendAmountSTD),
    isDayFixed: isFixed(change.bEditStime),
    ordinaryAmount: ordinaryOf(change, summary),
    summary,
    lines: (item ?? []).map(storedLine),
  }
}
