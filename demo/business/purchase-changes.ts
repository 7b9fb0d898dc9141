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

const changes: [remark: string, change: (line: PurchaseLine) => Partial<PurchaseLine>][] = [
  ['客户加购，数量加一', ({ quantity }) => ({ quantity: quantity + 1 })],
  ['工厂让利两个点', ({ price }) => ({ price: cents(price * 0.98) })],
  ['换颜色', ({ product, colour }) => ({ colour: product.colours.at(-1) ?? colour })],
  ['客户取消', () => ({ quantity: 0 })],
]

export const purchaseChanges = records<PurchaseChange>('purchase changes', ({ all, today }, chance) =>
  papers(today, chance, 'CB', 15, 10).map((paper, index): PurchaseChange => {
    const earlier = all(purchaseOrders).filter(({ written }) => written < paper.written)
    const purchase = (earlier[index % 5] ?? all(purchaseOrders).at(-1)) as PurchaseOrder
    const [remark, change] = changes[index % changes.length] as (typeof changes)[number]
    return {
      id: paper.id,
      purchase,
      by: purchase.by,
      written: paper.written,
      remark,
      pictures: [],
      locked: paper.locked,
      approved: paper.approved,
      lines: purchase.lines.slice(0, 1 + (index % 2)).map((before) => {
        const after = { ...before, ...change(before) }
        return { before, after: { ...after, amount: cents(after.price * after.quantity) } }
      }),
    }
  }),
)
