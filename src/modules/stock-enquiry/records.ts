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

/** A product in one colour, as the earlier enquiry lists it. */
export interface ColourStock {
  Ffgcode: string
  FfgName: string
  FClrName: string
  /** Its brand. */
  ComName2: string
  FfgDesc: string
  /** In the main warehouses, and in those of the stores. */
  FComQty: number
  FBranchQty: number
  /** On locked orders and still here: from stock, and made to order. */
  FOrderQty: number
  FCustQty: number
  /** Held in the main warehouses, and in those of the stores. */
  FZKLockQty: number
  FDKLockQty: number
  /** Awaited from the factory: for the stock, and made to order. */
  FPchsQty: number
  FCustPchsQty: number
  FUnit: string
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

/** A product in one colour: what was ordered, what is there, and what is on its way. */
export interface ProductFlow {
  ffgCode: string
  ffgName: string
  /** Its brand. */
  ComName2: string
  fClrCode: string
  fClrName: string | null
  ffgdesc: string
  fRmTypeName: string
  fUnit: string
  /** Listed at, and bought at. */
  fStdUp: number
  fPchsUp: number
  /** Between two warehouses. */
  fMoveQty: number
  /** On orders that are still open; on locked ones, from stock or made to order. */
  fUnOrderQty: number
  fOrderQty: number
  fCustQty: number
  /** In the stores' warehouses, in the main ones, in all; and made to order. */
  fBranchQty: number
  fComQty: number
  fStoQty: number
  fCustStoQty: number
  /** Held in the stores' warehouses, in the main ones, and in all. */
  fDKLockQty: number
  fZKLockQty: number
  fStoLockQty: number
  /** On documents that are about to take goods away, or to bring some. */
  fUnAppQty: number
  fUnInQty: number
  /** Ordered from the factory: not locked yet, from its stock, or made to order. */
  fUnPchsQty: number
  fPchsQty: number
  fCustPchsQty: number
  /** Ordered by customers and not there. */
  fRestQty: number
  fCustRestQty: number
}

/** A line of a customer's order. */
export interface OrderedGoods {
  ffgCode: string
  SO: string
  SCSO: string
  ComName: string
  StaffName: string
  CustName: string | null
  CTime: string
  fStoreCode: string
  stime: string
  fClrName: string
  ffgdesc: string
  forderQty: number
  fCustQty: number
  fSendQty: number
  funSendQty: number
  fSOlockqty: number
  ffgCust: string | null
  ifApprove: boolean
  fAllPayed: boolean
  /** What came of it at the factory, told of locked orders only. */
  fpchsQty?: number
  fsndInQty?: number
  fBatchNoPchs?: string
  SPositionCode?: string
  fBatchNo?: string
}

/** Goods that lie together. */
export interface LyingGoods {
  ffgCode: string
  comname: string
  storeName: string
  storeType: string
  fClrName: string | null
  fQty: number
  /** Damaged. */
  fNgQty: number
  /** Made to order, whatever the name says; the two that follow are held, and about to leave. */
  fSendQty: number
  fCustQty: number
  fLockQty: number
  fcanQty: number
  SPositionCode: string
  fBatchNo: string
}

/** Goods that are held for a customer. */
export interface HeldGoods {
  /** Taken over from the product: the server leaves it out. */
  ffgCode?: string
  So: string
  OrdComName: string
  stime: string
  StaffName: string
  custName: string
  custmob: string
  fOrdQty: number
  fCancelQty: number
  fSendQty: number
  funSendQty: number
  fQty: number
  fDate: string
  fUsrName: string
  StoreName: string
  storeType: string
  SPositionCode: string
  fstoQty: number
  fBatchNo: string
  ffgCust: string | null
}

/** Goods on a document that isn't locked yet. */
export interface PendingGoods {
  ffgCode: string
  billNo: string
  so: string | null
  billType: string
  stime: string
  custName: string
  StaffName: string
  CustMob: string
  TSTime: string
  storeName: string
  YM: string
  fClrCode: string
  fSendQty: number
  SPositionCode: string
  fBatchNo: string
}

/** Goods that are ordered from a factory. */
export interface PurchasedGoods {
  ffgCode: string
  So: string
  CSSO: string
  comName2: string
  fClrName: string
  /** The customer's order that they are for. */
  CSo: string
  CustName: string
  /** Promised to the customer, asked of the factory, and answered by it. */
  stime: string
  MXSTime: string
  MxRetDate: string
  fQty: number
  fSendQty: number
  funSendQty: number
  ffgCust: string | null
  fRemark: string
  ifApprove: boolean
}

/** Goods that came or went. */
export interface Movement {
  stkinno: string
  /** The number that the other side gave it. */
  scsendNo: string
  approvedate: string
  stime: string
  custname: string | null
  custcode: string | null
  fsendqty: number
  foutqty: number
  fclrname: string
  /** The accounting month. */
  ym: string
  reascode: string
}
