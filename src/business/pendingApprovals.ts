import type { Action } from '@/kit/action/action'
import { textOf } from '@/kit/values'

/** A document that waits for somebody's approval, or was decided on. */
export interface PendingApproval {
  Code: string
  OrderType: string | null
  Title: string | null
}

/** Asks for the approval bill of a document, be it there already or not. */
export const billOf = (strfmodular: string, strrelationNo: string) => ({
  path: '/superior/getSuperiorSetinfo',
  fields: { strfmodular, strrelationNo },
})

const billIn = (asked: unknown) => (asked as { list?: { billno: string }[] | null } | null)?.list?.[0]?.billno ?? ''

/** Where somebody decides on it: on an order's own page, on that of the leave, or on the document's approval bill. */
export function decides({ OrderType, Code }: PendingApproval): Action<PendingApproval> {
  const kind = textOf(OrderType).trim()
  if (kind === '客户订单') return [{ guard: 1000 }, { open: () => ['order_details', { socode: Code }] }]
  if (kind === '请假') return [{ guard: 1000 }, { open: () => ['leave_details', { leaveid: Code }] }]
  return [
    { guard: 1000 },
    { ask: () => billOf(kind, Code) },
    { stop: (_, asked) => !billIn(asked) && '没有找到该审批单', frees: true },
    { open: (_, asked) => ['superiorbill_details', { strbillno: billIn(asked) }] },
  ]
}
