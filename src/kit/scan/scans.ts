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
  /** Of a package without a number of its own there can be several. */
  fQty?: number
  fRemark?: string
  ffgCust?: string
}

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
    goods.set(key, [...(goods.get(key) ?? []), scan])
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

/**
 * Scans that wait on the phone to be submitted, under what they were made for: their labels, their rows, and how many
 * packages they are. A mark says that they were sent without a reply.
 */
export const keptScans = {
  read(key: string): Scan[] {
    const labels = rowsIn<PackageLabel>(storedRecord(`Jx${key}`))
    const rows = rowsIn<ScannedRow>(storedRecord(key))
    // Each label has its row; where some are missing, they are looked up anew.
    return labels.map((label, at) => scanOf(label, (rows.length === labels.length && rows[at]) || label))
  },
  write(key: string, scans: Scan[]) {
    if (!scans.length) return deviceStorage.remove(`Jx${key}`, key, `hqj${key}`)
    const labels = scans.map(({ label }) => label)
    deviceStorage.set(`Jx${key}`, JSON.stringify(labels))
    deviceStorage.set(key, JSON.stringify(scans.map(({ row }) => row)))
    deviceStorage.set(`hqj${key}`, String(countPackages(labels)))
  },
  wasSent: (key: string) => deviceStorage.get(`sent${key}`) !== undefined,
  markSent(key: string, isSent: boolean) {
    if (isSent) deviceStorage.set(`sent${key}`, 'true')
    else deviceStorage.remove(`sent${key}`)
  },
}
