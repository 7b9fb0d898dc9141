import { productPicture } from '@/business/products/picture'
import { type Field, field } from '@/kit/card/field'
import { type MasterDetail, section } from '@/kit/detail/definition'
import { isOff, joined } from '@/kit/values'
import type { OtherLine } from './records'

const tellsCosts = ({ bshowCostUp, fCostUP }: OtherLine) => fCostUP !== undefined && !isOff(bshowCostUp)
const costs = [
  field<OtherLine>('成本价', 'fCostUP', { when: tellsCosts }),
  field<OtherLine>('成本金额', 'fCostAmount', { when: tellsCosts }),
]

/** The goods of documents that neither buy nor sell them. Loans tell nobody what they cost. */
const goods = (ofCosts: Field<OtherLine>[]) =>
  section(
    ({ item }: MasterDetail<unknown, OtherLine>) => item,
    [
      field('', 'ffgName'),
      field('客户订单', ({ SO, fid }) => joined`${SO || '(无)'}（${fid}）`, { wide: true }),
      field('订单手工号', ({ SCSo }) => SCSo),
      field('客户名称', 'custName', { empty: '(无)' }),
      field('仓位', 'SPositionCode'),
      field('批次', 'fBatchNo'),
      field('行号', ({ fineno }) => fineno),
      ...ofCosts,
      field('定制', 'ffgCust', { wide: true }),
      field('备注', 'fremark', { wide: true }),
      field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => !isOff(bshowdescNote) }),
    ],
    {
      picture: ({ fpic }) => productPicture(fpic),
      beside: [
        field('产品编号', 'ffgcode'),
        field('颜色', 'fClrName', { empty: '(无)' }),
        field('规格', 'ffgdesc'),
        field('品牌', 'fBrandCode'),
      ],
      quantities: [
        field('良品数', 'fsendQty'),
        field('不良数', 'fsendNgQty', { look: 'red' }),
        field('归还数', ({ fRetQty }) => fRetQty),
        field('包件数', 'ffgpackpcs'),
      ],
    },
  )
export const otherGoods = goods(costs)
export const lentLines = goods([])
