/** Goods that go back to the factory. */
export interface FactoryReturn {
  staffName: string
  CreateDate: string
  ComName: string
  StkRetNo: string
  InvoiceNo: string
  storeName: string
  SCSendNo: string
  stime: string
  fsendqtyAll: number
  PCount: number
  frettype: string
  fsuperior: string
  Remark: string
  bshowCostUp: number
  fCostAmountAll: number
  fpic: string
  ifapprove: boolean
  facc: boolean
}

export interface FactoryReturnLine {
  ffgName: string
  fPic: string | null
  ffgcode: string
  StkRetNo: string
  fid: number
  custName: string | null
  fsendNgQty: number
  ffgpackpcs: number
  fsendQty: number
  fClrName: string | null
  ffgdesc: string
  fBrandCode: string
  SPositionCode: string
  fBatchNo: string
  ffgCust: string | null
  fremark: string | null
  fdescNote: string
  bshowdescNote: number
  fCostUP: number
  fCostAmount: number
  bshowCostUp: number
}
