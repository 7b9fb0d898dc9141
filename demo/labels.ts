/*
 * Builds one printable HTML page of scannable codes from the current state of a business. It picks
 * an unlocked goods-in paper, an unlocked delivery and some stock, turns their lines into package
 * labels and draws each as a card. A last section shows places of the first warehouse found in
 * stock.
 */
import { renderSVG } from 'uqr'
import { formatPackageLabel, type PackageLabel } from '../src/kit/scan/label.ts'
import type { Business, Picture } from './business/business.ts'
import { deliveries } from './business/deliveries.ts'
import { goodsIn } from './business/goods-in.ts'
import { labelsOf, labelsOn } from './business/labels.ts'
import { products } from './business/products.ts'
import { stockOf } from './business/stock.ts'
import type { StockLine } from './business/stock-papers.ts'

const card = (code: string, ...words: string[]) =>
  `<figure>${renderSVG(code, { border: 2 })}<figcaption>${words.join('<br>')}</figcaption></figure>`
const section = (heading: string, cards: string[]) => `<h2>${heading}</h2><div>${cards.join('')}</div>`

/** Labels as they stick on packages and shelves, to be held before the camera: on a second screen, or printed. */
export function labelsPage(business: Business): Picture {
  // A is the code by which the product is looked up; an unknown product leaves the line under the
  // picture blank.
  const nameOf = ({ A }: PackageLabel) => business.find(products, String(A))?.name ?? ''
  const packageCard = (label: PackageLabel) =>
    card(formatPackageLabel(label, 110), nameOf(label), `${label.A}（${label.F}-${label.E}）`)
  // At most four labels of each line and 24 in all, so that one long line can't crowd out the
  // others: lines with 10, 2 and 5 labels give 4, 2 and 4.
  const some = (labels: PackageLabel[][]) => labels.flatMap((line) => line.slice(0, 4)).slice(0, 24)

  const arrived = business.all(goodsIn).find(({ locked }) => !locked)
  // Deliveries without an order are passed over, as are locked ones.
  const note = business.all(deliveries).find(({ locked, order }) => !locked && order)
  // Stock in warehouses without places is left out, so the stock and place sections draw on the
  // same warehouse first.
  const lying = stockOf(business).filter(({ warehouse }) => warehouse.places.length)
  const [first] = lying
  const places = first?.warehouse.places.slice(0, 6) ?? []
  const labelsFor = (line: Pick<StockLine, 'product' | 'colour' | 'madeFor' | 'batch'>) => labelsOn(business, line)

  // Where no paper or stock was found the entry is undefined, and the filter below drops it before
  // the sections are joined.
  const sections = [
    arrived &&
      section(
        `入库单 ${arrived.id}（${arrived.warehouse.name}）`,
        some(arrived.lines.map((line) => labelsOf(arrived, line))).map(packageCard),
      ),
    note && section(`送货单 ${note.id}（${note.warehouse.name}）`, some(note.lines.map(labelsFor)).map(packageCard)),
    first && section(`库存（${first.warehouse.name}）`, some(lying.slice(0, 6).map(labelsFor)).map(packageCard)),
    section(
      `仓位（${first?.warehouse.name}）`,
      places.map(({ id, name }) => card(JSON.stringify({ SPositionCode: id, SPositionName: name }), name)),
    ),
  ]
  return {
    type: 'text/html; charset=utf-8',
    content: Buffer.from(`<!doctype html>
<html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>标签</title>
<style>body{margin:0 auto;max-width:1100px;padding:24px;color:#17212b;font:14px/1.5 system-ui,"Noto Sans CJK SC",sans-serif}h2{margin:32px 0 12px;font-size:18px}div{display:flex;flex-wrap:wrap;gap:56px 40px}figure{width:220px;margin:0;text-align:center}svg{display:block;width:100%}@media print{h2{break-before:page}}</style>
${sections.filter(Boolean).join('\n')}</html>`),
  }
}
