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
}

export interface OtherGoodsIn extends StockDocument {
  stkInNo: string
  ReasDesc: string
}

export interface OtherGoodsOut extends StockDocument {
  stkOutNo: string
  ReasDesc: string
  fsuperior: string
  fsuperiorbill: string
  fImages1: string
  fImages2: string
  fImages3: string
  fBusApp: boolean
}

interface Lent extends StockDocument {
  ReasDesc: string
  branchName: string
  /** Who borrowed the goods, and for whom. */
  jobstaffName: string
  CustName: string | null
  custAddress: string | null
  fBusApp: boolean
}

export interface Loan extends Lent {
  stkOutNo: string
  CustMob: string | null
}

export interface LoanReturn extends Lent {
  stkInNo: string
  Custmob: string | null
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

export interface GoodsInLine extends StockLine, Cost {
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
  /** Fields that a tenant defines, each with its title. */
  fuserDesctitle1?: string | null
  fuserDesctitle2?: string | null
  fuserDesctitle3?: string | null
  fuserDesctitle4?: string | null
  fuserDesctitle5?: string | null
  fuserDesctitle6?: string | null
  fUserDesc1?: string | null
  fUserDesc2?: string | null
  fUserDesc3?: string | null
  fUserDesc4?: string | null
  fUserDesc5?: string | null
  fUserDesc6?: string | null
}

/** Goods that move for other reasons than a purchase or a sale. */
export interface OtherLine extends StockLine {
  fpic: string | null
  SO: string | null
  custName: string | null
  fBrandCode: string
  fsendNgQty: number
  fremark: string | null
}

export interface OtherGoodsLine extends OtherLine, Cost {
  SCSo: string | null
  /** Only goods that come in are numbered so. */
  fineno?: number
}

export interface LentLine extends OtherLine {
  /** How many are back; a return doesn't say. */
  fRetQty?: number
}

export interface CustomerReturnLine extends StockLine, Cost {
  fPic: string | null
  StkOutNo: string
  storeName: string
  fQty: number
  fbrandCode: string
  fPackageBillno: string
  fRemark: string | null
}
