/*
 * Presents receipts that belong to no order as advances, with the offsets that have used them up
 * against orders. The rows are the same stored receipts that the customer receipts use, so a flag
 * set through one kind is seen by the other. Both the list and the extra endpoint work out the
 * used amount from the offsets and ask leftOf for the balance, so neither figure is stored here.
 */
import type { Advance, Offset } from '../../../src/modules/receivables/records.ts'
import type { Business } from '../../business/business.ts'
import { cents, total } from '../../business/money.ts'
import { orderTotal } from '../../business/orders.ts'
import { monthOf } from '../../business/papers.ts'
import { type AdvanceOffset, advanceOffsets, leftOf, paidFor, type Receipt, receipts } from '../../business/receipts.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { type Endpoint, ok, post } from '../../http/endpoints.ts'
import { counts, tabs } from './tabs.ts'

/**
 * Offsets point to their advance as an object, so the match is by identity; a copied receipt would
 * find none.
 */
const offsetsOf = ({ all }: Business, advance: Receipt) => all(advanceOffsets).filter((one) => one.advance === advance)
/**
 * An advance without offsets has an empty list to add up.
 */
const offsetAmount = (business: Business, advance: Receipt) =>
  total(offsetsOf(business, advance).map(({ amount }) => amount))

/** An advance, what has become of it, and what of it is left; a refund tells that of the advance that it draws on. */
function told(receipt: Receipt, business: Business): Advance & { item: Offset[] } {
  // For a refund, SOAmount and fBalance describe the advance in from, while PayAmount stays the
  // refund's own amount. The item list is looked up by the receipt itself, so it doesn't repeat
  // the offsets of the advance behind a refund.
  const advance = receipt.from ?? receipt
  return {
    BillNo: receipt.id,
    SCBillNo: receipt.paperNumber,
    PType: receipt.kind,
    StaffName: receipt.by.name,
    JobNum: receipt.by.id,
    CreateDate: receipt.written,
    PTime: receipt.time,
    YM: monthOf(receipt.time),
    CustCode: receipt.customer.id,
    CustName: receipt.customer.name,
    CustMob: receipt.customer.mobile,
    ComCode: receipt.store.id,
    comName: receipt.store.name,
    PayCode: receipt.method,
    PayAmount: receipt.amount,
    SOAmount: offsetAmount(business, advance),
    fBalance: leftOf(business, advance),
    billnoNeedOffSet: receipt.from?.id ?? '',
    PrePayAmount: receipt.from?.amount ?? null,
    fee: receipt.bankFee,
    Remark: receipt.remark,
    fpic: receipt.pictures[0] ?? '',
    fImages: receipt.pictures[1] ?? '',
    fImages1: receipt.pictures[2] ?? '',
    fImages2: receipt.pictures[3] ?? '',
    ifApprove: receipt.locked,
    fAcc: receipt.approved,
    fBusApp: false,
    fsuperior: '',
    item: offsetsOf(business, receipt).map((offset) => offsetTold(offset, business)),
  }
}

/**
 * Tells one offset as a line about the order it went to. SoAmount is what this offset contributed,
 * while PayedAmount and RestAmount concern the whole order: with a total of 5000 and 3000 paid,
 * RestAmount is 2000 however small the offset was.
 */
function offsetTold({ id, order, amount, by, time }: AdvanceOffset, business: Business): Offset {
  const paid = paidFor(business, order)
  return {
    ID: id,
    SO: order.id,
    SCBillNo: order.paperNumber,
    CreateDate: time,
    comName: order.store.name,
    TotalAmount: orderTotal(order),
    PayedAmount: paid,
    RestAmount: cents(orderTotal(order) - paid),
    SoAmount: amount,
    CreateUser: by.name,
    AUser: '',
    ApproveDate: '',
    Remark: '',
  }
}

/**
 * Approval is declared to come after locking, and unlike the customer receipts this kind names
 * undo paths for both flags.
 */
export const advance: DocumentKind<Receipt> = {
  title: '预收款冲账处理单',
  key: 'id',
  rows: receipts,
  shows: told,
  list: {
    path: '/AccPrePayForOrder/GetAccPrePayForOrderList',
    searches: ['id', 'paperNumber', ({ customer }) => customer.name],
    filters: {
      strtype: tabs,
      // Since rows holds receipts of every sort, this filter also keeps out those bound to an
      // order, whatever store is asked for. An empty code lets all stores through.
      strComCode: ({ order, store }, code) => !order && (code === '' || store.id === code),
    },
    counts,
  },
  detail: { path: '/AccPrePayForOrder/GetAccPrePayForOrderItemByBillNo', by: 'strBillNo' },
  toggles: [
    {
      flag: 'locked',
      name: '锁定',
      by: 'strbillNo',
      does: '/AccPrePayForOrder/ApproveLockPrePayForOrder',
      undoes: '/AccPrePayForOrder/UnApproveLockPrePayForOrder',
    },
    {
      flag: 'approved',
      name: '核准',
      by: 'strbillNo',
      does: '/AccPrePayForOrder/fAccPrePayForOrder',
      undoes: '/AccPrePayForOrder/UnfAccPrePayForOrder',
      after: 'locked',
    },
  ],
}

/** What of a customer's advances can still be paid back. */
export const endpoints = (business: Business): Endpoint[] => [
  post('/AccPrePayForOrder/GetPrePayBillInfoForOffset', ['strCustcode'], ({ strCustcode }) => {
    // Refunds are kept out by the kind, and payments for an order by the missing order, which
    // leaves the customer's own advances.
    const list = business
      .all(receipts)
      .filter(({ kind, order, customer }) => kind === '收款' && !order && customer.id === strCustcode)
      .map((advance) => ({
        billnoNeedOffSet: advance.id,
        PrePayAmount: advance.amount,
        SOAmount: offsetAmount(business, advance),
        fBalance: leftOf(business, advance),
      }))
    // The balance is known only after the mapping, so used-up advances are dropped here and not in
    // the filter above.
    return ok({ list: list.filter(({ fBalance }) => fBalance > 0) })
  }),
]
