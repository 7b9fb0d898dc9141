interface Paper {
  BillNo: string
  SCBillNo: string
  /** Who sold, or took the money. */
  StaffName: string
  JobNum: string
  CreateDate: string
  PTime: string
  CustCode: string
  CustName: string
  CustMob: string
  PayAmount: number
  Remark: string
  YM: string
  ifApprove: boolean
  fAcc: boolean
  fsuperior: string
}

/** Money that a customer paid before there was an order for it, or got back of that. */
export interface Advance extends Paper {
  PType: '收款' | '退款'
  ComCode: string
  comName: string
  /** Some servers spell it so. */
  ComName?: string
  PayCode: string
  /** What of it has paid for orders, and what is left. */
  SOAmount: number
  fBalance: number
  /** The advance that a refund draws on. */
  billnoNeedOffSet: string
  PrePayAmount: number | null
  fee: number
  fBusApp: boolean
  fpic: string
  fImages: string
  fImages1: string
  fImages2: string
}

/** A part of an advance that pays for an order. */
export interface Offset {
  ID: string
  SO: string
  SCBillNo: string
  CreateDate: string
  comName: string
  TotalAmount: number
  PayedAmount: number
  RestAmount: number
  SoAmount: number
  CreateUser: string
  AUser: string
  ApproveDate: string
  Remark: string
}

/** What a customer owes beside their orders. */
export interface OtherReceivable extends Paper {
  CreateUser: string
  /** The brand that it belongs to, and the store. */
  ComCode: string
  ComName: string
  BranchCode: string
  BranchName: string
  payCode: string
  PayedAmount: number
  UnPayedAmount: number
  /** The after-sales case that it comes from. */
  fsso: string
  feicode: string
  feidesc: string
  GovPayed: boolean
  fsuperiorbill: string
  fpic: string
}
