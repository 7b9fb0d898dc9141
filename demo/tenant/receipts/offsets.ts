/*
 * Gives parts of customers' advances to their orders and tells what is still open on both sides.
 * The reading endpoints find an advance and an order and show them together through told, while
 * adding and editing both end in write. What is left isn't stored here: it is worked out from
 * leftOf and paidFor each time, so a written offset shows in the next answer. Offsets are put at
 * the front of their list.
 */
import type { ListedAdvance, OpenAdvance } from '../../../src/modules/receipts/records.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { cents } from '../../business/money.ts'
import { type Order, orders, orderTotal } from '../../business/orders.ts'
import { type AdvanceOffset, advanceOffsets, leftOf, paidFor, type Receipt, receipts } from '../../business/receipts.ts'
import type { Staff } from '../../business/staff.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'

/** How parts of advances are given to orders. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find, now } = business
  const dueOf = (order: Order) => cents(orderTotal(order) - paidFor(business, order))
  const usedOf = (advance: Receipt) => cents(advance.amount - leftOf(business, advance))

  /** What a customer has paid in advance and not used up, oldest first. */
  const openFor = (customer: string | undefined) =>
    all(receipts)
      .filter((one) => !one.order && one.kind === '收款' && one.customer.id === customer && leftOf(business, one) > 0)
      .reverse()

  // Shows one advance against one order. SoAmount is set only when an existing offset is opened;
  // for a new one it is undefined.
  const told = (advance: Receipt, order: Order, offset?: AdvanceOffset): OpenAdvance => ({
    BillNo: advance.id,
    SCBillNo: advance.paperNumber,
    custname: advance.customer.name,
    custmob: advance.customer.mobile,
    custcode: advance.customer.id,
    comName: advance.store.name,
    comCode: advance.store.id,
    SO: order.id,
    payStaffname: advance.by.name,
    Ptime: advance.time,
    PType: advance.kind,
    PayCode: advance.method,
    PrePayAmount: advance.amount,
    SOAmounted: usedOf(advance),
    UnOffsetAmount: leftOf(business, advance),
    // As the receipt form counts it: what has come in and isn't confirmed yet is still open.
    UnPayAmount: cents(orderTotal(order) - paidFor(business, order, true)),
    SoAmount: offset?.amount,
  })

  // Adding and editing share the same checks, and nothing is stored until all of them have passed.
  // Refusals are answers for the user, while Misuse is for a form that can't be right.
  function write(text: string, me: Staff, isNew: boolean) {
    const { BillNo, so, SOAMount, ID } = JSON.parse(text)
    const advance = find(receipts, BillNo)
    const order = find(orders, so)
    const known = find(advanceOffsets, ID)
    // An offset that is to be added must not exist yet, and one that is to be edited must; isNew
    // being equal to whether it was found means that this is broken. The amount has to come as
    // text.
    if (typeof SOAMount !== 'string' || !advance || !order || isNew === Boolean(known))
      throw new Misuse(`strPrePaybillOffset is ${text}`)
    const amount = Number(SOAMount)
    // When an offset is edited, its old amount is counted back, since it is already part of what
    // was used. If 500 is left of an advance and this offset has 300, up to 800 is allowed. The
    // order's open sum in the next line is treated alike.
    const left = cents(leftOf(business, advance) + (known?.amount ?? 0))
    const due = cents(dueOf(order) + (known?.amount ?? 0))
    if (order.finished) return refused(`客户订单[${order.id}]已经结束，不能预收款冲账！`)
    // Written this way round, the test also refuses text that is no number, because NaN isn't
    // greater than 0.
    if (!(amount > 0)) return refused('本次冲账金额必须大于0！')
    if (amount > left) return refused(`本次冲账不能大于未冲账金额${left}元！`)
    if (amount > due) return refused(`本次冲账不能大于订单未收款${due}元！`)
    // An edit changes the amount alone; the one who made the offset and its time stay.
    if (known) known.amount = amount
    else {
      // The new number is one above the highest, so 3 and 7 give 8 and gaps aren't filled. The 0
      // makes the first number 1 when there are no offsets yet.
      const id = String(Math.max(0, ...all(advanceOffsets).map((one) => Number(one.id))) + 1)
      all(advanceOffsets).unshift({ id, advance, order, amount, by: me, time: timeText(now()) })
    }
    return ok(null, '预收款冲账成功！')
  }

  return [
    post('/paybill/GetPrePaybillByCustcode', ['strso'], ({ strso }) => {
      const order = find(orders, strso)
      // openFor turns the list around on the copy that filter made, so the first entry is the
      // oldest open advance. An unknown order gives an undefined customer, for whom nothing is
      // found.
      const [advance] = openFor(order?.customer.id)
      return order && advance ? ok({ list: [told(advance, order)] }) : refused('该客户没有预收款！')
    }),
    post('/paybill/GetPrePaybillOffsetItemBySO', ['strso', 'strid'], ({ strso, strid }) => {
      const offset = find(advanceOffsets, strid)
      // The offset must belong to the order named with it. An unknown strid ends here too, as
      // undefined isn't equal to the order's number.
      if (offset?.order.id !== strso) return refused('该冲账记录不存在！')
      return ok({ list: [told(offset.advance, offset.order, offset)] })
    }),
    post('/Paybill/GetPrePaybillListBystrCustcode', ['strcustcode', 'strSO'], ({ strcustcode }) => {
      const list = openFor(strcustcode).map(
        (advance): ListedAdvance => ({
          BillNo: advance.id,
          comname: advance.store.name,
          payStaffname: advance.by.name,
          PrePayAmount: advance.amount,
          SOAmounted: usedOf(advance),
        }),
      )
      return ok({ list })
    }),
    post('/paybill/GetPrePaybillItemBybillnoSO', ['strbillno', 'strSo'], ({ strbillno, strSo }) => {
      const advance = find(receipts, strbillno)
      const order = find(orders, strSo)
      return advance && order ? ok({ list: [told(advance, order)] }) : refused(`收款单[${strbillno}]不存在！`)
    }),
    post('/paybill/SQLAddPrePaybillOffset', ['strPrePaybillOffset'], ({ strPrePaybillOffset }, me) =>
      write(strPrePaybillOffset, me, true),
    ),
    post('/paybill/SQLEditPrePaybillOffset', ['strPrePaybillOffset'], ({ strPrePaybillOffset }, me) =>
      write(strPrePaybillOffset, me, false),
    ),
  ]
}
