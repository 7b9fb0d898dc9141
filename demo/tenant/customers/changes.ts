/*
 * Changes old customers and designers, marks opportunities as lost or won back, and lists the
 * orders that a designer's customers placed. Each change first looks the customer up by code and
 * kind, and refuses when there is none. Edits pass through write, which touches only the fields
 * that were sent. Losing and winning back set the customer's lost entry and also put a follow-up
 * at the head of the list, signed by whoever is asking.
 */
import type { Flags } from '../../../src/business/customer/records.ts'
import type { RecommendedOrder } from '../../../src/modules/customer-record/records.ts'
import { followUps } from '../../business/activities.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { type Customer, customers } from '../../business/customers.ts'
import { goodsAmount, orders, orderTotal } from '../../business/orders.ts'
import { paidFor } from '../../business/receipts.ts'
import type { Staff } from '../../business/staff.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { customerBy, somebodyNew, write } from './customer-record.ts'

/** What this business has no use for when it writes down designers. */
const designerConfig: Flags = { bshowEmail: 0 }

/** Old customers and designers are changed, and opportunities lost and won back. */
export const endpoints = (business: Business): Endpoint[] => {
  const { all, now } = business
  // One refusal shared by the handlers below that look up a customer.
  const nobody = refused('该客户不存在！')

  /** The system itself writes down what became of somebody. */
  const tell = (customer: Customer, by: Staff, means: string, said: string) =>
    all(followUps).unshift({
      ...{ id: String(1 + Math.max(...all(followUps).map(({ id }) => Number(id)))), customer, by, means, said },
      ...{
        time: timeText(now()),
        written: timeText(now()),
        topic: '',
        answer: '',
        suggestion: '',
        next: '',
        pictures: [],
      },
    })

  // A question mark marks a parameter that may be absent, which is why the handlers give FPreCode
  // an empty default.
  const codes = ['FPreCode?', 'CustCode?', 'CustName', 'CustZipCode', 'CustMob', 'CustTel?'] as const
  const loss = ['FLoseDate', 'FLosePP', 'FLoseReason'] as const

  // Reads the customer that a form sends as JSON text. The name must be a string but may be empty
  // here, so adding a designer checks for that separately.
  const record = (text: string): Record<string, string> => {
    const said = JSON.parse(text)
    if (typeof said?.CustName !== 'string') throw new Misuse('the customer has no name')
    return said
  }

  return [
    post('/Cust/SQLEditRegularOldCust', ['strOldCustData'], ({ strOldCustData }) => {
      const said = record(strOldCustData)
      // Kind -1 is a buyer, found by their own code and not by that of their opportunity.
      const customer = customerBy(business, said.CustCode ?? '', '-1')
      if (!customer) return nobody
      write(business, customer, said)
      return ok(null, '修改老客户资料成功！')
    }),
    post('/precustomer/lose', [...codes, ...loss], ({ FPreCode = '', FLoseDate, FLosePP, FLoseReason }, me) => {
      // Kind 0 searches by opportunity code alone, so this also reaches somebody who has since
      // become a buyer.
      const customer = customerBy(business, FPreCode, '0')
      if (!customer) return nobody
      // A second loss would overwrite the date and reason of the first and add another follow-up.
      if (customer.lost) return refused('该客户已经流失！')
      // A day such as 2024-05-01 becomes midnight of that day; without one, the present moment
      // counts.
      customer.lost = {
        time: FLoseDate ? `${FLoseDate}T00:00:00` : timeText(now()),
        rival: FLosePP,
        reason: FLoseReason,
      }
      tell(customer, me, '流失', `客户流失：${FLoseReason}`)
      return ok(null, '客户流失操作成功！')
    }),
    post('/precustomer/UnLose', [...codes, ...loss], ({ FPreCode = '' }, me) => {
      const customer = customerBy(business, FPreCode, '0')
      if (!customer) return nobody
      // Clearing the entry lets the customer be lost again later. The follow-up that told of the
      // loss stays, and the next line adds one about the return. The loss fields sent along are
      // not used.
      customer.lost = undefined
      tell(customer, me, '重启', '取消流失')
      return ok(null, '取消流失操作成功！')
    }),
    post('/Cust/GetSJSGridConfig', [], () => ok({ list: [designerConfig] })),
    post('/Cust/Add', ['strSJSCustData'], ({ strSJSCustData }, me) => {
      const said = record(strSJSCustData)
      // Trimming serves the test only: a name of mere spaces is refused, while an accepted name is
      // stored as sent.
      if (!said.CustName?.trim() || !said.CustMob) return refused('设计师姓名和手机不能为空！')
      if (!said.ComCode) return refused('请选择分店！')
      // The designer joins the list only after write has filled them in. Their code comes from the
      // length of that list, so it has to be drawn before they are added.
      const designer = somebodyNew(business, 'designer', me)
      write(business, designer, said)
      all(customers).unshift(designer)
      return ok(null, '添加设计师成功！')
    }),
    post('/cust/SQLEditDesignerCust', ['strSJSCustData'], ({ strSJSCustData }) => {
      const said = record(strSJSCustData)
      const designer = customerBy(business, said.CustCode ?? '', '2')
      if (!designer) return nobody
      write(business, designer, said)
      return ok(null, '修改设计师资料成功！')
    }),
    post('/Cust/GetSJSRecommendOrderItemBycustCode', ['strcustCode', 'pageSize', 'pageIndex'], ({ strcustCode }) => {
      // Orders are credited through the customer's present designer, so giving a customer another
      // designer moves their earlier orders as well.
      const theirs = all(orders).filter(({ customer }) => customer.designer?.id === strcustCode)
      // The fee is five percent of the goods amount, rounded to a whole number: 12345 gives 617.25
      // and so 617.
      return ok({
        list: theirs.map(
          (order): RecommendedOrder => ({
            so: order.id,
            ComName: order.store.name,
            StaffName: order.seller.name,
            CTime: order.written,
            fOrderType: order.customer.source,
            SJSfee: Math.round(goodsAmount(order) * 0.05),
            CustName: order.customer.name,
            DisAmount: goodsAmount(order),
            totalAmount: orderTotal(order),
            DisCount: '100',
            PayedAmount: paidFor(business, order),
          }),
        ),
      })
    }),
  ]
}
