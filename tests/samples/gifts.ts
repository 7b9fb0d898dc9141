/*
 * Opens its window for the customer of the first exchange, or with '' when there are no exchanges.
 */
import { exchanges } from '../../demo/business/exchanges.ts'
import type { Samples } from './sample.ts'

export const samples: Samples = {
  customerReturnNote_details: ({ all }) => [{ strcustcode: all(exchanges)[0]?.customer.id ?? '' }],
}
