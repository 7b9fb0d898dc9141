/** An order as the order lists show it. */
export interface OrderRow {
  SO: string
  ComCode: string
  ComName: string
  CustName: string
  CustMob: string
  CustCode: string
  fPreCode: string
  StaffName: string
  SCSo: string
  Stime: string
  CTime: string
  TotalAmount: number
  PayedAmount: number
  PayAmount: number
  sysPayBillNeedLock: number
  GovPayAmount: number
  CustSendAddress: string
  Remark: string
  IfApprove: boolean
  FAcc: boolean
  FAllPayed: boolean
  FOver: boolean
  ifReApprove: boolean
}

/** A receipt or refund of an order, as its own form reads it. */
export interface OrderReceipt {
  BillNo: string
  SCBillNo: string
  SO: string
  ComCode: string
  ComName: string
  CustCode: string
  CustName: string
  CustMob: string
  CustLink: string
  SJSLink: string
  /** 退款, or what kind of receipt it is. */
  PType: string
  PAType: string
  PayCode: string
  PTime: string
  PayAmount: number
  ReplyAmount: number
  CommissionFee: number
  fee: number
  CUser: string
  JobNum: string
  StaffName: string
  Remark: string
  /** What of it arrived. */
  RAmount: number
  /** The order's sums. */
  TotalAmount: number
  PayedAmount: number
}

export interface OrderReceipts {
  list: OrderReceipt[]
  /** The name of each receipt's picture. */
  listpic: { billno: string; fpic: string }[]
}

/** A part of what the customer had paid in advance that pays for an order. */
export interface OrderOffset {
  ID: string
  SO: string
  custcode: string
  SoAmount: number
  CreateUser: string
  CreateDate: string
  Remark: string
}
