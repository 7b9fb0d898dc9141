/** What is asked on the list of nine, by the names of their flags, in its order. */
export const checks = [
  { key: 'FYY', label: '预约' },
  { key: 'FLMYY', label: '礼貌用语' },
  { key: 'FXT', label: '带鞋套' },
  { key: 'FBFDW', label: '摆放到位' },
  { key: 'FPDD', label: '铺地垫' },
  { key: 'FQJ', label: '清洁' },
  { key: 'FQSHD', label: '送货签单' },
  { key: 'FSEWM', label: '扫二维码' },
  { key: 'FCY', label: '抽烟' },
] as const
export type Check = (typeof checks)[number]['key']

/** A visit or call after a sale, a delivery or a service. */
export interface ReturnVisit extends Record<Check, boolean | number | null> {
  FSO: string
  /** The document that it is about. */
  FSNo: string | null
  CustName: string
  CustCode: string | null
  CustMob: string
  CustAddress: string | null
  ComName: string | null
  ComCode: string | null
  fSalesMan: string | null
  /** Who asked. */
  SUser: string
  JobNum: string | null
  STime: string | null
  NextTime: string | null
  FSType: string
  /** How content the customer is, and why not. */
  FMYD: string | null
  FBMYYY: string | null
  FMYPJ: string | null
  FYLWT: string | null
  FJY: string | null
  FSuggest: string | null
  FRemark: string | null
  /** Where the customer's order came from, and the store that they belong to. */
  fOrderType: string | null
  custComName: string | null
  FIsApproved: boolean | number
  FOver: boolean | number
}

/** After a sale alone there is nothing to check. */
export const isChecked = (type: string) => type !== '销售回访'
