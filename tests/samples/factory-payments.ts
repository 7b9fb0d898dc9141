/*
 * Opens the entry window with a bare flag and the detail with the id of the first factory payment,
 * or '' if there is none.
 */
import { factoryPayments } from '../../demo/business/factory-payments.ts'
import { newestOf, type Samples } from './sample.ts'

export const samples: Samples = {
  FactoryPayment_Add: () => [{ hqj_li: true }],
  FactoryPayment_details: (business) => [{ strBillNo: newestOf(business, factoryPayments) }],
}
