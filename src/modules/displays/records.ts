/** What a store wants to show its visitors, as the list tells of it. */
export interface DisplayRow {
  billNo: string
  ComName: string
  CreateUser: string
  Ctime: string
  /** The day by which the goods are to stand in the store. */
  Stime: string
  Remark: string | null
  ifApprove: boolean
  fAcc: boolean
}

export interface Display extends DisplayRow {
  ComCode: string
  staffName: string
  JobNum: string
  CreateDate: string
  fqtyAll: number
  PCount: number
  /** How its approval stands, in words. */
  fsuperior: string | null
  fpic: string | null
  fImages1: string | null
  fImages2: string | null
  fImages3: string | null
  fImages4: string | null
}

/** Goods to be shown, as the form has them. */
export interface DisplayLine {
  /** Its number, once it is stored. */
  fid?: number
  ffgcode: string
  ffgName: string
  ffgdesc: string | null
  fBrandCode: string | null
  /** Material. */
  frmTypeName: string | null
  fClrCode: string | null
  fClrName: string | null
  /** The name of its picture; its address in the form. */
  fPic: string | null
  fStdUp: number
  fQty: number
  /** Made to measure, and how. */
  fdz: number
  ffgCust?: string | null
  fRemark: string | null
  /** Shown nowhere: these go back as they came. */
  fCustQty?: number
  fGroupCode?: string | null
  fGroupName?: string | null
  fRmTypeCode?: string | null
  fRmTypeName?: string | null
  fUnit?: string | null
  fPchsUP?: number
  fOrigStdUp?: number
  forigPchsUP?: number
  FactID?: number
  fPchStatus?: number
  fPchStatusRemark?: number
  ffgStatus?: number
}

/** The same with what has become of it. */
export interface StoredLine extends DisplayLine {
  fPchsQty: number
  finQty: number
  ffgpackpcs: number
  fdescNote: string | null
  bshowdescNote: number
}

/** What the editor reads of a line; all else goes back as it came. Forms spell some of it in two ways. */
export interface EditableLine {
  ffgName: string
  fBrandCode: string | null
  ffgDesc?: string | null
  ffgdesc?: string | null
  fRmTypeName?: string | null
  frmTypeName?: string | null
  img?: string
  fPic?: string | null
  fQty: number
  fdz: number
  ffgCust?: string | null
  fRemark: string | null
  SPositionCode?: string | null
  SPositionName?: string | null
  fBatchNo?: string | null
  /** The serial number of a package that was scanned. */
  D?: string | number | null
}
