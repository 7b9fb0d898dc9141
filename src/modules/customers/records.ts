/** What every list of customers tells of somebody. */
export interface CustomerRow {
  /** The code of the customer, and that of the sales opportunity that they are or began as. */
  CustCode: string
  fPreCode: string
  CustName: string
  CustMob: string | null
  /** Their WeChat id, or another phone number. */
  CustTel: string | null
  CustAddress: string | null
  HeadPortrait: string | null
  StaffName: string | null
  ComName: string
}

/** What an order or an advance needs besides. */
export interface Buyer extends CustomerRow {
  comCode: string
  CDesc: string | null
}

/** How far somebody is who may buy. */
export interface Prospect {
  CustGrade: string
  CustFrom: string
  /** When somebody last followed them up. */
  STime: string | null
  /** How often they were received, and followed up. */
  fPreListCS: number
  fFollowCS: number
}

export interface Opportunity extends Buyer, Prospect {
  /** 未点评 or 已点评: whether a manager has said something about it, who, when, and what. */
  fJdDPState: string | null
  fDPUserName: string | null
  fDPDate: string | null
  fDPDateDiff: number | null
  fJdProcessDP: string | null
}

export interface OldCustomer extends Buyer {
  points: number | null
  /** What they have spent altogether, and when last. */
  sumDisAmount: number | null
  PYTime: string | null
  /** What kind of customer they are, in words. */
  CustType: string | null
}

/** A sales opportunity that was won, lost, or is still open. */
export type Outcome = CustomerRow & Pick<Prospect, 'STime'>

/** A sales opportunity that nobody works on. */
export type PoolCustomer = CustomerRow & Prospect
