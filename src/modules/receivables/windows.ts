import type { WindowRegister } from '@/host/windows'
import type { Advance, OtherReceivable } from './records'

interface DocumentList {
  calls: { pulldownRefresh: () => void; refresh: () => void }
}
interface Document {
  extras: { strBillNo: string }
}

declare module '@/host/windows' {
  interface Windows {
    PrePayForOrder: DocumentList
    PrePayForOrder_details: Document
    PrePayForOrder_add: { extras: { productInfo?: Advance; hqj_fromTo?: true } }
    CustomerPayable: DocumentList
    CustomerPayable_details: Document
    CustomerPayable_add: { extras: { datacodeA?: OtherReceivable; hqj_li?: false } }
  }
}

export default {
  PrePayForOrder: () => import('./advanceList'),
  PrePayForOrder_details: () => import('./advanceDetail'),
  PrePayForOrder_add: () => import('./advanceForm'),
  CustomerPayable: () => import('./otherReceivableList'),
  CustomerPayable_details: () => import('./otherReceivableDetail'),
  CustomerPayable_add: () => import('./otherReceivableForm'),
} satisfies WindowRegister
