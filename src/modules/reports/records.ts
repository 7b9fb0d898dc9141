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
