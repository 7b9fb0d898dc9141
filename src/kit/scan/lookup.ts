import { tenant } from '@/server/request'
import { customOrderOf, type PackageLabel, saidBy } from './label'

export interface Colour {
  fClrCode: string
  fClrName: string
}

/** A product as a label leads to it. */
export interface LabelledProduct {
  ffgcode: string
  ffgName: string
  /** Measures. */
  ffgDesc: string
  fBrandCode: string
  /** What was made to order about it. */
  ffgcust: string | null
  /** The name of its picture. */
  fPic: string
}

/** Where a product is looked up. */
export interface LookupPlace {
  storecode: string
  /** The name of the storage position, and not its code. */
  strSPositionCode: string
}
const anywhere: LookupPlace = { storecode: '', strSPositionCode: '' }

export const findColour = ({ B }: PackageLabel, unwanted?: AbortSignal) =>
  tenant.get<{ list: Colour[] | null }>('/query/GetfColor', { fclrCode: B }, { unwanted })

export const findProduct = (label: PackageLabel, unwanted?: AbortSignal, place = anywhere) =>
  tenant.get<{ detail: LabelledProduct[] | null }>(
    '/StoCheck/GetCustProductDetailbyStore',
    { ...place, strfBatchNO: saidBy(label.C), ...customOrderOf(label), strffg: label.A },
    { unwanted },
  )
