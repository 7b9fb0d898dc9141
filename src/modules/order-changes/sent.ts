/*
 * Builds the request that saves a change of an order, and sends nothing itself. The form becomes
 * one header and one record for each of its lines, told() getting both with a table of field names
 * and manners, and asJson wraps the two. The tables hold the server's spelling, so a value the
 * form keeps under another name has to be copied to that name first. Amounts go in as the form
 * holds them: nothing is worked out again here, so the sums must be up to date before.
 */
import { type Manner, told } from '@/business/order/sent'
import type { Key } from '@/kit/card/field'
import { asJson } from '@/kit/form/definition'
import type { Request } from '@/server/request'
import type { ChangeForm } from './change'
import type { ChangeLine } from './line'

/** A change as the server takes it, in this order. */
const headerFields = {
  fsNo: 'text',
  fsDate: 'text',
  SCSO: 'text',
  scsonew: 'text',
  CustCode: 'text',
  custmob: 'text',
  CustName: 'text',
  custSendAddress: 'text',
  Stime: 'text',
  StimeNew: 'text',
  /** The same again, as CustAddress is. */
  STimeNew: 'text',
  so: 'text',
  ctime: 'text',
  JobNum: 'text',
  StaffName: 'text',
  Remark: 'text',
  Remarkold: 'text',
  CustSendAddressold: 'text',
  fQAfee: 'text',
  GDReason: 'text',
  discount: 'number',
  discountNew: 'number',
  disAmount: 'number',
  disAmountNew: 'number',
  OrderAmount: 'number',
  RealAmount: 'number',
  RealAmountNew: 'number',
  Otherfei: 'number',
  OtherfeiNew: 'number',
  Yunfei: 'number',
  YunfeiNew: 'number',
  fTaxation: 'number',
  fTaxationNew: 'number',
  fCommission: 'number',
  fCommissionNew: 'number',
  SJSfee: 'number',
  SJSfeeNew: 'number',
  TotalAmount: 'number',
  comName: 'text',
  comCode: 'text',
  CustAddress: 'text',
  OrderAmountNew: 'number',
  OrderAmountDiff: 'number',
  DisAmountDiff: 'number',
  RealAmountDiff: 'number',
  fSendAmountStd: 'number',
  fSendAmount: 'number',
  TotalAmountNew: 'number',
  TotalAmountDiff: 'number',
} as const satisfies Partial<Record<Key<ChangeForm> | 'STimeNew' | 'CustAddress', Manner>>

/** The same of a line; some names are spelt otherwise than everywhere else. */
const lineFields = {
  fsNo: 'text',
  fcustQty: 'number',
  fType: 'text',
  SO: 'text',
  fID: 'text',
  ffgcode: 'text',
  fClrCode: 'text',
  ffgName: 'text',
  fStdUp: 2,
  fgdiscount: 6,
  fOrderUp: 2,
  fqty: 'number',
  fTJ: 'flag',
  fZP: 'flag',
  fDZ: 'flag',
  fUnit: 'text',
  fAmount: 2,
  fRemark: 'text',
  ffgCust: 'text',
  fStoreCode: 'text',
  fgdiscount3: 'number',
  fOrderUp3: 'number',
  fqty3: 'number',
  fAmount3: 2,
  fTJ3: 'flag',
  fZP3: 'flag',
  fDZ3: 'flag',
  fOrigStdUp: 2,
  forigPchsUP: 'number',
  fUserDesc1: 'text',
  fUserDesc2: 'text',
  fUserDesc3: 'text',
  fUserDesc4: 'text',
  fUserDesc5: 'text',
  fUserDesc6: 'text',
} as const satisfies Record<string, Manner>

/**
 * The copies come after the spread, so they win over whatever the line holds under the same name.
 * The number of the change and that of the order are taken from the form, which keeps every line
 * with its header. lineFields is checked against plain strings and not against ChangeLine, so the
 * compiler doesn't notice there when a name has no value behind it.
 */
const toldLine = (line: ChangeLine, { fsNo, so }: ChangeForm) =>
  told(
    {
      ...line,
      fsNo,
      SO: so,
      // The server works it out.
      fcustQty: 0,
      fgdiscount: line.fgDiscount,
      fAmount: line.famount,
      fgdiscount3: line.fgDiscount3,
      fqty3: line.fQty3,
      fDZ3: line.fdz3,
    },
    lineFields,
  )

/**
 * The path alone tells a new change from an edited one; the fields are built alike for both.
 * STimeNew and CustAddress are filled from StimeNew and custSendAddress at this moment, so they
 * can't drift apart from them.
 */
export const saveOf = (form: ChangeForm, adds: boolean): Request => ({
  path: adds ? '/OrderGD/SQLAddOrderGD' : '/OrderGD/SQLEditOrderGD',
  fields: asJson({
    strOrderGDMst: told({ ...form, STimeNew: form.StimeNew, CustAddress: form.custSendAddress }, headerFields),
    strOrderGDItem: form.lines.map((line) => toldLine(line, form)),
  }),
})
