/** What the papers of the finance office have in common, as the tenant's server spells it. */
interface Paper {
  BillNo: string
  /** The number of the paper that it was made from. */
  SCBillNo: string
  StaffName: string
  Remark: string
  ifApprove: boolean
  fAcc: boolean
}

export interface Income extends Paper {
  CreateUser: string
  CreateDate: string
  ComName: string
  PTime: string
  FeiCode: string
  FeiDesc: string
  PayCode: string
  PayAmount: number
  fee: number
  WLDWNAME: string
  YM: string
  fpic?: string
}

export interface Expenditure extends Paper {
  CreateDate: string
  PTime: string
  FeiCode: string
  FeiDesc: string
  PayCode: string
  PayAmount: number
  fee: number
  /** The payer's staff id. */
  JobNum: string
  WLDWCODE: string
  WLDWNAME: string
  ComCode: string
  ComName: string
  BranchName: string | null
  BranchCode?: string | null
  fSOtype: string | null
  so: string
  CustCode: string
  custName: string
  fFCbillNo: string
  fReceivestaff: string
  fReceiveBank: string
  fReceiveInfo: string
  YM: string
  fsuperior: string
  fpic?: string
  fBusApp: boolean
}

export interface ExpenditureLine {
  FeiCode: string
  FeiDesc: string
  PayAmount?: number | string
  Remark?: string
}

export interface Bookkeeping extends Paper {
  PTime: string
  BranchName: string
  fBankName: string
  Account: string
  fInitialAmount: number
  InAmount: number
  OutAmount: number
  FinalAmount: number
  YM: string
  /** The remark in the list; the detail has it as `Remark`. */
  fRemark: string
  PicName: string
  PicName1: string
  PicName2: string
}

export interface Contract extends Paper {
  CreateUser: string
  CreateDate: string
  Ctime: string
  ftype: string
  fTitle: string
  WLDWCODEAName: string
  WLDWCODEBName: string
  fAmount: number
  foutedAmount: number
  foutAmount: number
  FeiDesc: string
  fContractinfo: string
  fimages: string
  fimages1: string
  fimages2: string
  fimages3: string
  fimages4: string
  fimages5: string
  fimages6: string
}

export interface ContractPayment {
  billno: string
  StaffName: string
  ptime: string
  PayAmount: number
  billTYpe: string
  FeiDesc: string
  remark: string
}

export interface Transfer extends Paper {
  CreateUser: string
  CreateDate: string
  PTime: string
  BranchName: string
  ComName: string
  OutCode: string
  InCode: string
  PayAmount: number
  fee: number
  YM: string
  fpic?: string
}

export interface Payable extends Paper {
  CreateUser: string
  CreateDate: string
  PTime: string
  DistName: string
  PayCode: string
  PayAmount: number
  fee: number
  ComName: string
  feidesc: string
  feicode: string
  billType: string
  fdutyUnit: string
  YM: string
  fsuperior: string
  fpic?: string
}

export interface Prepayment extends Paper {
  fpreBillNo: string
  CreateDate: string
  PTime: string
  ComName: string
  BranchName: string
  CustName: string
  DistName: string
  payCode: string
  feicode: string
  feidesc: string
  PayAmount: number
  PayAttributes: string
  OffsetAmount: number
  UnOffsetAmount: number
  /** The same two in the list. */
  frelationAmount: number
  fbalanceAmount: number
  fee: number
  fAppstatus: string
  WaitAuser: string
  YM: string
  fsuperior: string
  fpic: string
  fImages1: string
  fImages2: string
  fImages3: string
  fBusApp: boolean
}

/** A document that a prepayment was offset against. */
export interface Offset {
  fpreBillNo: string
  billTYpe: string
  billno: string
  comName: string
  PayCode: string
  ptime: string
  PayAmount: number
  frelationAmount: number
  StaffName: string
  BranchName: string
  createuser: string
  CreateDate: string
  AUser: string
  ApproveDate: string
  Remark: string
}

export interface MallStatement extends Paper {
  CreateUser: string
  CreateDate: string
  PTime: string
  PayCode: string
  CstPay: number
  OtherInPay: number
  MarketName: string
  PayAmount: number
  FeiPay: number
  YM: string
  fImages: string
}

/** A customer's receipt that a mall's statement settles. */
export interface SettledReceipt {
  cstBillNo: string
  SCBillNo: string
  ComName: string
  CustName: string
  OrderBill: string
  OrderSCSO: string
  OrderCtime: string
  ManualPayFei: number
  PayAmount: number
  PayFei: number
  RealAmount: number
  PTime: string
  StaffName: string
  CreateUser: string
  PayCode: string
  CreateDate: string
  Remark: string
}

export interface MallDeduction {
  FeiCode: string
  PayCode: string
  FeiName: string
  PayAmount: number
  BranchName: string
  fFCbillNo: string
  famount: number
  foutedAmount: number
  Remark: string
}

export interface MallCashBack {
  FeiCode: string
  PayCode: string
  FeiName: string
  PayAmount: number
  fFCbillNo: string
  finedAmount: number
  famount: number
  Remark: string
}
