import { ownFields } from '@/kit/card/namedFields'

/** The fields that a business has named itself: those of all goods, and those of purchases. */
export const purchaseFields = [
  ...ownFields,
  ['fpchuserDesctitle1', 'fPchsUserDesc1'],
  ['fpchuserDesctitle2', 'fPchsUserDesc2'],
  ['fpchuserDesctitle3', 'fPchsUserDesc3'],
  ['fpchuserDesctitle4', 'fPchsUserDesc4'],
  ['fpchuserDesctitle5', 'fPchsUserDesc5'],
  ['fpchuserDesctitle6', 'fPchsUserDesc6'],
  ['fpchuserDesctitle7', 'fPchsUserDesc7'],
  ['fpchuserDesctitle8', 'fPchsUserDesc8'],
  ['fpchuserDesctitle9', 'fPchsUserDesc9'],
  ['fpchuserDesctitle10', 'fPchsUserDesc10'],
] as const
type OwnFields = { [Name in (typeof purchaseFields)[number][number]]?: string | null }

/** What is ordered from a factory, as the list tells of it. */
export interface PurchaseRow {
  SO: string
  StaffName: string
  CTime: string
  InvoiceNo: string | null
  /** The brand's company. */
  ComName: string
  /** The factory's own number. */
  CSSo: string | null
  Remark: string | null
  /** Reviewed by the business, locked, approved by finance. */
  fBusApp: boolean
  IfApprove: boolean
  FAcc: boolean
}

/** The same with all that is known about it; some of it only the form reads. */
export interface PurchaseOrder extends PurchaseRow {
  CreateDate: string
  STime: string
  fqtyAll: number
  /** Whether the person may see what things cost: 0 hides it. */
  bfPchsUP: number
  OrderAmount: number
  Discount: number
  OtherFei: number
  DisAmount: number
  YunFei: number
  TotalAmount: number
  RealAmount: number
  /** The factory's bank account. */
  Account: string | null
  PCount: number
  /** A running approval says 发起审批. */
  fsuperior: string | null
  PicName: string | null
  fImages1: string | null
  fImages2: string | null
  fImages3: string | null
  CUser: string
  CreateUser: string
  CSSTime: string | null
  SendType: string | null
  JobNum: string
  ComCode: string
  BranchCode: string
  BranchName: string
  DistCode: string
  DistName: string
  DistTel: string | null
  DistAddress: string | null
}

export interface PurchaseLine extends OwnFields {
  fid: number
  Ffgcode: string
  FfgName: string
  FfgDesc: string
  fpic: string | null
  FClrCode: string | null
  FClrName: string | null
  /** The customer's order that it is for, by both numbers, and the customer. */
  CSO: string | null
  SCSO: string | null
  CustName: string | null
  storeName: string | null
  bfPchsUP: number
  fPchsUp: number
  FgDiscount: number
  forderup: number
  famount: number
  FQty: number
  ffgpackpcs: number
  fBatchNo: string | null
  FDZ: boolean
  FfgCust: string | null
  FRemark: string | null
  fdescNote: string | null
  bshowdescNote: number
  /** What only the form reads: how it is counted, and how many of them the customer's order needs. */
  SO: string | null
  orderComName: string | null
  fUnit: string | null
  fOrderNeedPchsQty: number
  FTJ: boolean
  FZP: boolean
}

/** A change of what was ordered. What a name with a 2 holds stood there before; only colours have it the other way round. */
export interface PurchaseChangeRow {
  fsno: string
  StaffName: string
  CreateDate: string
  CSSo: string | null
  ComName: string
  DistName: string
  STime: string
  CTime: string
  bfPchsUP: number
  OrderAmount2: number
  OrderAmount: number
  Discount2: number
  Discount: number
  DisAmount2: number
  DisAmount: number
  RealAmount2: number
  RealAmount: number
  Remark: string | null
  /** It has been carried out. */
  IfApprove: boolean
  FAcc: boolean
}

export interface PurchaseChange extends PurchaseChangeRow {
  /** The purchase order that is changed. */
  SO: string
  fsDate: string
  BranchName: string
  fSumQty: number
  InvoiceNo: string | null
  OtherFei2: number
  OtherFei: number
  TotalAmount2: number
  TotalAmount: number
  YunFei2: number
  YunFei: number
  fImages: string | null
}

export interface PurchaseChangeLine extends OwnFields {
  fid: number
  /** What is changed about the line, in the server's words. */
  ftype: string
  Ffgcode: string
  FfgName: string
  FfgDesc: string
  fpic: string | null
  SO: string | null
  CSO: string | null
  CustName: string | null
  /** When the customer expects it. */
  SoStime: string | null
  FClrName: string | null
  FClrName2: string | null
  bfPchsUP: number
  FStdUp2: number
  FStdUp: number
  FgDiscount2: number
  FgDiscount: number
  fPchsUp2: number
  fPchsUp: number
  famount2: number
  famount: number
  FQty2: number
  FQty: number
  fBatchNo2: string | null
  fBatchNo: string | null
  FfgCust: string | null
  Remark: string | null
  OrderRemark: string | null
}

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
