import { customOrderOf, type PackageLabel } from './label'
import type { LabelledProduct } from './lookup'

/** What is read of a package: its label's entries, and those of its product as soon as that is known. */
export interface ScannedRow extends PackageLabel, Partial<LabelledProduct> {
  /** The colour that the label names. */
  hqj_fClrCode_B?: string
  hqj_fClrName_B?: string
  /** Where it was lying, or going to, when it was scanned. */
  SPositionName?: string
  /** Of a package without a number of its own there can be several: one as long as nobody has said so. */
  fQty?: number
  fRemark?: string
  ffgCust?: string
}

export const quantityOf = ({ fQty = 1 }: ScannedRow) => fQty

/** A package that was scanned. The label travels as it was read; the row is for people. */
export interface Scan {
  /** When it was scanned; later ones have larger numbers, also after the app was closed. */
  id: number
  label: PackageLabel & { bshowdiscount?: 0 | 1 }
  row: ScannedRow
}

let lastId = 0
export function scanOf(label: Scan['label'], row: ScannedRow): Scan {
  lastId = Math.max(Date.now(), lastId + 1)
  return { id: lastId, label, row }
}

/** Packages of one product in one colour, and of one order where they were made for it. */
export interface ScannedGoods {
  key: string
  scans: Scan[]
}

/** What was scanned, by products: the one that was scanned last comes first. */
export function goodsOf(scans: Scan[]): ScannedGoods[] {
  const goods = new Map<string, Scan[]>()
  for (const scan of scans) {
    const { A, B } = scan.label
    const { strso, strfid } = customOrderOf(scan.label)
    const key = [A, B, strso, strfid].join()
    const alike = goods.get(key)
    if (alike) alike.push(scan)
    else goods.set(key, [scan])
  }
  return [...goods].map(([key, alike]) => ({ key, scans: alike }))
}

/** No piece of furniture comes in more packages: a label that says so is wrong. */
const mostPackages = 40

/**
 * How often each of a product's packages was read. Where it comes in a single one, or its label doesn't tell, there is one
 * number for all.
 */
export function packagesOf(scans: Scan[]): number[] {
  const total = Number(scans[0]?.label.E)
  if (!Number.isInteger(total) || total < 2 || total > mostPackages) return [scans.length]
  return Array.from({ length: total }, (_, at) => scans.filter(({ label }) => Number(label.F) === at + 1).length)
}
