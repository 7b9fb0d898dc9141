/*
 * Tells a stored factory payment in the server's field names, and lends its reckoning of orders
 * and products to the form's choices. `told` builds the master record and three lists from the
 * payment's lines, goods and offsets. Paid amounts aren't stored with an order but reckoned from
 * the payments whenever it is told, so they change as other payments do.
 */
import type {
  OffsetOrderLine,
  PaidProduct,
  PaymentOrderLine,
  FactoryPayment as Told,
} from '../../../src/modules/factory-payments/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { type FactoryPayment, type Offset, offsetsOf, paidToFactory } from '../../business/factory-payments.ts'
import { cents, total } from '../../business/money.ts'
import { dayOf, monthOf } from '../../business/papers.ts'
import { type PurchaseLine, type PurchaseOrder, purchaseAmount } from '../../business/purchase-orders.ts'

/**
 * Rounded by cents: 1 of 3 gives 33.33. A whole of 0 gives 0, where dividing would give NaN or
 * Infinity.
 */
export const percentOf = (amount: number, whole: number) => (whole ? cents((amount / whole) * 100) : 0)

/** What is told of an order, and how much of it was paid before. */
export function orderFacts(business: Business, purchase: PurchaseOrder, before?: FactoryPayment) {
  // `before` is handed on to paidToFactory. A saved payment passes itself, while the form's
  // choices leave it out, having no payment to measure from.
  const TotalAmount = purchaseAmount(purchase)
  const PayedAmount = paidToFactory(business, purchase, before)
  return {
    So: purchase.id,
    CSSo: purchase.factoryNumber,
    InvoiceNo: purchase.invoice,
    ComName: purchase.brand.name,
    TotalAmount,
    PayedAmount,
    PayedRate: percentOf(PayedAmount, TotalAmount),
    RestAmount: cents(TotalAmount - PayedAmount),
  }
}

/** What prepayments have paid for an order, by all payments together. */
const offsetFor = (business: Business, purchase: PurchaseOrder, { prepayment }: Offset) =>
  total(
    (prepayment ? offsetsOf(business, prepayment) : [])
      .filter((one) => one.purchase === purchase)
      .map(({ offset }) => offset),
  )

/**
 * Says how far a prepayment is used, or gives an empty number and zeros without one. If its own
 * OffsetAmount is 100 and payments took 200 for this order and 50 for another, frelationedAmount
 * is 350 and frelationedAmountSOSUM 200.
 */
const prepaidPart = (business: Business, one: Offset) => ({
  fFCbillNo: one.prepayment?.fpreBillNo ?? '',
  fpreAmount: one.prepayment?.PayAmount ?? 0,
  frelationAmount: one.offset,
  frelationedAmount: one.prepayment
    ? total([one.prepayment.OffsetAmount, ...offsetsOf(business, one.prepayment).map(({ offset }) => offset)])
    : 0,
  frelationedAmountSOSUM: offsetFor(business, one.purchase, one),
})

/**
 * Goods may be bought without a customer's order behind them; then both order numbers are empty.
 */
export const productFacts = ({ madeFor, product, colour, amount }: PurchaseLine) => ({
  ffgcode: product.id,
  ffgdesc: product.measures,
  fclrname: colour.name,
  fAmount: amount,
  cso: madeFor?.order.id ?? '',
  scso: madeFor?.order.paperNumber ?? '',
})

/** The server spells a payment in its own way, its three kinds of lines beside it. */
export function told(payment: FactoryPayment, business: Business) {
  // Passing the payment itself makes PayedAmount the sum paid before it. The totals of the master
  // record below add up these same facts, so they agree with the lines.
  const orders = payment.lines.map(({ purchase }) => orderFacts(business, purchase, payment))
  const PayTotalAmount = total(orders.map(({ TotalAmount }) => TotalAmount))
  const PayedAmount = total(orders.map((order) => order.PayedAmount))
  // PayRate measures this payment against the orders' total: 3000 of 12000 is 25. shouldPayAmount
  // is what remains after offsets, so an amount of 3000 with an offset of 500 leaves 2500. Brand
  // and store may be missing, and a payment without a store is told as '全部'.
  const master: Told = {
    ...approvalOf(business, payment.id),
    BillNo: payment.id,
    SCBillNo: payment.paperNumber,
    PType: payment.kind,
    PTime: dayOf(payment.time),
    CreateDate: payment.written,
    JobNum: payment.by.id,
    StaffName: payment.by.name,
    ComCode: payment.brand?.id ?? '',
    ComName: payment.brand?.name ?? '',
    BranchCode: payment.store?.id ?? '',
    BranchName: payment.store?.name ?? '全部',
    PayCode: payment.method,
    DistCode: payment.factory.id,
    DistName: payment.factory.name,
    PayTotalAmount,
    ffgAmountSUM: total(payment.goods.map(({ line }) => line.amount)),
    PayedAmount,
    PayedRate: percentOf(PayedAmount, PayTotalAmount),
    PayAmount: payment.amount,
    PayRate: percentOf(payment.amount, PayTotalAmount),
    shouldPayAmount: cents(payment.amount - payment.offset),
    OffsetAmount: payment.offset,
    fee: payment.bankFee,
    YM: monthOf(payment.time),
    fOffset: payment.discounted ? 1 : 0,
    Remark: payment.remark,
    fpic: '',
    fImages1: payment.pictures[1] ?? '',
    fImages2: payment.pictures[2] ?? '',
    fImages3: payment.pictures[3] ?? '',
    ifApprove: payment.locked,
    fAcc: payment.approved,
    fBusApp: payment.reviewed,
  }
  // ID is just the position, counted from 1, so it changes when lines are added or removed before
  // it. CurPayRate is this line's share of its own order, unlike PayRate in the master record.
  const item = payment.lines.map((line, index): PaymentOrderLine => {
    const order = orderFacts(business, line.purchase, payment)
    return {
      ID: index + 1,
      ...order,
      ...prepaidPart(business, line),
      STime: line.purchase.written,
      PayAmount: line.amount,
      CurPayRate: percentOf(line.amount, order.TotalAmount),
      Remark: line.remark,
    }
  })
  // One entry for each product paid for. The order's figures repeat on every product of that
  // order, while fAmount is the product's own. bshowdescNote is 1 only for goods made for a
  // customer's order.
  const Itemffg = payment.goods.map(
    ({ purchase, line }): PaidProduct => ({
      fid: line.id,
      ...orderFacts(business, purchase, payment),
      ...productFacts(line),
      STime: purchase.written,
      ffgName: line.product.name,
      CreateUser: payment.by.name,
      fffgPayType: payment.kind,
      fBatchNo: '',
      ffgcust: line.madeFor?.line.madeTo ?? '',
      Remark: line.remark,
      fdescNote: line.product.description,
      bshowdescNote: line.madeFor ? 1 : 0,
    }),
  )
  // Offsets settle orders from prepayments apart from the payment's lines. Their time is cut to
  // ten characters, so '2024-03-05 14:20' would leave the day.
  const ItemRelation = payment.offsets.map(
    (one): OffsetOrderLine => ({
      ...orderFacts(business, one.purchase, payment),
      ...prepaidPart(business, one),
      Stime: one.purchase.written.slice(0, 10),
    }),
  )
  // The master's fields lie flat, with the three lists beside them under the names the client
  // reads.
  return { ...master, item, Itemffg, ItemRelation }
}
