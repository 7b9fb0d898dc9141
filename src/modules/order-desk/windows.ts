import type { WindowRegister } from '@/host/windows'
import type { Mode, ReturnedLine } from './editor/line'
import type { OrderEntryCustomer, SavedOrder } from './records'

interface LineExtras {
  fromTo: Mode
  title?: string
  /** The product of a new line, and its colour. */
  goodId?: string
  hqj_fclrCode?: string
  /** The line as its form or cart holds it; in the cart, with its product. */
  productInfo?: object
  goodFfgcode?: string
  /** Whose cart it is; empty for that of the desk. */
  UserID?: string
  /** 1 where the person may see what products are bought at. */
  bViewPchsRights?: number
}
interface LineTaker {
  getData: (line: ReturnedLine) => void
}

declare module '@/host/windows' {
  interface Windows {
    order_create_mui: unknown
    order_create_mui1: { extras: { userInfo: OrderEntryCustomer } }
    /** Earlier pages, which nothing opens any more. */
    'order_create_mui/earlier': unknown
    order_create: unknown
    /** The cart of a customer, or of the desk where `UserID` is empty. */
    ShoppingCar: { extras: { UserID?: string } }
    /** Edits a line; 3 to 5 hand it back to the form that has opened them. */
    GoodDetail: { extras: LineExtras; opener: LineTaker }
    good_detail_mui: { extras: LineExtras; opener: LineTaker }
    UploadPictures: { extras: { strOrder: string; strOrderItem: string; UserID?: string } }
    successfulOrder: { extras: { orderNumber: string; Customer: SavedOrder; orderful: string; orderfuk: string } }
  }
}

const lineEditor = () => import('./editor/GoodDetail.vue')

export default {
  order_create_mui: () => import('./wizard/anybodysOrder'),
  order_create_mui1: () => import('./wizard/customersOrder'),
  'order_create_mui/earlier': () => import('./earlier/formerOrder'),
  order_create: () => import('./earlier/oldestOrder'),
  ShoppingCar: () => import('./cart/ShoppingCart.vue'),
  GoodDetail: lineEditor,
  good_detail_mui: lineEditor,
  UploadPictures: () => import('./saved/UploadPictures.vue'),
  successfulOrder: () => import('./saved/SavedOrder.vue'),
} satisfies WindowRegister
