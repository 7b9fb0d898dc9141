import type { OwnFields, OwnFieldTitles } from '@/kit/card/namedFields'

/** An order, as somebody finds it who wants it changed. */
export interface SourceRow {
  SO: string
  SCSO: string | null
  CustName: string | null
  custMob: string | null
  CustCode: string | null
  Stime: string | null
  TotalAmount: number | null
  PayedAmount: number | null
  /** A change of it that waits to be carried out. */
  fsnoUnAPP: string | null
}

/** What no change touches, told by the order and by its change alike. */
interface Steady {
  SO: string
  CustCode: string | null
  CustName: string | null
  JobNum: string | null
  StaffName: string | null
  GDReason: string | null
  /** Kept back until the quality is proven. */
  fQAfee: number | string | null
  fSendAmountSTD: number | null
  fSendAmount: number | null
  /** 0 where the day of delivery stays. */
  bEditStime?: number | null
  /** What the ordinary goods would come to without a discount. */
  fnofzpftjOrderAmount?: number | null
  OrderAmount: number
  RealAmount: number
  TotalAmount: number
  fTaxation: number | null
  fCommission: number | null
}

/** An order as its change begins with it. */
export interface SourceOrder extends Steady {
  SCSO: string | null
  custmob: string | null
  ctime: string
  Stime: string
  Yunfei: number | null
  Otherfei: number | null
  sjsfee: number | null
  discount: number
  disAmount: number
  TotalAmountDiff: number | null
  custSendAddress: string | null
  Remark: string | null
}

/** What an order's special lines and gifts come to. */
export interface DiscountSummary {
  /** 1: what gifts cost the business counts against the discount. */
  DiscountZPCB: number
  TJAmount: number
  ZPAmount: number
  ZPCBAmount: number
  AllOrderAmount: number
}

/** A line that can be changed or cancelled. */
export interface SourceLine {
  fID: number | string
  ffgcode: string
  ffgName: string
  ffgDesc: string | null
  fClrName: string | null
  fgDiscount: number
  fAmount: number
  fStdUp: number
}

/** A request to change an order, in the list. */
export interface ChangeRow {
  fsNo: string
  SO: string | null
  SCSo: string | null
  CustName: string | null
  CustMob: string | null
  CreateDate: string
  CTime: string
  ComName: string
  StaffName: string | null
  /** What the change makes of the whole order. */
  TotalAmountDiff: number
  OrderAmount: number
  Discount: number
  DisAmount: number
  RealAmount: number
  TotalAmount: number
  OrderAmountNew: number
  DiscountNew: number
  DisAmountNew: number
  RealAmountNew: number
  TotalAmountNew: number
  STime: string | null
  StimeNew: string | null
  GDReason: string | null
  Remark: string | null
  /** 0 hides list prices, or discounts. */
  bshowStdUp: number
  bshowdiscount: number
  fBusApp: boolean
  /** It has been carried out, or that was forced. */
  IfApprove: boolean
  fForceApp: boolean
}

/** The same by itself. */
export interface Change extends Steady, Omit<ChangeRow, keyof Steady> {
  scsonew: string | null
  fsDate: string
  ComCode: string
  YunFei: number | null
  YunFeinew: number | null
  OtherFei: number | null
  OtherFeinew: number | null
  fTaxationnew: number | null
  fCommissionnew: number | null
  SJSfee: number | null
  SJSfeeNew: number | null
  OrderAmountDiff: number | null
  DisAmountDiff: number
  /** What the change makes of the order's total; its name crosses with that of the whole difference. */
  RealAmountDiff: number
  CustSendAddress: string | null
  CustSendAddressold: string | null
  Remarkold: string | null
  fChangeReason: string | null
  PCount: number
  fsuperior: string | null
  fsuperiorbill: string | null
  PicName: string | null
  fImages1: string | null
  fImages2: string | null
  fImages3: string | null
}

export type ChangeKind = '新增' | '修改' | '取消'

/** A changed line as its request tells it; what ends in 3 is from before the change. */
export interface StoredLine extends Partial<OwnFields<string | null>>, Partial<OwnFieldTitles<string | null>> {
  fsNo: string
  fID: number | string
  fType: string
  FfgName: string
  Ffgcode: string
  FfgDesc: string | null
  fpic: string | null
  fbrandCode: string | null
  storeName: string | null
  fStoreCode: string | null
  FClrCode: string | null
  FClrName: string | null
  FStdUp: number
  FOrderUp: number
  FgDiscount: number
  FQty: number
  famount: number
  FDZ: boolean
  FZP: boolean
  FTJ: boolean
  FfgCust: string | null
  FRemark: string | null
  fCustQty: number
  fUnit: string | null
  fPchsUP: number
  fdescNote: string | null
  bshowdescNote: number
  fgDiscount3: number
  fOrderUp3: number
  fqty3: number
  fAmount3: number
  fDZ3: boolean
  fZP3: boolean
  fTJ3: boolean
  fOrigStdUp: number
  forigPchsUP: number
}

export interface ChangeReply {
  list: Change[]
  item: StoredLine[] | null
}
