import type { CodeName } from '@/business/lookup/organisation'
import { dayKey, dayOf } from '@/kit/dates'
import { textsOf } from '@/kit/form/definition'
import { kept } from '@/kit/form/kept'
import { roundDouble } from '@/kit/money'
import { textOf } from '@/kit/values'
import { currentUser } from '@/server/session'
import type { Expenditure, ExpenditureLine } from './records'

/** An order's costs that are of no particular kind. */
const ownCosts = '客户订单'
/** The kinds of costs that a customer's order can have. */
export const orderKinds = [
  ownCosts,
  '订单佣金费',
  '订单定制费',
  '订单货运费',
  '订单设计费',
  '订单税费',
  '订单质保金',
  '订单附加费',
]

const blank = {
  BillNo: '',
  SCBillNo: '',
  Feicode: '',
  FeiDesc: '',
  PTime: '',
  ComCode: '',
  ComName: '',
  BranchCode: '',
  BranchName: '',
  WLDWCODE: '',
  WLDWNAME: '',
  /** The payer. */
  JobNum: '',
  UserName: '',
  /** The accounting period. */
  YM: '',
  fFCbillNo: '',
  PayCode: '',
  fSOtype: '',
  so: '',
  PayAmount: '',
  fee: '',
  fReceivestaff: '',
  CustCode: '',
  CustName: '',
  fReceiveBank: '',
  fReceiveInfo: '',
  Remark: '',
  lines: [] as ExpenditureLine[],
  /** The amount is the sum of the lines and no longer typed. */
  isTotal: false,
  stored: undefined as Expenditure | undefined,
}
/** An expenditure sheet while it is filled in. */
export type Sheet = typeof blank

export function newSheet(): Sheet {
  const { UserID = '', UserName = '', UserComCode = '', UserAdress = '' } = currentUser() ?? {}
  return {
    ...blank,
    PTime: dayKey(),
    BranchCode: UserComCode,
    BranchName: UserAdress,
    JobNum: UserID,
    UserName,
    fSOtype: ownCosts,
  }
}

/**
 * A sheet to be changed. Its record names the store, mostly without its code; one that can't be chosen any more keeps its
 * name all the same.
 */
export function storedSheet(stored: Expenditure, lines: ExpenditureLine[], stores: CodeName[]): Sheet {
  const store = stores.find(({ ComName }) => ComName === stored.BranchName)
  return {
    ...textsOf(stored, [
      'BillNo',
      'SCBillNo',
      'FeiDesc',
      'ComCode',
      'ComName',
      'WLDWCODE',
      'WLDWNAME',
      'JobNum',
      'YM',
      'fFCbillNo',
      'PayCode',
      'so',
      'PayAmount',
      'fee',
      'fReceivestaff',
      'CustCode',
      'fReceiveBank',
      'fReceiveInfo',
      'Remark',
    ]),
    Feicode: stored.FeiCode ?? '',
    PTime: dayOf(stored.PTime),
    BranchCode: textOf(store?.ComCode ?? stored.BranchCode),
    BranchName: textOf(stored.BranchName),
    fSOtype: stored.fSOtype || ownCosts,
    UserName: stored.StaffName ?? '',
    CustName: stored.custName ?? '',
    lines,
    isTotal: false,
    stored,
  }
}

/** The sheet as the server takes it: it wants these keys in this order. */
export const master = (sheet: Sheet) => ({
  BillNo: sheet.BillNo,
  SCBillNo: sheet.SCBillNo,
  Feicode: sheet.Feicode,
  PTime: sheet.PTime,
  PayCode: sheet.PayCode,
  WLDWCODE: sheet.WLDWCODE,
  PayAmount: sheet.PayAmount,
  JobNum: sheet.JobNum,
  Remark: sheet.Remark,
  ComCode: sheet.ComCode,
  ComName: sheet.ComName,
  ...kept(sheet.stored, { CreateDate: '', CreateUser: '' }),
  fee: sheet.fee || 0,
  BranchCode: sheet.BranchCode,
  fReceiveInfo: sheet.fReceiveInfo,
  so: sheet.so,
  fFCbillNo: sheet.fFCbillNo,
  fSOtype: sheet.fSOtype,
  YM: sheet.YM,
  fReceivestaff: sheet.fReceivestaff,
  fReceiveBank: sheet.fReceiveBank,
  CustName: sheet.CustName,
  CustCode: sheet.CustCode,
})

/** Without its code, a store would be taken off the sheet. */
export const storeIsUnknown = ({ BranchName, BranchCode }: Sheet) =>
  !BranchCode && !!BranchName && BranchName !== allStores.text
const allStores = { text: '全部', value: '' }

/** What the lines come to; a line without an amount counts as nothing. */
export const lineTotal = (lines: ExpenditureLine[]) =>
  roundDouble(lines.reduce((sum, { PayAmount }) => sum + (Number(PayAmount) || 0), 0))
