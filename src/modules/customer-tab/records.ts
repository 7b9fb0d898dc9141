/** How many sales opportunities there are of each grade. */
export interface GradeCounts {
  CustGradeACount?: number | null
  CustGradeBCount?: number | null
  CustGradeCCount?: number | null
}

interface OfStore {
  ComName: string | null
}
/** A store's figures, or those of somebody who works there. */
export type StoreRow<Figures> = Figures & OfStore & { StaffName?: string | null }

/** What became of a period's opportunities. Rates are fractions. */
export interface DealLossFigures {
  CstFAllQty?: number | null
  CstFQty?: number | null
  CstFDealQty?: number | null
  CstDealBL?: number | null
  CstFLossQty?: number | null
  CstLossBL?: number | null
}
/** The same beside the rates of the period before. */
export interface DealLossRow extends DealLossFigures, OfStore {
  staffName?: string | null
  CstDealBLPre?: number | null
  CstLossBLPre?: number | null
}

/** Receptions by how long they took. */
export interface ReceptionTimeCounts {
  CstfJDThirtyUp?: number | null
  CstfJDTenAlsoThirty?: number | null
  CstfJDTenDown?: number | null
}

/** Follow-ups by their means. */
export interface FollowChannelCounts {
  DHFollowCount?: number | null
  DXFollowCount?: number | null
  WXFollowCount?: number | null
  QTFollowCount?: number | null
}

/** How many opportunities came from a source. */
export interface SourceTotal {
  custfrom: string
  CustCount: number
}
/** The same of the eight sources that all tenants had once. */
export type FixedSources = Partial<
  Record<`CustFrom${'ZRJD' | 'ZDLJ' | 'DHYX' | 'XQSL' | 'YYTJ' | 'ZJS' | 'SJS' | 'QDTK'}`, number | null>
>
/** `CustFrom0` to `CustFrom49` count the tenant's sources in their order. */
export type SourceRow = StoreRow<Partial<Record<`CustFrom${number}`, number | string | null>>>

export interface Anniversaries {
  DayType: string
  Today: number
  Tomorrow: number
  Thismonth: number
}
