import type { Business } from '../../business/business.ts'
import { leaves } from '../../business/office.ts'
import { orders } from '../../business/orders.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

interface Approval {
  /** The document's number. */
  Code: string
  OrderType: string
  Title: string
  IsAudited: boolean
  /** -1 when it did not pass. */
  OrderStatus: number
}

/** Everything that somebody has to approve or has approved, whatever kind of document it is. */
export function pendingApprovals({ all }: Business): Approval[] {
  return [
    ...all(orders)
      .filter((order) => order.ifReApprove || order.IfApprove)
      .map((order) => ({
        Code: order.SO,
        OrderType: '客户订单',
        Title: `${order.SO} ${order.StaffName} 特价申请`,
        IsAudited: order.IfApprove,
        OrderStatus: order.IfApprove ? 1 : 0,
      })),
    ...all(leaves).map((leave) => ({
      Code: String(leave.Id),
      OrderType: '请假',
      Title: `${leave.CreaterName} ${leave.BeginTime.slice(5, 10)} ${leave.LeaveType} ${leave.TimeLength} 天`,
      IsAudited: leave.Status !== 0,
      OrderStatus: leave.Status,
    })),
  ]
}

export function endpoints(business: Business): Endpoint[] {
  return [
    post('/query/getorderlist', ['pagesize', 'pageindex', 'IsAudited'], ({ pagesize, pageindex, IsAudited }) => {
      if (!['true', 'false'].includes(IsAudited)) throw new Misuse(`IsAudited is "${IsAudited}"`)
      const entries = pendingApprovals(business).filter((entry) => String(entry.IsAudited) === IsAudited)
      return ok({ list: pageOf(entries, pageindex, pagesize), total: entries.length })
    }),
  ]
}
