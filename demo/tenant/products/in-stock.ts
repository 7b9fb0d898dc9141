import type { Business } from '../../business/business.ts'
import { products } from '../../business/products.ts'
import { customStock, stock } from '../../business/stock.ts'
import { type Endpoint, get, ok, refused } from '../../http/endpoints.ts'

/** Products and what the warehouses have of them, as labels and enquiries ask for them. */
export function endpoints({ all }: Business): Endpoint[] {
  const find = (code: string) => all(products).find((one) => one.ffgcode === code)

  return [
    get('/query/GetfColor', ['fclrCode'], ({ fclrCode }) => {
      const colour = all(products).find((one) => one.fClrCode === fclrCode)
      return ok({ list: colour ? [{ fClrCode: colour.fClrCode, fClrName: colour.fClrName }] : [] })
    }),

    get(
      '/StoCheck/GetCustProductDetailbyStore',
      ['storecode', 'strSPositionCode', 'strfBatchNO', 'strso', 'strfid', 'strffg'],
      ({ strso, strfid, strffg }) => {
        const product = find(strffg)
        if (!product) return refused(`产品[${strffg}]不存在！`)
        const { ffgcode, ffgName, ffgDesc, fBrandName, fPic } = product
        const made = all(customStock).find((one) => strso && one.SO === strso && String(one.fid) === strfid)
        // Whoever shows a brand here shows it by this field.
        const row = { ffgcode, ffgName, ffgDesc, fBrandCode: fBrandName, fPic, ffgcust: made?.ffgcust2 ?? null }
        return ok({ detail: [row] })
      },
    ),

    get('/Query/GetInStockDetailByffgCode', ['ffgcode', 'strstoreCode'], ({ ffgcode, strstoreCode }) => {
      const product = find(ffgcode)
      if (!product) return refused(`产品[${ffgcode}]不存在！`)
      const { ffgName, ffgDesc, fBrandName, fUnit, fPic } = product
      const shared = { ffgName, ffgCode: ffgcode, FfgDesc: ffgDesc, fBrandCode: fBrandName, FUnit: fUnit, fPic }
      const here = <T extends { ffgcode: string; storeCode: string }>(rows: T[]) =>
        rows
          .filter((row) => row.ffgcode === ffgcode && (!strstoreCode || row.storeCode === strstoreCode))
          .map(({ ffgcode: _, ...row }) => ({ ...row, ...shared }))
      return ok({ list: here(all(stock)), custlist: here(all(customStock)) })
    }),
  ]
}
