/*
 * Answers three questions about money for orders: which receipts an order has, which parts of
 * advances were set against it, and whether a customer still has an advance left. Each request
 * reads the shared business records afresh, maps them to the field names of the answer and changes
 * nothing. A receipt without an order counts as an advance, which is why the first endpoint
 * matches on the order and the last looks for receipts that have none.
 */
import type { OrderOffset, OrderReceipt, OrderReceipts } from '../../../src/modules/orders/records.ts'
import type { Business } from '../../business/business.ts'
import { cents } from '../../business/money.ts'
import { type Order, orders, orderTotal } from '../../business/orders.ts'
import { advanceOffsets, leftOf, paidFor, type Receipt, receipts } from '../../business/receipts.ts'
import { type Endpoint, get, Misuse, ok, refused } from '../../http/endpoints.ts'

/** What has been paid for an order: receipts of its own, and parts of advances. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  // RAmount is what remains after cash back and other fees: 1000 with 50 and 20 taken off gives
  // 930. The bank fee is told but not taken off. TotalAmount and PayedAmount belong to the order,
  // so they repeat on each of its receipts.
  const receiptRecord = (receipt: Receipt, order: Order): OrderReceipt => ({
    BillNo: receipt.id,
    SCBillNo: receipt.paperNumber,
    SO: order.id,
    ComCode: receipt.store.id,
    ComName: receipt.store.name,
    CustCode: order.customer.id,
    CustName: order.customer.name,
    CustMob: order.customer.mobile,
    CustLink: order.referrer?.id ?? '',
    SJSLink: order.designer?.id ?? '',
    PType: receipt.kind,
    PAType: receipt.category,
    PayCode: receipt.method,
    PTime: receipt.time,
    PayAmount: receipt.amount,
    ReplyAmount: receipt.cashBack,
    CommissionFee: receipt.otherFees,
    fee: receipt.bankFee,
    CUser: receipt.by.name,
    JobNum: receipt.by.id,
    StaffName: receipt.by.name,
    Remark: receipt.remark,
    RAmount: cents(receipt.amount - receipt.cashBack - receipt.otherFees),
    TotalAmount: orderTotal(order),
    PayedAmount: paidFor(business, order, true),
  })

  return [
    get('/Paybill/GetPayBillListBySO', ['strSO', 'pageSize', 'pageIndex'], ({ strSO, pageSize, pageIndex }) => {
      if (pageSize || pageIndex) throw new Misuse(`page ${pageIndex} of ${pageSize} rows; all are asked for at once`)
      const order = find(orders, strSO)
      // An unknown order must give an empty list here: comparing with undefined would match the
      // advances, which have no order.
      const paid = order ? all(receipts).filter((receipt) => receipt.order === order) : []
      // Only a receipt's first picture is told, and receipts without one are left out, so listpic
      // is matched by billno and not by position.
      const answer: OrderReceipts = {
        list: paid.map((receipt) => receiptRecord(receipt, order as Order)),
        listpic: paid.flatMap(({ id, pictures: [first] }) => (first ? [{ billno: id, fpic: first }] : [])),
      }
      return ok(answer)
    }),
    get('/Paybill/GetPrePaybillOffsetItemBySO', ['strSO'], ({ strSO }) => {
      const list = all(advanceOffsets)
        .filter(({ order }) => order.id === strSO)
        .map(
          ({ id, order, amount, by, time }): OrderOffset => ({
            ID: id,
            SO: order.id,
            custcode: order.customer.id,
            SoAmount: amount,
            CreateUser: by.name,
            CreateDate: time,
            Remark: '',
          }),
        )
      return ok({ list })
    }),
    /** Whether a customer has paid something in advance that no order has used up. */
    get('/paybill/GetExistPrePaybillByCustcode', ['strcustcode'], ({ strcustcode }) =>
      all(receipts).some((one) => !one.order && one.customer.id === strcustcode && leftOf(business, one) > 0)
        ? ok()
        : refused('该客户没有预收款！'),
    ),
  ]
}
