import type { WindowRegister } from '@/host/windows'
import type { Expenditure, ExpenditureLine } from './records'

interface DocumentList {
  calls: { pulldownRefresh: () => void }
}
interface Document {
  extras: { strBillNo: string }
}

declare module '@/host/windows' {
  interface Windows {
    FinancialIncome: DocumentList
    FinancialIncome_details: Document
    FinancialExpenditureSheet: DocumentList
    FinancialExpenditureSheet_details: Document
    FinancialExpenditureSheet_add: {
      extras: { hqj_li: boolean; datacodeA?: Expenditure[]; goodItems?: ExpenditureLine[] | null }
    }
    FinancialAccounting: DocumentList
    FinancialAccounting_details: Document
    FinancialContract: DocumentList
    FinancialContract_details: Document
    InternalTransferDoc: DocumentList
    InternalTransferDoc_details: Document
    MallStatement: DocumentList
    MallStatement_details: Document
    OtherPayables: DocumentList
    OtherPayables_details: Document
    PrePayForPayout: DocumentList
    PrePayForPayout_details: Document
  }
}

export default {
  FinancialIncome: () => import('./incomeList'),
  FinancialIncome_details: () => import('./incomeDetail'),
  FinancialExpenditureSheet: () => import('./expenditureList'),
  FinancialExpenditureSheet_details: () => import('./expenditureDetail'),
  FinancialExpenditureSheet_add: () => import('./expenditureForm'),
  FinancialAccounting: () => import('./bookkeepingList'),
  FinancialAccounting_details: () => import('./bookkeepingDetail'),
  FinancialContract: () => import('./contractList'),
  FinancialContract_details: () => import('./contractDetail'),
  InternalTransferDoc: () => import('./transferList'),
  InternalTransferDoc_details: () => import('./transferDetail'),
  MallStatement: () => import('./mallStatementList'),
  MallStatement_details: () => import('./mallStatementDetail'),
  OtherPayables: () => import('./payableList'),
  OtherPayables_details: () => import('./payableDetail'),
  PrePayForPayout: () => import('./prepaymentList'),
  PrePayForPayout_details: () => import('./prepaymentDetail'),
} satisfies WindowRegister
