import type { PackageLabel } from '../../src/kit/scan/label.ts'
import type { GoodsIn } from './goods-in.ts'
import type { StockLine } from './stock-papers.ts'

/** The labels on the packages of a line of a goods-in, in the order in which they are printed. */
export const labelsOf = ({ id, time }: GoodsIn, line: StockLine): PackageLabel[] =>
  Array.from({ length: line.quantity * line.product.packages }, (_, index) => ({
    A: line.product.id,
    B: line.colour.id,
    C: line.batch,
    D: index + 1,
    E: line.product.packages,
    F: (index % line.product.packages) + 1,
    G: id,
    H: time.replace('T', ' '),
    I: line.madeFor ? 1 : 0,
    ...(line.madeFor && { J: line.madeFor.order.id, K: line.madeFor.line.id }),
  }))

/** What a label's code says. */
export const labelText = (label: PackageLabel) =>
  Object.entries(label)
    .map(([letter, value]) => `${letter}:${value}`)
    .join()
    .padEnd(110)
