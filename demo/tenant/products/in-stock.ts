import type { CustomStockRow, StockRow } from '../../../src/business/stock/records.ts'
import type { LabelledProduct } from '../../../src/kit/scan/lookup.ts'
import type { Business } from '../../business/business.ts'
import { colours } from '../../business/colours.ts'
import { orders } from '../../business/orders.ts'
import { type Product, products } from '../../business/products.ts'
import { claimed } from '../../business/reservations.ts'
import { type Stock, stockOf } from '../../business/stock.ts'
import { piecesOf } from '../../business/stock-papers.ts'
import { type Endpoint, get, ok, refused } from '../../http/endpoints.ts'

/** What a label leads to, and what the warehouses have of it. */
export function endpoints(business: Business): Endpoint[] {
  const { find } = business
  const told = ({ id, name, measures, brand, unit, picture }: Product) => ({
    ffgCode: id,
    ffgName: name,
    FfgDesc: measures,
    fBrandCode: brand.name,
    FUnit: unit,
    fPic: picture,
  })
  const place = ({ warehouse, colour, place: lies, batch }: Stock) => ({
    storeCode: warehouse.id,
    storeName: warehouse.name,
    fClrName: colour.name,
    SPositionName: lies?.name ?? '',
    fBatchNo: batch,
  })

  return [
    get('/query/GetfColor', ['fclrCode'], ({ fclrCode }) => {
      const colour = find(colours, fclrCode)
      return ok({ list: colour ? [{ fClrCode: colour.id, fClrName: colour.name }] : [] })
    }),

    get(
      '/StoCheck/GetCustProductDetailbyStore',
      ['storecode', 'strSPositionCode', 'strfBatchNO', 'strso', 'strfid', 'strffg'],
      ({ strso, strfid, strffg }) => {
        const product = find(products, strffg)
        if (!product) return refused(`产品[${strffg}]不存在！`)
        const made = find(orders, strso)?.lines.find(({ id }) => String(id) === strfid)
        const row: LabelledProduct & { fQty: number } = {
          ffgcode: product.id,
          ffgName: product.name,
          ffgDesc: product.measures,
          // Whoever shows a brand here shows it by this field.
          fBrandCode: product.brand.name,
          fPic: product.picture,
          ffgcust: made?.madeTo || null,
          // What lies there, and not what somebody scans.
          fQty: stockOf(business, product).reduce((sum, { quantity }) => sum + quantity, 0),
        }
        return ok({ detail: [row] })
      },
    ),

    get('/Query/GetInStockDetailByffgCode', ['ffgcode', 'strstoreCode'], ({ ffgcode, strstoreCode }) => {
      const product = find(products, ffgcode)
      if (!product) return refused(`产品[${ffgcode}]不存在！`)
      const here = stockOf(business, product).filter(({ warehouse }) => ['', warehouse.id].includes(strstoreCode))
      const held = claimed(business, here).filter(({ heldFor }) => heldFor)
      const list = here
        .filter(({ madeFor }) => !madeFor)
        .map(
          (stock): StockRow => ({
            ...told(product),
            ...place(stock),
            fQty: stock.quantity,
            fLockQty: piecesOf({ lines: held.filter((claim) => claim.stock === stock) }),
          }),
        )
      const custlist = here.flatMap((stock): CustomStockRow[] =>
        stock.madeFor
          ? [
              {
                ...told(product),
                ...place(stock),
                fCustQty: stock.quantity,
                SO: stock.madeFor.order.id,
                fid: stock.madeFor.line.id,
                ffgcust2: stock.madeFor.line.madeTo,
              },
            ]
          : [],
      )
      return ok({ list, custlist })
    }),
  ]
}
