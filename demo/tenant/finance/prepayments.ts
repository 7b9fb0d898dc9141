import { approvalOf } from '../../business/approvals.ts'
import { type PrepaymentSheet, prepayments } from '../../business/finance/prepayments.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { financeList } from './finance-list.ts'

/** Money that a factory got in advance. */
export const prepayment: DocumentKind<PrepaymentSheet> = {
  title: '财务预付单',
  key: 'fpreBillNo',
  rows: prepayments,
  shows: (sheet, business) => ({ ...sheet, ...approvalOf(business, sheet.fpreBillNo) }),
  list: {
    ...financeList('/AccPrePayForPayout/GetAccPrePayForPayoutList', ['fpreBillNo', 'SCBillNo']),
    shows: ({ DistName, OffsetAmount, UnOffsetAmount, BillNo, ...sheet }) => ({
      ...sheet,
      CustName: DistName,
      frelationAmount: OffsetAmount,
      fbalanceAmount: UnOffsetAmount,
    }),
  },
  detail: { path: '/AccPrePayForPayout/GetAccPrePayForPayoutItemByBillNo', by: 'strBillNo' },
  toggles: [
    {
      flag: 'ifApprove',
      name: '锁定',
      by: 'strbillNo',
      does: '/AccPrePayForPayout/ApproveLockPrePayForPayout',
      undoes: '/AccPrePayForPayout/UnApproveLockPrePayForPayout',
    },
    {
      flag: 'fAcc',
      name: '核准',
      by: 'strbillNo',
      does: '/AccPrePayForPayout/fAccPrePayForPayout',
      undoes: '/AccPrePayForPayout/UnfAccPrePayForPayout',
      after: 'ifApprove',
    },
  ],
  pictures: {
    by: 'BillNo',
    folder: { name: 'pchspaybill', slots: { 1: 'fpic' } },
    record: {
      path: '/pchsPaybill/fpchspayUpLoadImage',
      by: 'strBillNo',
      slots: { 1: 'fImages1', 2: 'fImages2', 3: 'fImages3' },
    },
  },
}
