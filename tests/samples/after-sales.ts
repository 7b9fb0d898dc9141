/*
 * Works out the opening arguments for after-sales windows when it is handed the demo business, so
 * the numbers follow the demo's data. `newest` takes the first row of a kind and turns its key
 * into text: with no rows the argument is the word 'undefined', not an empty string.
 */
import { afterSalesCase } from '../../demo/tenant/after-sales/cases.ts'
import { visit } from '../../demo/tenant/after-sales/return-visits.ts'
import { service } from '../../demo/tenant/after-sales/services.ts'
import { newest, type Samples } from './sample.ts'

export const samples: Samples = {
  AfterSales_detail: (business) => [{ strStkOutNo: newest(afterSalesCase, business) }],
  AfterSales_modify: (business) => [{ strfsso: newest(afterSalesCase, business) }],
  AfterSales_nav: (business) => [{ strfsso: newest(afterSalesCase, business), fCstAddress: '南山区海德三道1号' }],
  ReturnVisit_detail: (business) => [{ strStkOutNo: newest(visit, business) }],
  ServiceRecord_detail: (business) => [{ strStkOutNo: newest(service, business) }],
}
