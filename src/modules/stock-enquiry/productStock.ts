import { h } from 'vue'
import ProductSheet from '@/business/products/ProductSheet.vue'
import { productPicture } from '@/business/products/picture'
import type { Stock, StockedProduct } from '@/business/stock/records'
import StockSheets from '@/business/stock/StockSheets.vue'
import { field } from '@/kit/card/field'
import type { Loaded } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import Printer from '~icons/ph/printer'
import Code from '~icons/ph/qr-code'

type Doc = Loaded<StockedProduct, Stock>

const fields = [
  field<StockedProduct>('', 'ffgCode', { look: 'strong', wide: true }),
  field<StockedProduct>('品牌：', 'fBrandCode', { wide: true }),
  field<StockedProduct>('规格：', 'FfgDesc', { wide: true }),
  field<StockedProduct>('单位：', 'FUnit', { wide: true }),
]

/** What the warehouses have of one product. */
export default documentDetail<StockedProduct, Stock>({
  title: '库存明细',
  number: 'ffgcode',
  load: (ffgcode, { strstoreCode }) => ({
    path: '/Query/GetInStockDetailByffgCode',
    method: 'GET',
    fields: { ffgcode, strstoreCode },
  }),
  // The rows tell what the product is.
  master: ({ list, custlist }) => list?.[0] ?? custlist?.[0],
  none: '该产品暂无库存',
  lead: ({ doc: { master } }: { doc: Doc }) =>
    h(ProductSheet<StockedProduct>, {
      name: master.ffgName,
      picture: productPicture(master.fPic),
      fields,
      record: master,
    }),
  fields: [],
  sections: [{ component: ({ doc }: { doc: Doc }) => h(StockSheets, { stock: doc.reply }) }],
  buttons: [
    { text: '选择打印机', icon: Printer, does: [{ guard: 1000 }, { open: () => ['PrintCode_detail'] }] },
    { text: '打印二维码', icon: Code, does: [{ stop: () => '该功能尚未开放，敬请期待', frees: true }] },
  ],
  leaving: () => undefined,
})
