/*
 * Serves the product catalogue: lists by page, one product in one colour, prices and colours.
 * Several endpoints differ only in how their parameters are spelled and lead to the same two
 * functions, catalogue and detail. A list is filtered, mixed by group and only then cut into
 * pages.
 */
import type { ProductRecord, ProductRow } from '../../../src/business/products/records.ts'
import type { Business } from '../../business/business.ts'
import { type Product, products, usualColour } from '../../business/products.ts'
import type { Staff } from '../../business/staff.ts'
import { type Endpoint, get, Misuse, ok, post, type Reply, refused } from '../../http/endpoints.ts'

/** Who may know what products are bought at. */
export const seesCosts = ({ role }: Staff) => (role === 'manager' || role === 'accountant' ? 1 : 0)

/** Something of every sort comes first. */
export function mixed(found: Product[]): Product[] {
  // One list for each group, in the order in which the groups first appear; within a group the
  // products keep their order.
  const sorts = [...new Set(found.map(({ group }) => group))].map((sort) => found.filter(({ group }) => group === sort))
  // Takes the first of each group, then the second of each: sofas A, B, C and table D become A, D,
  // B, C. A group that has run out adds nothing, and as the index runs over all that was found, no
  // product is lost.
  return found.flatMap((_, index) => sorts.flatMap((sort) => sort[index] ?? []))
}

export const catalogueRow = (product: Product): ProductRow => ({
  Ffgcode: product.id,
  FfgName: product.name,
  FfgDesc: product.measures,
  FBrandCode: product.brand.name,
  fRmTypeName: product.material,
  FClrCode: usualColour(product).id,
  FClrName: usualColour(product).name,
  FStdUp: product.listPrice,
  fPic: product.picture,
})

/** The catalogue as orders are written from it. */
export function endpoints({ all, find }: Business): Endpoint[] {
  const record = (product: Product, colourCode: string): ProductRecord => {
    // An unknown or empty colour code gives the usual colour and no refusal.
    const colour = product.colours.find(({ id }) => id === colourCode) ?? usualColour(product)
    return {
      ffgcode: product.id,
      ffgName: product.name,
      ffgDesc: product.measures,
      fClrCode: colour.id,
      fclrName: colour.name,
      fStdUp: product.listPrice,
      fPchsUP: product.purchasePrice,
      bfPchsUP: 1,
      fPic: product.picture,
      fUnit: product.unit,
      fBrandCode: product.brand.name,
      fGroupCode: '',
      fGroupName: product.group,
      fRmTypeCode: '',
      fRmTypeName: product.material,
      fRemark: product.remark,
    }
  }
  const detail = (code: string, colour: string): Reply => {
    const product = find(products, code)
    if (!product) return refused(`产品[${code}]不存在！`)
    // Discontinued products are missing from the lists as well, but their price and colours can
    // still be asked for below.
    return product.discontinued ? refused(`产品[${code}]已经停售！`) : ok({ detail: [record(product, colour)] })
  }

  function catalogue(
    { query, brandcode, typecode }: Record<'query' | 'brandcode' | 'typecode', string>,
    page: number,
    size: number,
  ): Reply {
    // Written as a negation so that NaN fails too: Number of a text that is no number gives NaN,
    // and page < 1 would let it through.
    if (!(page >= 1 && size >= 1)) throw new Misuse(`page "${page}" of "${size}" rows`)
    // An empty brand, type or query matches everything, as '' is in both lists and is included in
    // any text. The query is compared with case.
    const found = all(products).filter(
      ({ discontinued, brand, group, name, id }) =>
        !discontinued &&
        ['', brand.id].includes(brandcode) &&
        ['', group].includes(typecode) &&
        (name.includes(query) || id.includes(query)),
    )
    // Mixing has to come before the cut, or each page would be mixed by itself. Page 2 of 20 rows
    // takes indexes 20 to 39, and total counts what was found on all pages.
    return ok({
      list: mixed(found)
        .slice((page - 1) * size, page * size)
        .map(catalogueRow),
      total: found.length,
    })
  }

  return [
    post('/query/GetProductbyBrandtype', ['query', 'brandcode', 'typecode', 'pageindex', 'pagesize'], (asked) =>
      catalogue(asked, Number(asked.pageindex), Number(asked.pagesize)),
    ),
    get(
      '/query/GetProductbyBrandtype',
      ['query', 'brandcode', 'typecode', 'pageIndex', 'pageSize', 'userid'],
      (asked) => catalogue(asked, Number(asked.pageIndex), Number(asked.pageSize)),
    ),
    get('/query/GetProductDetail', ['ffgcode', 'fclrCode'], ({ ffgcode, fclrCode }) => detail(ffgcode, fclrCode)),
    get('/query/GetProductDetail', ['ffgCode', 'fclrCode'], ({ ffgCode, fclrCode }) => detail(ffgCode, fclrCode)),
    post('/query/GetProductDetail', ['ffgcode', 'fClrCode'], ({ ffgcode, fClrCode }) => detail(ffgcode, fClrCode)),
    get('/Query/GetProductPrice', ['ffgcode', 'fclrCode', 'fZP', 'fTJ'], ({ ffgcode }) => {
      const product = find(products, ffgcode)
      if (!product) return refused(`产品[${ffgcode}]不存在！`)
      // No special price is told as 0.
      return ok({ detail: [{ fSPrice: product.specialPrice ?? 0, fStdUp: product.listPrice }] })
    }),
    get('/query/GetColorList', ['ffgcode', 'ifall'], ({ ffgcode }) =>
      ok({ list: (find(products, ffgcode)?.colours ?? []).map(({ id, name }) => ({ fClrCode: id, fClrName: name })) }),
    ),
  ]
}
