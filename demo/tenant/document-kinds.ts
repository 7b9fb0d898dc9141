import type { DocumentKind } from '../documents/kind.ts'
import { afterSalesCase } from './after-sales.ts'
import { delivery } from './deliveries.ts'
import { factoryReturn } from './factory-returns.ts'
import { bookkeeping } from './finance/bookkeeping.ts'
import { contract } from './finance/contracts.ts'
import { expenditure } from './finance/expenditure.ts'
import { income } from './finance/income.ts'
import { mallStatement } from './finance/mall-statements.ts'
import { payable } from './finance/payables.ts'
import { prepayment } from './finance/prepayments.ts'
import { transfer } from './finance/transfers.ts'
import { customerOrder, sharedOrders } from './orders.ts'

/** Every kind of document that the tenant's server keeps. */
// biome-ignore lint/suspicious/noExplicitAny: each kind has rows of its own type
export const documentKinds: DocumentKind<any>[] = [
  income,
  expenditure,
  payable,
  transfer,
  mallStatement,
  prepayment,
  bookkeeping,
  contract,
  customerOrder,
  ...sharedOrders,
  delivery,
  factoryReturn,
  afterSalesCase,
]
