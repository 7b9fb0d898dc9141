import type { ProductRecord } from '@/business/products/records'

/** All that is written down about a product. `bfPchsUP` is 1 for whoever may know what it is bought at. */
export interface ProductMaster extends ProductRecord {
  fAttribute: string
  /** The factory that makes it. */
  DistCode: string
  /** Style. */
  fKitCode: string
  fKitName: string
  /** A short name to type. */
  fStyleCode: string
  fTypeCode: string
  fTypeName: string
  /** Length, width and height in millimetres. */
  ffgnl: number
  ffgnwd: number
  ffgnh: number
  /** Net and gross weight. */
  ffgnw: number
  ffggw: number
  /** How many days the factory takes, and how many the customer is told. */
  fGCDay: number
  fKhDay: number
  /** The volume of its packages, and how many they are. */
  ffgPackVol: number
  ffgpackpcs: number
  fPackType: string
  /** How it is kept in stock. */
  fNeedType: string
  fJIEGOU: string
  fAccumulate: string
  fStock: string
  FactID: string
  fSkin: string
  fPercentage: number
  fwholePriceUp: number
  fdescNote: string
  Branddesc: string
}

/** A group that products belong to. */
export interface ProductGroup {
  fgroupcode: string
  fgroupname: string
}
