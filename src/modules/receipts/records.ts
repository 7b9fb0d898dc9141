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
