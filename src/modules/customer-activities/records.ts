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

/** The customer in the head of a page, as the one that opens it shows them. */
export interface ShownCustomer {
  photo?: string | null
  name?: string | null
  Comname?: string | null
}
