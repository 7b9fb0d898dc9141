import type { OrderHeader, OrderLine } from '@/business/order/records'
import type { Key } from '@/kit/card/field'
import { roundDouble } from '@/kit/money'
import { isTrue, textOf } from '@/kit/values'
import type { Request } from '@/server/request'
import type { EditedOrder } from './order'
import { numberOf } from './prices'

/** How a field travels: as a text, a number, 1 or 0, or a text with so many decimals. */
type Manner = 'text' | 'number' | 'flag' | 2 | 6

/** The header of an order as the server takes it, in this order. */
export const headerFields = {
  /** Who changes it. */
  Establish: 'text',
  CTime: 'text',
  CustName: 'text',
  CustCode: 'text',
  CustMob: 'text',
  CustSendAddress: 'text',
  SO: 'text',
  SCSo: 'text',
  SCON: 'text',
  YunFei: 'number',
  OtherFei: 'number',
  Discount: 'number',
  PayedAmount: 'number',
  TotalAmount: 'number',
  TailMoney: 'number',
  fCommission: 'number',
  SJSfee: 'number',
  fTaxation: 'number',
  Remark: 'text',
  JobNum: 'text',
  CUser: 'text',
  ComName: 'text',
  ComCode: 'text',
  STime: 'text',
  CustTel: 'text',
  SendRequest: 'text',
  SendType: 'text',
  fOrderType: 'text',
  fLevel: 'text',
  fprovince: 'text',
  fcity: 'text',
  fCounty: 'text',
  fXQ: 'text',
  SJSLink: 'text',
  SJSName: 'text',
  CustLink: 'text',
  CustLinkName: 'text',
  CreateDate: 'text',
  CreateUser: 'text',
  DisAmount: 'text',
  OrderAmount: 'text',
  SettleFee: 'text',
  /** "nocheckdiscount" once somebody has granted the discount. */
  strNoCheckDiscount: 'text',
  Birthday: 'text',
  fBDateType: 'text',
} as const satisfies Partial<Record<Key<OrderHeader> | 'Establish' | 'strNoCheckDiscount', Manner>>

/** The same of a line. */
const lineFields = {
  Ffgcode: 'text',
  FfgName: 'text',
  FClrCode: 'text',
  FClrName: 'text',
  FfgDesc: 'text',
  fbrandCode: 'text',
  FfgCust: 'text',
  FStdUp: 2,
  FOrderUp: 2,
  FQty: 2,
  fCustQty: 2,
  FgDiscount: 6,
  FRemark: 'text',
  fStoreCode: 'text',
  storeName: 'text',
  fGroupName: 'text',
  FTJ: 'flag',
  FZP: 'flag',
  FDZ: 'flag',
  fGroupCode: 'text',
  fRmTypeCode: 'text',
  fRmTypeName: 'text',
  famount: 2,
  fUnit: 'text',
  fPchsUP: 'number',
  fOrigStdUp: 'number',
  forigPchsUP: 'number',
  fid: 'number',
  FactID: 'number',
  fPchStatus: 'text',
  fPchStatusRemark: 'text',
  ffgStatus: 'number',
  fUserDesc1: 'text',
  fUserDesc2: 'text',
  fUserDesc3: 'text',
  fUserDesc4: 'text',
  fUserDesc5: 'text',
  fUserDesc6: 'text',
} as const satisfies Record<Key<OrderLine>, Manner>

function written(value: unknown, manner: Manner) {
  if (manner === 'text') return textOf(value)
  if (manner === 'number') return numberOf(value)
  return manner === 'flag' ? Number(isTrue(value)) : roundDouble(numberOf(value), manner)
}

/** Exactly these fields, whatever else a record holds or lacks. */
const told = (record: object, fields: Record<string, Manner>) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, manner]) => [name, written(record[name as keyof typeof record], manner)]),
  )

export const saveOf = (order: EditedOrder): Request => ({
  path: '/order/SQLEditOrder',
  fields: {
    strOrder: JSON.stringify(told(order, headerFields)),
    strOrderItem: JSON.stringify(order.lines.map((line) => told(line, lineFields))),
    strEditType: 'editMSTWithItem',
  },
})
