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

export const findColour = ({ B }: PackageLabel) => tenant.get<{ list: Colour[] }>('/query/GetfColor', { fclrCode: B })

export const findProduct = (label: PackageLabel) =>
  tenant.get<{ detail: LabelledProduct[] }>('/StoCheck/GetCustProductDetailbyStore', {
    storecode: '',
    strSPositionCode: '',
    strfBatchNO: label.C,
    ...customOrderOf(label),
    strffg: label.A,
  })
