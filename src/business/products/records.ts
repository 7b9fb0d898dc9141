/** A product in one colour, as the catalogue lists it. */
export interface ProductRow {
  Ffgcode: string
  FfgName: string
  /** Measures. */
  FfgDesc: string
  FBrandCode: string
  /** Material. */
  fRmTypeName: string
  FClrCode: string
  FClrName: string | null
  FStdUp: number
  /** The name of its picture. */
  fPic: string | null
}

/** The same with all that is known about it. Servers tell more than this, and lines carry it along. */
export interface ProductRecord {
  ffgcode: string
  ffgName: string
  ffgDesc: string
  fClrCode: string
  fclrName: string
  /** Listed at, and bought at, which not everybody may see. */
  fStdUp: number
  fPchsUP: number
  bfPchsUP: number
  fPic: string | null
  fUnit: string
  fBrandCode: string
  /** Series. */
  fGroupCode: string
  fGroupName: string
  fRmTypeCode: string
  fRmTypeName: string
  fRemark: string
}

/** What `/query/GetProductDetail` answers; the first is the one that was asked for. */
export interface ProductReply {
  detail: ProductRecord[] | null
}
