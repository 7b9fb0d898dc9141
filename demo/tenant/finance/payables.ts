import { approvalOf } from '../../business/approvals.ts'
import { type PayableSheet, payables } from '../../business/finance/payables.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { financeList } from './finance-list.ts'

/** What factories get beside the price of their goods. */
export const payable: DocumentKind<PayableSheet> = {
  title: '工厂其他应付单',
  key: 'BillNo',
  rows: payables,
  shows: (sheet, business) => ({ ...sheet, ...approvalOf(business, sheet.BillNo) }),
  list: {
    ...financeList('/AccPchsOtherNeedPay/GetAccPchsOtherNeedPayList', ['BillNo', 'SCBillNo']),
    shows: (sheet) => ({ ...sheet, ComName: sheet.BranchName }),
  },
  detail: { path: '/AccPchsOtherNeedPay/GetAccPchsOtherNeedPayBillNo', by: 'strBillNo' },
  toggles: [
    { flag: 'ifApprove', name: '锁定', by: 'strbillNo', does: '/AccPchsOtherNeedPay/ApproveLockAccPchsOtherNeedPay' },
    {
      flag: 'fAcc',
      name: '核准',
      by: 'strbillNo',
      does: '/AccPchsOtherNeedPay/fAccAccPchsOtherNeedPay',
      after: 'ifApprove',
    },
  ],
}
