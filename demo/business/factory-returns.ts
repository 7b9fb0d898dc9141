/*
 * Makes the demo papers for goods going back to factories. The shared paper generator supplies
 * number, date and approval state, and the position of a paper in the list then decides its
 * reason, how many products it names and which optional fields stay blank. A factory is drawn by
 * chance, and the lines are taken from that factory's own products.
 */
import { type Brand, brands } from './brands.ts'
import { records } from './business.ts'
import { papers } from './papers.ts'
import { isFactory, type Partner, partners } from './partners.ts'
import { products } from './products.ts'
import { type Staff, staff } from './staff.ts'
import { placeOf, type StockPaper } from './stock-papers.ts'
import { type Warehouse, warehouses } from './warehouses.ts'

/** Goods that go back to the factory. */
export interface FactoryReturn extends StockPaper {
  factory: Partner
}

/**
 * Papers take these in turn. The text 质量退货 is compared literally when the lines are built, to
 * count the piece as defective, so both places must change together.
 */
const reasons: [reason: string, remark: string][] = [
  ['质量退货', '表面有划伤，工厂确认退回重做'],
  ['运输破损', '外箱压损，边角磕碰\n已拍照发给物流'],
  ['错发退货', ''],
  ['质量退货', '五金件有异响'],
  ['滞销退换', '按年度协议换新品，样品成色良好，配件齐全，包装用原箱，回程车顺带，运费由工厂承担。'],
]

export const factoryReturns = records<FactoryReturn>('factory returns', ({ today, all, find, photoAddress }, chance) =>
  papers(today, chance, 'CT', 18, 6).map((paper, index): FactoryReturn => {
    const [reason, remark] = reasons[index % reasons.length] as (typeof reasons)[number]
    const factory = chance.oneOf(all(partners).filter(isFactory))
    const warehouse = all(warehouses)[0] as Warehouse
    // Factories are compared by identity, so `factory` must come from the same `all(partners)`
    // list. Index 1 gives slice(1, 3), two products at most, and index 2 gives slice(2, 3), one at
    // most.
    const returned = all(products)
      .filter((product) => product.factory === factory)
      .slice(index % 3, (index % 3) + 1 + (index % 2))
    return {
      id: paper.id,
      factory,
      by: find(staff, 'CK001') as Staff,
      time: paper.written,
      written: paper.written,
      warehouse,
      brand: factory.brand ?? (all(brands)[0] as Brand),
      partnerNumber: paper.locked ? `${factory.id}-T${310 - index}` : '',
      invoice: index % 3 === 1 ? '' : `FP${52600 - index * 7}`,
      reason,
      remark,
      printed: index % 3,
      pictures: index % 3 === 2 ? [] : [photoAddress('cartons')],
      reviewed: paper.locked,
      locked: paper.locked,
      approved: paper.approved,
      lines: returned.map((product, at) => ({
        id: at + 1,
        product,
        colour: product.colours[0] as (typeof product.colours)[number],
        quantity: 1,
        defective: reason === '质量退货' ? 1 : 0,
        place: placeOf(warehouse, product),
        batch: '',
        remark: at ? '随原包装退回' : '',
      })),
    }
  }),
)
