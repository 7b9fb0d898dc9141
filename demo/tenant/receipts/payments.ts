/*
 * Takes in customers' payments and refunds, for orders and in advance, and lists the ways to pay.
 * Four endpoints come from adding and editing, which parse the sent bill with read and pass it on
 * to write. There the order, if one is named, decides which check applies: faultOfOrder keeps
 * within what the order owes or has had, faultOfAdvance within what is left of an advance. Only a
 * bill that passes changes the list of receipts.
 */
import type { PayBill } from '../../../src/business/payment/bill.ts'
import { accounts } from '../../business/accounts.ts'
import type { Business } from '../../business/business.ts'
import { timeOn, timeText } from '../../business/calendar.ts'
import { customers } from '../../business/customers.ts'
import { cents, total } from '../../business/money.ts'
import { type Order, orders, orderTotal } from '../../business/orders.ts'
import { leftOf, paidFor, payMethods, type Receipt, receipts } from '../../business/receipts.ts'
import { type Staff, staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'

/** What the forms of payments send; a refund of an advance names the one that it draws on. */
type Sent = PayBill & { billnoNeedOffSet?: string }

/** How customers' payments are written and changed: those of orders, and those in advance. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find, now } = business

  /** Why an order can't have this payment, if it can't. What the payment was before doesn't count. */
  function faultOfOrder({ PType, PayAmount }: Sent, order: Order, before = 0) {
    // The old amount of an edited payment is taken out first. With an order of 1000, on which 600
    // is paid and 200 of that by this payment, paid is 400 and due is 600, so it may be raised to
    // 600. For an edited refund, before is negative, which adds the refund back.
    const paid = cents(paidFor(business, order) - before)
    const due = total([orderTotal(order), -paid])
    if (order.finished) return `客户订单[${order.id}]已经结束，不能收款！`
    if (PType === '退款') return PayAmount > paid ? `退款金额不能大于已收款${paid}元！` : ''
    return PayAmount > due ? `收款金额不能大于订单未收款${due}元！` : ''
  }

  function faultOfAdvance({ PType, PayAmount }: Sent, from: Receipt | undefined, known?: Receipt) {
    if (PType === '收款') {
      // An advance can't be made smaller than what was already used of it: with 1000 paid in and
      // 400 left, anything under 600 is refused. A new one has nothing used.
      const used = known ? cents(known.amount - leftOf(business, known)) : 0
      return PayAmount < used ? `预收款已冲账${used}元，金额不能更小！` : ''
    }
    if (!from) return '请选择需要退款的预收款！'
    // An edited refund gets its own amount back only if it still draws on the same advance. With
    // 300 left and a former refund of 200, it may go up to 500; moved to another advance, it has
    // just what is left there.
    const left = cents(leftOf(business, from) + (known?.from === from ? known.amount : 0))
    return PayAmount > left ? `退款金额不能大于未冲账金额${left}元！` : ''
  }

  function write(sent: Sent, me: Staff, known?: Receipt) {
    const order = find(orders, sent.SO)
    // The order's customer goes before the one sent, so the two can't disagree.
    const customer = order?.customer ?? find(customers, sent.CustCode)
    // If an edit doesn't name an advance that is found, the refund stays with the one it drew on
    // before.
    const from = find(receipts, sent.billnoNeedOffSet) ?? known?.from
    if (typeof sent.PayAmount !== 'number') throw new Misuse(`PayAmount is ${JSON.stringify(sent.PayAmount)}`)
    if (!customer) return refused('请选择客户！')
    if (!sent.PayCode) return refused('请选择结算方式！')
    if (sent.PayAmount <= 0) return refused(`本次${sent.PType}必须大于0！`)
    const time = timeOn(sent.PTime, now())
    // A refund counts as negative, since it lowered what the order had paid. Advances have no
    // order and give 0.
    const before = known?.order ? (known.kind === '退款' ? -known.amount : known.amount) : 0
    const fault = order ? faultOfOrder(sent, order, before) : faultOfAdvance(sent, from, known)
    if (fault) return refused(fault)
    // The type leaves out the number, the time of writing, the pictures and the approval marks, so
    // that Object.assign can't overwrite them when a known receipt is edited.
    const written: Omit<Receipt, 'id' | 'written' | 'pictures' | 'locked' | 'approved' | 'subsidyPaid'> = {
      paperNumber: sent.SCBillNo,
      kind: sent.PType,
      category: (sent.PAType ?? '') as Receipt['category'],
      order,
      customer,
      store: find(stores, sent.ComCode) ?? customer.store,
      by: find(staff, sent.JobNum) ?? me,
      method: sent.PayCode,
      time: known?.time.slice(0, 10) === time.slice(0, 10) ? known.time : time,
      amount: sent.PayAmount,
      cashBack: sent.ReplyAmount ?? 0,
      otherFees: sent.CommissionFee ?? 0,
      bankFee: Number(sent.fee ?? 0),
      remark: sent.Remark,
      from,
    }
    // The receipt is changed in place, so offsets and refunds that refer to it see the new values.
    if (known) {
      Object.assign(known, written)
      return ok({ BillNo: known.id }, `收款单[${known.id}]修改成功！`)
    }
    const numbers = all(receipts).map(({ id }) => id)
    const id = nextNumber(business, numbers, 'SK')
    const open = { pictures: [], locked: false, approved: false, subsidyPaid: false }
    // New receipts go to the front, and the search for open advances relies on this to offer the
    // oldest first.
    all(receipts).unshift({ ...written, ...open, id, written: timeText(now()) })
    return ok({ strSO: id }, `收款单[${id}]添加成功！`)
  }

  /** An order's payments and advances have endpoints of their own. */
  const read = (strPaybill: string, isForOrder: boolean): Sent => {
    const sent: Sent = JSON.parse(strPaybill)
    // An order's payment must have both SO and PAType, and an advance must have neither; a bill
    // sent to the wrong endpoint is thrown out.
    if (Boolean(sent.SO) !== isForOrder || (sent.PAType !== undefined) !== isForOrder)
      throw new Misuse(`strPaybill is ${strPaybill}`)
    return sent
  }
  const adding = (path: string, isForOrder: boolean) =>
    post(path, ['strPaybill'], ({ strPaybill }, me) => {
      const sent = read(strPaybill, isForOrder)
      if (sent.BillNo) throw new Misuse(`a new bill has the number "${sent.BillNo}"`)
      return write(sent, me)
    })
  const editing = (path: string, isForOrder: boolean) =>
    post(path, ['strPaybill'], ({ strPaybill }, me) => {
      const sent = read(strPaybill, isForOrder)
      const known = find(receipts, sent.BillNo)
      if (!known) return refused(`收款单[${sent.BillNo}]不存在！`)
      // A locked receipt is stopped before write, which doesn't look at the lock itself.
      if (known.locked) return refused(`收款单[${known.id}]已经锁定，不能修改！`)
      return write(sent, me, known)
    })

  return [
    adding('/Paybill/Add', true),
    editing('/Paybill/SQLEditPaybill', true),
    adding('/Paybill/PreAdd', false),
    editing('/Paybill/PreEditPaybill', false),
    /** Cards and transfers go to the store's own account; nobody gets a refund by card. */
    post('/Paybill/GetPayCode', ['strPaytyte', 'strComCode'], ({ strPaytyte, strComCode }) => {
      // A store without an account isn't refused: its methods are told with an empty Account.
      const account = all(accounts).find(({ store }) => store.id === strComCode)
      const methods = payMethods.filter((method) => strPaytyte === '收款' || method !== '刷卡')
      const list = methods.map((PayCode) => ({
        PayCode,
        Account: account && /刷卡|转账/.test(PayCode) ? `  ${account.name}` : '',
      }))
      return ok({ list })
    }),
  ]
}
