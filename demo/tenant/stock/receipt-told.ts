import type { Receipt } from '../../../src/modules/deliveries/records.ts'
import type { DeliveryReceipt } from '../../business/delivery-receipts.ts'

/** A customer's receipt as the server tells it. */
export const receiptOf = (one: DeliveryReceipt): Receipt => ({
  StkOutReNo: one.id,
  fshare: one.shares ? 1 : 0,
  fAddContact: one.contact ? 1 : 0,
  ff: one.rooms,
  ft: one.livingRooms,
  fm2: one.area,
  fbuydemand: one.wants,
  fSendImages: one.pictures.join('|'),
  fremark: one.remark,
  fSuggest: one.suggestion,
  ifApprove: one.approved,
})
