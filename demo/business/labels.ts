import type { PackageLabel } from '../../src/kit/scan/label.ts'
import type { Business } from './business.ts'
import { type GoodsIn, goodsIn } from './goods-in.ts'
import { ownerOf, type StockLine } from './stock-papers.ts'

/** The labels on the packages of a line of a goods-in, in the order in which they are printed. */
export function labelsOf({ id, time }: GoodsIn, line: StockLine): PackageLabel[] {
  const { product, colour, batch, quantity } = line
  const owner = ownerOf(line)
  return Array.from({ length: quantity * product.packages }, (_, index) => ({
    A: product.id,
    B: colour.id,
    C: batch,
    D: index + 1,
    E: product.packages,
    F: (index % product.packages) + 1,
    G: id,
    H: time.replace('T', ' '),
    I: owner ? 1 : 0,
    ...(owner && { J: owner.order.id, K: owner.line.id }),
  }))
}

type Goods = Pick<StockLine, 'product' | 'colour' | 'madeFor'> & Partial<Pick<StockLine, 'batch'>>
/** The labels on packages of some goods that came from a factory, whichever document brought them, or those of one batch. */
export const labelsOn = ({ all }: Pick<Business, 'all'>, goods: Goods): PackageLabel[] =>
  all(goodsIn)
    .filter(({ locked }) => locked)
    .flatMap((paper) =>
      paper.lines
        .filter(
          (line) =>
            line.product === goods.product &&
            line.colour === goods.colour &&
            ownerOf(line)?.line === ownerOf(goods)?.line &&
            (!goods.batch || line.batch === goods.batch),
        )
        .flatMap((line) => labelsOf(paper, line)),
    )
