import type { Bill } from '../../business/finance/bills.ts'
import { financeTabs, having, type List } from '../../documents/kind.ts'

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
