import { reactive } from 'vue'
import type { Choice } from '@/host/dialogs'
import type { Refusal, Request } from '@/server/request'

/** Whether the server refused something because its discount goes beyond what the person may grant. */
export const isDiscountRefusal = ({ message }: Refusal) =>
  message.slice(message.indexOf('您')) === '您折扣权限不足,请联系管理员'

/** The order that a discount is asked for, as its approver reads of it. */
export interface DiscountedOrder {
  CUser: string | null
  ComName: string | null
  /** The number on the paper form. */
  SCSo: string | null
  CustName: string | null
}

/** Asks somebody who may grant a discount for a code. Closed and opened again, it goes on where it was. */
export interface DiscountRequest {
  /** What the server said when it refused. */
  refusal: string
  /** Answers who may grant this discount, and what the person may grant alone. */
  approvers: Request
  asksForCode: Request
  checksCode: Request
  /** In place of the server's own words when it doesn't name the approvers. */
  unnamed?: string
  /** What a lost connection says. */
  lost: string
  /** Says what the server answers also when it agrees. */
  saysAll?: true

  approver: Choice
  code: string
  /** When the last code was sent, as a time stamp. */
  sentAt: number
}

const requestOf = (request: Omit<DiscountRequest, 'approver' | 'code' | 'sentAt'>) =>
  reactive<DiscountRequest>({ ...request, approver: { text: '', value: '' }, code: '', sentAt: 0 })

/** The discount that the refusal names: 8.5 in "整单8.5折". */
const discountIn = ({ message }: Refusal) => message.replace(/[^\d.]/g, '')

const descriptionOf = ({ CUser, ComName, SCSo, CustName }: DiscountedOrder, discount: string) =>
  `系统用户${CUser ?? ''}申请授权客户订单[${ComName ?? ''}][${SCSo ?? ''}][${CustName ?? ''}]整单[${discount}]折`

/** For an order that the server knows and refuses to lock. */
export function discountToLock(refusal: Refusal, order: DiscountedOrder & { SO: string }): DiscountRequest {
  const strDiscount = discountIn(refusal)
  const { strcomcode } = (refusal.data ?? {}) as { strcomcode?: string }
  return requestOf({
    refusal: refusal.message,
    approvers: {
      path: '/order/GetAuthorizationDisUser',
      method: 'GET',
      fields: { strDiscount, strtype: refusal.code === -104000402 ? 3 : 1, strcomcode },
    },
    asksForCode: {
      path: '/order/GetSOAskCode',
      method: 'GET',
      fields: { strDesc: descriptionOf(order, strDiscount), strso: order.SO },
    },
    checksCode: { path: '/order/CheckSOAskCodeCorrect', method: 'GET', fields: { strSo: order.SCSo } },
    lost: '网络异常！异常代码 IsUsed',
  })
}

/** For an order that the server refuses to save. */
export function discountToSave(refusal: Refusal, order: DiscountedOrder): DiscountRequest {
  const strDiscount = discountIn(refusal)
  const { Discount } = (refusal.data ?? {}) as { Discount?: number | string }
  return requestOf({
    refusal: refusal.message,
    approvers: { path: '/order/GetAuthorizationDisUser', method: 'GET', fields: { strDiscount } },
    asksForCode: {
      path: '/order/GetSOAskCode',
      // The server spells the last name with a blank at its end.
      fields: { strDesc: descriptionOf(order, strDiscount), 'strdisCount ': Discount },
    },
    checksCode: { path: '/order/CheckSOAskCodeCorrect', fields: { strSo: order.SCSo } },
    unnamed: '获取数据失败，请稍后再试。',
    lost: '网络异常！',
    saysAll: true,
  })
}

/**
 * The seconds until another code may be asked for. The countdown begins a second after a code was sent, with 60: before
 * that there are 61 left.
 */
export function secondsLeft({ sentAt }: Pick<DiscountRequest, 'sentAt'>, now = Date.now()): number {
  return sentAt ? Math.max(0, 61 - Math.floor((now - sentAt) / 1000)) : 0
}
