import { records } from './business.ts'
import { dayCode, daysBefore } from './calendar.ts'
import { orders } from './orders.ts'
import { type Product, products } from './products.ts'
import { warehouses } from './stores.ts'

interface InStock {
  ffgcode: string
  storeCode: string
  storeName: string
  fClrCode: string
  fClrName: string
  /** Where it lies; the store's own warehouse has no numbered places. */
  SPositionName: string
  fBatchNo: string
}

export interface StockItem extends InStock {
  fQty: number
  /** Held for orders that are still to be delivered. */
  fLockQty: number
}

/** Made to order. An order that fell through leaves its piece without one. */
export interface CustomItem extends InStock {
  fCustQty: number
  SO: string
  fid: number | ''
  ffgcust2: string
}

/** What some products also come in, beside their usual colour. */
const furtherColours: Record<string, string[]> = {
  'MJ-SF2380': ['WL', 'JT'],
  'MJ-XY780': ['MH'],
  'YZ-C1800': ['MH'],
  'SM-CY480': ['BX'],
}

const places = ['A-03-12', 'A-05-02', 'B-01-04', 'B-02-11', 'C-04-07']

export const stock = records<StockItem>('stock', ({ all, today }, chance) => {
  const coloursOf = ({ ffgcode, fClrCode }: Product) =>
    [fClrCode, ...(furtherColours[ffgcode] ?? [])].flatMap(
      (code) => all(products).find((one) => one.fClrCode === code) ?? [],
    )
  const promised = new Map<string, number>()
  for (const { FOver, IfApprove, item } of all(orders))
    for (const line of FOver || !IfApprove ? [] : item)
      promised.set(line.Ffgcode, (promised.get(line.Ffgcode) ?? 0) + line.FQty)

  return all(products).flatMap((product) =>
    coloursOf(product).flatMap(({ fClrCode, fClrName }, colour) =>
      all(warehouses)
        .slice(0, colour ? 1 : chance.between(2, 3))
        .map(({ ComCode, ComName }, at) => {
          const fQty = chance.between(1, at || colour ? 6 : 18)
          const fLockQty = colour ? 0 : Math.min(fQty, promised.get(product.ffgcode) ?? 0)
          promised.set(product.ffgcode, (promised.get(product.ffgcode) ?? 0) - fLockQty)
          return {
            ffgcode: product.ffgcode,
            storeCode: ComCode,
            storeName: ComName,
            fClrCode,
            fClrName,
            SPositionName: at < 2 ? chance.oneOf(places) : '',
            fBatchNo: colour ? '' : dayCode(daysBefore(today, chance.between(5, 60), 12)),
            fQty,
            fLockQty,
          }
        }),
    ),
  )
})

const custom: [ffgcode: string, ffgcust2: string, ordered: boolean][] = [
  ['MJ-SF2380', '扶手加宽 50 mm，脚换成 120 mm 黑色金属脚', true],
  ['SM-CZ1600', '桌腿加高 20 mm', true],
  ['SM-CZ1600', '台面改哑光', false],
  ['YZ-C1800', '床头加宽 100 mm', true],
]

export const customStock = records<CustomItem>('stock made to order', ({ all, today }) =>
  custom.flatMap(([ffgcode, ffgcust2, ordered], index) => {
    const product = all(products).find((one) => one.ffgcode === ffgcode)
    const order = all(orders).find((one) => !one.FOver && one.item.some((line) => line.Ffgcode === ffgcode))
    const [warehouse] = all(warehouses)
    if (!product || !order || !warehouse) return []
    return {
      ffgcode,
      storeCode: warehouse.ComCode,
      storeName: warehouse.ComName,
      fClrCode: product.fClrCode,
      fClrName: product.fClrName,
      SPositionName: places[index] ?? '',
      fBatchNo: dayCode(daysBefore(today, 3 + index, 12)),
      fCustQty: 1,
      SO: ordered ? order.SO : '',
      fid: ordered ? (order.item.find((line) => line.Ffgcode === ffgcode)?.fid ?? '') : '',
      ffgcust2,
    }
  }),
)
