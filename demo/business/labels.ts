import type { PackageLabel } from '../../src/kit/scan/label.ts'
import type { Business } from './business.ts'
import { type GoodsIn, goodsIn } from './goods-in.ts'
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

type Goods = Pick<StockLine, 'product' | 'colour' | 'madeFor'>
/** The labels on packages of some goods that came from a factory, whichever document brought them. */
export const labelsOn = ({ all }: Pick<Business, 'all'>, { product, colour, madeFor }: Goods): PackageLabel[] =>
  all(goodsIn)
    .filter(({ locked }) => locked)
    .flatMap((paper) =>
      paper.lines
        .filter((line) => line.product === product && line.colour === colour && line.madeFor?.line === madeFor?.line)
        .flatMap((line) => labelsOf(paper, line)),
    )
