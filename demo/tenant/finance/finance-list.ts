import { type Paper, papers, papersOf } from '../../business/papers.ts'
import { financeTabs, having, type List } from '../../documents/kind.ts'

/** What every document of the finance office has, as the server spells it. */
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

/** How the superior approval of a bill stands: every seventh has one, and it runs while the bill is open. */
export const approvalOf = ({ BillNo, ifApprove }: Bill, index: number) =>
  index % 7 === 3
    ? { fsuperior: ifApprove ? '审批通过' : '发起审批', fsuperiorbill: `SP${BillNo.slice(2)}` }
    : { fsuperior: '', fsuperiorbill: '' }

/** A list with the tabs of most finance documents, and counts of those that wait for somebody. */
export const financeList = <T extends Bill & { BranchCode: string }>(
  path: string,
  searches: (keyof T & string)[],
): List<T> => ({
  path,
  searches,
  filters: { strtype: financeTabs, strComCode: having('BranchCode') },
  counts: { SumunLock: { strtype: 'unlock' }, SumunFacc: { strtype: 'unfacc' } },
})
