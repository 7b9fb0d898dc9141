import type { PickedLine } from '@/business/products/pickedLine'
import type { WindowRegister } from '@/host/windows'
import type { EditedLine } from './order'

declare module '@/host/windows' {
  interface Windows {
    /** Changes an order; new ones are written at the order desk. */
    order_add: {
      extras: { socode: string }
      calls: { getData: (line: EditedLine) => void; getCode: (lines: PickedLine[]) => void }
    }
    /** `fromTo` tells which form gets the products; a purchase order's says whether costs may be seen. */
    order_nav: { extras: { fromTo: 3 | 4 | 5 | 6; bViewPchsRights?: number } }
  }
}

export default {
  order_add: () => import('./orderForm'),
  order_nav: () => import('./ProductChoice.vue'),
} satisfies WindowRegister
