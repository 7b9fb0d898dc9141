import { numberOf } from '@/business/order/lineSums'
import { asJson } from '@/kit/form/definition'
import { textOf } from '@/kit/values'
import type { Request } from '@/server/request'
import { currentUser } from '@/server/session'
import type { ChosenStock, Transfer, TransferLine } from './records'
import type { TransferForm } from './transferForm'

/** A new line: what is made for somebody names the order that it belongs to. */
function newLine({ status, ...line }: ChosenStock) {
  const isMade = status !== 'A'
  return {
    ...{ StkMoveNo: '', storeCode: '', storeCode2: '' },
    ffgcode: line.ffgcode,
    fClrCode: line.fClrCode,
    ffgName: line.ffgName,
    ...{ fPchsUP: '', fOrderUp: '', fCostUP: '' },
    fUnit: line.fUnit,
    fSendQty: line.fQty,
    fSendNGQty: line.fNgQty,
    ...{ fAmount: '', fCostAmount: '', fCostNGAmount: '', fRemark: '', YM: '' },
    SO: isMade ? line.So : '',
    FID: isMade ? line.fID : 0,
    fDZ: Number(isMade),
    ffgCust: isMade ? line.ffgCust : '',
    sPositionCode: line.SPositionCode,
    sPositionCode2: '',
    fBatchNo: line.fBatchNo,
    fBarCode: '',
  }
}

export const newTransfer = (form: TransferForm): Request => ({
  path: '/StoMove/SQLAddStkMove',
  fields: asJson({
    strStkMoveMst: {
      StkMoveNo: '',
      storeCode: form.storeCode,
      storeCode2: form.storeCode2,
      STime: form.STime,
      jobNum: currentUser()?.UserID,
      ReasCode: 'MOVE',
      InvoiceNo: form.InvoiceNo,
      SCSendNo: form.SCSendNo,
      Remark: form.Remark,
      ComCode: form.ComCode,
      finstalljobnum: form.finstalljobnum,
      ComName: form.ComName,
      ifApprove: 0,
      Auser: '',
      CreateUser: currentUser()?.UserName,
      YM: '',
      fover: 0,
      fBusApp: 0,
    },
    strStkMoveItem: form.lines.map(newLine),
  }),
})

const headFields = [
  ...(['stkMoveNo', 'storeCode', 'storeCode2', 'stime', 'jobNum', 'ReasCode', 'InvoiceNo', 'SCSendNo'] as const),
  ...(['remark', 'ComName', 'ComCode'] as const),
]
const lineFields = [
  ...(['stkMoveNo', 'storeCode', 'storeCode2', 'ffgcode', 'fClrCode', 'ffgName', 'fClrName', 'ffgdesc'] as const),
  ...(['fsendQty', 'fsendNgQty', 'ffgCust', 'fremark', 'fBatchNo', 'so', 'fid', 'fdz', 'SPositionCode'] as const),
  ...(['SPositionCode2', 'YM', 'fPchsUP', 'fOrderUp', 'fCostUP', 'fUnit', 'fAmount', 'fCostAmount'] as const),
  ...(['fCostNGAmount', 'fBarCode'] as const),
]
const only = <R, K extends keyof R>(record: R, names: readonly K[]) =>
  Object.fromEntries(names.map((name) => [name, record[name] === undefined ? '' : record[name]]))

/** A stored transfer goes back as it came, but for its lines. */
export const changedTransfer = (transfer: Transfer, lines: TransferLine[]): Request => ({
  path: '/StoMove/SQLEditStkMove',
  fields: asJson({
    strStkMoveMst: { ...only(transfer, headFields), ifApprove: 0, Auser: '' },
    strStkMoveItem: lines.map((line) => ({ ...only(line, lineFields), fsendQty: numberOf(textOf(line.fsendQty)) })),
  }),
})
