import { type Business, records } from './business.ts'
import { dayCode, daysBefore, daysFrom, timeText } from './calendar.ts'
import { type Staff, staff } from './staff.ts'
import { type Stock, stockOf } from './stock.ts'
import { type Warehouse, warehouses } from './warehouses.ts'

/** A sheet on which somebody counts what a warehouse has. */
export interface StockCount {
  id: string
  kind: '月末盘点' | '抽盘'
  /** It counts what was made for customers, and other sheets what wasn't. */
  madeToOrder: boolean
  warehouse: Warehouse
  by: Staff
  time: string
  remark: string
  /** Labels are being scanned for it. */
  scanning: boolean
  locked: boolean
  lockedAt: string
  /** What was too much or too little has become documents. */
  settled: boolean
  lines: CountedLine[]
}

export interface CountedLine extends Stock {
  id: number
  /** What lay there, of which some may be damaged. */
  counted: number
  defective: number
  scanned: number
  remark: string
}

/** One in thirty lines differs by a piece. */
const counted = (stock: Stock, index: number): CountedLine => ({
  ...stock,
  id: index + 1,
  counted: stock.quantity + (index % 60 === 13 ? 1 : index % 60 === 1 ? -1 : 0),
  defective: index % 45 === 20 ? 1 : 0,
  scanned: index % 3 ? stock.quantity : 0,
  remark: index % 45 === 20 ? '外箱破损' : '',
})

/** Each warehouse's sheets of the last months' ends, and one that is under way. */
export const stockCounts = records<StockCount>('stock counts', (business: Business) => {
  const { all, find, today } = business
  const [main] = all(warehouses) as [Warehouse]
  const counts = Array.from({ length: 4 }, (_, ago) => ago).flatMap((ago) => {
    const time = ago ? new Date(today.getFullYear(), today.getMonth() - ago + 1, 0, 18) : daysBefore(today, 0, 8)
    const stock = stockOf(business, undefined, timeText(time))
    const regular = all(warehouses).map((warehouse) => ({ ago, warehouse, time, stock, madeToOrder: false }))
    return [...regular, { ago, warehouse: main, time, stock, madeToOrder: true }]
  })
  return counts.map(({ ago, warehouse, time, stock, madeToOrder }, index): StockCount => {
    const here = stock.filter((one) => one.warehouse === warehouse && !!one.madeFor === madeToOrder)
    return {
      id: `PD${dayCode(time)}${String(counts.length - index).padStart(4, '0')}`,
      kind: ago ? '月末盘点' : '抽盘',
      madeToOrder,
      warehouse,
      by: find(staff, 'CK001') as Staff,
      time: timeText(time),
      remark: index % 4 === 1 ? '夜间盘点，停止出库' : '',
      scanning: !ago && !index,
      locked: ago > 0,
      lockedAt: ago ? timeText(daysFrom(time, 1, 10)) : '',
      settled: ago > 1,
      lines: (ago || madeToOrder ? here : here.filter((_, at) => at % 8 === 0)).map(counted),
    }
  })
})
