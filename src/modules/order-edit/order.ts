import type { OrderDetail, OrderLine } from '@/business/order/records'
import { textsOf } from '@/kit/form/definition'
import { toFiexds } from '@/kit/money'
import { isOff } from '@/kit/values'
import { currentUser, photoAddress } from '@/server/session'
import { headerFields } from './sent'

/** The header of an order as its form holds it. */
type HeaderTexts = Record<keyof typeof headerFields, string>

type Priced = 'FOrderUp' | 'FgDiscount' | 'famount'
/** A line as it was loaded, edited or picked: each of these leaves out something else. Prices worked out here are texts. */
export type EditedLine = Partial<Omit<OrderLine, Priced> & Record<Priced, number | string>> & { img?: string }

/** What a save replaces of an order. */
export interface StoredOrder extends HeaderTexts {
  lines: EditedLine[]
}

/** An order while it is changed. */
export interface EditedOrder extends StoredOrder {
  /** As it was read. */
  stored: StoredOrder
  /** What new lines are priced at, in percent; while there are none, the discount shows 0. */
  agreedDiscount: string
  isCustomerFixed: boolean
  isSellerFixed: boolean
  /** Other documents refer to the order. */
  isUsed: boolean
}

const names = Object.keys(headerFields) as (keyof HeaderTexts)[]

export function editedOrder({ list, item }: OrderDetail): EditedOrder | undefined {
  const [order] = list ?? []
  if (!order) return
  const Establish = currentUser()?.UserName
  const header: HeaderTexts = textsOf({ ...order, Establish, strNoCheckDiscount: '' }, names)
  const Discount = toFiexds(order.Discount, 2)
  const stored = {
    ...header,
    fBDateType: order.fBDateType === '公历' ? '公历' : '农历',
    Discount,
    DisAmount: toFiexds(order.DisAmount, 2),
    TotalAmount: toFiexds(order.TotalAmount, 2),
    TailMoney: toFiexds(order.TailMoney, 2),
    lines: (item ?? []).map((line) => ({ ...line, img: photoAddress(line.Ffgcode) })),
  } satisfies StoredOrder
  return {
    ...stored,
    stored,
    agreedDiscount: Discount,
    isCustomerFixed: isOff(order.bModCust),
    isSellerFixed: isOff(order.bEditJobNum),
    isUsed: false,
  }
}
