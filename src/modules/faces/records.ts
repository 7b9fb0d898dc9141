/** What somebody is to the business: a new customer, one who has bought, or staff. */
export type FaceKind = 'NEW' | 'OLD' | 'JOB'

/** Somebody whom a store's camera has recognised, on one visit. */
export interface FaceVisit {
  /** This capture, and the face that it shows. */
  fid: number | string
  UserID: string
  /** The face that this one came with, where somebody has said so. */
  MasterID: string | null
  isMarked: number | string | boolean | null
  Marked: FaceKind | null
  /** 0 for somebody who has never ordered. */
  isOrder: number | string | boolean | null
  TodayCount: number | null
  /** The face, and the whole picture that it was cut out of. */
  CFace: string | null
  CImage: string | null
  /** When and where, and the same of the visit before; times are Unix seconds. */
  CTime: number | string
  CDesc: string | null
  PreCTime: number | string | null
  PreCDesc: string | null
  AddTime: string | null
  BranchCode: string | null
  BranchName: string | null
  /** Who has said who it is. */
  JobNum: string | null
  StaffName: string | null
  CustName: string | null
  CustMob: string | null
  CustTel: string | null
  CustGrade: string | null
  fPreCode: string | null
  CustCode: string | null
  comCode: string | null
  FXQ: string | null
  /** Their numbers as they may be shown. */
  CustMob1?: string
  CustTel1?: string
  /** False for somebody who was lost: nothing is sold to them from here. */
  hqj_L?: boolean
  /** Handed on by the face's own page. */
  allchecked?: boolean
}

/** The salesperson's own customers tell when they were last followed up. */
export interface OwnFace extends FaceVisit {
  Stime: string | null
}

/** What somebody has said of a face. */
export interface Marking {
  fid: number | string
  UserID: string
  UserType: FaceKind | null
  CreateUser: string | null
  CreateDate: string | null
  JobNum: string | null
  StaffName: string | null
  HeadPortrait: string | null
  Comname: string | null
  Comcode: string | null
  CustMob: string | null
  CustName: string | null
  CustDesc: string | null
  CustTel: string | null
  PreDate: string | null
  FPreCode: string | null
  CustCode: string | null
  CustRelation: string | null
  FHouseStatus: string | null
  FHouseStyle: string | null
  FF: number | string | null
  FT: number | string | null
  FM2: number | string | null
  FXQ: string | null
  FImportant1: string | null
  FImportant2: string | null
  FRemark: string | null
  CustGrade: string | null
  CustFrom: string | null
  FJDTime: number | string | null
}

/** One of those that were said, newest first. */
export interface StoredMarking extends Marking {
  RecID: number | string
  CFace: string | null
  CImage: string | null
  /** The number as it may be shown. */
  CustMob1?: string
}

/** A face that the server finds similar to another one. */
export interface SimilarFace {
  fid: number | string
  UserID: string
  /** In percent. */
  Position: number | string | null
  CFace: string | null
  CImage: string | null
  CustName?: string | null
  Comname?: string | null
  StaffName?: string | null
  CustFrom?: string | null
  PreDate?: string | null
}

/** One of a face's visits to the stores. */
export interface StoreVisit {
  fid: number | string
  UserID: string
  CFace: string | null
  CImage: string | null
  comName: string | null
  CTime: number | string
}

/** A face that was seen in a store on a day; `UserID2` isn't null where it belongs to the chosen one already. */
export interface SeenFace {
  UserID: string
  CFace: string | null
  UserID2: string | null
}

export interface Listed<R> {
  list: R[] | null
  total?: number
}
