/** A customer's payment or refund, as servers tell it. */
export interface Receipt {
  BillNo: string
  SCBillNo: string
  ComCode: string
  ComName: string
  PType: '收款' | '退款'
  PAType: string
  SO: string
  CustCode: string
  CustName: string
  CustMob: string
  CustLink: string
  SJSLink: string
  JobNum: string
  StaffName: string
  PTime: string
  PayCode: string
  PayAmount: number
  ActualAmount: number
  RAmount: number
  /** What its order comes to, and what of that has been confirmed as paid. */
  TotalAmount: number
  PayedAmount: number
  fee: number
  ReplyAmount: number
  CommissionFee: number
  Remark: string
  CreateUser: string
  CreateDate: string
  ifApprove: boolean
  facc: boolean
  /** The subsidy has arrived. */
  GovPayed: boolean
  fImages1: string
  fImages2: string
  fImages3: string
}

type Told<Name extends string, T = string> = { [K in Name]?: T | null }

/** Who pays, and for a payment that is changed what it was. Windows that open a form have it from various records. */
type Payer = Told<
  | 'BillNo'
  | 'CustCode'
  | 'strcustCode'
  | 'CustName'
  | 'CustMob'
  | 'CustLink'
  | 'SJSLink'
  | 'ComCode'
  | 'ComName'
  | 'SCBillNo'
  | 'Remark'
  | 'PTime'
> &
  Told<'PayAmount', number | string>

/** An order that is to be paid, or one of its receipts. */
export type PaidOrder = Payer &
  Told<'PType' | 'PAType' | 'SO' | 'strSO' | 'CUser' | 'StaffName' | 'JobNum' | 'PayCode'> &
  Told<
    'TotalAmount' | 'totalAmount' | 'PayedAmount' | 'RAmount' | 'ReplyAmount' | 'CommissionFee' | 'fee',
    number | string
  >

/** Money that a customer has paid in advance, and what an order can have of it. */
export interface OpenAdvance {
  BillNo: string
  SCBillNo: string
  custname: string
  custmob: string
  custcode: string
  comName: string
  comCode: string
  /** The order that it is to pay for. */
  SO: string
  payStaffname: string
  Ptime: string
  PType: string
  PayCode: string
  PrePayAmount: number
  SOAmounted: number
  UnOffsetAmount: number
  /** What the order still lacks. */
  UnPayAmount: number
  /** What the order has of it already. */
  SoAmount?: number
}

/** The same in the list that one is chosen from. */
export interface ListedAdvance {
  BillNo: string
  comname: string
  payStaffname: string
  PrePayAmount: number
  SOAmounted: number
}

/** A customer who pays in advance, or such a payment. */
export type AdvancePayer = Payer & Told<'Comcode' | 'Comname' | 'BranchCode'>
