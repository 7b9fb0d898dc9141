import { kept } from '@/kit/form/kept'
import { shareOf, toFiexds } from '@/kit/money'
import { isTrue, textOf } from '@/kit/values'
import type { DisplayLine } from './records'

/** A line as the server takes it. The store pays nobody for what it shows: the goods count at their list price. */
export const sentLine = (line: DisplayLine) => ({
  ...kept(line, { SO: '', fcostAmount: 0 }),
  Ffgcode: textOf(line.ffgcode),
  FfgName: textOf(line.ffgName),
  FClrCode: textOf(line.fClrCode),
  FClrName: textOf(line.fClrName),
  FfgDesc: textOf(line.ffgdesc),
  fbrandCode: textOf(line.fBrandCode),
  FfgCust: textOf(line.ffgCust),
  FStdUp: toFiexds(line.fStdUp, 2),
  FOrderUp: toFiexds(line.fStdUp, 2),
  FQty: toFiexds(line.fQty, 2),
  fCustQty: toFiexds(line.fCustQty, 2),
  FgDiscount: '100.00',
  FRemark: textOf(line.fRemark),
  fGroupName: textOf(line.fGroupName),
  FDZ: isTrue(line.fdz) ? 1 : 0,
  fGroupCode: textOf(line.fGroupCode),
  fRmTypeCode: textOf(line.fRmTypeCode),
  fRmTypeName: textOf(line.fRmTypeName),
  famount: shareOf(line.fStdUp ?? 0, line.fQty ?? 0, 1),
  fUnit: textOf(line.fUnit),
  ...kept(line, { fPchsUP: 0, fOrigStdUp: 0, forigPchsUP: 0, FactID: 0 }),
  ...kept(line, { fPchStatus: 0, fPchStatusRemark: 0, ffgStatus: 0 }),
})
