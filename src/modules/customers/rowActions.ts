import { type CustomerCallee, contactCustomer } from '@/business/contact'
import { selling } from '@/business/customer/selling'
import type { Action } from '@/kit/action/action'
import type { Buyer, CustomerRow } from './records'

/** Calls and messages are kept under the customer's sales opportunity. */
const callee = ({ CustName, CustMob, StaffName, fPreCode, CustCode }: CustomerRow): CustomerCallee => ({
  name: CustName,
  mobile: CustMob ?? '',
  staff: StaffName ?? '',
  FPreCode: fPreCode,
  CustCode,
})

export const contact = { text: '联系客户', does: contactCustomer(callee) }
/** The same where the server's word on the follow-up is read, too. */
export const callOrWrite = { text: '联系客户', does: contactCustomer(callee, { says: 'everything' }) }

/** Of somebody who has bought already, everything is kept under the customer. */
export const contactBuyer = {
  text: '联系客户',
  does: contactCustomer<CustomerRow>((row) => callee({ ...row, fPreCode: row.CustCode })),
}

export const followUp: { text: string; does: Action<CustomerRow> } = {
  text: '跟进客户',
  does: [{ guard: 1000 }, { open: ({ fPreCode: FPreCode, CustCode }) => ['track_add', { FPreCode, CustCode }] }],
}

const sale = selling<Buyer>(({ CustName, CustMob, StaffName, CDesc, CustAddress, CustCode }) => ({
  ...{ CustName, CustMob, StaffName, CDesc },
  FXQ: CustAddress,
  UserID: CustCode,
}))
export const sell = { text: '销售开单', does: sale }
