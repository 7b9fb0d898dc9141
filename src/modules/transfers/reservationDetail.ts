import { field } from '@/kit/card/field'
import { section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { isTrue } from '@/kit/values'
import { type HeldReply, type HeldStock, heldRequest, holderFields } from './reservations'
import type { StockPlace } from './windows'

export default documentDetail<HeldStock, HeldReply>({
  title: '库存按客户留货',
  number: 'ffgCode',
  load: (_, extras) => heldRequest(extras as unknown as StockPlace),
  lead: field('产品', 'ffgName'),
  sums: [field('库存总数', 'fqty'), field('已留总数', 'flockqty'), field('可留总数', 'fcanlockqty', { look: 'red' })],
  fields: [
    field('仓库', 'Storename'),
    field('仓库代号', 'Storecode'),
    field('产品代号', 'ffgcode'),
    field('颜色名称', 'fClrName'),
    field('颜色代号', 'fClrCode'),
    field('单位', 'funit'),
    field('仓位', 'SPositionCode'),
    field('批次', 'fBatchNo'),
    field('已出未锁总数', 'fBillLockQty'),
    field('产品说明', 'fdescNote', { wide: true, when: ({ bshowdescNote }) => isTrue(bshowdescNote) }),
  ],
  sections: [
    section(({ Item }: HeldReply) => Item, holderFields, {
      quantities: [field('留货数', 'fLockQty', { look: 'red' })],
      none: '没有更多数据了',
    }),
  ],
  main: {
    text: '库存留货',
    does: [
      { guard: 1000 },
      { open: ({ extras }) => ['LnventoryRetention_details/lines', extras as unknown as StockPlace] },
    ],
  },
})
