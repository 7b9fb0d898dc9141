import type { OrderDetail, OrderHeader } from '@/business/order/records'
import type { Loaded } from '@/kit/detail/definition'
import { photoAddress } from '@/server/session'

/** An order as it was loaded, which every action on it reads. */
export type Order = Loaded<OrderHeader, OrderDetail>

/** What other windows get of an order: its header in a list of one, and its lines with the addresses of their pictures. */
export const handedOn = ({ reply }: Order) => ({
  goodItems: (reply.item ?? []).map((line) => ({ ...line, img: photoAddress(line.Ffgcode) })),
  datacodeB: reply.list,
})
