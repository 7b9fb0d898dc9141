import type { WindowRegister } from '@/host/windows'
import type { ProductFlow } from './records'

declare module '@/host/windows' {
  interface Windows {
    inventory: object
    inventory2: object
    /** An empty warehouse stands for all. */
    inventory_Details: { extras: { ffgcode: string; strstoreCode: string } }
    Purchase: object
    /** One figure of a product, and the brand area that it was asked for. */
    Purchase_details: { extras: { strtype: string; strcomArea: string; datacodeA: ProductFlow } }
    /** What came and went of a product. */
    ProductReceipt: object
  }
}

export default {
  inventory: () => import('./StockEnquiry.vue'),
  inventory2: () => import('./earlier/stockList'),
  inventory_Details: () => import('./productStock'),
  Purchase: () => import('./FlowEnquiry.vue'),
  Purchase_details: () => import('./FlowBehind.vue'),
  ProductReceipt: () => import('./Movements.vue'),
} satisfies WindowRegister
