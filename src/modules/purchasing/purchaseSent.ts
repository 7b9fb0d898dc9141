import { type Manner, told } from '@/business/order/sent'
import type { Request } from '@/server/request'
import type { EditedPurchase } from './purchase'
import type { BoughtLine } from './purchaseLines'

/** The head of a purchase as the server takes it, in this order. */
export const headFields = {
  so: 'text',
  CUser: 'text',
  CTime: 'text',
  CSSo: 'text',
  InvoiceNo: 'text',
  DistCode: 'text',
  DistTel: 'text',
  DistAddress: 'text',
  STime: 'text',
  CSSTime: 'text',
  SendType: 'text',
  YunFei: 'amount',
  OtherFei: 'amount',
  Remark: 'text',
  JobNum: 'text',
  ComCode: 'text',
  ComName: 'text',
  BranchCode: 'text',
  CreateUser: 'text',
  CreateDate: 'text',
  OrderAmount: 'text',
  DisAmount: 'text',
  TotalAmount: 'text',
  Discount: 'text',
  ModifyffgCost: 'flag',
  ModifyOrderCost: 'flag',
} as const satisfies Record<string, Manner>

/** The same of a line. Nobody fills in what only a change of the purchase would say. */
const lineFields = {
  SO: 'text',
  CSO: 'text',
  SCSO: 'text',
  CustName: 'text',
  fID: 'text',
  ffgcode: 'text',
  fClrCode: 'text',
  ffgName: 'text',
  fPchsUP: 'number',
  fgdiscount: 'number',
  fOrderUp: 'number',
  fOrderNeedPchsQty: 'number',
  fqty: 'number',
  ffgCust: 'text',
  fUnit: 'text',
  fAmount: 'number',
  fRemark: 'text',
  MXStime: 'text',
  MXRetDate: 'text',
  fBatchNo: 'text',
  SortID: 'number',
  backCSo: 'text',
  backfid: 'text',
  ffgStatus: 'text',
} as const satisfies Record<string, Manner>

/** The server spells a line in yet another way than those who tell of it. What only they know goes back. */
const spelled = (line: BoughtLine, SortID: number, MXRetDate: string) => ({
  ...line,
  ...{ SO: line.SO, CSO: line.CSO, SCSO: line.SCSO, CustName: line.CustName, fID: line.fid },
  ...{ ffgcode: line.Ffgcode, fClrCode: line.FClrCode, ffgName: line.FfgName, ffgCust: line.FfgCust },
  ...{ fPchsUP: line.fPchsUP, fgdiscount: line.FgDiscount, fOrderUp: line.FOrderUp, fAmount: line.famount },
  ...{ fqty: line.FQty, fOrderNeedPchsQty: line.fOrderNeedPchsQty, fUnit: line.fUnit, fBatchNo: line.fBatchNo },
  ...{ fRemark: line.FRemark, MXRetDate, SortID },
})

export const saveOf = (purchase: EditedPurchase, adds: boolean): Request => ({
  path: adds ? '/Pchsorder/sqlAddPchsorder' : '/Pchsorder/sqlEditPchsorder',
  fields: {
    strPchsorderMst: JSON.stringify(told(purchase, headFields)),
    strPchsorderItem: JSON.stringify(
      purchase.lines.map((line, index) => told(spelled(line, index, purchase.CSSTime), lineFields)),
    ),
  },
})
