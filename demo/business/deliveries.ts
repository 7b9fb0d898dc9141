import { type Business, records } from './business.ts'
import { dayCode, daysBefore, daysFrom, timeText } from './calendar.ts'
import type { Customer } from './customers.ts'
import { type Order, type OrderLine, orders } from './orders.ts'
import { type Staff, staff } from './staff.ts'
import type { StockLine, StockPaper } from './stock-papers.ts'
import { warehouseOf } from './warehouses.ts'

/** How far a delivery has got. */
export type SendState = '未派单' | '待配送' | '配送中' | '已配送' | '安装中' | '已安装'

export interface Delivery extends StockPaper {
  /** Goods that go out without an order have none. */
  order?: Order
  customer: Customer
  address: string
  /** The day that the customer agreed to, and what they want besides. */
  agreed: string
  request: string
  state: SendState
  /** Every package was scanned before it left. */
  checked: boolean
  installer?: Staff
  /** The driver's name, who may be from outside. */
  driver: string
  car: string
  /** When installing begins and ends. */
  installs: string
  installed: string
}

/** How far those have got that are promised for these days, the latest first; earlier ones are installed. */
const underWay: SendState[] = [
  ...(['未派单', '未派单', '待配送', '未派单', '待配送', '未派单', '待配送', '待配送'] as const),
  ...(['待配送', '配送中', '配送中', '配送中', '安装中', '配送中', '已配送', '已配送', '已配送'] as const),
]
/** When customers want their goods, in their own words. */
const requests = ['上午 10 点前', '', '14:00 以后', '先电话', '', '周末全天']
const remarks = ['', '送货前一天电话联系', '', '小区限高 2.2 米，用小车', '旧沙发请一并搬到楼下', '']

/** The day that was agreed on in the end: whoever has driven off comes today, and the others not before tomorrow. */
function agreedFor(state: SendState, due: Date, today: Date) {
  if (state === '配送中' || state === '安装中') return daysFrom(today, 0, 14)
  const tomorrow = daysFrom(today, 1, 14)
  return hasLeft(state) || due > tomorrow ? due : tomorrow
}

const hasLeft = (state: SendState) => state !== '未派单' && state !== '待配送'

/** How many pieces of an order's lines are on no note yet. */
export function toDeliver({ all }: Pick<Business, 'all'>, order: Order): { line: OrderLine; quantity: number }[] {
  const noted = all(deliveries).flatMap((delivery) => (delivery.order === order ? delivery.lines : []))
  return order.lines
    .map((line) => {
      const gone = noted.filter(({ id }) => id === line.id).reduce((sum, { quantity }) => sum + quantity, 0)
      return { line, quantity: line.quantity - gone }
    })
    .filter(({ quantity }) => quantity > 0)
}

export const delivered = (order: Order, line: OrderLine, quantity = line.quantity): StockLine => ({
  id: line.id,
  product: line.product,
  colour: line.colour,
  quantity,
  defective: 0,
  batch: '',
  madeFor: line.madeTo ? { order, line } : undefined,
  remark: line.remark,
})

export const deliveries = records<Delivery>('deliveries', ({ today, all, find }) => {
  const clerk = find(staff, 'CK001') as Staff
  const soon = timeText(daysFrom(today, 6))
  const prepared = all(orders)
    .filter(({ locked, due }) => locked && due < soon)
    .sort((one, other) => other.due.localeCompare(one.due))
  // Somebody gets a piece again that was broken: no order tells of it.
  const broken = prepared.find(({ finished, lines: [line] }) => finished && !line?.madeTo)
  return [...prepared, ...(broken ? [broken] : [])]
    .map((order, index) => {
      const again = index === prepared.length
      const state = again ? '配送中' : order.finished ? '已安装' : (underWay[index] ?? '已安装')
      const isOver = order.finished && !again
      const agreed = isOver ? new Date(order.due) : agreedFor(state, new Date(order.due), today)
      const before = daysFrom(agreed, -3, 17)
      return { order, state, agreed, again, written: before < today ? before : daysBefore(today, 0, 17) }
    })
    .sort((one, other) => other.written.getTime() - one.written.getTime())
    .map(({ order, state, agreed, again, written }, index, { length }): Delivery => {
      const assigned = state !== '未派单'
      const left = hasLeft(state)
      const time = timeText(written)
      return {
        id: `CK${dayCode(written)}${String(length - index).padStart(4, '0')}`,
        order: again ? undefined : order,
        customer: order.customer,
        address: order.address,
        by: clerk,
        time,
        written: time,
        agreed: timeText(agreed),
        request: requests[index % requests.length] as string,
        warehouse: warehouseOf({ all }, order.store),
        brand: (order.lines[0] as OrderLine).product.brand,
        partnerNumber: '',
        invoice: '',
        reason: '',
        remark: again ? '运输中破损，补发一件' : (remarks[index % remarks.length] as string),
        printed: left ? 1 : 0,
        pictures: [],
        state,
        checked: left,
        // A driver installs some of the goods himself.
        installer: assigned ? find(staff, index % 3 === 1 ? 'SH001' : 'SH002') : undefined,
        driver: assigned ? '郑大力' : '',
        car: assigned ? '粤B·7K219' : '',
        installs: '',
        installed: '',
        reviewed: assigned || index % 3 === 0,
        locked: assigned,
        approved: order.finished && !again,
        // The last pieces of some orders follow later.
        lines: order.lines
          .filter((_, at) => !at || !(again || (state === '未派单' && at === order.lines.length - 1)))
          .map((line) => delivered(order, line, again ? 1 : line.quantity)),
      }
    })
})
