import { records } from './business.ts'
import { writePapers } from './other-goods.ts'
import { type Staff, staff } from './staff.ts'
import type { StockPaper } from './stock-papers.ts'
import { type Warehouse, warehouses } from './warehouses.ts'

/** Goods that move from one warehouse to another: they leave when it's locked, and arrive when they are received. */
export interface Transfer extends StockPaper {
  to: Warehouse
  received: boolean
  /** Who sets the goods up where they go. */
  installer?: Staff
}

export const transfers = records<Transfer>('transfers', (business, chance) =>
  writePapers(
    business,
    chance,
    ['DB', 20, 6],
    [
      ['门店上样', '周五前到店'],
      ['库存调拨', ''],
    ],
  ).map((paper, index): Transfer => {
    const [, second, small] = business.all(warehouses) as [Warehouse, Warehouse, Warehouse]
    return {
      ...paper,
      to: index % 2 ? second : small,
      received: paper.approved,
      installer: index % 2 ? undefined : business.find(staff, 'SH002'),
    }
  }),
)
