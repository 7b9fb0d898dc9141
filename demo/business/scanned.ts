import { countPackages, type PackageLabel } from '../../src/kit/scan/label.ts'
import { Misuse } from '../http/endpoints.ts'
import { type Business, records } from './business.ts'
import { colours } from './colours.ts'
import { labelsOn } from './labels.ts'
import { orders } from './orders.ts'
import { products, usualColour } from './products.ts'
import type { Staff } from './staff.ts'
import { type StockCount, stockCounts } from './stock-counts.ts'
import type { StockLine } from './stock-papers.ts'

/** A package whose label was scanned. */
export interface ScannedPackage extends Pick<StockLine, 'product' | 'colour' | 'madeFor'> {
  label: PackageLabel
}

/** What was scanned for a document that is counted or checked package by package, by its number. */
export interface ScanSession {
  id: string
  /** Packages can be scanned for it. */
  open: boolean
  packages: (ScannedPackage & { by: Staff; time: string; position: string })[]
}
const sessions = records<ScanSession>('scan sessions', () => [])
export function sessionOf({ all, find }: Pick<Business, 'all' | 'find'>, id: string): ScanSession {
  const known = find(sessions, id)
  if (known) return known
  const begun = { id, open: false, packages: countedOn({ all }, find(stockCounts, id)) }
  all(sessions).push(begun)
  return begun
}

/** What stands on a sheet as scanned, package by package. */
const countedOn = (business: Pick<Business, 'all'>, sheet?: StockCount): ScanSession['packages'] =>
  (sheet?.lines ?? []).flatMap(({ product, colour, madeFor, batch, place, scanned }) =>
    labelsOn(business, { product, colour, madeFor, batch })
      .slice(0, scanned * product.packages)
      .map((label) => ({
        ...{ label: { ...label, L: 0 }, product, colour, madeFor },
        ...{ by: sheet?.by as Staff, time: sheet?.time ?? '', position: place?.name ?? '' },
      })),
  )

/** Labels as the app sends them: a list of records. */
export function readScans({ find }: Pick<Business, 'find'>, text: string): ScannedPackage[] {
  const labels: PackageLabel[] = JSON.parse(text)
  if (!Array.isArray(labels)) throw new Misuse(`the labels are ${text.slice(0, 60)}`)
  return labels.map((label) => {
    const product = find(products, String(label.A))
    if (!product || !('L' in label)) throw new Misuse(`a label says ${JSON.stringify(label)}`)
    const order = Number(label.I) ? find(orders, String(label.J)) : undefined
    const line = order?.lines.find(({ id }) => String(id) === String(label.K))
    return {
      label,
      product,
      colour: find(colours, String(label.B)) ?? usualColour(product),
      madeFor: order && line && { order, line },
    }
  })
}

/** The pieces that packages belong to, as lines of a document: as many as there are of the package that came most often. */
export function piecesScanned(scanned: ScannedPackage[]): StockLine[] {
  const goods = new Map<string, ScannedPackage[]>()
  for (const one of scanned) {
    const name = [one.product.id, one.colour.id, one.madeFor?.order.id, one.madeFor?.line.id].join()
    goods.set(name, [...(goods.get(name) ?? []), one])
  }
  return [...goods.values()].map((packages, at): StockLine => {
    const [{ product, colour, madeFor, label }] = packages as [ScannedPackage]
    const times = packages.map(({ label: { F } }) =>
      countPackages(packages.flatMap(({ label }) => (label.F === F ? label : []))),
    )
    return {
      id: madeFor?.line.id ?? at + 1,
      ...{ product, colour, madeFor, quantity: Math.max(...times), defective: 0, batch: String(label.C ?? '') },
      remark: '',
    }
  })
}
