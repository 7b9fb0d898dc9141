import { field } from '@/kit/card/field'
import type { LabelledProduct } from '@/kit/scan/lookup'
import { joined } from '@/kit/values'

/** A product with what only its label tells. */
export interface ScannedProduct extends LabelledProduct {
  colour?: string
  /** Which package of how many, such as 1-3. */
  packages?: string
}

export const productFields = [
  field<ScannedProduct>('产品代号', ({ ffgcode, packages }) => joined`${ffgcode}（${packages}）`, {
    wide: true,
  }),
  field<ScannedProduct>('品牌', 'fBrandCode', { wide: true }),
  field<ScannedProduct>('颜色', ({ colour = '' }) => colour, { wide: true }),
  field<ScannedProduct>('规格', 'ffgDesc', { wide: true }),
  field<ScannedProduct>('定制内容', ({ ffgcust }) => ffgcust || undefined, { wide: true }),
]
