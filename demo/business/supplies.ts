import type { Business } from './business.ts'
import { daysFrom } from './calendar.ts'
import type { Chance } from './chance.ts'
import type { Colour } from './colours.ts'
import { type Delivery, deliveries } from './deliveries.ts'
import { type Order, orders } from './orders.ts'
import { isFactory, type Partner, partners } from './partners.ts'
import { type Product, products } from './products.ts'
import type { MadeFor } from './stock-papers.ts'
import { type Warehouse, warehouseOf, warehouses } from './warehouses.ts'

export interface Goods {
  product: Product
  colour: Colour
  quantity: number
  madeFor?: MadeFor
}

/** What comes from a factory on one day. */
export interface Supply {
  arrives: Date
  factory: Partner
  warehouse: Warehouse
  goods: Goods[]
  /** Nobody waits for it. */
  forStock?: boolean
}

/** A locked order, with its delivery, if somebody has prepared one. */
interface Leaving {
  order: Order
  delivery?: Delivery
  warehouse: Warehouse
}

const leaving = ({ all }: Business): Leaving[] => {
  const prepared = new Map(all(deliveries).map((delivery) => [delivery.order, delivery]))
  return all(orders)
    .filter((order) => order.locked)
    .map((order) => ({ order, delivery: prepared.get(order), warehouse: warehouseOf({ all }, order.store) }))
}

/** The factories' deliveries since before the first order: they cover what has left the warehouses, and a little more. */
export function suppliesOf(business: Business, chance: Chance): Supply[] {
  const sold = leaving(business)
  return [...coming(business, chance), ...madeToOrder(business, sold), ...monthly(business, chance, sold)].sort(
    (one, other) => other.arrives.getTime() - one.arrives.getTime(),
  )
}

const months = 16

/** What a month needs is there on the eve of its first day. The first supplies filled the warehouses. */
function monthly({ all, today }: Business, chance: Chance, sold: Leaving[]): Supply[] {
  const stocked = all(products).filter(({ discontinued }) => !discontinued)
  const factories = all(partners).filter(isFactory)
  return Array.from({ length: months }, (_, ago) => ago).flatMap((ago) => {
    const first = ago === months - 1
    const arrives = new Date(today.getFullYear(), today.getMonth() - ago, 0, 16)
    const next = new Date(today.getFullYear(), today.getMonth() - ago + 1, 1)
    const needed = sold.flatMap(({ order, delivery, warehouse }) => {
      const day = delivery?.locked ? new Date(delivery.time) : today
      const isNow = day < next && (first || day >= arrives)
      return isNow ? order.lines.filter(({ madeTo }) => !madeTo).map((line) => ({ line, warehouse })) : []
    })
    return factories.flatMap((factory) =>
      all(warehouses)
        .slice(0, 2)
        .flatMap((warehouse, at) => {
          const own = needed.filter(
            ({ line, ...one }) => line.product.factory === factory && one.warehouse === warehouse,
          )
          const more = stocked
            .filter((product) => product.factory === factory && chance.percent(first ? (at ? 50 : 100) : 3))
            .flatMap((product) =>
              (first ? product.colours : product.colours.slice(0, 1)).map((colour) => ({
                product,
                colour,
                quantity: first ? chance.between(3, 8) : chance.between(1, 2),
              })),
            )
          const goods = merged([...own.map(({ line }) => line), ...more])
          return goods.length ? { arrives, factory, warehouse, goods } : []
        }),
    )
  })
}

/** What was made for one customer comes by itself: the day before it leaves, or ten days after the order. */
const madeToOrder = ({ today }: Business, sold: Leaving[]): Supply[] =>
  sold.flatMap(({ order, delivery, warehouse }) => {
    const made = order.lines.filter(({ madeTo }) => madeTo)
    const written = new Date(order.written)
    const arrives = delivery ? daysFrom(new Date(delivery.time), -1, 10) : daysFrom(written, 10, 10)
    return [...new Set(made.map(({ product }) => product.factory))].map((factory) => ({
      arrives: arrives < written ? today : arrives,
      factory,
      warehouse,
      goods: made
        .filter(({ product }) => product.factory === factory)
        .map((line) => ({ ...pick(line), madeFor: { order, line } })),
    }))
  })

/** What nobody waits for: each factory has sent some in the last days and has promised more. */
function coming({ all, today }: Business, chance: Chance): Supply[] {
  const [central] = all(warehouses) as [Warehouse]
  const factories = all(partners).filter(isFactory)
  return [-3, -2, -1, -1, 4, 8, 12, 19].map((days, index) => {
    const factory = factories[index % factories.length] as Partner
    const made = all(products).filter((product) => product.factory === factory)
    const goods = made
      .filter((_, at) => at % 5 === index % 5)
      .map((product) => ({ product, colour: product.colours[0] as Colour, quantity: chance.between(1, 6) }))
    return { arrives: daysFrom(today, days, 9), factory, warehouse: central, goods, forStock: true }
  })
}

const pick = ({ product, colour, quantity }: Goods): Goods => ({ product, colour, quantity })

/** Equal goods as one. */
function merged(goods: Goods[]): Goods[] {
  const known = new Map<string, Goods>()
  for (const one of goods) {
    const key = `${one.product.id} ${one.colour.id}`
    const before = known.get(key)
    if (before) before.quantity += one.quantity
    else known.set(key, pick(one))
  }
  return [...known.values()]
}
