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

/** What somebody needs to know who brings the goods. */
interface Load {
  /** When the customer wants them, in words. */
  YDSendRequest: string | null
  /** In cubic metres, and in packages. */
  fSumVol: number
  fSumPcs: number
}

/** A delivery note as its driver's list shows it. */
export interface DriverDelivery
  extends Load,
    Pick<Delivery, 'stkOutNo' | 'SO' | 'custName' | 'CustMob' | 'CustSendAddress' | 'TSTime' | 'storeName'>,
    Pick<Delivery, 'branchName' | 'SOStaffName' | 'staffName' | 'jobNum' | 'SJName'> {
  /** The customer's receipt has been approved. */
  RecifApprove: boolean | null
}

/** A delivery note by itself. */
export interface DeliveryNote extends Load, Omit<Delivery, 'jobNum' | 'CarNo' | 'SendState'> {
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

/** A delivery note with its goods, and with the customer's receipt once there is one. */
export interface DeliveryReply {
  list: DeliveryNote[] | null
  item: DeliveryLine[] | null
  item2: Receipt[] | null
}

/** What a customer says once the goods stand there, and what they were invited to. */
export interface Receipt {
  StkOutReNo: string
  /** 1: they post it among their friends, and add the store's own contact. */
  fshare: number
  fAddContact: number
  /** Rooms, living rooms and square metres of their home. */
  ff: string | null
  ft: string | null
  fm2: string | null
  /** What they want to buy next. */
  fbuydemand: string | null
  /** Addresses of pictures, joined by "|". */
  fSendImages: string | null
  fremark: string | null
  fSuggest: string | null
  ifApprove: boolean
}

/** A receipt in the office's list. */
export interface ReceiptRow {
  StkOutReNo: string
  stkOutNo: string
  custName: string | null
  CustMob: string | null
  CustSendAddress: string | null
  ifApproveRe: boolean | null
}

/** A receipt as the office reads and approves it. */
export interface ReceiptRecord extends Receipt {
  stkOutNo: string
  createUser: string | null
  CreateDate: string | null
  custName: string | null
  custmob: string | null
  TSTime: string | null
  CustSendAddress: string | null
  Birthday: string | null
  fBDateType: string | null
}

/** When an order's goods are to be at the customer's. */
export interface DeliveryPlan {
  fID: number | string
  fCstName: string | null
  fcustmob: string | null
  fCstTel: string | null
  fCstAddress: string | null
  /** The order, and its number on paper. */
  fSO: string
  fBillNo: string | null
  ComName: string | null
  fStaffName: string | null
  /** Who looks after the plan. */
  fSolveName: string | null
  fOrderDate: string | null
  /** Booked with the order, and agreed to since. */
  fPreSendDate: string | null
  fSendDate: string | null
  fAmount: number | null
  PayedAmount: number | null
  fRemark: string | null
  SORemark: string | null
  fInstallation: string | null
  fAllPayed: boolean
  fAcc: boolean
}
/** The same by itself. */
export interface PlanRecord extends DeliveryPlan {
  fAddDate: string | null
  /** It has ended. */
  fStatus: boolean
}

/** An order that has goods left to deliver. */
export interface DeliverableOrder {
  SO: string
  SCSO: string | null
  CustName: string | null
  CustCode: string | null
  CustMob: string | null
  custaddress: string | null
  Remark: string | null
  ComName: string | null
  ComCode: string | null
  Stime: string | null
}

/** A line of it. The server tells more of it, which goes back with the note. */
export interface DeliverableLine {
  fid: number
  ffgName: string
  ffgcode: string
  fbrandCode: string | null
  fClrCode: string | null
  fClrName: string | null
  ffgDesc: string | null
  /** How many are left to deliver, and how many of them go now. */
  fQty: number
  fSendQty: number
  StoreCode: string | null
  StoreName: string | null
  fBatchNo: string | null
  fRemark?: string | null
}
