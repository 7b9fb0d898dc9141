import type { LentGoods, OtherLine } from '../../../src/modules/stock-documents/records.ts'
import { type Loan, type LoanReturn, loanReturns, loans } from '../../business/loans.ts'
import type { Staff } from '../../business/staff.ts'
import { whyShort } from '../../business/stock.ts'
import { byStatus, type DocumentKind, stockTabs } from '../../documents/kind.ts'
import { otherLineOf } from './other-goods.ts'
import { masterOf } from './told.ts'

const lentOf = (paper: Loan, me: Staff): LentGoods => ({
  ...masterOf(paper, me),
  ReasDesc: paper.reason,
  branchName: paper.store.name,
  jobstaffName: paper.borrower.name,
  CustName: paper.customer?.name ?? '',
  custAddress: paper.customer?.address ?? '',
  fBusApp: paper.reviewed,
})

const { all: _, ...tabs } = stockTabs('unfacc')
const filters = { strtype: { unfbusapp: byStatus.unreviewed, ...tabs } }

export const loan: DocumentKind<Loan> = {
  title: '借货管理单',
  key: 'id',
  rows: loans,
  shows: (paper, { all }, me): LentGoods & { item: OtherLine[] } => ({
    ...lentOf(paper, me),
    stkOutNo: paper.id,
    CustMob: paper.customer?.mobile ?? '',
    item: paper.lines.map((line) => ({
      ...otherLineOf(line),
      fRetQty: all(loanReturns).some(({ loan, locked }) => loan === paper && locked) ? line.quantity : 0,
    })),
  }),
  list: {
    path: '/StoBorrow/GetStoOutBorrowMstList',
    methods: ['GET', 'POST'],
    searches: ['id', 'partnerNumber', 'invoice'],
    filters,
    counts: { SumunLock: { strtype: 'unLock' }, Sumunfacc: { strtype: 'unfacc' } },
  },
  detail: { path: '/StoBorrow/GetStoOutBorrowItemByStkNo', by: 'strStkOutNo' },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务审核',
      by: 'strStkOutNo',
      does: '/StoBorrow/fbusAppLockStoOutOther',
      undoes: '/StoBorrow/fbusunAppLockStoOutOther',
    },
    {
      flag: 'locked',
      name: '锁定',
      by: 'strStkOutNo',
      does: '/StoBorrow/ApproveLockStoOutOther',
      undoes: '/StoBorrow/UnApproveLockStoOutOther',
      refuses: (paper, business) => whyShort(business, paper),
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strStkOutNo',
      does: '/StoBorrow/fAccLockStoOutOther',
      undoes: '/StoBorrow/fUnAccLockStoOutOther',
      after: 'locked',
    },
  ],
  pictures: { record: { path: '/StoBorrow/fStoOutBorrowUpLoadImage', by: 'strStkOutOtherNo', slots: { 0: 0 } } },
}

export const loanReturn: DocumentKind<LoanReturn> = {
  title: '还货管理单',
  key: 'id',
  rows: loanReturns,
  shows: (paper, _, me): LentGoods & { item: OtherLine[] } => ({
    ...lentOf(paper, me),
    stkInNo: paper.id,
    SCSendNo: paper.loan.id,
    Custmob: paper.customer?.mobile ?? '',
    item: paper.lines.map(otherLineOf),
  }),
  list: {
    path: '/StoLend/GetStoInLendMstList',
    methods: ['GET', 'POST'],
    searches: ['id', ({ loan }) => loan.id, 'invoice'],
    filters,
    counts: { SumunLock: { strtype: 'unLock' }, Sumunfcc: { strtype: 'unfacc' } },
  },
  detail: { path: '/StoLend/GetStoInLendItemByStkNo', by: 'strStkInNo' },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务审核',
      by: 'strStkInNo',
      does: '/StoLend/fbusappLockStoInLend',
      undoes: '/StoLend/fbusunappLockStoInLend',
    },
    {
      flag: 'locked',
      name: '锁定',
      by: 'strStkInNo',
      does: '/StoLend/ApproveLockStoInLend',
      undoes: '/StoLend/UnApproveLockStoInLend',
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strStkInNo',
      does: '/StoLend/fAccLockStoInLend',
      undoes: '/StoLend/fUnAccLockStoInLend',
      after: 'locked',
    },
  ],
  pictures: { record: { path: '/StoLend/fStoInLendUpLoadImage', by: 'strStkInOtherNo', slots: { 0: 0 } } },
}
