/** What there is of a product, all colours and warehouses taken together. */
export interface ProductStock {
  Ffgcode: string
  FfgName: string
  FBrandCode: string
  /** Measures. */
  FfgDesc: string
  /** Material. */
  fRmTypeName: string
  /** In the main warehouses, and in those of the stores. */
  FComQty: number
  FBranchQty: number
  /** Held for customers, and made to order for them. */
  flockQtyAll: number
  FCustStoQty: number
  /** Can still be held. */
  fcanQty: number
  FUnit: string
  /** The name of its picture. */
  fPic: string | null
}

/** Goods that were made for a customer and lie in a warehouse. */
export interface CustomStock {
  Rowid: number
  Ffgcode: string
  FfgName: string
  /** Whether it can be ordered as usual. */
  fneedtype: string | null
  ffgStatus: string | null
  storeName: string
  fqty: number
  FClrName: string | null
  FfgDesc: string
  frmTypename: string
  /** The customer's order and its line. */
  SO: string
  fid: number
  CustName: string | null
  /** When it is to be delivered. */
  stime: string | null
  fBrandName: string
  fBatchNo: string | null
  SPositionName: string | null
  /** What is made otherwise than in the catalogue. */
  ffgcust: string
  fPic: string | null
}
