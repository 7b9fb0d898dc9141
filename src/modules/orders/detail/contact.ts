import type { Action } from '@/kit/action/action'
import { callCustomer } from '@/kit/contact'
import type { OrderHeader } from '@/kit/order/records'

const hasMobile: Action<OrderHeader>[number] = { stop: ({ CustMob }) => !CustMob && '客户手机号为空！！！' }

export const call: Action<OrderHeader> = [
  hasMobile,
  ...callCustomer<OrderHeader>(({ CustName, CustMob, fPreCode, CustCode }) => ({
    name: CustName,
    mobile: CustMob,
    FPreCode: fPreCode,
    CustCode,
  })),
]

export const sendMessage: Action<OrderHeader> = [
  hasMobile,
  { guard: 1000 },
  {
    open: ({ CustMob, CustName, CUser, fPreCode, CustCode }) => [
      'SendMessage',
      {
        datacode: [CustMob, CustName, CUser, fPreCode, CustCode].join(','),
        telno: CustMob,
        custname: CustName,
        staffname: CUser,
        precustcode: fPreCode,
        custcode: CustCode,
      },
    ],
  },
]

export const followUp: Action<OrderHeader> = [
  { guard: 1000 },
  { open: ({ fPreCode, CustCode }) => ['track_add', { FPreCode: fPreCode, CustCode }] },
]
