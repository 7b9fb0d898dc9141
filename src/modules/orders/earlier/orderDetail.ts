import { callCustomer, messageCustomer } from '@/business/contact'
import type { OrderDetail, OrderHeader, OrderLine } from '@/business/order/records'
import { toast } from '@/host/toast'
import type { Action } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { toFiexds } from '@/kit/money'
import { isTrue } from '@/kit/values'
import { photoAddress } from '@/server/session'
import Message from '~icons/ph/chat-circle-text'
import FollowUp from '~icons/ph/note-pencil'
import Phone from '~icons/ph/phone'
import { calleeOf } from '../detail/contact'
import { factsOf } from '../detail/facts'
import { lockRight } from '../detail/locking'
import type { Order } from '../detail/order'
import { financeRight } from '../detail/states'

const approve: Action<Order> = [
  financeRight,
  { guard: 'untilReply' },
  {
    send: ({ number, master }) => ({
      path: '/order/approveorder',
      fields: { orderNo: number, isacc: isTrue(master.FAcc) },
    }),
  },
  { reload: true },
]
const asksToLock: Action<Order> = [{ guard: 'untilReply' }, { title: '锁定订单', confirm: '确定锁定订单？' }, lockRight]

const followUp: Action<Order> = [
  { guard: 1000 },
  { open: ({ master }) => ['track_add', { FPreCode: master.fPreCode, CustCode: master.CustCode }] },
]

/** An order as it was shown at first: it could be locked and approved, and its customer reached. */
export default documentDetail<OrderHeader, OrderDetail>({
  title: '客户订单',
  number: 'socode',
  load: (orderNo) => ({ path: '/order/getdetail', method: 'GET', fields: { orderNo } }),
  lead: field('', 'CustName'),
  sums: [
    field('总金额', ({ TotalAmount }) => toFiexds(TotalAmount, 2)),
    field('收款', ({ PayedAmount }) => toFiexds(PayedAmount, 2)),
    field('尾款', ({ TailMoney }) => toFiexds(TailMoney, 2), { look: 'red' }),
  ],
  fields: [field('流水单', 'SO'), ...factsOf(false)],
  sections: [
    section(
      ({ item }: OrderDetail) => item,
      [field<OrderLine>('', 'FfgName'), field<OrderLine>('定制', 'FfgCust', { wide: true })],
      {
        heading: '产品',
        picture: ({ Ffgcode }) => photoAddress(Ffgcode),
        beside: [field('规格', 'FfgDesc'), field('颜色', 'FClrName')],
        quantities: [field('折价', 'FOrderUp'), field('数量', 'FQty'), field('金额', 'famount')],
      },
    ),
  ],
  toggles: [
    {
      ...locked('IfApprove', '锁定', '锁定'),
      does: [
        ...asksToLock,
        { send: ({ number }) => ({ path: '/order/lockorder', fields: { orderno: number } }) },
        { reload: true },
      ],
      undoes: [...asksToLock, { does: () => toast('订单已锁定') }],
    },
    { ...approved('FAcc', '财务', '财务'), does: approve, undoes: approve },
  ],
  buttons: [
    { text: '短信', icon: Message, does: messageCustomer(({ master }) => calleeOf(master)) },
    { text: '电话', icon: Phone, does: callCustomer(({ master }) => calleeOf(master), { says: 'everything' }) },
    { text: '跟进', icon: FollowUp, does: followUp },
  ],
})
