/** What somebody says about a month's work in their store. White space in the texts travels as words. */
export interface MonthlyReport extends Record<ReportText, string | null> {
  billNo: string
  /** The store that it is about. */
  comcode: string
  comName: string
  /** Without leading zeros, as 2024-3-5. */
  fDate: string
  /** The staff id of whoever wrote it. */
  jobnum: string
  staffName: string
  CreateDate: string
}

export type ReportText = 'fworkKey' | 'fwork' | 'fsummary' | 'fsuggest' | 'fPlan' | 'remark'
