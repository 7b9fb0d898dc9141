import { productPicture } from '@/business/products/picture'
import { field } from '@/kit/card/field'
import { section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { joined } from '@/kit/values'
import type { DeliveryNote, DeliveryReply } from '../records'
import DriverNoteHead from './DriverNoteHead.vue'

/** What a driver brings to a customer, with pictures to know the goods by. */
export default documentDetail<DeliveryNote, DeliveryReply>({
  title: '送货单详情',
  number: 'strStkOutNo',
  load: (strStkOutNo) => ({
    path: '/StoOut/GetStoOutItemByStkNo',
    method: 'GET',
    fields: { strStkOutNo },
    timeout: 15_000,
  }),
  master: (reply) => reply?.list?.[0],
  lead: DriverNoteHead,
  fields: [],
  sections: [
    section(
      ({ item }: DeliveryReply) => item,
      [
        field('', 'ffgName'),
        field('定制', 'ffgCust', { wide: true, filled: true }),
        field('备注', 'fremark', { wide: true, filled: true }),
      ],
      {
        picture: ({ fPic }) => productPicture(fPic),
        large: true,
        beside: [
          field('颜色', 'fClrName', { filled: true }),
          field('规格', 'ffgdesc'),
          field('品牌', 'fbrandCode'),
          field('编号', 'ffgcode'),
          field('仓库', 'storeName', { filled: true }),
          field('订单号', ({ SO, fid }) => joined`${SO || '(无)'}（${fid}）`, { wide: true }),
        ],
        quantities: [field('送货', 'fsendQty', { look: 'red' }), field('订单', 'fQty')],
      },
    ),
  ],
})
