import type { AppWindow } from '@/host/windows'
import type { Loaded } from '@/kit/detail/definition'
import type { OrderDetail, OrderHeader } from '@/kit/order/records'
import type { Refusal } from '@/server/request'
import { photoAddress } from '@/server/session'

/** An order as it was loaded, which every action on it reads. */
export type Order = Loaded<OrderHeader, OrderDetail>

/** What other windows get of an order: its header in a list of one, and its lines with the addresses of their pictures. */
export const handedOn = ({ reply }: Order) => ({
  goodItems: (reply.item ?? []).map((line) => ({ ...line, img: photoAddress(line.Ffgcode) })),
  datacodeB: reply.list,
})

/** What a refused change leads to besides its words: somebody else may have changed the order, so it is read anew. */
export function readsAnew(_refusal: Refusal, _order: Order, here: AppWindow): undefined {
  here.call('refresh')
}
