/*
 * Opens the detail windows of the warehouse papers, each with the number of the first document of
 * its kind. `newest` reads whichever key the kind itself names, so an entry has to pair the right
 * kind with the right argument. The argument names are shared between kinds: `strStkInNo` carries
 * loans, their returns and other goods in, and `strStkMoveInNo` both stock counts and goods from
 * the factory. A mismatched kind would still compile, as every number is a string.
 */
import { customerReturn } from '../../demo/tenant/stock/customer-returns.ts'
import { delivery } from '../../demo/tenant/stock/deliveries.ts'
import { factoryGoodsIn } from '../../demo/tenant/stock/goods-in.ts'
import { loan, loanReturn } from '../../demo/tenant/stock/loans.ts'
import { otherIn, otherOut } from '../../demo/tenant/stock/other-goods.ts'
import { stockCount } from '../../demo/tenant/stock/stock-counts.ts'
import { newest, type Samples } from './sample.ts'

export const samples: Samples = {
  customerReturnNote_Details: (business) => [{ strStkRetNo: newest(customerReturn, business) }],
  // The same return as in the entry above, so both windows work on one document.
  StkCustReturn_Modify: (business) => [{ strStkRetNo: newest(customerReturn, business) }],
  LoanManagement_details: (business) => [{ strStkInNo: newest(loan, business) }],
  otherstorage_details: (business) => [{ strStkInNo: newest(otherIn, business) }],
  'otherstorage_details/earlier': (business) => [{ strStkInNo: newest(otherIn, business) }],
  otherstorageOut_details: (business) => [{ strStkOutNo: newest(otherOut, business) }],
  ReturnManagement_details: (business) => [{ strStkInNo: newest(loanReturn, business) }],
  // The flag is the text '0' and not the number, which matters to a plain truth test: '0' counts
  // as true.
  Warehouse_detail: (business) => [{ strStkMoveInNo: newest(stockCount, business), hqj_instore: '0' }],
  'warehouseSendOuttryOrder_details/office': (business) => [{ strStkOutNo: newest(delivery, business) }],
  warehouseentryOrder_details: (business) => [{ strStkMoveInNo: newest(factoryGoodsIn, business) }],
}
