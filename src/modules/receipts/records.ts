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

type Told<Name extends string, T> = { [K in Name]?: T | null }
/** An order that is to be paid, or one of its receipts, as the windows that open their form have them. */
export type PaidOrder = Told<
  | 'BillNo'
  | 'PType'
  | 'PAType'
  | 'SO'
  | 'strSO'
  | 'CustCode'
  | 'strcustCode'
  | 'CustName'
  | 'CustMob'
  | 'CustLink'
  | 'SJSLink'
  | 'ComCode'
  | 'ComName'
  | 'CUser'
  | 'StaffName'
  | 'JobNum'
  | 'SCBillNo'
  | 'PayCode'
  | 'Remark',
  string
> &
  Told<
    'TotalAmount' | 'totalAmount' | 'PayedAmount' | 'RAmount' | 'PayAmount' | 'ReplyAmount' | 'CommissionFee' | 'fee',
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

/** Who pays in advance, as the customers' pages and lists have them, or such a payment. */
export type AdvancePayer = Told<
  | 'BillNo'
  | 'CustCode'
  | 'strcustCode'
  | 'CustName'
  | 'CustMob'
  | 'CustLink'
  | 'SJSLink'
  | 'ComCode'
  | 'Comcode'
  | 'ComName'
  | 'Comname'
  | 'BranchCode'
  | 'SCBillNo'
  | 'Remark',
  string
> &
  Told<'PayAmount', number | string>
