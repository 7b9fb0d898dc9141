/** An order as the order lists show it. */
export interface OrderRow {
  SO: string
  ComCode: string
  ComName: string
  CustName: string
  CustMob: string
  CustCode: string
  fPreCode: string
  StaffName: string
  SCSo: string
  Stime: string
  CTime: string
  TotalAmount: number
  PayedAmount: number
  PayAmount: number
  sysPayBillNeedLock: number
  GovPayAmount: number
  CustSendAddress: string
  Remark: string
  IfApprove: boolean
  FAcc: boolean
  FAllPayed: boolean
  FOver: boolean
  ifReApprove: boolean
}
