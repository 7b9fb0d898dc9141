/*
 * Opens the order windows with the first order of the demo. `handedOrder` shapes it through
 * `orderRecord` the way the order page would, and the samples hand on the whole result or only its
 * number. Windows that need just the number still go through it, so they too fail loudly when the
 * demo has no orders.
 */
import type { Business } from '../../demo/business/business.ts'
import { orders } from '../../demo/business/orders.ts'
import { orderRecord } from '../../demo/tenant/orders/order-record.ts'
import type { Samples } from './sample.ts'

/** An order as its page hands it on. */
function handedOrder(business: Business) {
  const [order] = business.all(orders)
  if (!order) throw new Error('The demo has no orders.')
  // Splits the record in two: the lines under `item` go on as `goodItems`, and what is left is the
  // header, which travels as a list of one.
  const { item, ...header } = orderRecord(order, business)
  return { datacodeB: [header], goodItems: item, orderNo: order.id }
}

export const samples: Samples = {
  // Coming after the spread, this overrides the number; the key remains, with undefined as its
  // value.
  BusinesSsplitting: (business) => [{ ...handedOrder(business), orderNo: undefined }],
  ChannelDesigner: (business) => [handedOrder(business)],
  channelDesigner_add: (business) => [{ ...handedOrder(business), orderNo: undefined }],
  ModifySplitOrder: (business) => [handedOrder(business)],
  order_add: (business) => [{ socode: handedOrder(business).orderNo }],
  order_nav: () => [{ fromTo: 3 }],
  'order_details/earlier': (business) => [{ socode: handedOrder(business).orderNo }],
  order_details: (business) => [{ socode: handedOrder(business).orderNo }],
}
