import type { Button } from '@/kit/action/action'
import { periodIsOpen } from '@/kit/action/action'
import { isTrue } from '@/kit/values'
import Withdraw from '~icons/ph/arrow-u-up-left'
import Lock from '~icons/ph/lock-simple'
import Submit from '~icons/ph/paper-plane-tilt'
import Edit from '~icons/ph/pencil-simple'
import Scan from '~icons/ph/scan'
import Truck from '~icons/ph/truck'
import { changeAttributes } from './attributes'
import { lock } from './locking'
import { handedOn, type Order } from './order'

type Step = Button<Order>

const submit: Step = {
  text: '提交',
  icon: Submit,
  when: ({ master }) => !isTrue(master.ifReApprove) && isTrue(master.bshowreapp),
  does: [
    { guard: 1000 },
    { title: '提交订单', confirm: '是否提交订单？' },
    {
      send: ({ number }) => ({ path: '/Order/sqlReviewCheckOrder', fields: { orderno: number } }),
      lost: '提交订单出错！异常代码 BarcodeList',
    },
    { reload: true },
  ],
}

const withdraw: Step = {
  text: '撤销提交',
  icon: Withdraw,
  when: ({ master }) => isTrue(master.ifReApprove) && isTrue(master.bshowunreapp),
  does: [
    { guard: 1000 },
    { title: '撤销提交订单', confirm: '是否撤销提交订单？' },
    {
      send: ({ number }) => ({ path: '/Order/sqlReviewUnCheckOrder', fields: { orderno: number } }),
      lost: '取消提交订单出错！异常代码 BarcodeList',
    },
    { reload: true },
  ],
}

const edit: Step = {
  text: '修改订单',
  icon: Edit,
  does: [
    { stop: ({ master }) => isTrue(master.ifReApprove) && '客户订单已经提交不能修改！！！' },
    { stop: ({ master }) => isTrue(master.FOver) && '客户订单已经结束不能修改！！！' },
    { stop: ({ master }) => isTrue(master.FAcc) && '客户订单已经财务核准不能修改！！！' },
    { stop: ({ master }) => isTrue(master.IfApprove) && '客户订单已经锁定不能修改！！！' },
    { guard: 1000 },
    { right: 'M04I00I02', form: 'FrmOrder', refused: '没有[修改客户订单]权限,请联系管理员' },
    { open: ({ number }) => ['order_add', { socode: number }] },
  ],
}

const deliver: Step = {
  text: '生成送货单',
  icon: Truck,
  does: [
    { guard: 1000 },
    {
      ask: ({ number }) => ({ path: '/StoOut/fSendDeliveryConditions', fields: { strSO: number } }),
      needs: 'OK',
      lost: '网络异常！异常代码 BarcodeList',
    },
    periodIsOpen,
    { edit: (order) => ['StkOutMst_add', handedOn(order)] },
  ],
}

const pickUp: Step = {
  text: '扫码现提',
  icon: Scan,
  does: [
    { guard: 1000 },
    {
      ask: ({ number }) => ({ path: '/Order/fcheckSOSendNow', fields: { strso: number } }),
      needs: 'OK',
      lost: '网络异常！异常代码 BarcodeList',
    },
    periodIsOpen,
    { edit: (order) => ['CashDelivery', { ...handedOn(order), socode: order.number }] },
  ],
}

const signContract: Step = {
  text: '电子签合同',
  does: [
    { guard: 500 },
    { title: '电子签合同', confirm: '确定要发送电子签合同吗？' },
    { send: ({ number }) => ({ path: '/Order/sqlStartElectronSign', fields: { strSO: number } }) },
    { reload: true },
  ],
}

const attributes: Step = { text: '跟单属性', does: changeAttributes }
const lockIt: Step = { text: '锁定', icon: Lock, does: lock }

/** All that can come next, in the order in which it's offered. What an order's state forbids answers in its own words. */
const all = [submit, withdraw, edit, deliver, pickUp, attributes, signContract]

/** The step that people mostly come for, and the one beside it. */
function nextSteps(order: Order): Step[] {
  if (isTrue(order.master.IfApprove)) return [pickUp, deliver]
  if (withdraw.when?.(order)) return [withdraw, lockIt]
  return [edit, submit.when?.(order) ? submit : lockIt]
}

/** What stands in the bar, the main step last, and what is behind 更多. */
export function stepsOf(order: Order) {
  const bar = nextSteps(order)
  return { bar, more: all.filter((step) => !bar.includes(step) && (step.when?.(order) ?? true)) }
}
