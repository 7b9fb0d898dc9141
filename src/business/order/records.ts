import type { OwnFields } from '@/kit/card/namedFields'

/**
 * A customer's order as `/order/getdetail` tells it, which several areas read and hand on. Servers may leave out or null
 * what isn't filled in.
 */
export interface OrderHeader {
  SO: string
  /** The number on the paper form, and that of the contract. */
  SCSo: string
  SCON: string
  CustCode: string
  /** The sales opportunity that the customer came from. */
  fPreCode: string
  CustName: string
  CustMob: string
  CustTel: string
  CustSendAddress: string
  fprovince: string
  fcity: string
  fCounty: string
  fXQ: string
  Birthday: string
  fBDateType: string
  ComCode: string
  ComName: string
  /** Who sold it. */
  JobNum: string
  CUser: string
  CreateUser: string
  CreateDate: string
  /** Ordered, and to be delivered. */
  CTime: string
  STime: string
  SendType: string
  SendRequest: string
  fOrderType: string
  fLevel: string
  Remark: string
  /** Who recommended the business: another customer, a designer. */
  CustLink: string
  CustLinkName: string
  SJSLink: string
  SJSName: string

  /** In percent of the list price. */
  Discount: number
  /** The products at their list prices, and at what they are sold for. */
  OrderAmount: number
  DisAmount: number
  /** What comes on top of the products. */
  YunFei: number
  OtherFei: number
  fCommission: number
  SJSfee: number
  fTaxation: number
  SettleFee: number
  /** All together, what of it is paid, and what isn't. */
  TotalAmount: number
  PayedAmount: number
  TailMoney: number

  /** Locked, approved by finance, paid in full, finished, submitted for review. */
  IfApprove: boolean
  FAcc: boolean
  FAllPayed: boolean
  FOver: boolean
  ifReApprove: boolean
  /** The request for superior approval; an empty text while there is none. */
  fsuperiorbill: string
  /** How far purchasing has got, and what to mind when delivering. */
  fPchStatus: string
  fPchStatusRemark: string
  sendStatus: string
  fOrderImage1: string
  fOrderImage2: string
  fOrderImage3: string
  fOrderImage4: string
  fOrderImage5: string
  fOrderImage6: string

  /** What this person may do with the order and see of it. */
  bshowreapp: boolean
  bshowunreapp: boolean
  bshowdiscount: number
  bModCust: number
  bEditJobNum: number
}

export interface OrderLine extends OwnFields {
  /** Its number within the order; 0 as long as it isn't saved. */
  fid: number
  Ffgcode: string
  FfgName: string
  /** Measures. */
  FfgDesc: string
  FClrCode: string
  FClrName: string
  fbrandCode: string
  fGroupCode: string
  fGroupName: string
  /** Material. */
  fRmTypeCode: string
  fRmTypeName: string
  fUnit: string
  /** What is made otherwise than usual. */
  FfgCust: string
  FRemark: string
  fStoreCode: string
  storeName: string

  /** Listed at, sold at, and bought at. */
  FStdUp: number
  FOrderUp: number
  fPchsUP: number
  fOrigStdUp: number
  forigPchsUP: number
  /** In percent of the list price. */
  FgDiscount: number
  FQty: number
  fCustQty: number
  famount: number
  /** Special price, gift, custom-made: 1 or true. */
  FTJ: number | boolean
  FZP: number | boolean
  FDZ: number | boolean

  FactID: number
  fPchStatus: string
  fPchStatusRemark: string
  ffgStatus: number
}

/** A share that somebody has in the credit for an order. */
export interface Split {
  fFDAmount: number
  /** All shares of the kind together. */
  fFDAmountAll: number
}
export interface StaffSplit extends Split {
  JobNum: string
  StaffName: string
}
export interface SellerSplit extends StaffSplit {
  /** The store that it counts for. */
  branchcode: string
  BranchName: string
}
export interface StoreSplit extends Split {
  comCode: string
  ComName: string
}

/** What `/order/getdetail` answers. */
export interface OrderDetail {
  list: OrderHeader[]
  item: OrderLine[]
  /** The order's main picture, by its name in the photo folder. */
  billnopic: { PicName: string }[]
  jobset: SellerSplit[]
  branchset: StoreSplit[]
  /** Who brought the customer, and who designed. */
  Marketset: StaffSplit[]
  jobSJset: StaffSplit[]
}
