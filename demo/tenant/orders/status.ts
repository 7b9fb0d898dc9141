/*
 * Moves orders through their states and back: on finds the order, and turn checks and sets one
 * flag. Approval needs the lock and finishing needs approval; on the way back, an approved order
 * can't be unlocked and a finished one can't lose its approval. Each endpoint words its own
 * obstacle and leaves the refusal to turn. The contract and the purchase status use on alone, as
 * they set none of these flags.
 */
import type { Business } from '../../business/business.ts'
import { wholeDiscount } from '../../business/discount-codes.ts'
import { total } from '../../business/money.ts'
import { type Order, orders, orderTotal } from '../../business/orders.ts'
import { paidFor } from '../../business/receipts.ts'
import { type Endpoint, Misuse, ok, post, type Reply, refused } from '../../http/endpoints.ts'
import { discountRefusal } from './discount-codes.ts'

/**
 * Each flag is a boolean of its own on the order and not a step of one status, so an order can be
 * locked without having been submitted.
 */
type Flag = 'submitted' | 'locked' | 'approved' | 'paid' | 'finished'

/** Sets a state of an order as long as nothing speaks against it. */
function turn(order: Order, flag: Flag, to: boolean, name: string, obstacle: string | false): Reply {
  const document = `客户订单[${order.id}]`
  // Being in the wanted state already is checked before the obstacle, so locking twice is reported
  // as a repetition. An obstacle is the end of a sentence that starts with the order's name, or
  // false when there is none.
  if (order[flag] === to) return refused(`${document}${to ? '已经' : '尚未'}${name}，不能重复操作！`)
  if (obstacle) return refused(`${document}${obstacle}`)
  order[flag] = to
  return ok(null, `${document}${to ? '' : '取消'}${name}成功！`)
}

/** The app sends the state that it knows: true is to be taken back. */
function undoes(flag: string): boolean {
  if (flag !== 'true' && flag !== 'false') throw new Misuse(`the present state is "${flag}"`)
  return flag === 'true'
}

/** What an order goes through: submitted, locked, paid, approved by finance, finished, each with its way back. */
export function endpoints(business: Business): Endpoint[] {
  const on = (id: string, act: (order: Order) => Reply) => {
    // An order that is locked now has not been delivered yet.
    business.closePast()
    const order = business.find(orders, id)
    return order ? act(order) : refused(`客户订单[${id}]不存在！`)
  }
  return [
    post('/Order/sqlReviewCheckOrder', ['orderno'], ({ orderno }) =>
      on(orderno, (order) => turn(order, 'submitted', true, '提交', order.locked && '已经锁定，不能提交！')),
    ),
    post('/Order/sqlReviewUnCheckOrder', ['orderno'], ({ orderno }) =>
      on(orderno, (order) => turn(order, 'submitted', false, '提交', order.locked && '已经锁定，不能撤销提交！')),
    ),
    post(
      ['/order/lockorder', '/order/LockOrder'],
      ['orderno', 'strnocheckdiscount?'],
      ({ orderno, strnocheckdiscount: check = '' }, me) =>
        on(orderno, (order) => {
          if (check !== '' && check !== 'nocheckdiscount') throw new Misuse(`strnocheckdiscount is "${check}"`)
          // An order that is locked already skips the discount check, so that turn can answer that
          // it is a repetition.
          const checked = !check && !order.locked
          const data = { strcomcode: order.store.id }
          const refusal = checked && discountRefusal(me, wholeDiscount(order.lines), data, order.granted)
          // Without a check, refusal is false and the order goes on to be locked; a refusal is
          // returned before the flag is touched.
          return refusal || turn(order, 'locked', true, '锁定', false)
        }),
    ),
    post('/order/UnApproveLockOrder', ['strOrderNo', 'strCustCode'], ({ strOrderNo, strCustCode }) =>
      on(strOrderNo, (order) => {
        // The customer only serves to confirm that the caller means this order.
        if (strCustCode !== order.customer.id) throw new Misuse(`strCustCode is "${strCustCode}"`)
        return turn(order, 'locked', false, '锁定', order.approved && '已经财务核准，不能解锁！')
      }),
    ),
    post('/order/approveorder', ['orderNo', 'isacc'], ({ orderNo, isacc }) =>
      on(orderNo, (order) =>
        undoes(isacc)
          ? turn(order, 'approved', false, '财务核准', order.finished && '已经结束，不能取消财务核准！')
          : turn(order, 'approved', true, '财务核准', !order.locked && '尚未锁定，不能财务核准！'),
      ),
    ),
    post('/order/AllPayedOrder', ['orderno', 'isallpay'], ({ orderno, isallpay }) =>
      on(orderno, (order) => {
        if (undoes(isallpay)) return turn(order, 'paid', false, '全款核准', false)
        // With a total of 5000 and 4200 paid, 800 is due and the message names it. Nothing due, or
        // a negative amount after paying too much, lets the approval through.
        const due = total([orderTotal(order), -paidFor(business, order)])
        return turn(order, 'paid', true, '全款核准', due > 0 && `还有尾款${due}元未收，不能全款核准！`)
      }),
    ),
    post('/Order/SQLOverOrder', ['strSONo'], ({ strSONo }) =>
      on(strSONo, (order) => turn(order, 'finished', true, '结束', !order.approved && '尚未财务核准，不能结束！')),
    ),
    post('/Order/SQLunOverOrder', ['strSONo'], ({ strSONo }) =>
      on(strSONo, (order) => turn(order, 'finished', false, '结束', false)),
    ),
    post('/Order/sqlStartElectronSign', ['strSO'], ({ strSO }) =>
      on(strSO, ({ locked, customer }) =>
        locked ? ok(null, `电子合同已发送到${customer.mobile}`) : refused('订单尚未锁定，不能发送电子合同！'),
      ),
    ),
    post('/Order/setorderPchStatus', ['strSO', 'strOrderStatus'], ({ strSO, strOrderStatus }) =>
      on(strSO, (order) => {
        const { fsendStatus, fPchStatus, fPchStatusRemark, ...others } = JSON.parse(strOrderStatus)
        // Any field beyond the three is an error and not ignored. No purchase status is sent as a
        // single space; an empty string is not accepted.
        if (Object.keys(others).length || ![' ', '暂不采购', '不采购', '已采购'].includes(fPchStatus))
          throw new Misuse(`strOrderStatus is ${strOrderStatus}`)
        // Trimming turns the single space into an empty string and leaves the other values as they
        // are; the rows of ordered goods compare this field with '已采购' exactly.
        Object.assign(order, {
          purchase: fPchStatus.trim(),
          purchaseRemark: fPchStatusRemark,
          deliveryNote: fsendStatus,
        })
        return ok(null, '跟单属性保存成功！')
      }),
    ),
  ]
}
