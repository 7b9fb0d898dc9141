import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    inventory: object
    /** An empty warehouse stands for all. */
    inventory_Details: { extras: { ffgcode: string; strstoreCode: string } }
  }
  interface OtherWindows {
    PrintCode_detail: unknown
  }
}

export default {
  inventory: () => import('./StockEnquiry.vue'),
  inventory_Details: () => import('./productStock'),
} satisfies WindowRegister
