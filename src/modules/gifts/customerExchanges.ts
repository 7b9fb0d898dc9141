import { h } from 'vue'
import { productPicture } from '@/business/products/picture'
import { field } from '@/kit/card/field'
import { type Loaded, section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import Sheet from '@/kit/look/Sheet.vue'
import { joined } from '@/kit/values'
import CustomerPoints from './CustomerPoints.vue'
import type { CustomerExchanges, ExchangedGift, PointsCustomer } from './records'

export default documentDetail<PointsCustomer, CustomerExchanges>({
  title: '积分兑换记录详情',
  number: 'strcustcode',
  load: (strcustcode) => ({
    path: '/CustPointsChange/getCustPointsChangeItemBycustCode',
    fields: { strcustcode },
  }),
  master: ({ custinfo }) => custinfo?.[0],
  none: '没有找到该客户',
  lead: ({ doc }: { doc: Loaded<PointsCustomer> }) =>
    h(Sheet, { heading: '客户资料' }, () => h(CustomerPoints, { customer: doc.master })),
  fields: [],
  sections: [
    section(
      ({ PointsChangeinfo }: CustomerExchanges) => PointsChangeinfo,
      [
        field<ExchangedGift>('产品', 'ffgName'),
        field('兑换出库单', 'hStkOutNo', { wide: true }),
        field('兑换人', 'StaffName'),
        field('分店', 'ComName'),
        field('仓库', 'storeName'),
        field('仓位', 'SPositionCode'),
        field('批次号', 'fBatchNo'),
        field('建立人', 'CreateUser'),
        field('建立日期', 'CreateDate', { date: true }),
        field('兑换原因', 'hReason', { wide: true }),
        field('备注', 'hRemark', { wide: true }),
      ],
      {
        picture: ({ fpic }) => productPicture(fpic),
        beside: [
          field('代号', ({ ffgCode, hNO }) => joined`${ffgCode}（${hNO}）`),
          field('颜色', 'fClrName'),
          field('规格', 'ffgdesc'),
        ],
        quantities: [
          field('所需积分', 'hPoints'),
          field('数量', 'fQty'),
          field('兑换积分', 'hTotalPoints', { look: 'red' }),
        ],
      },
    ),
  ],
  leaving: () => undefined,
})
