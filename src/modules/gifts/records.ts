/** Goods that a customer got for points, as the list of a period tells them. */
export interface ExchangeRow {
  CustName: string | null
  CustMob: string | null
  CustCode: string
  hNO: string | null
  hCardID: string | null
  /** What one of them costs, and what they cost together. */
  hPoints: number | string | null
  hTotalPoints: number | string | null
  ffgName: string | null
  ComName: string | null
  ffgCode: string | null
  ffgdesc: string | null
  fClrName: string | null
  fQty: number | string | null
  StaffName: string | null
  hDate: string | null
  CreateUser: string | null
  CreateDate: string | null
  EditUser: string | null
  EditDate: string | null
  /** The document with which they left the warehouse. */
  hStkOutNo: string | null
  storeName: string | null
  SPositionName: string | null
  fBatchNo: string | null
  hReason: string | null
  hRemark: string | null
}

/** The same among all that one customer has got. */
export interface ExchangedGift
  extends Omit<
    ExchangeRow,
    'CustName' | 'CustMob' | 'CustCode' | 'hCardID' | 'hDate' | 'EditUser' | 'EditDate' | 'SPositionName'
  > {
  fpic: string | null
  SPositionCode: string | null
}

/** A holder of a VIP card, and their points. */
export interface PointsCustomer {
  CustName: string | null
  CustMob: string | null
  hCardID: string | null
  CustCode: string
  custAddress: string | null
  /** What is left. */
  Points: number | string | null
  TotalPoints: number | string | null
  TotalExPoints: number | string | null
  /** What they got for buying, for bringing others, and as a present. */
  TotalPoints1: number | string | null
  TotalPoints2: number | string | null
  TotalPoints3: number | string | null
}

export interface CustomerExchanges {
  custinfo: PointsCustomer[] | null
  PointsChangeinfo: ExchangedGift[] | null
}

/** A holder of a VIP card as a search finds them. */
export interface CardHolder {
  CustName: string | null
  CustMob: string | null
  comName: string | null
  hCardID: string | null
  CustCode: string
}

/** What customers can get for points. */
export interface Gift {
  ffgcode: string
  ffgName: string | null
  fclrcode: string | null
  fClrName: string | null
  ffgdesc: string | null
  hPoints: number | string | null
  /** Whether it has a picture. */
  fPic: string | null
}

/** A gift that was chosen, and where it is taken from. */
export interface GiftLine {
  ffgcode: string
  ffgName: string
  fclrcode: string
  fClrName: string
  ffgdesc: string
  hPoints: string
  /** The address of its picture. */
  fPic: string
  fSendQty: number
  fBatchNo: string
  storeName: string
  fStoreCode: string
  SPositionCode: string
}

/** Where gifts of one kind lie. */
export interface GiftPlace {
  SPositionCode: string | null
  fBatchNo: string | null
}
