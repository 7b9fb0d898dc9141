/** Amounts come as numbers; what somebody types stays the text that it is. */
export type Amount = number | string

/** Money that goes to a factory, or comes back from it, as the tenant's server spells it. */
export interface FactoryPayment {
  BillNo: string
  /** The number of the paper that belongs to it. */
  SCBillNo: string
  PType: string
  PTime: string
  CreateDate: string
  /** The payer. */
  JobNum: string
  StaffName: string
  ComCode: string
  ComName: string
  BranchCode: string
  BranchName: string
  PayCode: string
  DistCode: string
  DistName: string
  PayTotalAmount: number
  ffgAmountSUM: number
  /** What had been paid before, and how much of the total that is, in percent. */
  PayedAmount: number
  PayedRate: number
  PayAmount: number
  PayRate: number
  /** What really went out: the payment less what was taken from prepayments. */
  shouldPayAmount: number
  OffsetAmount: number
  fee: number
  YM: string
  /** 1 for a discount on the whole bill. */
  fOffset: number
  Remark: string
  fsuperior: string
  fpic: string
  fImages1: string
  fImages2: string
  fImages3: string
  ifApprove: boolean
  fAcc: boolean
  fBusApp: boolean
}

/** What is told of a purchase order, whatever it is there for. */
interface OrderFacts {
  So: string
  /** The factory's own number. */
  CSSo: string
  InvoiceNo: string
  ComName: string
  TotalAmount: number
}

/** The part of an order that a prepayment pays. */
export interface PrepaidPart {
  fFCbillNo: string
  fpreAmount: Amount
  frelationAmount: Amount
  /** What had been taken from that prepayment, and what all of them had paid of the order. */
  frelationedAmount?: number
  frelationedAmountSOSUM?: number
}

/** A purchase order that a payment pays for. */
export interface PaymentOrderLine extends OrderFacts, PrepaidPart {
  ID?: number
  STime: string
  PayedAmount: number
  PayedRate: number
  RestAmount: number
  PayAmount: Amount
  CurPayRate: number
  Remark: string
}

/** A product of such an order. No amount depends on it. */
export interface PaymentProductLine extends OrderFacts {
  ffgcode: string
  ffgdesc: string
  PayedAmount: number
  fAmount: number
  /** As products are offered, and as a stored payment spells the same. */
  ffgname?: string
  ffgName?: string
  Stime?: string
  STime?: string
  UnPayAmount?: number
  RestAmount?: number
}

/** The same as a stored payment tells it. */
export interface PaidProduct extends PaymentProductLine {
  fid: number
  ffgName: string
  STime: string
  RestAmount: number
  PayedRate: number
  cso: string
  scso: string
  CreateUser: string
  fffgPayType: string
  fBatchNo: string
  fclrname: string
  ffgcust: string
  Remark: string
  fdescNote: string
  bshowdescNote: number
}

/** Another purchase order, for which a prepayment was made. */
export interface OffsetOrderLine extends OrderFacts, PrepaidPart {
  Stime: string
  RestAmount?: number
}

/** Money that a factory got in advance, and what of it is left. */
export interface PrepaymentRow {
  fFCbillNo: string
  BranchName: string
  SCBillNo: string
  Ptime: string
  WLDWName: string
  fpreAmount: number
  frelationedAmount: number
  fUnrelationedAmount: number
  frelationAmount?: number | null
}
