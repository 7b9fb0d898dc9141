import { dayKey } from '@/kit/dates'
import type { Row } from '@/kit/form/definition'
import { currentUser } from '@/server/session'
import { cartOf, type OrderCart, takeOverOldCart } from '../cart/cart'
import type { CartLine, OrderDraft, OrderEntryCustomer } from '../records'
import { anybodysRows, customersRows, type HeaderForm } from './headerRows'
import { customerHeader, customerLine, orderHeader, orderLine } from './order'

export type Step = 'products' | 'header' | 'confirm'

/** What an order is written with: for whoever comes to the desk, or for a customer who was chosen before. */
export interface Desk {
  cart: OrderCart
  steps: { name: Step; text: string }[]
  rows: Row<HeaderForm>[][]
  /** What stands in the header at first. */
  starts: Partial<OrderDraft>
  /** What a draft doesn't keep: it begins anew each time. */
  forgets: (keyof OrderDraft)[]
  header: (form: OrderDraft) => object
  line: (line: CartLine) => object
  /** Products stand in a grid, without materials, and a refusal is said once. */
  isPlain: boolean
  /** How many of an order's fees it knows. */
  fees: number
  /** Labels are scanned in a row, or one at a time. */
  scans?: 'many' | 'one'
  /** Some businesses save no order without a picture. */
  takesPictures: boolean
  /** How many products come at once, and whether they are found by category as well. */
  pageSize?: number
  categories?: boolean
}

const texts: Record<Step, string> = { products: '选购产品', header: '填写客户', confirm: '确认订单' }
export const stepsOf = (...names: Step[]) => names.map((name) => ({ name, text: texts[name] }))

export function anybodysDesk(): Desk {
  const user = currentUser()
  const cart = cartOf()
  takeOverOldCart(cart)
  return {
    cart,
    steps: stepsOf('products', 'header', 'confirm'),
    rows: anybodysRows,
    starts: {
      store: user?.UserAdress ?? '',
      UserComCode: user?.UserComCode ?? '',
      storePersion: user?.UserName ?? '',
      fSaleCode: user?.UserID ?? '',
      openDate: dayKey(),
    },
    forgets: ['openDate'],
    header: orderHeader,
    line: orderLine,
    isPlain: false,
    fees: 6,
    scans: 'many',
    takesPictures: true,
  }
}

export function customersDesk({ UserID, CustName, CustMob, FXQ, StaffName }: OrderEntryCustomer): Desk {
  const user = currentUser()
  return {
    cart: cartOf(UserID ?? ''),
    steps: stepsOf('header', 'products', 'confirm'),
    rows: customersRows,
    starts: {
      store: user?.UserAdress ?? '',
      UserComCode: user?.UserComCode ?? '',
      storePersion: StaffName ?? '',
      // Whoever looks after the customer has sold it: the code of a colleague is looked up.
      fSaleCode: StaffName === user?.UserName ? (user?.UserID ?? '') : '',
      name: CustName ?? '',
      mobile: CustMob ?? '',
      address: FXQ ?? '',
      orderType: '现单',
      openDate: dayKey(),
    },
    forgets: [
      ...(['store', 'UserComCode', 'storePersion', 'fSaleCode', 'fprovince', 'fcity', 'fCounty'] as const),
      ...(['CustLinkName', 'CustLink', 'SJSfee', 'SettleFee'] as const),
    ],
    header: customerHeader,
    line: customerLine,
    isPlain: true,
    fees: 4,
    scans: 'one',
    takesPictures: true,
  }
}
