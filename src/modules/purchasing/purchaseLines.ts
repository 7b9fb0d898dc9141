import { numberOf, priced } from '@/business/order/lineSums'
import type { PickedLine } from '@/business/products/pickedLine'
import { pictureNamed } from '@/kit/pictures/slots'
import { textOf } from '@/kit/values'
import type { PurchaseLine } from './records'

/** A line of a purchase while it is written. Each way to add one leaves out something else, or brings more along. */
export type BoughtLine = Partial<{
  /** Its number in the purchase, or in the customer's order that it comes from. */
  fid: number
  Ffgcode: string
  FfgName: string
  FfgDesc: string | null
  FClrCode: string | null
  FClrName: string | null
  fUnit: string | null
  fBatchNo: string | null
  img: string
  /** The customer's order that it is for, by each of its numbers, the customer, and their store. */
  SO: string | null
  CSO: string | null
  SCSO: string | null
  CustName: string | null
  orderComName: string | null
  /** Bought at, and that less the discount. */
  fPchsUP: number
  FOrderUp: number | string
  FgDiscount: number | string
  famount: number | string
  FQty: number
  /** How many of them the customer's order needs. */
  fOrderNeedPchsQty: number
  /** Special price, gift, custom-made: 1 or true. */
  FTJ: number | boolean
  FZP: number | boolean
  FDZ: number | boolean
  FfgCust: string | null
  FRemark: string | null
}>

/** A line of a customer's order that is still to be bought. */
export interface OrderedRow
  extends Required<
    Pick<BoughtLine, 'SO' | 'CSO' | 'SCSO' | 'CustName' | 'fUnit' | 'fBatchNo' | 'fPchsUP' | 'FTJ' | 'FZP' | 'FDZ'>
  > {
  fID: number
  ComName: string
  ffgCode: string
  ffgName: string
  ffgDesc: string | null
  fClrCode: string | null
  fClrName: string | null
  ffgCust: string | null
  fRemark: string | null
  fqty: number
  fpic: string | null
}

/** A new line costs what the purchase's discount leaves of its price. */
const newLine = (line: BoughtLine, discount: string): BoughtLine => ({
  ...priced(line, numberOf(discount), 'fPchsUP'),
  FgDiscount: discount,
})

export const pickedProduct = (line: PickedLine, discount: string) =>
  newLine({ ...line, fOrderNeedPchsQty: 0 }, discount)

export const orderedLine = (row: OrderedRow, discount: string) =>
  newLine(
    {
      ...row,
      fid: row.fID,
      Ffgcode: row.ffgCode,
      FfgName: row.ffgName,
      FfgDesc: row.ffgDesc,
      FClrCode: row.fClrCode,
      FClrName: row.fClrName,
      FfgCust: row.ffgCust,
      FRemark: row.fRemark,
      orderComName: row.ComName,
      img: pictureNamed(textOf(row.fpic)),
      FQty: row.fqty,
      fOrderNeedPchsQty: row.fqty,
    },
    discount,
  )

/** A stored line keeps its price, whatever the discount of the purchase. */
export const storedLine = ({ fpic, fPchsUp, forderup, ...line }: PurchaseLine): BoughtLine => ({
  ...line,
  img: textOf(fpic),
  fPchsUP: fPchsUp,
  FOrderUp: forderup,
})
