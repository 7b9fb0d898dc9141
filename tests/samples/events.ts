/*
 * Opens both windows with the id of the same first event, once as `strStkOutNo` and once as
 * `billNo`; without events it is ''.
 */
import { events } from '../../demo/business/events.ts'
import { newestOf, type Samples } from './sample.ts'

export const samples: Samples = {
  ActivityManagement_detail: (business) => [{ strStkOutNo: newestOf(business, events) }],
  'ActivityManagement_detail/participant': (business) => [{ billNo: newestOf(business, events) }],
}
