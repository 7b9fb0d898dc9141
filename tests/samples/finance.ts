/*
 * Opens the detail windows of the finance documents, which all take a single `strBillNo`. `bill`
 * is given a kind of document and answers the sample for it, so the entries differ only in their
 * kind. A further window that takes the same argument needs just one more line.
 */
import type { Business } from '../../demo/business/business.ts'
import type { DocumentKind } from '../../demo/documents/kind.ts'
import { bookkeeping } from '../../demo/tenant/finance/bookkeeping.ts'
import { contract } from '../../demo/tenant/finance/contracts.ts'
import { expenditure } from '../../demo/tenant/finance/expenditure.ts'
import { income } from '../../demo/tenant/finance/income.ts'
import { mallStatement } from '../../demo/tenant/finance/mall-statements.ts'
import { payable } from '../../demo/tenant/finance/payables.ts'
import { prepayment } from '../../demo/tenant/finance/prepayments.ts'
import { transfer } from '../../demo/tenant/finance/transfers.ts'
import { newest, type Samples } from './sample.ts'

/**
 * Works in two steps: the kind is fixed while the module loads, the number is looked up only when
 * the business arrives. `bill(contract)` thus stands for a function that answers `[{ strBillNo: …
 * }]` with the key of the first contract.
 */
const bill =
  <T extends object>(kind: DocumentKind<T>) =>
  (business: Business): [{ strBillNo: string }] => [{ strBillNo: newest(kind, business) }]

export const samples: Samples = {
  FinancialAccounting_details: bill(bookkeeping),
  FinancialContract_details: bill(contract),
  FinancialExpenditureSheet_details: bill(expenditure),
  FinancialIncome_details: bill(income),
  InternalTransferDoc_details: bill(transfer),
  MallStatement_details: bill(mallStatement),
  OtherPayables_details: bill(payable),
  PrePayForPayout_details: bill(prepayment),
}
