import type { WindowRegister } from '@/host/windows'
import type { Transfer, TransferReply } from './records'

declare module '@/host/windows' {
  interface Windows {
    transferringOrder: { calls: { pulldownRefresh: () => void } }
    transferringOrder_details: { extras: { strStkMoveNo: string }; calls: { refresh: () => void } }
    /** Changes the lines of the transfer that it gets. */
    'transferringOrder_details/lines': { extras: { datacodeA: TransferReply } }
    transferringOrder_add: object
    /** Answers lines for the transfer in `datacodeA` where `camare` is false, and those of a new one otherwise. */
    transferringOrder_inventorySelection: { extras: { strStore: string; datacodeA?: Transfer[]; camare?: false } }
    StoTransallstoreYM: object
    LnventoryRetention: { calls: { pulldownRefresh: () => void } }
    LnventoryRetention_details: { extras: StockPlace; calls: { refresh: () => void } }
    'LnventoryRetention_details/lines': { extras: StockPlace }
  }
  interface WindowEvents {
    /** Goods that were ticked in the stock selection. */
    tavro: { selectedProductInfo: object[] }
  }
}

/** Goods of one kind in one place. */
export interface StockPlace {
  ffgCode: string
  fclrCode: string
  StoreCode: string
  SPositionCode: string
  fBatchNo: string
}

export default {
  transferringOrder: () => import('./transferList'),
  transferringOrder_details: () => import('./transferDetail'),
  'transferringOrder_details/lines': () => import('./lineForm'),
  transferringOrder_add: () => import('./transferForm'),
  transferringOrder_inventorySelection: () => import('./StockSelection.vue'),
  StoTransallstoreYM: () => import('./MonthClosing.vue'),
  LnventoryRetention: () => import('./reservationList'),
  LnventoryRetention_details: () => import('./reservationDetail'),
  'LnventoryRetention_details/lines': () => import('./reservationForm'),
} satisfies WindowRegister
