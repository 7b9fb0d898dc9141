import { receipts } from '../../demo/business/receipts.ts'
import { newestOf, type Samples } from './sample.ts'

export const samples: Samples = {
  receipt_detail: (business) => [{ strStkMoveInNo: newestOf(business, receipts) }],
}
