import { type Manner, told } from '@/business/order/sent'
import { kept } from '@/kit/form/kept'
import type { Request } from '@/server/request'
import type { EditedGoodsIn } from './goodsInForm'

/** The head of a goods-in document as the server takes it, in this order. What approves it is never the form's. */
export const headFields = {
  StkInNo: 'text',
  storeCode: 'text',
  storeName: 'text',
  STime: 'text',
  CSSTime: 'text',
  JobNum: 'text',
  ReasCode: 'text',
  InvoiceNo: 'text',
  SCSendNo: 'text',
  DistCode: 'text',
  SendCompany: 'text',
  SendTel: 'text',
  SendType: 'text',
  fYunFei: 'text',
  Remark: 'text',
  ComCode: 'text',
  ComName: 'text',
  ifApprove: 'text',
  Auser: 'text',
  ApproveDate: 'text',
  CreateUser: 'text',
  CreateDate: 'text',
  EUser: 'text',
  EditDate: 'text',
  YM: 'text',
  sendHYTJ: 'text',
  sendHYDH: 'text',
  BranchCode: 'text',
  fAcc: 'text',
  fAccUser: 'text',
  fAccDate: 'text',
  fImages: 'text',
  cuser: 'text',
  ModifyffgCost: 'flag',
  ModifyOrderCost: 'flag',
} as const satisfies Record<string, Manner>

/** The same of a line. */
const lineFields = {
  StkInNo: 'text',
  storeCode: 'text',
  SO: 'text',
  CSO: 'text',
  fID: 'text',
  ffgcode: 'text',
  fClrCode: 'text',
  ffgName: 'text',
  fDZ: 'flag',
  fPchsUp: 'number',
  fOrderUp: 'number',
  fCostUp: 'number',
  fUnit: 'text',
  fCSSendQty: 'number',
  fSendQty: 'number',
  fSendNgQty: 'number',
  fErrQty: 'number',
  fErrReason: 'text',
  fErrSol: 'text',
  fAmount: 'number',
  fCostAmount: 'number',
  fCostNgAmount: 'number',
  fRemark: 'text',
  YM: 'text',
  ffgCust: 'text',
  SPositionCode: 'text',
  fBatchNo: 'text',
  fBarCode: 'text',
  BackCSO: 'text',
  backfID: 'text',
  FactID: 'text',
  fQty: 'number',
  fSendedQty: 'number',
} as const satisfies Record<string, Manner>

export function saveOf(form: EditedGoodsIn, adds: boolean): Request {
  const { StkInNo, storeCode } = form
  const head = JSON.stringify(
    told({ ...kept(form.stored, { ReasCode: '', fImages: '', cuser: '' }), ...form }, headFields),
  )
  const lines = form.lines.map((line) => told({ ...line, StkInNo, storeCode, SO: line.So }, lineFields))
  const strStkInItem = JSON.stringify(lines)
  return adds
    ? { path: '/StoIn/SQLAddStoInbyManually', fields: { strStkInmst: head, strStkInItem } }
    : { path: '/StoIn/StkInEdit', fields: { strStkInMst: head, strStkInItem } }
}
