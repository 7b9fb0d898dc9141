import { type CustomerCallee, callCustomer, messageCustomer } from '@/business/contact'
import type { OrderHeader } from '@/business/order/records'
import type { Action } from '@/kit/action/action'

export const calleeOf = ({ CustName, CustMob, CUser, fPreCode, CustCode }: OrderHeader): CustomerCallee => ({
  name: CustName,
  mobile: CustMob,
  staff: CUser,
  FPreCode: fPreCode,
  CustCode,
})
export const call = callCustomer(calleeOf, { says: 'nothing' })
export const sendMessage = messageCustomer(calleeOf)

export const followUp: Action<OrderHeader> = [
  { guard: 1000 },
  { open: ({ fPreCode, CustCode }) => ['track_add', { FPreCode: fPreCode, CustCode }] },
]
