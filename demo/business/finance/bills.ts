import { type Paper, papers, papersOf } from '../papers.ts'

/** What every document of the finance office has. These are kept as the server spells them. */
export interface Bill {
  BillNo: string
  CreateDate: string
  ifApprove: boolean
  fAcc: boolean
}

const spelled = ({ id, written, locked, approved }: Paper): Bill => ({
  BillNo: id,
  CreateDate: written,
  ifApprove: locked,
  fAcc: approved,
})

/** The papers of the business as bills of the finance office. */
export const bills = (...wanted: Parameters<typeof papers>) => papers(...wanted).map(spelled)
export const billsOf = (...wanted: Parameters<typeof papersOf>) => papersOf(...wanted).map(spelled)
