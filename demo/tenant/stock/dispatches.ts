import type { Business } from '../../business/business.ts'
import { type Delivery, deliveries, type SendState } from '../../business/deliveries.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'
import { headOf } from './deliveries.ts'

/** Deliveries by the numbers that an earlier version had for their states. */
const states: Record<string, SendState[]> = {
  1: ['待配送'],
  2: ['配送中', '安装中'],
  3: ['已配送', '已安装'],
}

export const endpoints = ({ all, find }: Business): Endpoint[] => {
  const withState = (orderState: string) => {
    const wanted = states[orderState]
    if (!wanted) throw new Misuse(`orderState is "${orderState}"`)
    return wanted
  }
  const one = (number: string, then: (delivery: Delivery) => ReturnType<typeof ok>) => {
    const found = find(deliveries, number)
    return found ? then(found) : refused(`送货单[${number}]不存在！`)
  }
  return [
    get('/dispatch/getlist', ['orderState', 'pageindex', 'pagesize'], ({ orderState, pageindex, pagesize }) => {
      const wanted = withState(orderState)
      return ok(
        pageOf(
          all(deliveries).filter(({ state }) => wanted.includes(state)),
          pageindex,
          pagesize,
        ).map(headOf),
      )
    }),
    post('/dispatch/getdetail', ['stkOutNo'], ({ stkOutNo }) =>
      one(stkOutNo, (found) => ok({ list: [headOf(found)] })),
    ),
    post('/dispatch/update', ['stkOutNo', 'orderState'], ({ stkOutNo, orderState }) =>
      one(stkOutNo, (found) => {
        found.state = withState(orderState)[0] as SendState
        return ok(null, '操作成功')
      }),
    ),
  ]
}
