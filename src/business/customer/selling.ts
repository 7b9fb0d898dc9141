import type { Extras } from '@/host/windows'
import type { Action } from '@/kit/action/action'

type Payer = Extras<'Advance_collection'>['productInfo']
type Orders = Extras<'order_create_mui1'>['userInfo']

/** What can be sold to somebody whose card it is: an advance on goods to come, or goods. */
export const selling = <R extends Payer & { comCode: string | null }>(orders: (row: R) => Orders): Action<R> => [
  {
    choose: [
      {
        text: '预收款',
        does: [
          { guard: 1000 },
          {
            open: (row) => ['Advance_collection', { strComCode: row.comCode ?? '', productInfo: row, hqj_if: false }],
          },
        ],
      },
      {
        text: '销售开单',
        does: [{ guard: 1000 }, { open: (row) => ['order_create_mui1', { userInfo: orders(row) }] }],
      },
    ],
  },
]
