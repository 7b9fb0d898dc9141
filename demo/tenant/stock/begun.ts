/*
 * Builds a blank stock paper: the next number for its prefix, the one who begins it, the warehouse
 * of that person's store and no lines. Kinds such as customer returns spread it and add their own
 * fields.
 */
import { type Brand, brands } from '../../business/brands.ts'
import type { Business, Records } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import type { Staff } from '../../business/staff.ts'
import type { StockPaper } from '../../business/stock-papers.ts'
import { warehouseOf } from '../../business/warehouses.ts'
import { nextNumber } from '../../documents/saving.ts'

/** A document that moves goods, as somebody begins it: it has a number and says nothing yet. */
export function begun(business: Business, me: Staff, papers: Records<StockPaper>, prefix: string): StockPaper {
  const now = timeText(business.now())
  const numbers = business.all(papers).map(({ id }) => id)
  // The first brand is the default, and the cast holds only while there is at least one.
  const [brand] = business.all(brands) as [Brand]
  return {
    ...{ id: nextNumber(business, numbers, prefix), by: me, time: now, written: now },
    ...{ warehouse: warehouseOf(business, me.store), brand, partnerNumber: '', invoice: '', reason: '', remark: '' },
    ...{ printed: 0, pictures: [], reviewed: false, locked: false, approved: false, lines: [] },
  }
}
