import type { Opening } from '@/host/windows'
import { nowtime } from '@/kit/dates'
import { dial } from '@/phone/dialler'
import { showPermissionNotice } from '@/phone/permissions'
import { sayWhy, tenant } from '@/server/request'
import type { Action, Step } from './action/action'

declare module '@/host/windows' {
  interface OtherWindows {
    SendMessage: unknown
  }
}

/** Whom a call goes to. */
export interface Callee {
  name: string
  mobile: string
}

/** A customer whose calls are kept: under the sales opportunity, and under the customer. */
export interface CustomerCallee extends Callee {
  FPreCode: string
  CustCode: string
  /** Who looks after them. */
  staff?: string
}

/** Rings a number that stands in a row. */
export const dialPhoneLink = <R>(calleeOf: (row: R) => Callee): Action<R> => [
  { guard: 1000 },
  {
    title: '提示',
    confirm(row) {
      const { name, mobile } = calleeOf(row)
      return `是否拨打${name}的电话号码:${mobile.replace(/\D/g, '')}?`
    },
    yes: '拨打',
  },
  { does: (row) => dial(calleeOf(row).mobile) },
]

const hasNumber = <R>(calleeOf: (row: R) => Callee): Step<R> => ({
  stop: (row) => !calleeOf(row).mobile && '客户手机号为空！！！',
  frees: true,
})

/** Rings a customer and records the call as a follow-up, whether or not somebody answers. */
export const callCustomer = <R>(calleeOf: (row: R) => CustomerCallee): Action<R> => [
  hasNumber(calleeOf),
  { guard: 1000 },
  {
    title: '提示',
    confirm(row) {
      const { name, mobile } = calleeOf(row)
      return `是否拨打${name}的手机号码 : ${mobile}?`
    },
    yes: '拨打',
  },
  {
    async does(row) {
      const { mobile, FPreCode, CustCode } = calleeOf(row)
      showPermissionNotice('phone', '仅用于拨打客户电话')
      dial(mobile)
      const reply = await tenant.post('/precustfollow/add', {
        fId: '',
        FPreCode,
        CustCode,
        STime: nowtime(),
        FollowType: '电话',
        Follow: '给客户打电话',
        Anser: '',
        FSuggest: '',
        NextTime: '',
      })
      if (!reply.ok) sayWhy(reply)
    },
  },
]

/** The form for a message to a customer, which records it as a follow-up. */
export const messageTo = ({ name, mobile, staff = '', FPreCode, CustCode }: CustomerCallee): Opening => [
  'SendMessage',
  {
    datacode: [mobile, name, staff, FPreCode, CustCode].join(','),
    telno: mobile,
    custname: name,
    staffname: staff,
    precustcode: FPreCode,
    custcode: CustCode,
  },
]

/** Calls a customer or writes to them. */
export const contactCustomer = <R>(calleeOf: (row: R) => CustomerCallee): Action<R> => [
  hasNumber(calleeOf),
  {
    title(row) {
      const { name, mobile } = calleeOf(row)
      return `${name}：${mobile}`
    },
    choose: [
      { text: '呼叫', does: callCustomer(calleeOf) },
      { text: '发短信', does: [{ guard: 1000 }, { open: (row) => messageTo(calleeOf(row)) }] },
    ],
  },
]
