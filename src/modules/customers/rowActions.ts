import type { Action } from '@/kit/action/action'
import { type CustomerCallee, contactCustomer } from '@/kit/contact'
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

const sale: Action<Buyer> = [
  {
    choose: [
      {
        text: '预收款',
        does: [
          { guard: 1000 },
          { open: (row) => ['Advance_collection', { strComCode: row.comCode, productInfo: row, hqj_if: false }] },
        ],
      },
      {
        text: '销售开单',
        does: [
          { guard: 1000 },
          {
            open: ({ CustName, CustMob, StaffName, CDesc, CustAddress, CustCode }) => [
              'order_create_mui1',
              { userInfo: { CustName, CustMob, StaffName, CDesc, FXQ: CustAddress, UserID: CustCode } },
            ],
          },
        ],
      },
    ],
  },
]
export const sell = { text: '销售开单', does: sale }
