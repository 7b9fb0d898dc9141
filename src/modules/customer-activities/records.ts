/** A contact with a customer, as it was written down. */
export interface FollowUp {
  FPreCode: string | null
  CustCode: string | null
  STime: string | null
  /** 微信, 电话, 短信 or 其它; the system writes others itself. */
  FollowType: string
  FollowItems: string | null
  Follow: string | null
  Anser: string | null
  FSuggest: string | null
  NextTime: string | null
  followImages: string | null
  StaffName: string | null
}

/** A visit to the store. */
export interface Reception {
  FPreCode: string | null
  CustCode: string | null
  PreDate: string | null
  /** How likely a sale is, and the discount that was talked of, in percent. */
  PreMaybe: string | number | null
  PreDiscount: string | number | null
  /** Minutes. */
  FJDTime: string | number | null
  Remark: string | null
  FSuggest: string | null
  PreDisReason: string | null
  Images: string | null
  StaffName: string | null
}

/** A visit to the customer's rooms, to take their measures. */
export interface Measurement {
  FPreCode: string | null
  VTime: string | null
  Describe: string | null
  Suggest: string | null
  SizeImages: string | null
  HouseImages: string | null
  StaffName: string | null
}

/** A visit, or a call, to hear whether a customer is content. */
export interface ReturnVisit {
  Id: string
  CustCode: string | null
  STime: string | null
  NextTime: string | null
  /** 销售回访, 送装回访, 售后回访 or 服务回访, and the document that it is about. */
  FSType: string | null
  FSNo: string | null
  /** How content they are, and why not. */
  FMYD: string | null
  FBMYYY: string | null
  /** What is still open, and what the customer suggests. */
  FYLWT: string | null
  FJY: string | null
  SUser: string | null
}

/** How many visits are due, and how many were made. */
export interface DueVisits {
  Thisday: number
  Thisweek: number
  Thismonth: number
}
export interface DoneVisits {
  /** Those of today, whatever its name says. */
  Yesterday: number
  Thisweek: number
  Thismonth: number
}
/** Somebody whom to visit today. */
export interface DueCustomer {
  CustCode: string
  CustName: string
  CustMob: string | null
  CustAddress: string | null
}
/** How many days of a kind return soon. */
export interface Anniversaries {
  DayType: string
  Today: number
  Tomorrow: number
  Thismonth: number
  Nextmonth: number
}

/** Somebody on the staff whose birthday a period holds. */
export interface StaffBirthday {
  staffName: string
  HeadPortrait?: string | null
  StaffTel: string | null
  comname: string | null
  IdAddress: string | null
  brithday: string | null
  /** The calendar that it goes by. */
  DateType: string | null
}

/** The customer in the head of a page, as the one that opens it shows them. */
export interface ShownCustomer {
  photo?: string | null
  name?: string | null
  Comname?: string | null
}

/** The customer, as the row of the list that they were picked in. */
export interface PickedCustomer {
  fPreCode?: string | null
  CustCode?: string | null
  CustName?: string | null
  CustMob?: string | null
  CustTel?: string | null
  CFace?: string | null
  CDesc?: string | null
}

export const shownOf = ({ CFace, CustName, CDesc }: PickedCustomer = {}): ShownCustomer => ({
  photo: CFace,
  name: CustName,
  Comname: CDesc,
})
