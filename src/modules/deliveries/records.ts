/** A delivery note as its list shows it. */
export interface Delivery {
  stkOutNo: string
  CustSendAddress: string
  custName: string | null
  CustMob: string | null
  SOStaffName: string
  CreateDate: string
  SO: string | null
  SCSo: string | null
  branchName: string
  storeName: string
  stime: string
  TSTime: string
  /** The installer. */
  staffName: string | null
  jobNum: string | null
  /** The driver. */
  SJName: string | null
  CarNo: string | null
  remark: string
  fBusApp: boolean
  ifapprove: boolean
  facc: boolean
  SendState: string | null
}

/** Who delivers and installs, as the server takes it. The state travels as its word. */
export interface Dispatch {
  strStatu: string
  strJobNumSet: string
  strSJNameSet: string
  strCarNoSet: string
  installTime: string
  endTime: string
}

/** A delivery note by itself. */
export interface DeliveryNote extends Omit<Delivery, 'jobNum' | 'CarNo' | 'SendState'> {
  storeCode: string
  fsendqtyAll: number
  /** 0 hides what the customer pays for the goods, or what they cost the business. */
  bshowStdup: number
  fsendAmount: number
  bshowCostUp: number
  fCostAmountAll: number
  /** How often the customer has been asked about it. */
  fRevisit: number
  /** Other orders that belong to it. */
  relatedorder: string
}

export interface DeliveryLine {
  fid: number
  ffgName: string
  fPic: string | null
  ffgcode: string
  fbrandCode: string
  SO: string | null
  storeName: string | null
  SPositionCode: string
  fBatchNo: string
  fClrName: string | null
  ffgpackpcs: number
  ffgdesc: string
  fScanQty: number
  fsendQty: number
  fSendedQty: number
  fQty: number
  fErrQty: number
  ffgCust: string | null
  fremark: string | null
  bshowdescNote: number
  fdescNote: string
  bshowCostUp: number
  fCostUP: number
  fCostAmount: number
}
