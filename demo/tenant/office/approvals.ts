import type { Pending } from '../../../src/modules/home/records.ts'
import type { Business } from '../../business/business.ts'
import { leaves } from '../../business/leaves.ts'
import { orders } from '../../business/orders.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

interface Approval extends Pending {
  IsAudited: boolean
  /** -1 when it did not pass. */
  OrderStatus: number
}

/** Everything that somebody has to approve or has approved, whatever kind of document it is. */
export function pendingApprovals({ all }: Business): Approval[] {
  return [
    ...all(orders)
      .filter((order) => order.submitted || order.locked)
      .map(({ id, seller, locked }) => ({
        Code: id,
        OrderType: '客户订单',
        Title: `${id} ${seller.name} 特价申请`,
        IsAudited: locked,
        OrderStatus: locked ? 1 : 0,
      })),
    ...all(leaves).map(({ id, by, begins, kind, days, granted }) => ({
      Code: id,
      OrderType: '请假',
      Title: `${by.name} ${begins.slice(5, 10)} ${kind} ${days} 天`,
      IsAudited: granted !== undefined,
      OrderStatus: granted === undefined ? 0 : granted ? 1 : -1,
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
