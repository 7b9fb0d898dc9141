/** Goods on their way from one warehouse to another, in the list. */
export interface TransferRow {
  stkMoveNo: string
  createUser: string | null
  stime: string
  InvoiceNo: string | null
  SCSendNo: string | null
  ComName: string | null
  /** Where they leave, and where they arrive. */
  storeName: string | null
  storeName2: string | null
  MoveType: string | null
  remark: string | null
  fBusApp: boolean
  ifapprove: boolean
  /** They have arrived. */
  fOver: boolean
  facc: boolean
}

export interface Transfer extends TransferRow {
  storeCode: string
  storeCode2: string
  jobNum: string | null
  ReasCode: string | null
  ComCode: string | null
  CreateDate: string
  fsendqtyAll: number
  finstalljobName: string | null
  PCount: number
  storeOutAddress: string | null
  storeInAddress: string | null
  storeoutTel: string | null
  storeInTel: string | null
  /** 0 hides what the goods cost. */
  bshowCostUp: number
  fCostAmountAll: number | null
  fpic: string | null
}

/** A line of a transfer; what costs nothing yet has no costs. */
export interface TransferLine {
  stkMoveNo: string
  storeCode: string
  storeCode2: string
  ffgcode: string
  fClrCode: string
  ffgName: string
  fClrName: string | null
  ffgdesc: string | null
  fsendQty: number | string
  fsendNgQty: number | string
  ffgCust: string | null
  fremark: string | null
  fBatchNo: string | null
  /** The customer's order that the goods were made for, and its line. */
  so: string | null
  fid: number | string
  fdz: number | string | boolean
  SPositionCode: string | null
  SPositionCode2: string | null
  YM: string | null
  fPchsUP: number | null
  fOrderUp: number | null
  fCostUP: number | null
  fUnit: string | null
  fAmount: number | null
  fCostAmount: number | null
  fCostNGAmount: number | null
  fBarCode: string | null
  fPic?: string | null
  fbrandCode?: string | null
  ffgpackpcs?: number
  MoveType?: string | null
  fdescNote?: string | null
  bshowdescNote?: number
  bshowCostUp?: number
}

export interface TransferReply {
  list: Transfer[]
  item: TransferLine[] | null
}

/** Goods that lie in a warehouse. */
export interface StockRow {
  ffgcode: string
  fClrCode: string
  ffgName: string
  fClrName: string | null
  ffgDesc: string | null
  SPositionCode: string | null
  SPositionName: string | null
  fUnit: string | null
  fQty: number
  fNgQty: number
  fLockQty: number
  fBrandCode: string | null
  fRmTypeCode: string | null
  fBatchNo: string | null
}
/** Goods that were made for a line of a customer's order. */
export interface MadeStockRow extends StockRow {
  So: string
  fID: number | string
  CustName: string | null
  ffgCust: string | null
  fdz: number | string | boolean
}

/** Chosen goods as a new transfer takes them: "A" for what anybody can have, "B" for what was made for somebody. */
export type ChosenStock = Record<Exclude<keyof MadeStockRow, 'fQty'>, string> & {
  fQty: number | string
  status: 'A' | 'B'
}
