import { field } from '@/kit/card/field'

/** What a warehouse has of a product. */
export interface StockRow {
  storeName: string
  fQty: number
  /** Held for customers. */
  fLockQty: number
  fClrName: string
  SPositionName: string
  fBatchNo: string
}

/** What a warehouse has of a product that was made to order. */
export interface CustomStockRow {
  storeName: string
  fCustQty: number
  /** The customer's order and its line. */
  SO: string
  fid: number
  ffgcust2: string
  fClrName: string
  fBatchNo: string
  SPositionName: string
}

export interface Stock {
  list: StockRow[]
  custlist: CustomStockRow[]
}

/** A line that goes when there is nothing to say. */
const ifAny =
  <K extends string>(name: K) =>
  (row: Record<K, string>) =>
    row[name] || undefined

export const customFields = [
  field<CustomStockRow>('仓库:', 'storeName'),
  field<CustomStockRow>('数量:', 'fCustQty', { look: 'red' }),
  field<CustomStockRow>('订单:', 'SO', { empty: '(无)' }),
  field<CustomStockRow>('项次:', 'fid'),
  field<CustomStockRow>('定制要求:', 'ffgcust2', { wide: true }),
  field<CustomStockRow>('颜色:', ifAny('fClrName')),
  field<CustomStockRow>('批次号:', ifAny('fBatchNo')),
  field<CustomStockRow>('仓位:', ifAny('SPositionName')),
]
