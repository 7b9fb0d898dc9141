import { records } from './business.ts'
import { cents } from './money.ts'
import { papers } from './papers.ts'
import { type PurchaseLine, type PurchaseOrder, purchaseOrders } from './purchase-orders.ts'
import type { Staff } from './staff.ts'

/** A change of what was ordered from a factory. */
export interface PurchaseChange {
  id: string
  purchase: PurchaseOrder
  by: Staff
  written: string
  remark: string
  pictures: string[]
  locked: boolean
  approved: boolean
  lines: ChangedLine[]
}

/** A line before and after; what is taken back has no pieces left. */
export interface ChangedLine {
  before: PurchaseLine
  after: PurchaseLine
}

/** What a change is for, and what it makes of a line, or what the line was before it: way -1. */
const changes: [remark: string, change: (line: PurchaseLine, way: -1 | 1) => Partial<PurchaseLine>][] = [
  ['客户加购，数量加一', ({ quantity }, way) => ({ quantity: quantity + way })],
  ['工厂让利两个点', ({ price }, way) => ({ price: cents(price * 0.98 ** way) })],
  ['换颜色', ({ product, colour }) => ({ colour: product.colours.find((other) => other !== colour) ?? colour })],
  ['客户取消', () => ({ quantity: 0 })],
]

/** An order stands as the changes have left it that were carried out; the others say what it would be. */
export const purchaseChanges = records<PurchaseChange>('purchase changes', ({ all, today }, chance) =>
  papers(today, chance, 'CB', 15, 10).map((paper, index): PurchaseChange => {
    const earlier = all(purchaseOrders).filter(({ written }) => written < paper.written)
    const purchase = (earlier[index % 5] ?? all(purchaseOrders).at(-1)) as PurchaseOrder
    const [remark, change] = changes[index % (paper.locked ? 3 : 4)] as (typeof changes)[number]
    const changed = (line: PurchaseLine, way: -1 | 1) => {
      const other = { ...line, ...change(line, way) }
      return { ...other, amount: cents(other.price * other.quantity) }
    }
    return {
      id: paper.id,
      purchase,
      by: purchase.by,
      written: paper.written,
      remark,
      pictures: [],
      locked: paper.locked,
      approved: paper.approved,
      lines: purchase.lines
        .slice(0, 1 + (index % 2))
        .map((line) =>
          paper.locked ? { before: changed(line, -1), after: line } : { before: line, after: changed(line, 1) },
        ),
    }
  }),
)
