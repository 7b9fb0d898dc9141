/** A share as its list has it. */
export interface ShareRow {
  billNo: string
  /** By this the mini-program knows it. */
  fid: number | string
  /** The addresses of its pictures, joined by "|". */
  fImages: string | null
}

export interface ActivityRow extends ShareRow {
  Activitydesc: string
  /** The customer activity that it belongs to. */
  fsno: string
}
export interface CaseRow extends ShareRow {
  fTitle: string
}
export interface ProductRow extends ShareRow {
  ffgname: string
}

export interface ShareTag {
  shareTagName: string
}

/** What the server answers for one share. */
export interface ShareReply<M> {
  list: M[] | null
  tagItem: ShareTag[] | null
}

/** A customer activity, as far as its share begins with it. */
export interface CustomerActivity {
  billNo: string
  ActivityName: string
  fBuyCount?: number | string | null
  fAmount?: number | string | null
}

/** What the share of a product begins with: the product, or the share that it has. */
export interface SharedProduct {
  ffgcode: string
  ffgName?: string
}

export interface ActivityShare {
  billNo: string
  Activitydesc: string
  fAmount: number | string | null
  /** How often it can be booked. */
  fBuyCount: number | string | null
  fImages: string | null
}

export interface ProductShare {
  billNo: string
  ffgcode: string
  ffgname: string
  fBuyCount: number | string | null
  /** What it costs, and what it cost before. */
  SellingUp: number | string | null
  MarketUp: number | string | null
  fImages: string | null
  /** The pictures that tell more about it. */
  fItemImages: string | null
  fbrandCode: string | null
  fRmTypename: string | null
  ftypeName: string | null
  fclrName: string | null
  ffgdesc: string | null
}

export interface CaseShare {
  billNo: string
  fTitle: string
  fsjsName: string | null
  fViewCount: number | string | null
  fImages: string | null
  /** The project, its address and its rooms. */
  fTitledesc: string | null
  fTitledesc1: string | null
  fTitledesc2: string | null
  fContactPerson: string | null
  fContactMobile: string | null
}

/** A case has eight places for sections: each with a title, pictures and a text. */
export const places = [1, 2, 3, 4, 5, 6, 7, 8] as const
export type Place = (typeof places)[number]
export type CaseSections = Record<`fTitle${Place}` | `fcontent${Place}` | `fImages${Place}`, string | null>

export interface CaseReply extends ShareReply<CaseShare> {
  Item: CaseSections[] | null
}

/** Addresses that travel as one text. */
export const addressesIn = (joined: string | null | undefined) => (joined ?? '').split('|').filter(Boolean)
