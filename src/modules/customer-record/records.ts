type Text = string | null
type Flag = boolean | number | string | null

/** What was done for a customer after the sale. */
export interface ServiceRow {
  StaffName: Text
  CreateDate: Text
  fServiceType: Text
  fService: Text
  /** What the customer said, and what came of it. */
  fCust: Text
  fGet: Text
  fSuggest: Text
  ComName: Text
  STime: Text
  fCstServiceImages: Text
}

/** Something that a customer wants put right. */
export interface AfterSalesRow {
  JobNum: Text
  fRequestDate: Text
  fRequest: Text
  fChargeSuggest: Text
  fProcess: Text
  fFeedBack: Text
  fRemark: Text
  ComName: Text
  fProcessDate: Text
}

export interface ReturnVisitRow {
  FSO: string
  Id: string
  SUser: Text
  FAddDate: Text
  STime: Text
}

/** One of the business's events that the customer came to: what they took part in, and what they got. */
export interface EventRow {
  billNo: Text
  ActivityName: Text
  fRemark: Text
  fsignin: Flag
  fgetgifts: Flag
  fgetGoldenEggs: Flag
  fBringfriends: Flag
  fgetprize: Flag
  fgetgiftsInfo: Text
  fBringfriendsinfo: Text
  fgetprizeresult: Text
  fgetGoldenEggsresult: Text
}

/** What customers paid in advance. */
export interface Advances {
  list: { ComCode: string; PayAmount: number; Remark: Text; SCBillNo: Text }[] | null
  total: number
  PayAmountSum: number | string
}

/** What somebody said about the first talk with a customer. */
export interface Comment {
  fDPUserName: Text
  fDPDate: Text
  fJdProcessDP: Text
}

/** An order of a customer whom the designer has sent. */
export interface RecommendedOrder {
  so: string
  ComName: Text
  StaffName: Text
  CTime: Text
  fOrderType: Text
  /** What the designer gets for it. */
  SJSfee: number | string
  CustName: string
  DisAmount: number | string
  totalAmount: number | string
  DisCount: number | string
  PayedAmount: number | string
}

/** What earlier pages tell of an activity of any kind: who wrote it down and when, and its day. */
export interface EarlierRow {
  FID?: string
  Id?: string
  FAddUser?: Text
  JobNum?: Text
  SUser?: Text
  FAddDate?: Text
  CreationDate?: Text
  PreDate?: Text
  NextTime?: Text
  VTime?: Text
  STime?: Text
}
