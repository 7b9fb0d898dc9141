import type { OrderHeader } from '@/business/order/records'
import type { Action } from '@/kit/action/action'
import { approved, finished, locked, paid } from '@/kit/card/marks'
import type { Toggle } from '@/kit/detail/definition'
import { lock, unlock } from './locking'
import type { Order } from './order'

export const financeRight = { right: 'M04I00I19', form: 'FrmOrder', refused: '没有[财务核准]权限,请联系管理员' }
const paidRight = { right: 'M04I00I11', form: 'FrmOrder', refused: '没有[全款核准]权限,请联系管理员' }

interface Words {
  title: string
  confirm: string
}

/** The server is told the state as it was loaded: true takes it back. */
const approve = (isacc: boolean, words: Words): Action<Order> => [
  financeRight,
  { guard: 'untilReply' },
  words,
  { send: ({ number }) => ({ path: '/order/approveorder', fields: { orderNo: number, isacc } }) },
  { reload: true },
]
const approvePayment = (isallpay: boolean, words: Words): Action<Order> => [
  paidRight,
  { guard: 'untilReply' },
  words,
  { send: ({ number }) => ({ path: '/order/AllPayedOrder', fields: { orderno: number, isallpay } }) },
  { reload: true },
]

/** Finishing an order and opening it again differ in their right, their words and their path. */
const turnFinished = (right: string, refused: string, words: Words, path: string): Action<Order> => [
  { guard: 'untilReply' },
  { right, form: 'frmOrder', refused, lost: '网络异常！异常代码 SQLunOverOrder' },
  words,
  {
    send: ({ number }) => ({ path, fields: { strSONo: number } }),
    lost: '网络异常！异常代码 BarcodeList',
  },
  { reload: true },
]

/** How far an order has got. None of these states depends on the others: what may follow what is for the server to say. */
export const states: Toggle<OrderHeader, Order>[] = [
  {
    ...paid('FAllPayed'),
    does: approvePayment(false, { title: '全款核准', confirm: '确定全款核准吗？' }),
    undoes: approvePayment(true, { title: '取消全款核准', confirm: '取消全款核准吗？' }),
  },
  { ...locked('IfApprove', '锁定', '锁定'), does: lock, undoes: unlock },
  {
    ...approved('FAcc', '财务', '财务'),
    does: approve(false, { title: '财务核准', confirm: '确定财务核准吗？' }),
    undoes: approve(true, { title: '取消财务核准', confirm: '取消财务核准吗？' }),
  },
  {
    ...finished('FOver', '结束', '结束'),
    does: turnFinished(
      'M04I00I07',
      '没有[结束订单]权限,请联系管理员',
      { title: '结束客户订单', confirm: '确定结束客户订单？' },
      '/Order/SQLOverOrder',
    ),
    undoes: turnFinished(
      'M04I00I08',
      '没有[启用订单]权限,请联系管理员',
      { title: '启用客户订单', confirm: '确定启用客户订单？' },
      '/Order/SQLunOverOrder',
    ),
  },
]
