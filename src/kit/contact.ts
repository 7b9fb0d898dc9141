import { nowtime } from '@/kit/dates'
import { dial } from '@/phone/dialler'
import { showPermissionNotice } from '@/phone/permissions'
import { sayWhy, tenant } from '@/server/request'
import type { Action } from './action/action'

/** Whom a call goes to. */
export interface Callee {
  name: string
  mobile: string
}

/** A customer whose calls are kept: under the sales opportunity, and under the customer. */
export interface CustomerCallee extends Callee {
  FPreCode: string
  CustCode: string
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

/** Rings a customer and records the call as a follow-up, whether or not somebody answers. */
export const callCustomer = <R>(calleeOf: (row: R) => CustomerCallee): Action<R> => [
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
