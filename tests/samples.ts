import { followUps, measurements, receptions } from '../demo/business/activities.ts'
import type { Business, Records } from '../demo/business/business.ts'
import { orders } from '../demo/business/orders.ts'
import { returnVisits } from '../demo/business/return-visits.ts'
import type { DocumentKind } from '../demo/documents/kind.ts'
import { bookkeeping } from '../demo/tenant/finance/bookkeeping.ts'
import { contract } from '../demo/tenant/finance/contracts.ts'
import { expenditure } from '../demo/tenant/finance/expenditure.ts'
import { income } from '../demo/tenant/finance/income.ts'
import { mallStatement } from '../demo/tenant/finance/mall-statements.ts'
import { payable } from '../demo/tenant/finance/payables.ts'
import { prepayment } from '../demo/tenant/finance/prepayments.ts'
import { transfer } from '../demo/tenant/finance/transfers.ts'
import { monthlyReport } from '../demo/tenant/office/monthly-reports.ts'
import { orderRecord } from '../demo/tenant/orders/order-record.ts'
import { factoryReturn } from '../demo/tenant/purchasing/factory-returns.ts'
import type { OpenArguments, WindowId } from '../src/host/windows.ts'

type Samples = { [Id in WindowId]?: (business: Business) => OpenArguments<Id> }

/** The number of the newest document of a kind. */
const newest = <T extends object>({ rows, key }: DocumentKind<T>, { all }: Business) => String(all(rows)[0]?.[key])
const bill =
  <T extends object>(kind: DocumentKind<T>) =>
  (business: Business): [{ strBillNo: string }] => [{ strBillNo: newest(kind, business) }]
/** The number of the newest activity of a kind. */
const activity =
  <T extends { id: string }>(kind: Records<T>) =>
  ({ all }: Business): [{ fId: string }] => [{ fId: all(kind)[0]?.id ?? '' }]

/** An order as its page hands it on. */
function handedOrder(business: Business) {
  const [order] = business.all(orders)
  if (!order) throw new Error('The demo has no orders.')
  const { item, ...header } = orderRecord(order, business)
  return { datacodeB: [header], goodItems: item, orderNo: order.id }
}

/** With what the walk opens the windows that need extras, or bear several pages. */
export const samples: Samples = {
  Add_Monthly_add: () => [{ hqj_li: true }],
  Add_Monthly_detail: (business) => [{ billno: newest(monthlyReport, business) }],
  CancelLoss: () => [{ datacodeB: { fPreCode: 'YX0131', CustCode: 'KH0131' } }],
  change_state: () => [{ datacodeB: { fPreCode: 'YX0131', CustCode: 'KH0131' } }],
  customer_newpage: () => [{ CustCode: 'YX0131', fPreCode: 'KH0131', hqj_Li: false }],
  customer_staff: () => [{ followDataType: 3 }],
  follow_details: activity(returnVisits),
  newpage: () => [{ fPreCode: 'YX0131', CustCode: 'KH0131', hqj_Li: false }],
  customer_details: () => [{ datacode: 'YX0131', custtype: 0 }],
  BusinesSsplitting: (business) => [{ ...handedOrder(business), orderNo: undefined }],
  ChannelDesigner: (business) => [handedOrder(business)],
  channelDesigner_add: (business) => [{ ...handedOrder(business), orderNo: undefined }],
  customer_details_20190221: () => [{ datacode: 'YX0131', custtype: 0 }],
  customer_details_20190529: () => [{ datacode: 'KH0004', custtype: -1 }],
  customer_details_nav: () => [{ custcode: 'KH0004', custType: -1 }],
  customer_lose: () => [{ custcode: 'YX0131', custType: 0 }],
  designer_details: () => [{ datacode: 'KH0293', custtype: 2 }],
  FinancialAccounting_details: bill(bookkeeping),
  FinancialContract_details: bill(contract),
  FinancialExpenditureSheet_details: bill(expenditure),
  FinancialIncome_details: bill(income),
  InternalTransferDoc_details: bill(transfer),
  MallStatement_details: bill(mallStatement),
  ModifySplitOrder: (business) => [handedOrder(business)],
  order_details: (business) => [{ socode: handedOrder(business).orderNo }],
  OtherPayables_details: bill(payable),
  PrePayForPayout_details: bill(prepayment),
  record_details: activity(receptions),
  returndetails_details: (business) => [{ strStkRetNo: newest(factoryReturn, business) }],
  track_details: activity(followUps),
  visit_details: activity(measurements),
}
