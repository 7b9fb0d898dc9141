import { type Field, field } from '../card/field'
import type { PackageLook } from './definition'
import { packageMark, saidBy } from './label'
import { quantityOf, type ScannedRow } from './scans'

/** The name of the colour, or the code on the label as long as nobody knows the name. */
export const colourOf = ({ hqj_fClrName_B, B }: ScannedRow) => hqj_fClrName_B || saidBy(B)

/** What all packages of a product share. */
export const productFields: Field<ScannedRow>[] = [
  field('品牌', 'fBrandCode'),
  field('颜色', colourOf),
  field('规格', 'ffgDesc'),
  field('定制内容', ({ ffgCust, ffgcust }) => ffgCust || ffgcust, { wide: true }),
]

const numberIn = (row: ScannedRow) => {
  const mark = packageMark(row)
  return mark && `（${mark}）`
}

/** The product's code, with which of its packages this is. */
export const codeField = ({ code = '产品代号' }: PackageLook) =>
  field<ScannedRow>(code, (row) => `${row.ffgcode ?? row.A}${numberIn(row)}`)

/** What tells one package from the others. */
export const packageFields = ({ numbered, edited }: PackageLook): Field<ScannedRow>[] => [
  ...(numbered ? [field<ScannedRow>('流水号', ({ D }) => saidBy(D))] : []),
  ...(edited ? [field<ScannedRow>('数量', quantityOf)] : []),
  field('仓位', 'SPositionName'),
  ...(edited ? [field<ScannedRow>('备注', 'fRemark', { wide: true })] : []),
]

export const packageNumber = field<ScannedRow>('', (row) => numberIn(row) || saidBy(row.A), { look: 'strong' })
