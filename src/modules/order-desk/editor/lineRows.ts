import { warehouses } from '@/business/lookup/organisation'
import { field } from '@/kit/card/field'
import { chooseForField } from '@/kit/form/chooseRows'
import type { FieldChooser } from '@/kit/form/chooser'
import type { Row } from '@/kit/form/definition'
import type { Lookup } from '@/kit/lookup/lookup'
import type { EditedLine, Mode } from './line'

interface Colour {
  fClrCode: string
  fClrName: string
}

const refused = '获取产品颜色数据失败，请稍后再试。'
const coloursOf = (ffgcode: string) =>
  ({ path: '/query/GetColorList', method: 'GET', fields: { ffgcode, ifall: '1' } }) as const

const colours = (code: string): Lookup<Colour> => ({
  request: coloursOf(code),
  value: 'fClrCode',
  text: 'fClrName',
  refused,
})
const searchedColours = (code: string): FieldChooser<Colour, EditedLine> => ({
  request: () => coloursOf(code),
  searchHint: '请输入颜色名称搜索',
  searches: ['fClrName'],
  card: [field('颜色名称', 'fClrName'), field('颜色编号', 'fClrCode')],
  refused,
  guard: 0,
  fills: ({ fClrCode, fClrName }) => ({ colour: fClrName, colourCode: fClrCode }),
})

/** What is filled in below the prices of a line. */
export function lineRows(mode: Mode, code: string, mayRecolour: boolean): Row<EditedLine>[] {
  const colour: Row<EditedLine> = {
    as: 'option',
    label: '颜色',
    key: 'colour',
    code: 'colourCode',
    from: colours(code),
    fixed: () => !mayRecolour,
    button: mayRecolour
      ? { text: '搜索颜色', does: (line, here) => chooseForField(here, searchedColours(code), line) }
      : undefined,
  }
  const stock: Row<EditedLine> =
    mode === 5
      ? { as: 'text', label: '批次号', key: 'batch', hint: '请输入批次号' }
      : {
          as: 'option',
          label: '仓库',
          key: 'warehouse',
          code: 'warehouseCode',
          hint: '请选择仓库',
          from: { ...warehouses, refused: '获取仓库数据失败，请稍后再试。' },
        }
  return [
    stock,
    colour,
    { as: 'text', label: '定制', key: 'madeTo', hint: '请输入定制内容', when: ({ made }) => made },
    { as: 'area', label: '备注', key: 'remark' },
  ]
}
