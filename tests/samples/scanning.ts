/*
 * Opens the windows for scanning goods and confirming deliveries with the papers they work on.
 */
import { deliveries } from '../../demo/business/deliveries.ts'
import { orders } from '../../demo/business/orders.ts'
import { stockCounts } from '../../demo/business/stock-counts.ts'
import type { OrderHeader } from '../../src/business/order/records.ts'
import { newestOf, type Samples } from './sample.ts'

export const samples: Samples = {
  // `formy` goes with the kind of paper: 0 with a stock count here, 1 with a delivery below.
  CodeScanning: (business) => [{ AllProducts: newestOf(business, stockCounts), formy: 0 }],
  CodeScanningRecord: (business) => [{ AllProducts: newestOf(business, deliveries), formy: 1 }],
  DeliveryConfirmation: ({ all }) => {
    const [note] = all(deliveries)
    // The defaults cover a missing note as well as a missing warehouse: both end up as two empty
    // texts.
    const { id = '', name = '' } = note?.warehouse ?? {}
    return [{ strOutNo: { list: [{ stkOutNo: note?.id ?? '', storeName: name, storeCode: id }] } }]
  },
  CashDelivery: (business) => {
    const socode = newestOf(business, orders)
    // The header holds only the order's number, and the cast covers the rest; the list of goods is
    // empty.
    return [{ datacodeB: [{ SO: socode } as OrderHeader], goodItems: [], socode }]
  },
}
