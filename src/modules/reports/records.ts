/** An amount as servers send it: a number, one written as text, or nothing. */
export type Amount = number | string | null

/** What a store has sold, one of its people, or somebody in one order. Amounts are in ten thousand. */
export interface Sales {
  /** The store; of a person what their orders are asked for with. */
  StrComName: string | null
  staffName?: string | null
  BillCount: Amount
  FDisAmount: Amount
  FPayedAmount: Amount
  /** What an order comes to on average. */
  FAVGAmount: Amount
}

/** What a store or one of its people has received, in ten thousand. */
export interface Payments {
  /** The store; of a person what their receipts are asked for with. */
  StrComCode: string | null
  StrComName: string | null
  staffName?: string | null
  BillCount: Amount
  fpayAmount: Amount
  fReturnPayAmount: Amount
  fpayALLAmount: Amount
}

/** A single receipt, in yuan. */
export interface Payment {
  StrComName: string | null
  staffName: string | null
  ptime: string | null
  PayCode: string | null
  fpayAmount: Amount
}

/** What a store is to sell, and how much of that is reached, in percent. */
export interface StoreTarget {
  ComCode: string | null
  ComName: string | null
  fbranchrankingNum: Amount
  fbranchmonthplan: Amount
  fbranchmonthbili: Amount
  fbranchyearplan: Amount
  fbranchYearBili: Amount
}

/** The same for one of its people. */
export interface StaffTarget {
  staffName: string | null
  fsalerankingNum: Amount
  fsalemonthplan: Amount
  fsalemonthbili: Amount
  fsaleYearPlan: Amount
  fsaleYearBili: Amount
}

/** Sales of a store over some days, as they are summed up for the office. */
export interface StoreSales {
  branchcode: string
  branchname: string
  realamount: Amount
  disAmountUnLock: Amount
  disAmountLock: Amount
  payedamount: Amount
  fOrdercostamount: Amount
  fMaoliRun: Amount
  fMaolilv: Amount
  balance: Amount
  sendamount: Amount
  freturnamount: Amount
  totalAmount: Amount
  disAmountfd: Amount
  disAmount: Amount
  sendamountfd: Amount
  fsendCostAmountfd: Amount
  freturnamountfd: Amount
  freturnCostAmountfd: Amount
  fOrderCostAmountfd: Amount
}

/** An earlier page knows one of them by another name. */
export type EarlierStoreSales = Omit<StoreSales, 'freturnCostAmountfd'> & { freturCostAmountfd: Amount }

/** Those of a brand. */
export interface BrandSales {
  comname: string
  fstdamount: Amount
  fdisAmount: Amount
  fgdiscount: Amount
  fcostAmount: Amount
  fmaolirun: Amount
  fmaolilv: Amount
}

/** Those of somebody who sells. */
export interface PersonalSales extends Omit<BrandSales, 'comname'> {
  jobnum: string
  staffname: string
  frealamount: Amount
}

/** What all details of such sales tell. */
interface Earned {
  fgDiscount: Amount
  fPchsAmount: Amount
  fMaoliRun: Amount
  fMaolilv: Amount
}
export interface BrandInStore extends Earned {
  comName: string
  fStdAmount: Amount
  fOrderAmount: Amount
}
export interface PersonInStore extends Earned {
  staffname: string
  fStdAmount: Amount
  realamount: Amount
  fPayedAmount: Amount
}
export interface StoreInBrand extends Earned {
  branchname: string
  fstdamount: Amount
  forderamount: Amount
  realamount: Amount
  fPayedAmount: Amount
}
export interface PersonInBrand extends Earned {
  staffname: string
  fstdamount: Amount
  fdisAmount: Amount
  realamount: Amount
}
export interface StoreOfPerson extends Earned {
  comname: string
  fstdamount: Amount
  realamount: Amount
  fpayedamount: Amount
}
export interface BrandOfPerson extends Earned {
  comname: string
  comcode: string
  fstdamount: Amount
  forderamount: Amount
}

export interface RankedCustomer {
  CustName: string | null
  fqty: Amount
  fAmount: Amount
  staffName: string | null
}

/** A product, or what several were put together as. */
export interface RankedProduct {
  FfgName: string | null
  Ffgcode: string | null
  FBrandCode: string | null
  fqty: Amount
  fAmount: Amount
  ffgRate: Amount
}

/** Amounts of somebody's orders in a store, over some days. */
interface PerformanceFigures {
  TotalAmount: Amount
  SetAmount: Amount
  OOtherFei: Amount
  fTaxation: Amount
  fCommission: Amount
  OYunFei: Amount
  DisAmount: Amount
  OrderAmount: Amount
  discount: Amount
  OrderGDAmount: Amount
  TotalOrderGDAmount: Amount
  ReturnAmount: Amount
  SendTotalAmount: Amount
  SendAmount: Amount
  OtherFei: Amount
  YunFei: Amount
  PayedAmount: Amount
  RestAmount: Amount
  SendCostAmount: Amount
  ReturnCostAmount: Amount
  CostAmount: Amount
}

export interface Performance extends PerformanceFigures {
  ComName: string | null
  jobNum: string | null
  OrderGDNowAmount: Amount
  OrderGDOtherAmount: Amount
  TotalOrderFutureGDAmount: Amount
}

/** An order with one of its receipts. */
export interface PerformanceReceipt extends PerformanceFigures {
  ComName: string | null
  jobNum: string | null
  OldComName: string | null
  SOGDDiscount: Amount
  SO: string | null
  SCSo: string | null
  CustName: string | null
  CTime: string | null
  ApproveDate: string | null
  SODiscount: Amount
  OldJobNum: string | null
  BillNo: string | null
  PTime: string | null
  fBrandCode: string | null
}

/** Somebody in a ranking; a seller or a store. Amounts are in ten thousand. */
export interface Ranked {
  StaffName?: string | null
  comName?: string | null
  /** The address of a picture. */
  HeadPortrait: string | null
  TotalAmountSum: Amount
  /** The same picture itself; for posters alone. */
  HeadPortraitBase64?: string | null
}

/** A ranking by its places. */
export interface LeaderboardReply<R = Ranked> {
  list1: R[] | null
  list2: R[] | null
  list3: R[] | null
  list4: { TotalAmountAllSum: Amount; faverageValue: Amount }[] | null
  /** From the fourth place on. */
  Item: R[] | null
}

/** What a poster shows beside it: three crowns and what stands behind them, as pictures. */
export interface PosterReply<R = Ranked> extends LeaderboardReply<R> {
  strImageOne: string | null
  strImageTwo: string | null
  strImagethree: string | null
  strImagebackground: string | null
}

/** What cameras have counted: a value, the one before and the change between them, or visitors, deals and losses. */
export interface VisitorCount {
  RowName: string | null
  CountQty: Amount
  PreCountQty: Amount
  CountHB: Amount
}

/** A store's visitors by their classes, and those whom nobody has marked. */
export interface ClassedVisitors {
  StrComName: string | null
  AQty: Amount
  BQty: Amount
  CQty: Amount
  DQty: Amount
  EQty: Amount
  ALLQty: Amount
}

/** What somebody has received and sold, summed up from their daily reports. */
export interface WeekOfPerson {
  StaffName: string | null
  fRealQty: Amount
  fRealCustQty: Amount
  fRealAddPre: Amount
  fRealNewCustQty: Amount
  fRealRemainMob: Amount
  fRemainMobRate: Amount
  fRealAddOrder: Amount
  fRealSceneOrder: Amount
  fRealAddPreOrder: Amount
  fRealIntroduceOrder: Amount
  fRealContinueOrder: Amount
  fOrderRate: Amount
}

/** What somebody and their store have sold in a month, and are to sell in it and in its year. */
export interface Goals {
  ThisMonthPerScores: Amount
  ThisMonthPerGoals: Amount
  ThisYearPerGoals: Amount
  ThisMonthStoreScores: Amount
  ThisMonthStoreGoals: Amount
  ThisYearStoreGoals: Amount
}

export interface Score {
  JobNum: string | null
  ThisMonthPerScores: Amount
  ThisMonthPerGoals: Amount
}
