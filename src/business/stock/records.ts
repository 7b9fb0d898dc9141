/** A product as the rows about its stock tell of it. */
export interface StockedProduct {
  ffgCode: string
  ffgName: string
  /** Measures. */
  FfgDesc: string
  fBrandCode: string
  FUnit: string
  /** The name of its picture. */
  fPic: string | null
}

interface Lying extends StockedProduct {
  storeCode: string
  storeName: string
  fClrName: string
  SPositionName: string
  fBatchNo: string
}

/** What a warehouse has of a product. */
export interface StockRow extends Lying {
  fQty: number
  /** Held for customers. */
  fLockQty: number
}

/** What a warehouse has of a product that was made to order. */
export interface CustomStockRow extends Lying {
  fCustQty: number
  /** The customer's order and its line. */
  SO: string
  fid: number
  ffgcust2: string
}

/** What `/Query/GetInStockDetailByffgCode` answers. */
export interface Stock {
  list: StockRow[] | null
  custlist: CustomStockRow[] | null
}
