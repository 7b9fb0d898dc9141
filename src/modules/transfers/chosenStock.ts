import { textOf } from '@/kit/values'
import type { ChosenStock, MadeStockRow, StockRow, Transfer, TransferLine } from './records'

const isMade = (row: StockRow | MadeStockRow): row is MadeStockRow => 'So' in row

/** Chosen goods for a new transfer, all of them or one piece. */
export function forNewTransfer(row: StockRow | MadeStockRow, takesAll: boolean): ChosenStock {
  const made = isMade(row) ? row : undefined
  return {
    So: textOf(made?.So),
    fID: textOf(made?.fID),
    ffgcode: row.ffgcode,
    fClrCode: textOf(row.fClrCode),
    ffgName: textOf(row.ffgName),
    fClrName: textOf(row.fClrName),
    ffgDesc: textOf(row.ffgDesc),
    SPositionName: textOf(row.SPositionName),
    SPositionCode: textOf(row.SPositionCode),
    CustName: textOf(made?.CustName),
    ffgCust: textOf(made?.ffgCust),
    fUnit: textOf(row.fUnit),
    fQty: takesAll ? textOf(row.fQty) : 1,
    fNgQty: textOf(row.fNgQty),
    fLockQty: textOf(row.fLockQty),
    fBrandCode: textOf(row.fBrandCode),
    fRmTypeCode: textOf(row.fRmTypeCode),
    fBatchNo: textOf(row.fBatchNo),
    fdz: textOf(made?.fdz),
    status: made ? 'B' : 'A',
  }
}

/** The same as further lines of a transfer that is stored already. */
export function forTransfer(
  row: StockRow | MadeStockRow,
  takesAll: boolean,
  { stkMoveNo, storeCode, storeCode2 }: Pick<Transfer, 'stkMoveNo' | 'storeCode' | 'storeCode2'>,
): TransferLine {
  const { So, fID, ffgCust, fdz, fQty, fNgQty } = { So: '', fID: 0, ffgCust: '', fdz: 0, ...row }
  return {
    ...{ stkMoveNo, storeCode, storeCode2 },
    ffgcode: row.ffgcode,
    fClrCode: textOf(row.fClrCode),
    ffgName: textOf(row.ffgName),
    fClrName: textOf(row.fClrName),
    ffgdesc: textOf(row.ffgDesc),
    fsendQty: takesAll ? textOf(fQty) : 1,
    fsendNgQty: textOf(fNgQty),
    ffgCust,
    fremark: '',
    fBatchNo: textOf(row.fBatchNo),
    so: So,
    fid: fID,
    fdz,
    SPositionCode: textOf(row.SPositionCode),
    SPositionCode2: '',
    YM: '',
    ...{ fPchsUP: 0, fOrderUp: 0, fCostUP: 0, fAmount: 0, fCostAmount: 0, fCostNGAmount: 0 },
    fUnit: textOf(row.fUnit),
    fBarCode: '',
    fPic: row.ffgcode,
    fbrandCode: textOf(row.fBrandCode),
  }
}
