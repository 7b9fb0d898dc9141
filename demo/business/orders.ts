import { fillBasket } from './baskets.ts'
import { type Business, records } from './business.ts'
import { dayCode, daysBefore, daysFrom, timeText } from './calendar.ts'
import type { Chance } from './chance.ts'
import type { Colour } from './colours.ts'
import { type Customer, customers } from './customers.ts'
import { cents, total } from './money.ts'
import { buyerOf, orderDays } from './order-days.ts'
import { type Product, products } from './products.ts'
import { formerSellers, type Staff } from './staff.ts'
import type { Store } from './stores.ts'
import type { Warehouse } from './warehouses.ts'

export interface OrderLine {
  /** Its number within the order. */
  id: number
  product: Product
  colour: Colour
  quantity: number
  listPrice: number
  /** What a piece costs the customer, and that in percent of the list price. */
  price: number
  discount: number
  amount: number
  /** What is made otherwise than in the catalogue, if anything is. */
  madeTo: string
  special: boolean
  gift: boolean
  remark: string
  warehouse?: Warehouse
  /** What the fields say that this business uses for itself. */
  own?: string[]
  /** What somebody who looks after purchasing has noted of it. */
  purchase?: { status: string; remark: string }
}

export interface Order {
  id: string
  /** The number on the paper form, and that of the contract. */
  paperNumber: string
  contract: string
  customer: Customer
  store: Store
  seller: Staff
  /** Who has put it into the system, and when. */
  enteredBy: Staff
  entered: string
  /** Written, and to be delivered. */
  written: string
  due: string
  /** Where the goods go. */
  address: string
  /** Where that is. */
  region: { province: string; city: string; county: string }
  delivery: '送货上门' | '自提' | '物流'
  deliveryRequest: string
  /** How well the customer wants to furnish. */
  level: string
  remark: string
  source: string
  referrer?: Customer
  designer?: Customer
  /** What the customer pays beside the goods. */
  freight: number
  otherFees: number
  tax: number
  commission: number
  designFee: number
  /** What the mall keeps of it. */
  settlementFee: number
  /** What the customer needn't pay of the goods, so that it's a round sum. */
  roundedOff?: number
  /** What the state adds to the customer's money. */
  subsidy: number
  locked: boolean
  /** By finance. */
  approved: boolean
  paid: boolean
  finished: boolean
  /** Waits for somebody to look at its prices. */
  submitted: boolean
  /** Whether its goods are bought, and what the drivers have to know. */
  purchase: '' | '暂不采购' | '不采购' | '已采购'
  purchaseRemark: string
  deliveryNote: string
  /** The discount that somebody has granted by code, in tenths of the list prices. */
  granted?: number
  /** The main picture, then those that were added: signed papers, the customer's rooms. */
  pictures: string[]
  lines: OrderLine[]
}

export const goodsAmount = ({ lines }: { lines: Pick<OrderLine, 'amount'>[] }) =>
  total(lines.map(({ amount }) => amount))

/** What pieces of an order were sold for: their share of its line's amount. */
export function soldFor(order: Order | undefined, { id, quantity }: Pick<OrderLine, 'id' | 'quantity'>): number {
  const line = order?.lines.find((one) => one.id === id)
  return line?.quantity ? (line.amount * quantity) / line.quantity : 0
}

/** What the goods cost in percent of their list prices. Special prices and gifts don't count. */
export function rateOf(lines: Pick<OrderLine, 'listPrice' | 'quantity' | 'amount' | 'special' | 'gift'>[]): number {
  const counted = lines.filter(({ special, gift }) => !special && !gift)
  const listed = total(counted.map(({ listPrice, quantity }) => listPrice * quantity))
  return listed ? cents((goodsAmount({ lines: counted }) / listed) * 100) : 100
}

/** What the customer owes altogether. */
export const orderTotal = (order: Order) =>
  total([
    goodsAmount(order),
    -(order.roundedOff ?? 0),
    order.freight,
    order.otherFees,
    order.tax,
    order.commission,
    order.designFee,
  ])

const remarks = ['', '', '', '电梯房，送货前一天电话联系', '餐椅分两车到货', '新房保护，请带鞋套']
const customs: Record<string, string> = {
  沙发: '扶手加宽 50 mm，脚换成 120 mm 黑色金属脚',
  床: '床头加宽 100 mm',
  餐桌: '桌腿加高 20 mm',
  衣柜: '顶柜加高至 2650 mm，右侧留开关孔',
  书柜: '深度改 280 mm',
}

function line(chance: Chance, [product, quantity]: [Product, number], at: number, agreed: number): OrderLine {
  const madeTo = product.madeToMeasure && chance.percent(22) ? (customs[product.group] ?? '') : ''
  const special = !madeTo && product.specialPrice !== undefined && chance.percent(60)
  const gift = !madeTo && !special && at > 1 && product.listPrice < 1000 && chance.percent(50)
  const price = gift ? 0 : special ? (product.specialPrice ?? 0) : cents((product.listPrice * agreed) / 100)
  return {
    id: at + 1,
    product,
    colour: chance.percent(70) ? (product.colours[0] as Colour) : chance.oneOf(product.colours),
    quantity,
    listPrice: product.listPrice,
    price,
    discount: cents((price / product.listPrice) * 100),
    amount: cents(price * quantity),
    madeTo,
    special,
    gift,
    remark: '',
  }
}

/** Some customers have bought from a store that was closed since, and others look after them now. */
function sellerOf(business: Business, { seller }: Customer, days: number, index: number) {
  const former = days > 7 && index % 10 === 7 ? formerSellers(business) : []
  return former[Math.floor(index / 10) % 2] ?? (seller as Staff)
}

/** Where the customers of a store live. */
export const regionOf = ({ district }: Store) => ({ province: '广东省', city: '深圳市', county: district })

/** In how many days the goods of an order are promised, or were: about two weeks after it, and later in former times. */
const dueIn = (days: number, more: number) => (days > 45 ? 25 - days + more : Math.round((18 - days) * 0.6 + more / 4))

function order(business: Business, chance: Chance, days: number, hour: number, index: number): Order {
  const { today, all } = business
  const customer = all(customers)[buyerOf(index)] as Customer
  const seller = sellerOf(business, customer, days, index)
  const written = daysBefore(today, days, hour)
  const agreed = chance.oneOf([100, 95, 92, 90, 88, 85])
  const finished = days > 45
  const locked = finished || (days > 1 && chance.percent(75))
  const approved = finished || (locked && chance.percent(60))
  return {
    id: '',
    paperNumber: `SG${60231 - index}`,
    contract: index % 6 ? '' : `HT${7020 - index}`,
    customer,
    store: seller.store,
    seller,
    enteredBy: seller,
    entered: timeText(written),
    written: timeText(written),
    due: timeText(daysFrom(today, dueIn(days, chance.between(-6, 12)), 14)),
    address: customer.address,
    region: regionOf(seller.store),
    delivery: index % 13 === 12 ? '自提' : '送货上门',
    deliveryRequest: index % 5 ? '' : '周末上午',
    level: index % 4 ? '中' : '高',
    remark: chance.oneOf(remarks),
    source: customer.source,
    referrer: customer.referrer,
    designer: customer.designer,
    freight: index % 8 === 5 ? 150 : 0,
    otherFees: 0,
    tax: 0,
    commission: 0,
    designFee: 0,
    settlementFee: 0,
    roundedOff: index % 16 === 9 ? 5 : 0,
    subsidy: !finished && index % 5 === 2 ? 2000 : 0,
    locked,
    approved,
    paid: finished,
    finished,
    submitted: !locked && agreed < 90,
    purchase: locked ? '已采购' : '',
    purchaseRemark: '',
    deliveryNote: '',
    pictures: locked && index % 3 === 0 ? [business.photoAddress('doc')] : [],
    lines: fillBasket(chance, all(products)).map((wanted, at) => line(chance, wanted, at, agreed)),
  }
}

export const orders = records<Order>('orders', (business, chance) =>
  orderDays
    .map((days, index) => {
      const hour = chance.between(19, 40) / 2
      return { days, hour, order: order(business, chance, days, hour, index) }
    })
    .sort((one, other) => one.days - other.days || other.hour - one.hour)
    .map(({ order }, index) => ({
      ...order,
      id: `XS${dayCode(new Date(order.written))}${String(orderDays.length - index).padStart(4, '0')}`,
    })),
)

export const ordersOf = ({ all }: Pick<Business, 'all'>, customer: Customer) =>
  all(orders).filter((one) => one.customer === customer)
