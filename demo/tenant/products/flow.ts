import type { ColourStock, ProductFlow } from '../../../src/modules/stock-enquiry/records.ts'
import { brands } from '../../business/brands.ts'
import type { Business } from '../../business/business.ts'
import type { Colour } from '../../business/colours.ts'
import { goodsIn, toReceive } from '../../business/goods-in.ts'
import { type OrderLine, orders } from '../../business/orders.ts'
import { isCalled, type Product, products } from '../../business/products.ts'
import { purchaseOrders } from '../../business/purchase-orders.ts'
import { claimed } from '../../business/reservations.ts'
import { comingMoves, leavingMoves, promisedLines, stockOf } from '../../business/stock.ts'
import { type MadeFor, piecesOf } from '../../business/stock-papers.ts'
import { transfers } from '../../business/transfers.ts'
import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'
import { mixed, seesCosts } from './catalogue.ts'
import { held, lies, ordered, pending, purchased } from './flow-rows.ts'

interface Goods {
  product: Product
  colour: Colour
}

/** All that has to do with a product in one colour: customers' orders, goods and documents, purchases. */
function everythingOf(business: Business) {
  const { all } = business
  const lying = stockOf(business)
  const claims = claimed(business, lying)
  const whole = <O, L extends { quantity: number }>(order: O & { lines: L[] }) =>
    order.lines.map((line) => ({ order, line, quantity: line.quantity }))
  /** What came of purchases and is still to be checked. */
  const arrived = all(goodsIn).flatMap((paper) =>
    paper.locked
      ? []
      : paper.lines.flatMap(({ id, quantity, purchase: order = paper.purchase }) => {
          const line = order?.lines.find((one) => one.id === id)
          return order && line ? { order, line, quantity } : []
        }),
  )
  const sources = {
    open: all(orders).flatMap((order) => (order.locked || order.finished ? [] : whole(order))),
    promised: promisedLines(business),
    moving: all(transfers).flatMap(({ locked, received, lines }) => (locked && !received ? lines : [])),
    coming: comingMoves(business),
    leaving: leavingMoves(business),
    unlocked: all(purchaseOrders).flatMap((order) => (order.locked ? [] : whole(order))),
    awaited: toReceive(business).map(({ purchase: order, ...rest }) => ({ order, ...rest })),
    arrived,
  }
  return ({ product, colour }: Goods) => {
    const isIt = (one: Goods) => one.product === product && one.colour === colour
    const ofIt = <L extends { line: Goods }>(lines: L[]) => lines.filter(({ line }) => isIt(line))
    return {
      open: ofIt(sources.open),
      promised: ofIt(sources.promised),
      moving: sources.moving.filter(isIt),
      coming: ofIt(sources.coming),
      leaving: ofIt(sources.leaving),
      unlocked: ofIt(sources.unlocked),
      awaited: ofIt(sources.awaited),
      arrived: ofIt(sources.arrived),
      lying: lying.filter(isIt),
      claims: claims.filter(({ stock }) => isIt(stock)),
    }
  }
}
type Everything = ReturnType<ReturnType<typeof everythingOf>>

const countOf = (lines: { quantity: number }[]) => piecesOf({ lines })
/** Documents count what leaves as less than 0. */
const linesOf = (some: { line: { quantity: number } }[]) => countOf(some.map(({ line }) => line))
const isCustom = ({ line }: { line: OrderLine }) => !!line.madeTo
const isMade = ({ line }: { line: { madeFor?: MadeFor } }) => !!line.madeFor
const isNot =
  <T>(what: (one: T) => boolean) =>
  (one: T) =>
    !what(one)

function flow({ product, colour }: Goods, all: Everything, costs: boolean): ProductFlow {
  const usual = all.lying.filter(({ madeFor }) => !madeFor)
  const held = all.claims.filter(({ heldFor, stock }) => heldFor && !stock.madeFor)
  const covered = (custom: boolean) => piecesOf({ lines: all.claims.filter(({ stock }) => !!stock.madeFor === custom) })
  const wanted = (custom: boolean) => countOf(all.promised.filter((one) => isCustom(one) === custom))
  const bought = [...all.awaited, ...all.arrived]
  return {
    ffgCode: product.id,
    ffgName: product.name,
    ComName2: product.brand.name,
    fClrCode: colour.id,
    fClrName: colour.name,
    ffgdesc: product.measures,
    fRmTypeName: product.material,
    fUnit: product.unit,
    fStdUp: product.listPrice,
    fPchsUp: costs ? product.purchasePrice : 0,
    fMoveQty: piecesOf({ lines: all.moving }),
    fUnOrderQty: countOf(all.open),
    fOrderQty: wanted(false),
    fCustQty: wanted(true),
    fBranchQty: piecesOf({ lines: usual.filter(({ warehouse }) => warehouse.store) }),
    fComQty: piecesOf({ lines: usual.filter(({ warehouse }) => !warehouse.store) }),
    fStoQty: piecesOf({ lines: usual }),
    fCustStoQty: piecesOf({ lines: all.lying.filter(({ madeFor }) => madeFor) }),
    fDKLockQty: piecesOf({ lines: held.filter(({ stock }) => stock.warehouse.store) }),
    fZKLockQty: piecesOf({ lines: held.filter(({ stock }) => !stock.warehouse.store) }),
    fStoLockQty: piecesOf({ lines: held }),
    fUnAppQty: linesOf(all.leaving.filter(isNot(isMade))),
    fUnInQty: linesOf(all.coming.filter(isNot(isMade))),
    fUnPchsQty: countOf(all.unlocked.filter(isNot(isMade))),
    fPchsQty: countOf(bought.filter(isNot(isMade))),
    fCustPchsQty: countOf(bought.filter(isMade)),
    fRestQty: Math.max(0, wanted(false) - covered(false)),
    fCustRestQty: Math.max(0, wanted(true) - covered(true)),
  }
}

const colourStock = (row: ProductFlow): ColourStock => ({
  Ffgcode: row.ffgCode,
  FfgName: row.ffgName,
  FClrName: row.fClrName ?? '',
  ComName2: row.ComName2,
  FfgDesc: row.ffgdesc,
  FComQty: row.fComQty,
  FBranchQty: row.fBranchQty,
  FOrderQty: row.fOrderQty,
  FCustQty: row.fCustQty,
  FZKLockQty: row.fZKLockQty,
  FDKLockQty: row.fDKLockQty,
  FPchsQty: row.fPchsQty,
  FCustPchsQty: row.fCustPchsQty,
  FUnit: row.fUnit,
})

/** What lies behind each figure, by the name that the app asks for it. */
const behind: Record<string, (all: Everything) => { list: object[]; list1?: object[] }> = {
  funorderqty: ({ open, claims }) => ({ list: open.map(ordered(claims)) }),
  forderqty: ({ promised, claims }) => ({ list: promised.filter(isNot(isCustom)).map(ordered(claims)) }),
  fstoqty: ({ lying, claims }) => ({ list: lying.map(lies(claims)) }),
  fStoCanQty: ({ lying, claims }) => ({
    list: lying.filter(({ warehouse, madeFor }) => !warehouse.store && !madeFor).map(lies(claims)),
  }),
  fstolockqty: ({ claims }) => ({ list: claims.filter(({ stock }) => !stock.madeFor).flatMap(held) }),
  fUnAppQty: ({ leaving }) => ({ list: leaving.filter(isNot(isMade)).map(pending) }),
  fUnInQty: ({ coming }) => ({ list: coming.filter(isNot(isMade)).map(pending) }),
  funpchsqty: ({ unlocked }) => ({ list: unlocked.filter(isNot(isMade)).map(purchased) }),
  fpchsqty: ({ awaited, arrived }) => ({
    list: awaited.filter(isNot(isMade)).map(purchased),
    list1: arrived.filter(isNot(isMade)).map(purchased),
  }),
}

/** What was ordered, what is there and what is on its way. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  return [
    get('/OrderStoPchsQuery/GetOnlyCompanyAreaList', [], () =>
      ok({ list: all(brands).map(({ name }) => ({ comName: name })) }),
    ),
    get('/OrderStoPchsQuery/OrderStoPchsList', ['strComName'], ({ strComName }, me) => {
      if (!all(brands).some(({ name }) => name === strComName)) throw new Misuse(`there is no brand "${strComName}"`)
      const everything = everythingOf(business)
      const sold = all(products).filter(({ brand, discontinued }) => brand.name === strComName && !discontinued)
      return ok({
        list: sold.flatMap((product) =>
          product.colours.map((colour) => flow({ product, colour }, everything({ product, colour }), !!seesCosts(me))),
        ),
        strfPchsUP: !!seesCosts(me),
      })
    }),
    get('/query/getstocklist2', ['query', 'pageindex', 'pagesize'], ({ query, pageindex, pagesize }) => {
      const everything = everythingOf(business)
      const found = mixed(all(products).filter((product) => !product.discontinued && isCalled(product, query)))
      const coloured = found.flatMap((product) => product.colours.map((colour) => ({ product, colour })))
      return ok({
        list: pageOf(coloured, pageindex, pagesize).map((goods) => colourStock(flow(goods, everything(goods), false))),
        total: coloured.length,
      })
    }),
    get(
      '/OrderStoPchsQuery/getOrderStoPchsItem',
      ['strtype', 'strcomArea', 'strffgcode', 'strfclrcode'],
      ({ strtype, strffgcode, strfclrcode }) => {
        const product = find(products, strffgcode)
        const colour = product?.colours.find(({ id }) => id === strfclrcode)
        const told = behind[strtype]
        if (!product || !colour || !told) throw new Misuse(`"${strtype}" of "${strffgcode}" in "${strfclrcode}"`)
        return ok(told(everythingOf(business)({ product, colour })))
      },
    ),
  ]
}
