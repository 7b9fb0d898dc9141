import type { Business } from '../../business/business.ts'
import { toDeliver } from '../../business/deliveries.ts'
import { type Order, orders } from '../../business/orders.ts'
import { type Endpoint, ok, post, type Reply, refused } from '../../http/endpoints.ts'

/** Whether an order's goods may leave, and its pictures be replaced. */
export function endpoints({ all, find }: Business): Endpoint[] {
  const may = (id: string, obstacle: (order: Order) => string | false): Reply => {
    const order = find(orders, id)
    const why = order ? obstacle(order) : `客户订单[${id}]不存在！`
    return why ? refused(why) : ok('OK')
  }
  const prepared = (order: Order) => !toDeliver({ all }, order).length

  return [
    post('/StoOut/fSendDeliveryConditions', ['strSO'], ({ strSO }) =>
      may(
        strSO,
        (order) =>
          (!order.locked && '客户订单尚未锁定，不能生成送货单！') ||
          (prepared(order) && '客户订单的产品已经全部生成送货单！'),
      ),
    ),
    post('/Order/fcheckSOSendNow', ['strso'], ({ strso }) =>
      may(
        strso,
        (order) =>
          (order.finished && '客户订单已经结束，不能现提！') ||
          (prepared(order) && '客户订单的产品已经全部生成送货单！'),
      ),
    ),
    post('/Order/forderImageEdit', ['strSo', 'forderImageaddress'], ({ strSo, forderImageaddress }) =>
      may(strSo, ({ approved }) => approved && !!forderImageaddress && '客户订单已经财务核准，不能更换图片！'),
    ),
  ]
}
