import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    superiorbill: { calls: { loadtotaltotalorderlist: () => void } }
    Authorization: object
    pending: object
    superiorbill_add: { extras: { hqj_li: boolean; SCBillNo?: string; PType?: string } }
    superiorbill_details: { extras: { strbillno: string }; opener: { loadtotaltotalorderlist: () => void } }
  }
  interface OtherWindows {
    order_details: unknown
    order: unknown
    OrderChange_detail: unknown
    OrderChange: unknown
    returndetails_details: unknown
    returndetails: unknown
    DisplayApplication_detail: unknown
    DisplayApplication: unknown
    customerReturnNote_Details: unknown
    customerReturnNote: unknown
    otherstorageOut_details: unknown
    otherstorage: unknown
    CustomerPayable_details: unknown
    CustomerPayable: unknown
    FactoryPayment_details: unknown
    FactoryPayment: unknown
    FinancialExpenditureSheet_details: unknown
    FinancialExpenditureSheet: unknown
    OtherPayables_details: unknown
    OtherPayables: unknown
    PrePayForPayout_details: unknown
    PrePayForPayout: unknown
  }
}

export default {
  InitiateApproval: () => import('./requestForm'),
  InitiateApproval_details: () => import('./ApprovalRequest.vue'),
  Authorization: () => import('./AuthorisationCodes.vue'),
  pending: () => import('./PendingApprovals.vue'),
  superiorbill: () => import('./billList'),
  superiorbill_add: () => import('./billAddForm'),
  superiorbill_details: () => import('./ApprovalBill.vue'),
} satisfies WindowRegister
