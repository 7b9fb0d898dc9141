import type { ProductRecord } from '@/business/products/records'
import type { OwnFields, OwnFieldTitles, Six } from '@/kit/card/namedFields'

/** How the business's own fields are called and filled in: "list", "date", or typed. */
export type OwnFieldKinds = OwnFieldTitles & Six<'fUserDescColType'>
/** Which of them are shown: "True". */
export type OwnFieldsShown = Six<'fUserDescshow'>

/** What is made of a product for one order. */
export interface LineFields {
  updataFStdUp: number
  updateActualPrice: number | string
  updataNumber: number
  /** What the line comes to: shown, summed and sent as it is. */
  updateAmount: number | string
  /** In percent of the list price. */
  updateDiscount: number | string
  updateRemark: string
  productColor: string
  updatefClrCode: string
  /** What is made otherwise than usual; empty unless the line is custom-made. */
  customization: string
  /** Special price, gift, custom-made. */
  AStatus: boolean
  BStatus: boolean
  DStatus: boolean
  /** The same in words. */
  status: string[]
  img: string
  /** Ticked in the cart, by itself or with its group. */
  ischecked: boolean
  titlechecked: boolean
}

/** Quickly added and scanned lines have no warehouse and no fields of the business's own. */
export interface CartLine extends ProductRecord, LineFields, Partial<OwnFields>, Partial<OwnFieldKinds> {
  storeName?: string
  StoreName?: string
  fStoreCode?: string
}

/** Lines of one product lie together; the newest group and line come first. */
export type Cart = CartLine[][]

/** Whom an order is written for, as customers' screens hand them over. */
export interface OrderEntryCustomer {
  UserID: string | null
  CustName: string | null
  CustMob: string | null
  /** Where they live. */
  FXQ: string | null
  StaffName: string | null
  CDesc?: string | null
}

/** An order that isn't sent yet, without its lines: the phone keeps it under these names. */
export interface OrderDraft {
  store: string
  UserComCode: string
  storePersion: string
  fSaleCode: string
  openDate: string
  manualNumber: string
  name: string
  mobile: string
  telPhone: string
  address: string
  sendDate: string
  shipping: string
  customization: string
  fTaxation: string
  fCommission: string
  SettleFee: string
  SJSfee: string
  temporalDemand: string
  shippingMethod: string
  orderType: string
  config: string
  remark: string
  SCON: string
  SJSLink: string
  SJSName: string
  /** The number on paper is that of the order. */
  Jx_fSCSoAsSO: boolean
  fprovince: string
  fcity: string
  fCounty: string
  Birthday: string
  fBDateType: string
  CustLinkName: string
  CustLink: string
}

/** What the server answers to a new order. */
export interface SavedOrder {
  strSO: string
  strcustCode: string
  TotalAmount: number | string
}
