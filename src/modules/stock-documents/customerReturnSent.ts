import { type Manner, told } from '@/business/order/sent'
import { kept } from '@/kit/form/kept'
import type { Request } from '@/server/request'
import type { EditedReturn } from './customerReturnForm'

/** The head of a return as the server takes it, in this order. */
export const headFields = {
  StkRetNo: 'text',
  SO: 'text',
  storeCode: 'text',
  STime: 'text',
  Jobnum: 'text',
  ComName: 'text',
  ComCode: 'text',
  CustCode: 'text',
  Remark: 'text',
  CustSendAddress: 'text',
  fYunFei: 'amount',
  fFeeReason: 'text',
  fFee: 'amount',
  SendType: 'text',
} as const satisfies Record<string, Manner>
/** Amounts that a stored return doesn't tell are no 0. */
const changedFields = { ...headFields, fYunFei: 'text', fFee: 'text' } as const

/** The same of a line. */
const lineFields = {
  SO: 'text',
  StkRetNo: 'text',
  storeCode: 'text',
  fID: 'text',
  ffgcode: 'text',
  fClrCode: 'text',
  ffgName: 'text',
  fClrName: 'text',
  fDZ: 'text',
  fStdUp: 'text',
  fOrderUp: 'text',
  fUnit: 'text',
  forderQty: 'text',
  fsendQty: 'text',
  fsendNgQty: 'text',
  fAmount: 'text',
  fRemark: 'text',
  SPositionCode: 'text',
  fBatchNo: 'text',
  YM: 'text',
  StkOutNo: 'text',
  fqty: 'text',
} as const satisfies Record<string, Manner>

export function saveOf(form: EditedReturn, adds: boolean): Request {
  const { SO, StkRetNo, storeCode, lines } = form
  const sent = lines.map((line) =>
    told({ ...line, SO, StkRetNo, storeCode, fClrName: line.fClrName || '(空)', fsendQty: line.fsendqty }, lineFields),
  )
  const head = { ...kept(form.stored, { SendType: '' }), ...form }
  return {
    path: adds ? '/StoReturn/SQLAddStoReturn' : '/StoReturn/SQLEditStoReturn',
    fields: {
      strStoReturnMst: JSON.stringify(told(head, adds ? headFields : changedFields)),
      strStoReturnItem: JSON.stringify(sent),
    },
  }
}
