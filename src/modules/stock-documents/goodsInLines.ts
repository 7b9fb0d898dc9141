import type { PickedLine } from '@/business/products/pickedLine'
import { productPicture } from '@/business/products/picture'
import { isTrue, textOf } from '@/kit/values'
import type { GoodsInLine } from './records'

/** Goods that come from a factory, while their document is written. The server tells more of some, which goes back. */
export interface ArrivingLine {
  /** The purchase, and the customer's order that it was for: by its numbers, its line, and the customer. */
  So?: string | null
  CSO?: string | null
  SCSO?: string | null
  fID?: number
  CustName?: string | null
  ffgcode: string
  ffgName: string
  ffgDesc?: string | null
  fBrandCode?: string | null
  fRmTypeName?: string | null
  fClrCode?: string | null
  fclrName?: string | null
  /** Made to measure, and how. */
  fDZ?: number | boolean
  ffgCust?: string | null
  /** Ordered, and arrived. */
  fQty?: number
  fSendQty: number | string
  SPositionCode?: string | null
  SPositionName?: string | null
  fBatchNo?: string | null
  fRemark?: string | null
  img?: string
}

/** A line of a purchase, or of a customer's order, that can arrive. The one spells it in another way than the other. */
export interface OrderedLine extends Omit<ArrivingLine, 'ffgcode' | 'fclrName' | 'fSendQty' | 'img'> {
  ffgcode?: string
  ffgCode?: string
  fClrName: string | null
  frmTypeName?: string | null
  fpic: string | null
  fQty: number
}

export const orderedLine = ({ ffgCode, frmTypeName, ...line }: OrderedLine): ArrivingLine => ({
  fRmTypeName: frmTypeName,
  ...line,
  ffgcode: line.ffgcode ?? ffgCode ?? '',
  fclrName: line.fClrName,
  fSendQty: line.fQty,
  img: productPicture(line.fpic),
})

export const pickedProduct = (line: PickedLine): ArrivingLine => line

export const storedLine = (line: GoodsInLine): ArrivingLine => ({
  ...line,
  So: line.SO,
  fID: line.fid,
  CustName: line.custName,
  fclrName: line.fClrName,
  fDZ: line.fdz,
  fBrandCode: line.fbrandCode,
  ffgDesc: line.ffgdesc,
  fRemark: line.fremark,
  fSendQty: line.fsendQty,
  img: productPicture(line.fpic),
  // What the form doesn't show stays as it is, in whichever spelling it comes.
  ...{ fSendNgQty: line.fsendNgQty, fCostUp: line.fCostUP },
})

/** The line as its editor knows it: with the quantity that stands on its card. */
export const toEdit = (line: ArrivingLine) => ({
  ...line,
  fdz: Number(isTrue(line.fDZ)),
  fQty: Number(line.fSendQty),
  fBrandCode: textOf(line.fBrandCode),
  fRemark: textOf(line.fRemark),
})
