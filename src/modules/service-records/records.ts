/** A visit or service done for a customer. */
export interface ServiceRecord {
  fid: number | string
  CustName: string
  CustMob: string
  CustCode: string | null
  BranchName: string
  ComCode: string
  StaffName: string | null
  JobNum: string | null
  JobNumHelp: string | null
  JobNumHelpName: string | null
  STime: string
  fServiceType: string | null
  fService: string | null
  /** How often the customer was served, and when last. */
  CustSviceNum: number
  SvStime: string | null
  PCount: number
  fCust: string | null
  fGet: string | null
  fSuggest: string | null
  fCstAddress: string | null
  fRemark: string | null
  ff: string | number | null
  ft: string | number | null
  fm2: string | number | null
  Birthday: string | null
  fBDateType: string | null
  fbuydemand: string | null
  fCstServiceImages: string | null
  fIsApproved: boolean
  fOver: boolean
}

/** What the customer has bought. */
export interface BoughtLine {
  so: string
  scso: string | null
  ffgName: string
  ffgcode: string
  fqty: number
  fcancelqty: number
  fgdiscount: number | null
  fAMount: number | null
  bshowDisAmt: number
  fdz: number
  ffgcust: string | null
}

export interface ServiceReply {
  item: ServiceRecord[] | null
  /** What came of it, in words. */
  orderdealinfo: string | null
  ffglist: BoughtLine[] | null
}
