/** An after-sales case as its list shows it. */
export interface AfterSalesRow {
  fCstAddress: string
  fSale: string
  fRequestDate: string
  fSSO: string
  fCstName: string
  fComName: string | null
  fPayFee: number
  fReciveFee: number
  fRequest: string | null
  fChargeSuggest: string | null
  fBusApp: boolean
  fIsApproved: boolean
  fProcess: string
  fOver: boolean
}

type ImageField = `fOrderImage${1 | 2 | 3 | 4 | 5 | 6}`

/** What a customer complains of or wants repaired, as the tenant's server tells it. */
export interface AfterSalesOrder extends Partial<Record<ImageField, string | null>> {
  fSSO: string
  /** The salesperson. */
  fSale: string
  fRequestDate: string
  fCstName: string
  fCstCode: string
  fCstMobile: string
  fCstTel: string | null
  fCstAddress: string | null
  fComName: string | null
  fComCode: string | null
  /** The delivery note and the customer order that it concerns. */
  SendOut: string | null
  fSendDate: string | null
  OrderSO: string | null
  fBuyDate: string | null
  fqtyall: number
  fRevisit: number
  ComplainantUser: string | null
  ComplainantBranch: string | null
  fRequest: string | null
  fChargeSuggest: string | null
  fModiUser: string | null
  fCharge: string | null
  /** What was done about it; empty until something was. */
  fProcess: string | null
  fFeedBack: string | null
  fProcessUser: string | null
  fProcessDate: string | null
  fReciveFee: number | null
  fPayFee: number | null
  fRemark: string | null
  /** Times printed, and what the customer has paid, in all and approved. */
  PCount: number
  PayAmountALL: number | null
  PayAmountALLlock: number | null
  fBusApp: boolean
  fIsApproved: boolean
  fOver: boolean
}

/** The pictures that came back from the customer, as complete addresses. */
export type ReturnForms = Partial<
  Record<'PicName' | 'PicName1' | 'PicName2' | 'PicName3' | 'PicName4' | 'PicName5', string | null>
>

/** A product that it concerns. */
export interface AfterSalesProduct {
  ffgName: string
  ffgCode: string
  fClrName: string | null
  ffgDesc: string
  /** The line's own demand. */
  fRequest: string | null
  fqty: number
  fPic: string | null
  fdescNote?: string | null
  bshowdescNote?: number
}

/** A delivery note of the customer, with the order that it delivers. */
export interface DeliveryNote {
  StkOutNo: string
  TSTime: string | null
  SO: string
  STime: string | null
  CTime: string | null
  /** Who installed the goods. */
  StaffName: string | null
  JobNum: string | null
}

export interface CustomerOrder {
  SO: string
  CTime: string | null
  STime: string | null
}
