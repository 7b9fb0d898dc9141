/*
 * Offers what the form of a factory payment can choose from: payment methods, purchase orders,
 * their products, and prepayments with money left. Nothing is stored here; amounts are reckoned
 * afresh from the business for each request. The order lists start from `ordered` and get their
 * figures from orderFacts, so they agree with what told.ts says of a saved payment.
 */
import type {
  OffsetOrderLine,
  PaymentOrderLine,
  PaymentProductLine,
  PrepaymentRow,
} from '../../../src/modules/factory-payments/records.ts'
import type { Business } from '../../business/business.ts'
import { balanceOf, factoryPayments, paymentKinds } from '../../business/factory-payments.ts'
import { prepayments } from '../../business/finance/prepayments.ts'
import { cents, total } from '../../business/money.ts'
import { type PurchaseOrder, purchaseOrders } from '../../business/purchase-orders.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'
import { orderFacts, percentOf, productFacts } from './told.ts'

/**
 * An offered order starts without a prepayment; these fields are spread in so that the line has
 * the full shape the form sends back.
 */
const nothingPrepaid = { fFCbillNo: '', fpreAmount: 0, frelationAmount: 0 }

/** What the form of a payment offers to choose from. */
export function endpoints(business: Business): Endpoint[] {
  const { all } = business
  const facts = (purchase: PurchaseOrder) => orderFacts(business, purchase)
  // Only locked purchase orders can be paid. An empty argument matches any factory or brand;
  // otherwise the factory is compared by id, but the brand by name.
  const ordered = (strdistcode: string, strComName: string) =>
    all(purchaseOrders).filter(
      ({ locked, factory, brand }) =>
        locked && ['', factory.id].includes(strdistcode) && ['', brand.name].includes(strComName),
    )
  // Orders paid in full or beyond are not owed.
  const isOwed = (purchase: PurchaseOrder) => facts(purchase).RestAmount > 0

  return [
    post('/pchsPaybill/GetPayCode', ['strPaytyte'], ({ strPaytyte }) => {
      if (!['退款', '付款'].includes(strPaytyte)) throw new Misuse(`strPaytyte is "${strPaytyte}"`)
      const methods = strPaytyte === '退款' ? ['原路退回', '转为预付款'] : ['银行转账', '承兑汇票', '现金']
      return ok({ list: methods.map((PayCode) => ({ PayCode })) })
    }),
    post(
      '/pchsPaybill/GetPchsOrderSOInfo',
      ['strdistcode', 'strPayType', 'strComName'],
      ({ strdistcode, strPayType, strComName }) => {
        if (!paymentKinds.some((kind) => kind === strPayType)) throw new Misuse(`strPayType is "${strPayType}"`)
        const known = ordered(strdistcode, strComName).map((purchase): PaymentOrderLine => {
          const order = facts(purchase)
          // A refund can return what was paid, other kinds can pay what is left. For an order of
          // 1000 with 300 paid, a refund proposes 300 (30%) and a payment 700 (70%).
          const PayAmount = strPayType === '退款' ? order.PayedAmount : order.RestAmount
          return {
            ...order,
            ...nothingPrepaid,
            STime: purchase.written,
            PayAmount,
            CurPayRate: percentOf(PayAmount, order.TotalAmount),
            Remark: '',
          }
        })
        // Leaves out orders with nothing to refund or nothing left to pay, depending on the kind.
        return ok({ list: known.filter(({ PayAmount }) => Number(PayAmount) > 0) })
      },
    ),
    post(
      '/pchsPaybill/GetPchsOrderffgInfo',
      ['strbillno', 'strdistcode', 'strComName', 'strsoinfo'],
      ({ strdistcode, strComName, strsoinfo }) => {
        // Of the order lines that the form sends back as JSON only the order numbers are used; the
        // figures are reckoned again.
        const chosen = (JSON.parse(strsoinfo) as PaymentOrderLine[]).map(({ So }) => So)
        // With no order chosen, the products of all orders still owed are offered. Chosen ones
        // must also be locked and match factory and brand, but may be paid up.
        const named = ordered(strdistcode, strComName).filter((purchase) =>
          chosen.length ? chosen.includes(purchase.id) : isOwed(purchase),
        )
        return ok({
          list: named.flatMap((purchase) => {
            // RestAmount goes out under another name and PayedRate is left out. The amounts are
            // those of the whole order, repeated on each of its products, so they mustn't be
            // summed over the lines.
            const { RestAmount: UnPayAmount, PayedRate, ...order } = facts(purchase)
            return purchase.lines.map((line): PaymentProductLine & { fid: number } => ({
              fid: line.id,
              ...order,
              ...productFacts(line),
              UnPayAmount,
              Stime: purchase.written,
              ffgname: line.product.name,
            }))
          }),
        })
      },
    ),
    post('/pchsPaybill/GetPchsOrderRelationedSOInfo', ['strbillno'], () =>
      ok({
        list: ordered('', '')
          .filter(isOwed)
          .map((purchase): OffsetOrderLine => {
            const { PayedAmount, PayedRate, ...order } = facts(purchase)
            // Payments use prepayments in two places, their own lines and their separate offsets,
            // and both count: 200 on a line and 50 in an offset make 250 for the order.
            const offsets = all(factoryPayments).flatMap((payment) => [...payment.lines, ...payment.offsets])
            return {
              ...order,
              ...nothingPrepaid,
              Stime: purchase.written,
              frelationedAmount: total(offsets.filter((one) => one.purchase === purchase).map(({ offset }) => offset)),
            }
          }),
      }),
    ),
    post('/pchsPaybill/GetPchsOrderRelationedFcbillInfo', [], () =>
      ok({
        list: all(prepayments)
          .filter((sheet) => sheet.ifApprove && balanceOf(business, sheet) > 0)
          .map((sheet): PrepaymentRow => {
            // What is left is also proposed as the amount to use. Of a prepayment of 1000 with 400
            // left, 600 is told as used and 400 is filled in.
            const left = balanceOf(business, sheet)
            return {
              fFCbillNo: sheet.fpreBillNo,
              BranchName: sheet.BranchName,
              SCBillNo: sheet.SCBillNo,
              Ptime: sheet.PTime,
              WLDWName: sheet.DistName,
              fpreAmount: sheet.PayAmount,
              frelationedAmount: cents(sheet.PayAmount - left),
              fUnrelationedAmount: left,
              frelationAmount: left,
            }
          }),
      }),
    ),
  ]
}
