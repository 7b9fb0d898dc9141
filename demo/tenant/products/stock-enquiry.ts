import type { CustomStock, ProductStock } from '../../../src/modules/stock-enquiry/records.ts'
import type { Business } from '../../business/business.ts'
import { isCalled, type Product, products } from '../../business/products.ts'
import { claimsOn, type Stock, stockOf } from '../../business/stock.ts'
import { piecesOf } from '../../business/stock-papers.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'
import { mixed } from './catalogue.ts'

/** What the warehouses have, as the stock enquiry lists it. */
export function endpoints(business: Business): Endpoint[] {
  const { all } = business
  const stockIn = (warehouse: string) =>
    stockOf(business).filter((stock) => ['', stock.warehouse.id].includes(warehouse))

  const regular = (fits: (product: Product) => boolean, page: string, size: string, warehouse: string) => {
    const lying = stockIn(warehouse)
    const claims = claimsOn(business, lying)
    const found = mixed(all(products).filter((product) => !product.discontinued && fits(product)))
    const told = (product: Product): ProductStock => {
      const own = lying.filter((stock) => stock.product === product)
      const usual = own.filter(({ madeFor }) => !madeFor)
      const claimed = claims.filter(({ stock }) => usual.includes(stock))
      return {
        Ffgcode: product.id,
        FfgName: product.name,
        FBrandCode: product.brand.name,
        FfgDesc: product.measures,
        fRmTypeName: product.material,
        FComQty: piecesOf({ lines: usual.filter((stock) => !stock.warehouse.store) }),
        FBranchQty: piecesOf({ lines: usual.filter((stock) => stock.warehouse.store) }),
        flockQtyAll: piecesOf({ lines: claimed.filter(({ heldFor }) => heldFor) }),
        FCustStoQty: piecesOf({ lines: own.filter(({ madeFor }) => madeFor) }),
        fcanQty: piecesOf({ lines: usual }) - piecesOf({ lines: claimed }),
        FUnit: product.unit,
        fPic: product.picture,
      }
    }
    return ok({ list: pageOf(found, page, size).map(told), total: found.length })
  }

  const madeToOrder = (fits: (product: Product) => boolean, page: string, size: string, warehouse: string) => {
    if (page !== '1') throw new Misuse('what was made to order has one page')
    const found = stockIn(warehouse).filter(({ madeFor, product }) => madeFor && fits(product))
    return ok({ list: pageOf(found, page, size).map(customStock) })
  }

  return [
    get('/query/getstocklist', ['query', 'pageindex', 'pagesize', 'strstoreCode'], (asked) =>
      regular((product) => isCalled(product, asked.query), asked.pageindex, asked.pagesize, asked.strstoreCode),
    ),
    get('/query/GetStockListBarCode', ['query', 'pageIndex', 'pageSize', 'strstoreCode'], (asked) =>
      regular(({ id }) => id === asked.query, asked.pageIndex, asked.pageSize, asked.strstoreCode),
    ),
    get('/QueryInventory/GetCustStoreList', ['strquery', 'pageIndex', 'pageSize', 'strstoreCode'], (asked) =>
      madeToOrder((product) => isCalled(product, asked.strquery), asked.pageIndex, asked.pageSize, asked.strstoreCode),
    ),
    get('/QueryInventory/GetCustStoreListBarCode', ['strquery', 'pageIndex', 'pageSize', 'strstoreCode'], (asked) =>
      madeToOrder(({ id }) => id === asked.strquery, asked.pageIndex, asked.pageSize, asked.strstoreCode),
    ),
  ]
}

const customStock = ({ product, colour, madeFor, ...stock }: Stock, index: number): CustomStock => ({
  Rowid: index + 1,
  Ffgcode: product.id,
  FfgName: product.name,
  fneedtype: product.remark ? '限制订货' : '',
  ffgStatus: product.discontinued ? '停产' : null,
  storeName: stock.warehouse.name,
  fqty: stock.quantity,
  FClrName: colour.name,
  FfgDesc: product.measures,
  frmTypename: product.material,
  SO: madeFor?.order.id ?? '',
  fid: madeFor?.line.id ?? 0,
  CustName: madeFor?.order.customer.name ?? null,
  stime: madeFor?.order.due ?? null,
  fBrandName: product.brand.name,
  fBatchNo: stock.batch,
  SPositionName: stock.place?.name ?? null,
  ffgcust: madeFor?.line.madeTo ?? '',
  fPic: product.picture,
})
