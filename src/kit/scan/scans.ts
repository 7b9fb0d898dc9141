import { deviceStorage, storedRecord } from '@/phone/storage'
import { rowsIn } from '../values'
import { countPackages, customOrderOf, type PackageLabel } from './label'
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
  id: number
  label: PackageLabel & { bshowdiscount?: 0 | 1 }
  row: ScannedRow
}

let lastId = 0
export const scanOf = (label: Scan['label'], row: ScannedRow): Scan => ({ id: ++lastId, label, row })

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
    const key = JSON.stringify([A, B, customOrderOf(scan.label)])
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

/** What is known of scans and still to be written. With many of them that takes a while, and each lookup changes some. */
const unwritten = new Map<string, ScannedRow[]>()
let writing: ReturnType<typeof setTimeout> | undefined
function writeRows() {
  clearTimeout(writing)
  writing = undefined
  for (const [key, rows] of unwritten)
    if (deviceStorage.get(`Jx${key}`) !== undefined) deviceStorage.set(key, JSON.stringify(rows))
  unwritten.clear()
}
addEventListener('pagehide', writeRows)
document.addEventListener('visibilitychange', writeRows)

/**
 * Scans that wait on the phone to be submitted, under what they were made for: their labels, their rows, and how many
 * packages they are. A mark says that they were sent without a reply.
 */
export const keptScans = {
  read(key: string): Scan[] {
    writeRows()
    const labels = rowsIn<PackageLabel>(storedRecord(`Jx${key}`))
    const rows = rowsIn<ScannedRow>(storedRecord(key))
    // Each label has its row; where some are missing, they are looked up anew.
    const rowOf = (label: PackageLabel, at: number) => {
      const row = rows.length === labels.length ? rows[at] : undefined
      return row && row.A === label.A && row.D === label.D ? row : label
    }
    return labels.map((label, at) => scanOf(label, rowOf(label, at)))
  },
  /** The labels are safe at once. */
  write(key: string, scans: Scan[]) {
    if (!scans.length) {
      unwritten.delete(key)
      return deviceStorage.remove(`Jx${key}`, key, `hqj${key}`)
    }
    const labels = scans.map(({ label }) => label)
    deviceStorage.set(`Jx${key}`, JSON.stringify(labels))
    deviceStorage.set(`hqj${key}`, String(countPackages(labels)))
    keptScans.writeRows(key, scans)
  },
  /** The rows follow within a second. */
  writeRows(key: string, scans: Scan[]) {
    unwritten.set(
      key,
      scans.map(({ row }) => row),
    )
    writing ??= setTimeout(writeRows, 1000)
  },
  wasSent: (key: string) => deviceStorage.get(`sent${key}`) !== undefined,
  markSent(key: string, isSent: boolean) {
    if (isSent) deviceStorage.set(`sent${key}`, 'true')
    else deviceStorage.remove(`sent${key}`)
  },
}
