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
  JobNum: string
  StaffName: string
  PTime: string
  PayCode: string
  PayAmount: number
  ActualAmount: number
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
