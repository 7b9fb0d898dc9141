/*
 * Turns a sent factory payment into a stored one and says why it can't be accepted. `fresh`
 * supplies a new payment, `takes` writes the sent fields into a payment, new or existing, and
 * `refuses` judges the result. References arrive as codes and are replaced by the business's own
 * objects, which other code compares by identity.
 */
import { brands } from '../../business/brands.ts'
import type { Business } from '../../business/business.ts'
import { stillOn, timeText } from '../../business/calendar.ts'
import { balanceOf, type FactoryPayment, factoryPayments, offsetsOf } from '../../business/factory-payments.ts'
import { prepayments } from '../../business/finance/prepayments.ts'
import { total } from '../../business/money.ts'
import { partners } from '../../business/partners.ts'
import { type PurchaseOrder, purchaseOrders } from '../../business/purchase-orders.ts'
import { staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import type { Saves, SentRecord } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'
import { Misuse } from '../../http/endpoints.ts'

/**
 * Shared by adding and editing, which differ only in their paths. `lines` pairs the name of each
 * sent list with the payment's field that it fills.
 */
const saved = {
  master: 'strPchspayBillMst',
  by: 'BillNo',
  keys: 'BillNo SCBillNo PType PTime PayCode DistCode PayAmount JobNum Remark ComCode ComName BranchCode AccountNo fee YM shouldPayAmount OffsetAmount fOffset'.split(
    ' ',
  ),
  lines: { strPchspayBillItem: 'lines', strPchspayBillffgItem: 'goods', strPchspayBillRelationItem: 'offsets' },
} as const

/**
 * A missing amount counts as 0 and numeric text is converted, so '12.5' gives 12.5. Text such as
 * 'abc' is rejected here, as a NaN would spread through the totals.
 */
function amountIn(value: unknown): number {
  const amount = Number(value ?? 0)
  if (Number.isNaN(amount)) throw new Misuse(`an amount is "${value}"`)
  return amount
}

/**
 * The purchase order has to exist, but the prepayment may be absent: a number that matches none
 * leaves it undefined, and the line then takes nothing from a prepayment.
 */
function offsetIn(line: SentRecord, { all, find }: Business) {
  const purchase = find(purchaseOrders, line.So)
  if (!purchase) throw new Misuse(`there is no purchase order "${line.So}"`)
  return {
    purchase,
    offset: amountIn(line.frelationAmount),
    prepayment: all(prepayments).find(({ fpreBillNo }) => fpreBillNo === line.fFCbillNo),
  }
}

const productIn = ({ So, fid }: SentRecord, { find }: Business) => {
  const purchase = find(purchaseOrders, So) as PurchaseOrder
  // The fid is converted because it may arrive as text while the ids of lines are numbers.
  return { purchase, line: purchase.lines.find(({ id }) => id === Number(fid)) }
}

/** Why prepayments can't pay what the payment takes from them, if they can't. */
function exceeds(payment: FactoryPayment, business: Business): string | undefined {
  // A payment draws on prepayments both in its lines and in its separate offsets, so they are
  // checked together.
  const taken = [...payment.lines, ...payment.offsets]
  // Each prepayment is checked once, against the sum taken from it, as several lines may share it
  // and fit singly but not together.
  for (const prepayment of new Set(taken.flatMap((one) => one.prepayment ?? []))) {
    // What this payment took when it was last saved is given back first, or editing would count it
    // twice. With a balance of 100 and 300 taken before, 350 is accepted and 450 refused.
    const before = offsetsOf(business, prepayment).filter((one) => one.payment.id === payment.id)
    const left = total([balanceOf(business, prepayment), ...before.map(({ offset }) => offset)])
    const wanted = total(taken.filter((one) => one.prepayment === prepayment).map(({ offset }) => offset))
    // Using up the balance exactly is allowed. The first prepayment that falls short is reported;
    // undefined means there is no objection.
    if (wanted > left) return `预付单[${prepayment.fpreBillNo}]余额只剩${left}，不能冲账${wanted}！`
  }
}

export const saves: Saves<FactoryPayment> = {
  fresh(business, by) {
    const now = timeText(business.now())
    const known = business.all(factoryPayments)
    // An existing payment serves as a template, so fields that the form doesn't send have a value.
    // Number, maker, time, pictures and states must be set after the spread, or the new payment
    // would inherit them.
    return {
      ...(known[0] as FactoryPayment),
      id: nextNumber(
        business,
        known.map(({ id }) => id),
        'GF',
      ),
      by,
      written: now,
      pictures: [],
      reviewed: false,
      locked: false,
      approved: false,
    }
  },
  takes(payment, { master, lines }, business) {
    const { find } = business
    // Changes the payment in place. The three lists are replaced as a whole, not merged line by
    // line, and an unknown employee leaves the maker as before.
    Object.assign(payment, {
      paperNumber: master.SCBillNo,
      kind: master.PType,
      factory: find(partners, master.DistCode),
      brand: find(brands, master.ComCode),
      store: find(stores, master.BranchCode),
      by: find(staff, master.JobNum) ?? payment.by,
      method: master.PayCode,
      time: stillOn(master.PTime, payment.time),
      amount: amountIn(master.PayAmount),
      offset: amountIn(master.OffsetAmount),
      bankFee: amountIn(master.fee),
      discounted: master.fOffset === 1,
      remark: master.Remark,
      lines: lines.strPchspayBillItem?.map((line) => ({
        ...offsetIn(line, business),
        amount: amountIn(line.PayAmount),
        remark: line.Remark,
      })),
      goods: lines.strPchspayBillffgItem?.map((line) => productIn(line, business)),
      offsets: lines.strPchspayBillRelationItem?.map((line) => offsetIn(line, business)),
    })
  },
  // The order decides which message comes first: a missing factory, then an amount of 0, then the
  // prepayments.
  refuses: (payment, business) =>
    payment.factory ? (payment.amount ? exceeds(payment, business) : '请输入本次付款！') : '请选择工厂！',
  add: { path: '/pchsPaybill/sqlAddPchspayBill', ...saved },
  edit: { path: '/pchsPaybill/sqlEditPchspayBill', ...saved },
}
