import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    superiorbill: { calls: { loadtotaltotalorderlist: () => void } }
    Authorization: object
    'Authorization/earlier': object
    pending: object
    superiorbill_add: { extras: { hqj_li: boolean; SCBillNo?: string; PType?: string; billno?: string } }
    superiorbill_details: { extras: { strbillno: string }; opener: { loadtotaltotalorderlist: () => void } }
  }
}

export default {
  InitiateApproval: () => import('./requestForm'),
  InitiateApproval_details: () => import('./ApprovalRequest.vue'),
  Authorization: () => import('./AuthorisationCodes.vue'),
  'Authorization/earlier': () => import('./earlier/AllCodes.vue'),
  pending: () => import('./PendingApprovals.vue'),
  superiorbill: () => import('./billList'),
  superiorbill_add: () => import('./billAddForm'),
  superiorbill_details: () => import('./ApprovalBill.vue'),
} satisfies WindowRegister
