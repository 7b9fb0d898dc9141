/** An inspection of a store, as its list tells it. */
export interface PatrolRow {
  fsNo: string
  /** The day of the patrol. */
  fStime: string | null
  ComName: string | null
  /** What its items come to, which the server works out. */
  fTotalScore: number | string | null
  /** Given by hand. */
  fOverallScore: number | string | null
  /** Who went. */
  fStaffNumName: string | null
  fRemark: string | null
  ifApprove: boolean
  CreateUser: string | null
  CreateDate: string | null
  EUser: string | null
  EditDate: string | null
}

export interface Patrol extends PatrolRow {
  ComCode: string | null
  jobNum: string | null
}

/** What a patrol looks at, with its score. */
export interface CheckItem {
  fcateTypeall: string
  fItemTypeall: string
  fItemTypeNameall: string
  fItemcodeall: string
  fItemnameall: string
  fExplainall: string | null
  fscoreall: number | string | null
  fremarkall: string | null
}

export interface PatrolReply {
  list: Patrol[] | null
  item: CheckItem[] | null
}
