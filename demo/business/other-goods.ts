/*
 * Writes the stock papers for goods that enter or leave the warehouse for reasons such as samples,
 * breakage or stocktaking. Both lists come from the same writer, which takes numbers, dates and
 * progress from papers and fills in goods and reasons by position. The outgoing list also takes in
 * the papers of exchanges and is sorted again, newest first, since the two sources are each in
 * their own order.
 */
import { type Business, type Records, records } from './business.ts'
import type { Chance } from './chance.ts'
import { exchanges } from './exchanges.ts'
import { papers } from './papers.ts'
import { products } from './products.ts'
import { type Staff, staff } from './staff.ts'
import { placeOf, type StockPaper } from './stock-papers.ts'
import { type Warehouse, warehouses } from './warehouses.ts'

type Reason = [reason: string, remark: string]

/** So many documents of the central warehouse with a few pieces each. Goods go out one by one. */
export function writePapers(
  { today, all, find, photoAddress }: Business,
  chance: Chance,
  [prefix, count, days]: [prefix: string, count: number, days: number],
  reasons: Reason[],
): StockPaper[] {
  // The first warehouse in the list counts as the central one, so its position matters.
  const [warehouse] = all(warehouses) as [Warehouse]
  const stocked = all(products).filter(({ discontinued }) => !discontinued)
  return papers(today, chance, prefix, count, days).map((paper, index): StockPaper => {
    const [reason, remark] = reasons[index % reasons.length] as Reason
    // Leaves room for three products after the start, so there must be more than three in stock.
    // With 40 products, index 1 and a prefix in Q (81), it is (7 + 81) % 37 = 14.
    const from = (index * 7 + prefix.charCodeAt(0)) % (stocked.length - 3)
    // One, two or three products in turn; index 1 above takes those at 14 and 15.
    const goods = stocked.slice(from, from + 1 + (index % 3))
    // A locked paper is always reviewed too; of the open ones, every third position is.
    return {
      id: paper.id,
      by: find(staff, 'CK001') as Staff,
      time: paper.written,
      written: paper.written,
      warehouse,
      brand: (goods[0] ?? chance.oneOf(stocked)).brand,
      partnerNumber: index % 3 ? '' : `QD${5310 - index}`,
      invoice: '',
      reason,
      remark,
      printed: index % 3,
      pictures: index % 4 ? [] : [photoAddress('cartons')],
      reviewed: paper.locked || index % 3 === 0,
      locked: paper.locked,
      approved: paper.approved,
      lines: goods.map((product, at) => ({
        id: at + 1,
        product,
        colour: product.colours[0] as (typeof product.colours)[number],
        quantity: 1,
        defective: 0,
        place: placeOf(warehouse, product),
        batch: '',
        remark: '',
      })),
    }
  })
}

/**
 * The reasons take turns, so each of the three comes up six times in 18 papers. The oldest paper
 * lies floor(17² / 18 * 7) = 112 days back.
 */
export const otherGoodsIn: Records<StockPaper> = records('other goods in', (business, chance) =>
  writePapers(
    business,
    chance,
    ['QR', 18, 7],
    [
      ['样品入库', '展厅换季，样品回仓'],
      ['盘盈', '月末盘点多出'],
      ['赠品入库', ''],
    ],
  ),
)

/** Also what customers got for their points. */
export const otherGoodsOut: Records<StockPaper> = records('other goods out', (business, chance) =>
  [
    ...writePapers(
      business,
      chance,
      ['QC', 18, 7],
      [
        ['样品出库', '南山旗舰店上新'],
        ['报废', '运输破损，无法修复\n已拍照'],
        ['盘亏', ''],
        ['赠送', '样板间合作'],
      ],
    ),
    ...business.all(exchanges).map(({ paper }) => paper),
  ].sort((one, other) => other.written.localeCompare(one.written)),
)
