import { field } from '@/kit/card/field'
import { type MasterDetail, section } from '@/kit/detail/definition'
import { pictureNamed } from '@/kit/pictures/slots'
import { isOff, textOf } from '@/kit/values'
import type { OtherLine } from './records'

/** The goods of documents that neither buy nor sell them. */
export const otherGoods = section(
  ({ item }: MasterDetail<unknown, OtherLine>) => item,
  [
    field('', 'ffgName'),
    field('客户订单:', ({ SO, fid }) => `${SO || '(无)'}（${fid}）`, { wide: true }),
    field('订单手工号:', ({ SCSo }) => SCSo),
    field('客户名称:', 'custName', { empty: '(无)' }),
    field('仓位:', 'SPositionCode'),
    field('批次:', 'fBatchNo'),
    field('行号', ({ fineno }) => fineno),
    field('成本价:', ({ bshowCostUp, fCostUP }) => (isOff(bshowCostUp) ? undefined : fCostUP)),
    field('成本金额:', ({ bshowCostUp, fCostAmount }) => (isOff(bshowCostUp) ? undefined : fCostAmount)),
    field('定制:', 'ffgCust', { wide: true }),
    field('备注:', 'fremark', { wide: true }),
    field('产品说明:', ({ bshowdescNote, fdescNote }) => (isOff(bshowdescNote) ? undefined : fdescNote), {
      wide: true,
    }),
  ],
  {
    picture: ({ fpic }) => pictureNamed(textOf(fpic)),
    beside: [
      field('产品编号', 'ffgcode'),
      field('颜色:', 'fClrName', { empty: '(无)' }),
      field('规格:', 'ffgdesc'),
      field('品牌:', 'fBrandCode'),
    ],
    quantities: [
      field('良品数:', 'fsendQty'),
      field('不良数:', 'fsendNgQty', { look: 'red' }),
      field('归还数:', ({ fRetQty }) => fRetQty),
      field('包件数:', 'ffgpackpcs'),
    ],
  },
)
