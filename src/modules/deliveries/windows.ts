import type { OrderHeader, OrderLine } from '@/business/order/records'
import type { WindowRegister } from '@/host/windows'
import type { DeliveryPlan } from './records'

interface Note {
  strStkOutNo: string
}
/** A note's receipt: 1 changes it. The note that the form loads itself decides. */
interface ReceiptOf extends Note {
  hqj_li?: number
  datacodeA?: object
}
interface Dispatched {
  getstkOutNo: string
}

declare module '@/host/windows' {
  interface Windows {
    warehouseSendOuttryOrder: { calls: { pulldownRefresh: () => void } }
    /** Writes a note, for an order where there is one. */
    StkOutMst_add: { extras: { datacodeB?: OrderHeader[] | null; goodItems?: OrderLine[] } }
    'warehouseSendOuttryOrder_details/office': { extras: Note }
    'warehouseSendOuttryOrder_details/driver': { extras: Note }
    DeliveryMaster: { calls: { pulldownRefresh: () => void } }
    DeliveryMaster_details1: { extras: ReceiptOf }
    DeliveryMaster_details2: { extras: Note }
    DeliveryMaster_details3: { extras: ReceiptOf }
    DeliveryReceipt: { calls: { pulldownRefresh: () => void } }
    /** The receipt's own number, whatever the extra is called. */
    DeliveryReceipt_details: { extras: Note }
    DeliveryReceiptApproval: { extras: ReceiptOf }
    SalesReceiptApproval: { extras: Note }
    SalesReceipt: object
    SalesReceipt_details: { extras: Note }
    Delivery_details: { extras: ReceiptOf }
    DeliveryReceipt_nav: { extras: ReceiptOf }
    GetStoSendPlanList: { calls: { pulldownRefresh: () => void } }
    GetStoSendPlanList_details: { extras: { fID: number | string; strSO: string; strtype: string } }
    GetStoSendPlanList_add: { extras: { hqj_li: boolean; primaryTable?: DeliveryPlan[] } }
    BluetoothPrinting: object
    pack: object
    pack_details: { extras: Dispatched }
    pack_finish: { extras: Dispatched }
    pack_add: object
    pack_list: object
  }
}

const dispatches = () => import('./earlier/dispatches')
const earlierReceipts = () => import('./earlier/receipts')
const receiptForms = () => import('./receipts/receiptForm')

export default {
  warehouseSendOuttryOrder: () => import('./deliveryList'),
  StkOutMst_add: () => import('./noteForm'),
  'warehouseSendOuttryOrder_details/office': () => import('./deliveryDetail'),
  'warehouseSendOuttryOrder_details/driver': () => import('./driver/driverNote'),
  DeliveryMaster: () => import('./driver/driverList'),
  DeliveryMaster_details1: () => import('./receipts/receiptView'),
  DeliveryMaster_details2: async () => (await receiptForms()).finishingReceipt,
  DeliveryMaster_details3: async () => (await receiptForms()).changedReceipt,
  DeliveryReceipt: () => import('./receipts/receiptList'),
  DeliveryReceipt_details: () => import('./receipts/receiptApproval'),
  DeliveryReceiptApproval: async () => (await receiptForms()).officeReceipt,
  SalesReceiptApproval: () => import('./earlier/serviceReceipt'),
  SalesReceipt: async () => (await earlierReceipts()).earlierReceipts,
  SalesReceipt_details: async () => (await earlierReceipts()).serviceApproval,
  Delivery_details: async () => (await earlierReceipts()).earlierReceipt,
  DeliveryReceipt_nav: async () => (await earlierReceipts()).earliestReceipt,
  GetStoSendPlanList: () => import('./plans/planList'),
  GetStoSendPlanList_details: () => import('./plans/planDetail'),
  GetStoSendPlanList_add: () => import('./plans/planForm'),
  BluetoothPrinting: () => import('./earlier/RatingSample.vue'),
  pack: async () => (await dispatches()).dispatches,
  pack_details: async () => (await dispatches()).dispatch,
  pack_finish: () => import('./earlier/FinishDispatch.vue'),
  pack_add: () => import('./earlier/DispatchDay.vue'),
  pack_list: async () => (await dispatches()).chances,
} satisfies WindowRegister
