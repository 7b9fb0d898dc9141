import type { OrderHeader } from '@/business/order/records'
import type { WindowRegister } from '@/host/windows'
import type { ScannedRow } from '@/kit/scan/scans'

/** Packages that were scanned for a document, by its number; the kind is that of a stocktaking sheet. */
interface Records {
  AllProducts: string
  formy?: string | number
}
/** What is read of a delivery note that its detail hands over whole. */
interface CheckedNote {
  list: { stkOutNo: string; storeName: string; storeCode: string }[] | null
}

declare module '@/host/windows' {
  interface Windows {
    ScanCodeAndCheck: object
    CodeScanning: { extras: Records }
    ScanningWarehousing: object
    ScanningTransfer: { calls: { getData: (line: ScannedRow) => void } }
    ScanningDelivery: object
    DeliveryConfirmation: { extras: { strOutNo: CheckedNote } }
    CodeScanningRecord: { extras: Records }
    CashDelivery: { extras: { datacodeB: OrderHeader[]; goodItems: object[]; socode: string } }
    Displacement: object
    SPositionCodebyBarcode: object
  }
}

export default {
  ScanCodeAndCheck: () => import('./stocktake'),
  CodeScanning: () => import('./records').then(({ countRecords }) => countRecords),
  ScanningWarehousing: () => import('./GoodsInStart.vue'),
  ScanningTransfer: () => import('./transfer'),
  ScanningDelivery: () => import('./delivery'),
  DeliveryConfirmation: () => import('./deliveryCheck'),
  CodeScanningRecord: () => import('./records').then(({ checkRecords }) => checkRecords),
  CashDelivery: () => import('./PickUp.vue'),
  Displacement: () => import('./moves'),
  SPositionCodebyBarcode: () => import('./earlier/intoPositions'),
} satisfies WindowRegister
