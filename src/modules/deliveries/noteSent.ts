import { type Manner, told } from '@/business/order/sent'
import type { Request } from '@/server/request'
import type { NewNote } from './noteForm'

/** The head of a new delivery note as the server takes it, in this order; it gives the note its number itself. */
export const headFields = {
  StkOutNo: 'text',
  storeCode: 'text',
  ComCode: 'text',
  STime: 'text',
  JobNum: 'text',
  ReasCode: 'text',
  so: 'text',
  CustCode: 'text',
  CustMob: 'text',
  SendType: 'text',
  CustSendAddress: 'text',
  TSTime: 'text',
  YDSTime: 'text',
  YDSendRequest: 'text',
  CarNo: 'text',
  SJName: 'text',
  SJMobil: 'text',
  Remark: 'text',
  fYunFei: 'amount',
} as const satisfies Record<string, Manner>

/** What a line says, all of it as text. */
const lineFields = [
  ...(['StkOutNo', 'so', 'ffgName', 'ffgcode', 'fClrName', 'ffgDesc', 'fSendQty', 'fid', 'fClrCode'] as const),
  ...(['frmTypeName', 'ffgCust', 'fDZ', 'fUnit', 'fStdUp', 'fCostUp', 'fPchsUp', 'fgDiscount', 'fOrderUp'] as const),
  ...(['fPercentage', 'fQty', 'fSendedQty', 'fSendOutQty', 'fAmount', 'fCostAmount', 'fStoreQty', 'fLockQty'] as const),
  ...(['fUseQty', 'fOldQty', 'StoreCode', 'StoreName', 'SPositionCode', 'fBatchNo', 'ffgPackVolSum'] as const),
  ...(['ffgPackVol', 'fVol', 'fRemark', 'StaffName', 'fbrand', 'fBrandCode', 'fErrQty', 'flineNo', 'YM'] as const),
]
const asTexts = Object.fromEntries(lineFields.map((name) => [name, 'text' as const]))

export const saveOf = (note: NewNote): Request => ({
  path: '/StoOut/SQLAddStoOut',
  fields: {
    strso: note.so,
    // Why the goods leave: the server wants the installer once more.
    strStoOutMst: JSON.stringify(told({ ...note, ReasCode: note.JobNum }, headFields)),
    strStoOutItem: JSON.stringify(
      note.lines.map((line) =>
        told({ ...line, StkOutNo: '', so: note.so, YM: '', fSendOutQty: line.fSendQty }, asTexts),
      ),
    ),
  },
})
