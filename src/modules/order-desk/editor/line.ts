import type { ProductRecord } from '@/business/products/records'
import type { OwnFields } from '@/kit/card/namedFields'
import { isTrue, textOf } from '@/kit/values'
import { photoAddress } from '@/server/session'
import type { CartLine, OwnFieldKinds } from '../records'
import { type Flags, loadedPrices, type Prices } from './prices'

/** Who has opened the editor: the desk, its cart, or a form for orders, their changes, or purchases. */
export type Mode = 1 | 2 | 3 | 4 | 5

/** A line while it is edited. */
export interface EditedLine extends Prices, Flags, OwnFields {
  madeTo: string
  remark: string
  colour: string
  colourCode: string
  warehouse: string
  warehouseCode: string
  batch: string
}

/** A line as a form holds it, in one spelling or another. */
export type AnyLine = Record<string, unknown>

type Name = Exclude<keyof EditedLine, keyof OwnFields> | 'code' | 'name' | 'measures' | 'brand'
const orderNames: Record<Name, string> = {
  code: 'Ffgcode',
  name: 'FfgName',
  measures: 'FfgDesc',
  brand: 'fbrandCode',
  list: 'FStdUp',
  deal: 'FOrderUp',
  rate: 'FgDiscount',
  quantity: 'FQty',
  amount: 'famount',
  made: 'FDZ',
  special: 'FTJ',
  gift: 'FZP',
  madeTo: 'FfgCust',
  remark: 'FRemark',
  colour: 'FClrName',
  colourCode: 'FClrCode',
  warehouse: 'storeName',
  warehouseCode: 'fStoreCode',
  batch: 'fBatchNo',
}
/** How each form spells what the editor needs. */
const names: Record<2 | 3 | 4 | 5, Record<Name, string>> = {
  2: {
    ...orderNames,
    code: 'ffgcode',
    name: 'ffgName',
    measures: 'ffgDesc',
    brand: 'fBrandCode',
    list: 'updataFStdUp',
    deal: 'updateActualPrice',
    rate: 'updateDiscount',
    quantity: 'updataNumber',
    amount: 'updateAmount',
    made: 'DStatus',
    special: 'AStatus',
    gift: 'BStatus',
    madeTo: 'customization',
    remark: 'updateRemark',
    colour: 'productColor',
    colourCode: 'updatefClrCode',
  },
  3: orderNames,
  4: {
    ...orderNames,
    code: 'ffgcode',
    name: 'ffgName',
    measures: 'ffgDesc',
    list: 'fStdUp',
    deal: 'fOrderUp',
    rate: 'fgDiscount',
    quantity: 'fqty',
    made: 'fDZ',
    madeTo: 'ffgCust',
    remark: 'fRemark',
    colour: 'fClrName',
    colourCode: 'fClrCode',
    warehouse: 'StoreName',
  },
  5: orderNames,
}
/** Some lines begin a name with a large letter where others have a small one: `FTJ`, `fTJ`. */
const otherwise = (name: string) =>
  (/^[a-z]/.test(name) ? name[0]?.toUpperCase() : name[0]?.toLowerCase()) + name.slice(1)
const readingOf = (mode: Mode, line: AnyLine) => (name: Name) => {
  if (mode === 1) return ''
  const spelled = names[mode][name]
  return textOf(line[spelled] ?? line[otherwise(spelled)])
}

const ownOf = (line: AnyLine): OwnFields => ({
  fUserDesc1: textOf(line.fUserDesc1),
  fUserDesc2: textOf(line.fUserDesc2),
  fUserDesc3: textOf(line.fUserDesc3),
  fUserDesc4: textOf(line.fUserDesc4),
  fUserDesc5: textOf(line.fUserDesc5),
  fUserDesc6: textOf(line.fUserDesc6),
})

/** What stands in the editor at first: one piece of the product, or the line as its form holds it. */
export function startOf(mode: Mode, line: AnyLine, product: ProductRecord): EditedLine {
  const read = readingOf(mode, line)
  const price = textOf(mode === 5 ? (line.fPchsUP ?? product.fPchsUP) : product.fStdUp)
  const isNew = mode === 1
  return {
    ...loadedPrices(
      {
        list: isNew || mode === 5 ? price : read('list'),
        deal: isNew ? price : read('deal'),
        rate: isNew ? '100' : String(Number(read('rate'))),
        quantity: isNew ? '1' : read('quantity'),
      },
      read('amount'),
    ),
    ...ownOf(line),
    made: isTrue(read('made')),
    special: mode !== 5 && isTrue(read('special')),
    gift: mode !== 5 && isTrue(read('gift')),
    madeTo: read('madeTo'),
    remark: read('remark'),
    colour: isNew ? textOf(product.fclrName) : read('colour'),
    colourCode: isNew ? textOf(product.fClrCode) : read('colourCode'),
    warehouse: read('warehouse'),
    warehouseCode: read('warehouseCode'),
    batch: read('batch'),
  }
}

/** What the line is about, as it stands above its prices. */
export function goodsOf(mode: Mode, line: AnyLine, product: ProductRecord) {
  const read = readingOf(mode, line)
  const isNew = mode === 1
  return {
    code: isNew ? product.ffgcode : read('code'),
    name: isNew ? product.ffgName : read('name'),
    measures: isNew ? product.ffgDesc : read('measures'),
    brand: isNew ? product.fBrandCode : read('brand'),
    series: textOf(isNew ? product.fGroupName : line.fGroupName),
    material: textOf(isNew ? product.fRmTypeName : line.fRmTypeName),
    picture: photoAddress(textOf(product.fPic)),
  }
}
export type Goods = ReturnType<typeof goodsOf>

/** The line as the cart keeps it. */
export function cartLineOf(product: ProductRecord, edited: EditedLine, titles: Partial<OwnFieldKinds> = {}): CartLine {
  const { special, gift, made } = edited
  return {
    ...product,
    updataFStdUp: Number(edited.list),
    updateActualPrice: Number(edited.deal),
    updataNumber: Number(edited.quantity),
    updateAmount: edited.amount,
    updateDiscount: Number(edited.rate),
    updateRemark: edited.remark,
    productColor: edited.colour,
    updatefClrCode: edited.colourCode,
    storeName: edited.warehouse,
    StoreName: edited.warehouse,
    fStoreCode: edited.warehouseCode,
    customization: made ? edited.madeTo : '',
    AStatus: special,
    BStatus: gift,
    DStatus: made,
    ...ownOf({ ...edited }),
    status: [special && '特价', gift && '赠品', made && '定制'].filter((word) => word !== false),
    img: photoAddress(textOf(product.fPic)),
    ischecked: false,
    titlechecked: false,
    ...titles,
  }
}

const flag = (set: boolean) => (set ? 1 : 0)

/** The line as its form takes it back, in all spellings that forms know. */
export function returnedLine(
  mode: 3 | 4 | 5,
  product: ProductRecord,
  line: AnyLine,
  edited: EditedLine,
  titles: Partial<OwnFieldKinds> = {},
) {
  const goods = goodsOf(mode, line, product)
  const { colour, colourCode, warehouse, madeTo, remark, made, special, gift } = edited
  const [list, deal, quantity, rate] = [edited.list, edited.deal, edited.quantity, edited.rate].map(Number)
  const changed = {
    FClrCode: colourCode,
    fClrCode: colourCode,
    fclrCode: colourCode,
    FClrName: colour,
    fClrName: colour,
    fclrName: colour,
    storeName: warehouse,
    StoreName: warehouse,
    fStoreCode: edited.warehouseCode,
    FfgCust: madeTo,
    ffgCust: madeTo,
    FStdUp: list,
    fStdUp: list,
    FOrderUp: deal,
    fOrderUp: deal,
    FQty: quantity,
    fqty: quantity,
    fSendQty: quantity,
    FgDiscount: rate,
    fgDiscount: rate,
    FRemark: remark,
    fRemark: remark,
    fDZ: flag(made),
    fTJ: flag(special),
    fZP: flag(gift),
    FDZ: made,
    FTJ: special,
    FZP: gift,
    famount: Number(edited.amount),
    Ffgcode: goods.code,
    ffgcode: goods.code,
    fid: line.fid ?? line.fID,
    fID: line.fid ?? line.fID,
    img: line.img,
    fGroupName: goods.series,
    fbrandCode: goods.brand,
    FfgDesc: goods.measures,
    ffgDesc: goods.measures,
    FfgName: goods.name,
    ffgName: goods.name,
    fRmTypeName: goods.material,
    fCustQty: Number(line.fCustQty) || 0,
    fOrigStdUp: Number(line.fOrigStdUp) || 0,
    forigPchsUP: Number(line.forigPchsUP) || 0,
  }
  // A purchase is priced from its cost.
  if (mode === 5) return { ...product, ...line, ...changed, fPchsUP: list, fBatchNo: edited.batch }
  const own = { ...ownOf({ ...edited }), ...titles }
  if (mode === 4) return { ...product, ...line, ...changed, ...own }
  return { ...product, ...changed, fBatchNo: line.fBatchNo, ...own }
}
export type ReturnedLine = ReturnType<typeof returnedLine>
