import type { WindowRegister } from '@/host/windows'
import type { GiftLine } from './records'

declare module '@/host/windows' {
  interface Windows {
    PointsManagement: object
    /** All that one customer has got for points. */
    customerReturnNote_details: { extras: { strcustcode: string } }
    PointsManagement_add: { calls: { getCode: (gifts: GiftLine[]) => void } }
    /** Hands the chosen gifts to the exchange. */
    PointsManagement_Form: object
  }
}

export default {
  PointsManagement: () => import('./exchangeList'),
  customerReturnNote_details: () => import('./customerExchanges'),
  PointsManagement_add: () => import('./exchangeForm'),
  PointsManagement_Form: () => import('./GiftPicker.vue'),
} satisfies WindowRegister
