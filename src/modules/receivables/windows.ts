import type { WindowRegister } from '@/host/windows'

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
    CustomerPayable: DocumentList
    CustomerPayable_details: Document
  }
  interface OtherWindows {
    PrePayForOrder_add: unknown
    CustomerPayable_add: unknown
  }
}

export default {
  PrePayForOrder: () => import('./advanceList'),
  PrePayForOrder_details: () => import('./advanceDetail'),
  CustomerPayable: () => import('./otherReceivableList'),
  CustomerPayable_details: () => import('./otherReceivableDetail'),
} satisfies WindowRegister
