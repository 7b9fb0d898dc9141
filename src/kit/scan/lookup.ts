import { tenant } from '@/server/request'
import { customOrderOf, type PackageLabel } from './label'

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

export const findColour = ({ B }: PackageLabel, unwanted?: AbortSignal) =>
  tenant.get<{ list: Colour[] | null }>('/query/GetfColor', { fclrCode: B }, { unwanted })

export const findProduct = (label: PackageLabel, unwanted?: AbortSignal) =>
  tenant.get<{ detail: LabelledProduct[] | null }>(
    '/StoCheck/GetCustProductDetailbyStore',
    { storecode: '', strSPositionCode: '', strfBatchNO: label.C, ...customOrderOf(label), strffg: label.A },
    { unwanted },
  )
