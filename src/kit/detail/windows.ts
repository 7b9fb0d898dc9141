/** What a document's hand-over for approval carries. */
export interface ApprovalRequest {
  SCBillNo: string
  ComCode: string
  PType: string
  hqj_li: boolean
}

declare module '@/host/windows' {
  interface Windows {
    InitiateApproval: { extras: ApprovalRequest }
    InitiateApproval_details: { extras: ApprovalRequest }
  }
}
