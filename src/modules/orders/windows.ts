import type { WindowRegister } from '@/host/windows'
import type { SplitExtras } from './splits/shares'

declare module '@/host/windows' {
  interface Windows {
    /** `hqj_li` is 5 where a figure of orders to be delivered opens them, which `sWhereFilter` names. */
    order: {
      extras: { hqj_li?: number; sWhereFilter?: string }
      calls: { pulldownRefresh: () => void; loadfistPageList: () => void }
    }
    /** `fromTo` is true where going back is only to close it, `hqj_Li` false where the opener shows a customer's orders. */
    order_details: {
      extras: { socode: string; fromTo?: boolean; hqj_Li?: boolean }
      opener: { getOrdersByCustCode: () => void }
    }
    /** Earlier pages, which nothing opens any more. */
    'order-Origin': unknown
    order_error_double: unknown
    'order_details/earlier': { extras: { socode: string } }
    BusinesSsplitting: { extras: SplitExtras }
    ModifySplitOrder: { extras: SplitExtras }
    channelDesigner_add: { extras: SplitExtras }
    ChannelDesigner: { extras: SplitExtras }
  }
}

const businessSplit = () => import('./splits/businessSplit')
const channelSplit = () => import('./splits/channelSplit')

export default {
  order: () => import('./orderList'),
  order_details: () => import('./detail/OrderDetail.vue'),
  'order-Origin': () => import('./earlier/orderLists').then(({ first }) => first),
  order_error_double: () => import('./earlier/orderLists').then(({ second }) => second),
  'order_details/earlier': () => import('./earlier/orderDetail'),
  BusinesSsplitting: businessSplit,
  ModifySplitOrder: businessSplit,
  channelDesigner_add: channelSplit,
  ChannelDesigner: channelSplit,
} satisfies WindowRegister
