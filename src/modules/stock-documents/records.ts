import type { OwnFields, OwnFieldTitles } from '@/kit/card/namedFields'

/** What the server says of all documents that move goods. */
interface StockDocument {
  staffName: string
  /** The day that it counts for, and when it was written. */
  stime: string
  CreateDate: string
  ComCode: string
  ComName: string
  storeName: string
  /** The other side's own number. */
  SCSendNo: string
  InvoiceNo: string
  remark: string
  fsendqtyAll: number
  PCount: number
  /** 0 hides what the goods cost. */
  bshowCostUp: number
  fCostAmountAll: number
  fpic: string
  ifapprove: boolean
  facc: boolean
}

/** Goods that came from a factory. */
export interface GoodsIn extends StockDocument {
  stkInNo: string
  createUser: string
  /** When the factory sent them. */
  CSSTime: string
  fImages1: string
  fImages2: string
  fImages3: string
  /** What only the form reads: codes, the accounting month, and how the goods came. */
  storeCode: string
  jobNum: string
  YM: string
  BranchName: string
  BranchCode: string
  DistName: string
  DistCode: string
  fwlName: string | null
  SendCompany: string | null
  SendTel: string | null
  SendType: string | null
  fYunFei: number | string | null
  sendHYDH: string | null
  sendHYTJ: string | null
}

/** Goods that a customer gives back. */
export interface CustomerReturn extends Omit<StockDocument, 'ComName' | 'SCSendNo' | 'InvoiceNo'> {
  StkRetNo: string
  CustSendAddress: string
  custName: string
  CustMob: string
  SO: string | null
  SCSo: string | null
  branchName: string
  fsuperior: string
  fsuperiorbill: string
  fBusApp: boolean
  /** What only the form reads: codes, who sold the goods, and why the customer gets less than they paid. */
  storeCode: string
  jobNum: string
  CustCode: string
  createUser: string
  ReasCode: string | null
  /** What the customer gets back, what it costs to bring the goods, and who does; not every server tells. */
  fFee?: number | null
  fYunFei?: number | null
  SendType?: string | null
}

/** Goods that come for a reason of their own, such as samples that leave a display. */
export interface OtherGoodsIn extends StockDocument {
  stkInNo: string
  ReasDesc: string
}

/** Goods that go for a reason of their own, such as breakage. */
export interface OtherGoodsOut extends StockDocument {
  stkOutNo: string
  ReasDesc: string
  fImages1: string
  fImages2: string
  fImages3: string
  fsuperior: string
  fsuperiorbill: string
  fBusApp: boolean
}

/** Goods on loan, or back from one. Each kind spells its number and the customer's in its own way. */
export interface LentGoods extends Omit<StockDocument, 'bshowCostUp' | 'fCostAmountAll' | 'ComCode'> {
  stkOutNo?: string
  stkInNo?: string
  ReasDesc: string
  branchName: string
  jobstaffName: string
  CustName: string | null
  CustMob?: string | null
  Custmob?: string | null
  custAddress: string | null
  fBusApp: boolean
}

/** What the server says of all goods on a document. */
interface StockLine {
  fid: number
  ffgcode: string
  ffgName: string
  ffgdesc: string
  fClrName: string | null
  ffgpackpcs: number
  fsendQty: number
  SPositionCode: string
  fBatchNo: string
  ffgCust: string | null
  fdescNote: string
  bshowdescNote: number
}

interface Cost {
  bshowCostUp: number
  fCostUP: number
  fCostAmount: number
}

export interface GoodsInLine
  extends StockLine,
    Cost,
    Partial<OwnFieldTitles<string | null>>,
    Partial<OwnFields<string | null>> {
  stkInNo: string
  custName: string | null
  /** The purchase, and the customer's order that it was for. */
  SO: string | null
  CSO: string | null
  fbrandCode: string
  /** Sent by the factory, too much or too little, received before, and ordered. */
  fCSSendQty: number
  fErrQty: number
  fSendedQty: number
  fQty: number
  fsendNgQty: number
  fremark: string | null
  /** What only the form reads. */
  fpic: string | null
  fClrCode: string
  fdz: number
  fUnit: string
  SPositionName: string
}

export interface CustomerReturnLine extends StockLine, Cost {
  fPic: string | null
  StkOutNo: string
  storeName: string
  fQty: number
  fbrandCode: string
  fPackageBillno: string
  fRemark: string | null
  fClrCode: string
  fdz: number
  fUnit: string
  forderQty: number
  fStdUp: number
  fOrderUp: number
}

/** Goods that are neither bought nor sold. Not every document tells all of it. */
export interface OtherLine extends StockLine, Partial<Cost> {
  fpic: string | null
  fBrandCode: string
  /** The customer's order that they were made for, and its number on paper. */
  SO: string | null
  SCSo?: string | null
  custName: string | null
  /** Its place among the lines. */
  fineno?: number
  fsendNgQty: number
  /** How many of them are back from a loan. */
  fRetQty?: number
  fremark: string | null
}

/** A sheet on which a warehouse's goods are counted, as its list shows it. */
export interface StockCount {
  fsso: string
  /** 1 counts goods that were made for customers. */
  fType: number
  fstoreName: string
  /** The accounting month. */
  YM: string
  fCheckUser: string
  fCheckDate: string
  /** Who watched, and when. */
  fApprove: string | null
  fApproveDate: string | null
  ifScan: string
  fscanQtyall: number
  fremark: string
  ifApprove: boolean
  /** What was too much or too little is in the books. */
  ifBuilded: boolean
}

/** The sheet by itself: what the books say, what was counted, and how much that is too much and too little. */
export interface CountSheet
  extends Pick<
    StockCount,
    'fsso' | 'fstoreName' | 'YM' | 'fCheckUser' | 'fCheckDate' | 'ifScan' | 'fscanQtyall' | 'ifApprove'
  > {
  fqtyall: number
  fCheckQtyall: number
  fPYQtyall: number
  fPKQtyall: number
}

export interface CountedLine {
  fid: number
  ffgcode: string
  ffgName: string
  ffgdesc: string
  fPic: string | null
  fClrName: string | null
  fBrandName: string
  fRmTypeName: string
  fStyleCode: string | null
  /** What the books say, how much more and how much less there is, and what has been scanned. */
  fQty: number
  fpyqty: number
  fpkqty: number
  fScanQty: number
  ffgpackpcs: number
  fremark: string | null
}

export interface RegularLine extends CountedLine {
  SPositionName: string | null
  fBatchNo: string
  fcheckQty: number
  fcheckNgQty: number
  /** How many of them were made for customers. */
  fCustqty: number
}

export interface MadeToOrderLine extends CountedLine {
  SO: string
  CustName: string | null
  ffgCust: string | null
  fcheckCustqty: number
  fcheckCustNgQty: number
  /** The damaged ones by the books, and how many of them are too many or too few. */
  fCustNgQty: number
  fPYNgQty: number
  fPKNgQty: number
}
