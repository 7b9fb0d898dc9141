import { h } from 'vue'
import ProductSheet from '@/business/products/ProductSheet.vue'
import { productPicture } from '@/business/products/picture'
import type { Stock, StockedProduct } from '@/business/stock/records'
import StockSheets from '@/business/stock/StockSheets.vue'
import { pickOption } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import type { Loaded } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { type Lookup, optionsFor } from '@/kit/lookup/lookup'
import { checkPrinter, printLabels } from '@/kit/print/printing'
import { rowsIn } from '@/kit/values'
import Printer from '~icons/ph/printer'
import Code from '~icons/ph/qr-code'
import { type LyingPackage, stockLabel } from './stockLabel'

type Doc = Loaded<StockedProduct, Stock>

/** Whose packages get labels: the warehouse of the first row, until another one is chosen. */
const chosenFor = new WeakMap<Doc, string>()
const warehouseOf = (doc: Doc) => {
  const { list, custlist } = doc.reply
  return chosenFor.get(doc) ?? (list?.[0] ?? custlist?.[0])?.storeCode
}

async function chooseWarehouse(doc: Doc, here: AppWindow) {
  const warehouses = await optionsFor(here, {
    request: { path: '/query/GetStoreListbyffgCode', method: 'GET', fields: { ffgcode: doc.number } },
    value: 'ComCode',
    text: 'ComName',
  } satisfies Lookup<{ ComCode: string; ComName: string }>)
  const chosen =
    warehouses && (await pickOption(here, warehouses, { value: warehouseOf(doc), title: '打印哪个仓库的标签' }))
  if (chosen) chosenFor.set(doc, chosen.value)
}

const print: Action<Doc> = [
  { stop: (doc) => !warehouseOf(doc) && '请先选择库存仓库', frees: true },
  { guard: 'untilReply' },
  { does: async (_, here) => (await checkPrinter(here)) === 'ready' },
  {
    ask: (doc) => ({
      path: '/Query/GetBarCodeString',
      fields: { strStoreCode: warehouseOf(doc), strffgcode: doc.master.ffgCode },
    }),
    lost: '网络异常！异常代码 DescSum',
  },
  { does: (_, here, labels) => printLabels(here, rowsIn<LyingPackage>(labels).map(stockLabel)) },
]

const fields = [
  field<StockedProduct>('', 'ffgCode', { look: 'strong', wide: true }),
  field<StockedProduct>('品牌', 'fBrandCode', { wide: true }),
  field<StockedProduct>('规格', 'FfgDesc', { wide: true }),
  field<StockedProduct>('单位', 'FUnit', { wide: true }),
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
  titleButtons: [{ text: '仓库', does: [{ guard: 1000 }, { does: chooseWarehouse }] }],
  buttons: [
    { text: '选择打印机', icon: Printer, does: [{ guard: 1000 }, { open: () => ['PrintCode_detail'] }] },
    { text: '打印二维码', icon: Code, does: print },
  ],
  leaving: () => undefined,
})
