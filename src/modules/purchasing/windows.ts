import type { PickedLine } from '@/business/products/pickedLine'
import type { WindowRegister } from '@/host/windows'
import type { BoughtLine } from './purchaseLines'
import type { PurchaseLine, PurchaseOrder } from './records'

declare module '@/host/windows' {
  interface Windows {
    PchsOrder: { calls: { pulldownRefresh: () => void } }
    PchsOrderdetails: { extras: { strSo: string } }
    /** Changes the purchase in `datacodeA`, or writes a new one where `hqj_li` is true. */
    PchsOrder_Add: {
      extras: {
        hqj_li: boolean
        datacodeA?: PurchaseOrder[]
        /** Their pictures by whole addresses. */
        goodItems?: PurchaseLine[]
      }
      calls: { getCode: (lines: PickedLine[]) => void; getData: (line: BoughtLine) => void }
    }
    PurchaseChangeOrder: { calls: { pulldownRefresh: () => void } }
    /** `strSo` is the number of the change. */
    PurchaseChangeOrderdetails: { extras: { strSo: string } }
    returndetails: { calls: { pulldownRefresh: () => void } }
    returndetails_details: { extras: { strStkRetNo: string } }
  }
}

export default {
  PchsOrder: () => import('./purchaseList'),
  PchsOrderdetails: () => import('./purchaseDetail'),
  PchsOrder_Add: () => import('./purchaseForm'),
  PurchaseChangeOrder: () => import('./changeList'),
  PurchaseChangeOrderdetails: () => import('./changeDetail'),
  returndetails: () => import('./factoryReturnList'),
  returndetails_details: () => import('./factoryReturnDetail'),
} satisfies WindowRegister
