import { saidBy } from '@/kit/scan/label'
import { quantityOf, type ScannedRow } from '@/kit/scan/scans'
import { textOf } from '@/kit/values'
import type { WarehouseForm } from './header'

/** The warehouse of the header is the one that the goods go to. */
export interface TransferForm extends WarehouseForm {
  outName: string
  outCode: string
  ComName: string
  ComCode: string
  staffName: string
  jobNum: string
  STime: string
  InvoiceNo: string
  SCSendNo: string
  Remark: string
}

export const transferHeader = (form: TransferForm) => ({
  StkMoveNo: '',
  storeCode: form.outCode,
  storeCode2: form.storeCode,
  STime: form.STime,
  jobNum: form.jobNum,
  ReasCode: 'MOVE',
  InvoiceNo: form.InvoiceNo,
  SCSendNo: form.SCSendNo,
  Remark: form.Remark,
  ComCode: form.ComCode,
  ComName: form.ComName || '-请选择-',
  ifApprove: 0,
  Auser: '',
  CreateUser: form.staffName,
  YM: '',
  fover: 0,
  fBusApp: 0,
})

/** Whether it was made for a customer's order; so is what doesn't say that it wasn't. */
const isMade = ({ I }: ScannedRow) => I === undefined || I === null || Number(I) !== 0

/** A package as a line of the transfer. What nothing is known of is left out. */
export function transferLine(row: ScannedRow) {
  const made = isMade(row)
  return {
    StkMoveNo: '',
    storeCode: '',
    storeCode2: '',
    ffgcode: row.A,
    fClrCode: saidBy(row.B),
    ffgName: row.ffgName,
    fPchsUP: '',
    fOrderUp: '',
    fCostUP: '',
    fUnit: '',
    fSendQty: quantityOf(row),
    fSendNGQty: 0,
    fAmount: '',
    fCostAmount: '',
    fCostNGAmount: '',
    fRemark: row.fRemark,
    YM: '',
    SO: made ? row.J : '',
    FID: made ? row.K : 0,
    fDZ: made ? 1 : 0,
    ffgCust: made ? textOf(row.ffgCust ?? row.ffgcust) : '',
    sPositionCode: '',
    sPositionCode2: '',
    fBatchNo: saidBy(row.C),
    fBarCode: '',
  }
}
