import type { Mark } from '@/kit/card/marks'

/** A delivery note as its list shows it. */
export interface Delivery {
  stkOutNo: string
  CustSendAddress: string
  custName: string | null
  CustMob: string | null
  SOStaffName: string
  CreateDate: string
  SO: string | null
  SCSo: string | null
  branchName: string
  storeName: string
  stime: string
  TSTime: string
  /** The installer. */
  staffName: string | null
  jobNum: string | null
  /** The driver. */
  SJName: string | null
  CarNo: string | null
  remark: string
  fBusApp: boolean
  ifapprove: boolean
  facc: boolean
  SendState: string | null
}

const states: Record<string, string> = { R: '待配送', S: '配送中', E: '已配送', I: '安装中', J: '已安装' }
export const stateText = ({ SendState }: Pick<Delivery, 'SendState'>) => states[SendState ?? ''] ?? '未派单'

export const dispatchState: Mark<Delivery> = {
  kind: 'delivery',
  flag: ({ SendState }) => (SendState ?? '') in states,
  on: '',
  off: '未派单',
  says: stateText,
}

/** Who delivers and installs, as the server takes it. The state travels as its word. */
export interface Dispatch {
  strStatu: string
  strJobNumSet: string
  strSJNameSet: string
  strCarNoSet: string
  installTime: string
  endTime: string
}
