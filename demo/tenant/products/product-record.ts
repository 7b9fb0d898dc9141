import type { productInfo } from '../../../src/modules/products/productInfo.ts'
import type { ProductMaster } from '../../../src/modules/products/records.ts'
import { brands } from '../../business/brands.ts'
import type { Business } from '../../business/business.ts'
import { colours } from '../../business/colours.ts'
import { isFactory, partners } from '../../business/partners.ts'
import { isCalled, type Product, products, usualColour } from '../../business/products.ts'
import type { Staff } from '../../business/staff.ts'
import { type Endpoint, get, getOrPost, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'
import { catalogueRow, mixed, seesCosts } from './catalogue.ts'

type Info = ReturnType<typeof productInfo> & Record<(typeof kept)[number] | 'fPic' | 'fIfCancel', string | number>
const read = (text: string): Info => {
  const sent = JSON.parse(text)
  if (Object.keys(sent).length !== 51) throw new Misuse(`a product has 51 fields, not ${Object.keys(sent).length}`)
  return sent
}

/** What no form shows, and every change sends back. */
const kept = [
  ...(['ffgogl', 'ffgogwd', 'ffgogh', 'fifApprove', 'fModifier', 'fModiDate', 'fCreater', 'fCreateDate'] as const),
  ...(['fLastTime', 'PUnit', 'PRate', 'BUnit', 'BRate'] as const),
] as const

/** What only this record tells of a product. */
const noted = [
  ...(['fAttribute', 'fStyleCode', 'ffgnl', 'ffgnwd', 'ffgnh', 'ffgnw', 'ffggw', 'fGCDay', 'fKhDay'] as const),
  ...(['fPackType', 'fNeedType', 'fJIEGOU', 'fAccumulate', 'fStock', 'FactID', 'fSkin'] as const),
  ...(['fPercentage', 'fwholePriceUp', 'Branddesc'] as const),
  ...kept,
]

/** The catalogue as it is kept: its list, a product with all that is written down, and how that changes. */
export function endpoints({ all, find }: Business): Endpoint[] {
  /** The different words that products have under a name, each with a code. */
  const words = (key: 'group' | 'material' | 'style' | 'room') =>
    [...new Set(all(products).map((product) => product[key]))].map((name, index) => ({
      id: `${key[0]?.toUpperCase()}${String(index + 1).padStart(2, '0')}`,
      name,
    }))
  const codeOf = (key: Parameters<typeof words>[0], name: string) =>
    words(key).find((word) => word.name === name)?.id ?? ''
  const nameOf = (key: Parameters<typeof words>[0], code: string) =>
    words(key).find((word) => word.id === code)?.name ?? ''

  const list = (fits: (product: Product) => boolean, page: string, size: string, beside = {}) => {
    const found = mixed(all(products).filter(fits))
    return ok({ list: pageOf(found, page, size).map(catalogueRow), total: found.length, ...beside })
  }
  const narrowed =
    (discontinued: boolean, { query, strbrand, strGroup }: Record<'query' | 'strbrand' | 'strGroup', string>) =>
    (product: Product) =>
      product.discontinued === discontinued &&
      isCalled(product, query) &&
      ['全部', product.brand.name].includes(strbrand) &&
      (!strGroup || strGroup.includes(`'${codeOf('group', product.group)}'`))

  const record = (
    product: Product,
    me: Staff,
  ): ProductMaster & Record<(typeof kept)[number] | 'fIfCancel', unknown> => {
    const [length = 0, width = 0, height = 0] = product.measures.split(/[×+]/).map(Number)
    return {
      fAttribute: '',
      ffgcode: product.id,
      ffgName: product.name,
      ffgDesc: product.measures,
      DistCode: product.factory.id,
      fClrCode: usualColour(product).id,
      fclrName: usualColour(product).name,
      fRmTypeCode: codeOf('material', product.material),
      fRmTypeName: product.material,
      fKitCode: codeOf('style', product.style),
      fKitName: product.style,
      // Whoever shows a brand here shows it by this field.
      fBrandCode: product.brand.name,
      fStyleCode: '',
      fTypeCode: codeOf('room', product.room),
      fTypeName: product.room,
      fGroupCode: codeOf('group', product.group),
      fGroupName: product.group,
      fUnit: product.unit,
      ffgnl: length,
      ffgnwd: width,
      ffgnh: height,
      ffgnw: 0,
      ffggw: 0,
      fGCDay: 15,
      fKhDay: 25,
      ffgPackVol: product.volume,
      ffgpackpcs: product.packages,
      fStdUp: product.listPrice,
      fPchsUP: seesCosts(me) ? product.purchasePrice : 0,
      bfPchsUP: seesCosts(me),
      fPackType: '纸箱',
      fNeedType: product.madeToMeasure ? '按单采购' : '常备',
      fJIEGOU: '',
      fAccumulate: '',
      fStock: '',
      FactID: '',
      fSkin: '',
      fPercentage: 0,
      fwholePriceUp: 0,
      fdescNote: product.description,
      fRemark: product.remark,
      Branddesc: '',
      fPic: product.picture,
      fIfCancel: product.discontinued ? 1 : 0,
      fifApprove: 1,
      ...{
        ffgogl: length,
        ffgogwd: width,
        ffgogh: height,
        PUnit: product.unit,
        PRate: 1,
        BUnit: product.unit,
        BRate: 1,
      },
      ...{ fCreater: '陈国栋', fCreateDate: '2025-03-18', fModifier: '', fModiDate: '', fLastTime: '' },
      ...product.notes,
    }
  }

  const write = (product: Product, sent: Info, me: Staff) => {
    Object.assign(product, {
      name: sent.ffgName,
      measures: sent.ffgDesc,
      brand: all(brands).find(({ name }) => name === sent.fBrandCode) ?? product.brand,
      factory: find(partners, sent.DistCode) ?? product.factory,
      group: nameOf('group', sent.fGroupCode),
      room: nameOf('room', sent.fTypeCode),
      style: nameOf('style', sent.fKitCode),
      material: nameOf('material', sent.fRmTypeCode),
      colours: [
        ...new Set([find(colours, sent.fClrCode) ?? usualColour(product), ...(sent.fClrCode ? product.colours : [])]),
      ],
      unit: sent.fUnit,
      listPrice: Number(sent.fStdUp),
      purchasePrice: Number(sent.fPchsUP) || product.purchasePrice,
      packages: Number(sent.ffgpackpcs),
      volume: Number(sent.ffgPackVol),
      remark: sent.fRemark,
      description: sent.fdescNote,
      picture: sent.fPic,
      discontinued: Number(sent.fIfCancel) === 1,
      notes: {},
    })
    // What stands there otherwise than usual.
    const usual = record(product, me)
    const others = noted.filter((key) => String(sent[key]) !== String(usual[key]))
    product.notes = Object.fromEntries(others.map((key) => [key, sent[key]]))
  }

  return [
    getOrPost(
      '/query/getproductlist',
      ['query', 'pageindex', 'pagesize', 'strbrand', 'strGroup'],
      ({ pageindex, pagesize, ...asked }, me) =>
        list(narrowed(false, asked), pageindex, pagesize, { fPchsUP: seesCosts(me) }),
    ),
    get(
      '/query/GetProductListLock',
      ['query', 'pageindex', 'pagesize', 'strbrand', 'strGroup'],
      ({ pageindex, pagesize, ...asked }) => list(narrowed(true, asked), pageindex, pagesize),
    ),
    post('/query/GetProductListBarCode', ['query', 'pageIndex', 'pageSize'], ({ query, pageIndex, pageSize }) =>
      list(({ id, discontinued }) => id === query && !discontinued, pageIndex, pageSize),
    ),
    get('/query/GetProductListLockBarCode', ['query', 'pageIndex', 'pageSize'], ({ query, pageIndex, pageSize }) =>
      list(({ id, discontinued }) => id === query && discontinued, pageIndex, pageSize),
    ),
    get('/Query/GetProductDetail', ['ffgcode'], ({ ffgcode }, me) => {
      const product = find(products, ffgcode)
      return product ? ok({ detail: [record(product, me)] }) : refused(`产品[${ffgcode}]不存在！`)
    }),

    getOrPost('/product/GetGroupCode', [], () => choices(words('group'), 'fgroupcode', 'fgroupname')),
    get('/product/GetTypeCode', [], () => choices(words('room'), 'ftypecode', 'ftypename')),
    get('/product/GetffgKit', [], () => choices(words('style'), 'fKitCode', 'fKitName')),
    get('/product/GetfRmTypeCode', [], () => choices(words('material'), 'fRmTypeCode', 'fRmTypename')),
    get('/product/GetfColor', [], () => choices(all(colours), 'fClrCode', 'fClrName')),
    get('/product/GetdistCode', [], () => choices(all(partners).filter(isFactory), 'distcode', 'distname')),
    get('/product/Getfbrandcode', [], () =>
      choices(
        all(brands).map(({ name }) => ({ id: name, name })),
        'fbrandcode',
        'fbrandname',
      ),
    ),
    get('/product/SQLAddProduct', ['strProductinfo'], ({ strProductinfo }, me) => {
      const sent = read(strProductinfo)
      if (!sent.ffgcode || !sent.ffgName) return refused('产品编号和产品名称不能为空！')
      if (find(products, sent.ffgcode)) return refused(`产品[${sent.ffgcode}]已经存在！`)
      const [pattern] = all(products) as [Product]
      const fresh: Product = {
        ...{ ...pattern, id: sent.ffgcode, specialPrice: undefined, purchasePrice: 0, barCode: '', photo: '' },
        ...{ colours: [find(colours, sent.fClrCode) ?? usualColour(pattern)], madeToMeasure: false },
      }
      write(fresh, sent, me)
      all(products).unshift(fresh)
      return ok(null, '添加成功')
    }),
    get('/product/SQLEditProduct', ['strProductinfo'], ({ strProductinfo }, me) => {
      const sent = read(strProductinfo)
      const product = find(products, sent.ffgcode)
      if (!product) return refused(`产品[${sent.ffgcode}]不存在！`)
      if (!sent.ffgName) return refused('产品名称不能为空！')
      write(product, sent, me)
      return ok(null, '修改成功')
    }),
  ]
}

const choices = <C extends string, N extends string>(words: { id: string; name: string }[], code: C, name: N) =>
  ok({ detail: words.map((word) => ({ [code]: word.id, [name]: word.name })) })
