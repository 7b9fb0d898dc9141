/*
 * Supplies the opening arguments of the customer windows in two ways. Customers are named by fixed
 * numbers that nothing here looks up, so the demo's data has to go on holding them. Records of
 * activities are looked up through `newestOf` when a sample is called, which gives the id of the
 * first record, or '' when the set is empty.
 */
import { followUps, measurements, receptions } from '../../demo/business/activities.ts'
import { returnVisits } from '../../demo/business/return-visits.ts'
import { newestOf, type Samples } from './sample.ts'

export const samples: Samples = {
  CancelLoss: () => [{ datacodeB: { fPreCode: 'YX0131', CustCode: 'KH0131' } }],
  change_state: () => [{ datacodeB: { fPreCode: 'YX0131', CustCode: 'KH0131' } }],
  // The type has to suit the number beside it: in these samples a YX number goes with 0, and a KH
  // number with -1 or 2.
  customer_details: () => [{ datacode: 'YX0131', custtype: 0 }],
  customer_details_20190221: () => [{ datacode: 'YX0131', custtype: 0 }],
  customer_details_20190529: () => [{ datacode: 'KH0004', custtype: -1 }],
  // `Samples` types each entry by its own window, so `custType` here and `custtype` above are
  // different keys and can't be evened out.
  customer_details_nav: () => [{ custcode: 'KH0004', custType: -1 }],
  customer_lose: () => [{ custcode: 'YX0131', custType: 0 }],
  customer_lose_20190529: () => [{ custcode: 'YX0131', custType: 0 }],
  customer_newpage: () => [{ CustCode: 'YX0131', fPreCode: 'KH0131', hqj_Li: false }],
  customer_staff: () => [{ followDataType: 3 }],
  designer_details: () => [{ datacode: 'KH0293', custtype: 2 }],
  follow_details: (business) => [{ fId: newestOf(business, returnVisits) }],
  HighSeasCustomers_details: () => [{ datacode: 'YX0131', custtype: 0 }],
  newpage: () => [{ fPreCode: 'YX0131', CustCode: 'KH0131', hqj_Li: false }],
  record_details: (business) => [{ fId: newestOf(business, receptions) }],
  SendMessage: () => [{ telno: '13800000131', custname: '林晓', precustcode: 'YX0131', custcode: 'KH0131' }],
  track_details: (business) => [{ fId: newestOf(business, followUps) }],
  visit_details: (business) => [{ fId: newestOf(business, measurements) }],
}
