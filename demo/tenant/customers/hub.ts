import type { CustomerOrder } from '../../../src/business/customer/activities.ts'
import type {
  Advances,
  AfterSalesRow,
  Comment,
  EventRow,
  ReturnVisitRow,
  ServiceRow,
} from '../../../src/modules/customer-record/records.ts'
import { afterSalesCases } from '../../business/after-sales.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { attendedBy } from '../../business/events.ts'
import { total } from '../../business/money.ts'
import { ordersOf, orderTotal } from '../../business/orders.ts'
import { receipts, worth } from '../../business/receipts.ts'
import { returnVisits } from '../../business/return-visits.ts'
import { services } from '../../business/services.ts'
import { tags } from '../../business/tags.ts'
import { type Endpoint, get, ok, post, refused } from '../../http/endpoints.ts'
import { customerOf } from './customer-record.ts'

/** What the page of one customer asks for besides their record and their activities. */
export const endpoints = (business: Business): Endpoint[] => {
  const { all, now } = business
  const whose = (code: string) => customerOf(business, code)
  const nobody = refused('该客户不存在！')

  return [
    get(['/order/getListByCust', '/Order/getListByCust'], ['query'], ({ query }) => {
      const customer = whose(query)
      const list = customer ? ordersOf(business, customer) : []
      return ok({
        list: list.map(
          (order): CustomerOrder => ({
            SO: order.id,
            CustName: order.customer.name,
            CustMob: order.customer.mobile,
            CTime: order.written,
            Stime: order.due,
            ComName: order.store.name,
            StaffName: order.seller.name,
            TotalAmount: orderTotal(order),
            CustSendAddress: order.address,
            Remark: order.remark,
          }),
        ),
      })
    }),
    get('/revisit/getservicebycust', ['custCode'], ({ custCode }) =>
      ok(
        all(services)
          .filter(({ customer }) => customer.id === custCode)
          .map(
            (one): ServiceRow => ({
              StaffName: one.by.name,
              CreateDate: one.time,
              fServiceType: one.kind,
              fService: one.item,
              fCust: one.said,
              fGet: one.gained,
              fSuggest: one.suggestion,
              ComName: one.by.store.name,
              STime: one.finished ? one.time : null,
              fCstServiceImages: one.pictures.join('|'),
            }),
          ),
      ),
    ),
    get('/revisit/getsaleservicebycust', ['custCode'], ({ custCode }) =>
      ok(
        all(afterSalesCases)
          .filter(({ customer }) => customer.id === custCode)
          .map(
            (one): AfterSalesRow => ({
              JobNum: one.seller.name,
              fRequestDate: one.written,
              fRequest: one.request,
              fChargeSuggest: one.suggestion,
              fProcess: one.done,
              fFeedBack: one.feedback,
              fRemark: one.remark,
              ComName: one.store.name,
              fProcessDate: one.handled || null,
            }),
          ),
      ),
    ),
    get('/revisit/getlistbycust', ['custCode'], ({ custCode }) =>
      ok(
        all(returnVisits)
          .filter(({ customer }) => customer.id === custCode)
          .map(
            (one): ReturnVisitRow => ({
              FSO: one.id,
              Id: one.id,
              SUser: one.by.name,
              FAddDate: one.time,
              STime: one.time,
            }),
          ),
      ),
    ),
    get('/Paybill/GetPayBillListByPreCust', ['strCust', 'pageSize', 'pageIndex'], ({ strCust }) => {
      const advances = all(receipts).filter(({ customer, order }) => customer.id === strCust && !order)
      const sum = total(advances.map(worth))
      const list = advances.map((one) => ({
        ComCode: one.store.id,
        PayAmount: one.amount,
        Remark: one.remark,
        SCBillNo: one.paperNumber,
      }))
      return ok({ list, total: advances.length, PayAmountSum: sum } satisfies Advances)
    }),
    post('/Cust/GetCustActivityBycust', ['strcustcode'], ({ strcustcode }) =>
      ok({
        CustActivityItem: attendedBy(business, whose(strcustcode)).map(
          ({ event, took }): EventRow => ({ ...took, billNo: event.id, ActivityName: event.name }),
        ),
      }),
    ),
    get('/precustomer/GetJdDPItemByfpreCustCode', ['strfprecustcode'], ({ strfprecustcode }) =>
      ok(
        (whose(strfprecustcode)?.comments ?? []).map(
          ({ by, time, text }): Comment => ({
            fDPUserName: by.name,
            fDPDate: time.replace('T', ' '),
            fJdProcessDP: text,
          }),
        ),
      ),
    ),
    post('/PreCustomer/sqlJdProcessDP', ['strprecode', 'JdProcessDP'], ({ strprecode, JdProcessDP: text }, by) => {
      const customer = whose(strprecode)
      customer?.comments.unshift({ by, time: timeText(now()), text })
      return customer ? ok(null, '点评成功！') : nobody
    }),
    get('/tag/gettagbycustcode', ['custcode'], ({ custcode }) =>
      ok((whose(custcode)?.tags ?? []).map(({ id, name }) => ({ TagCode: id, TagName: name }))),
    ),
    post('/tag/lightuptag', ['custcode', 'tagcodes'], ({ custcode, tagcodes }) => {
      const customer = whose(custcode)
      if (!customer) return nobody
      customer.tags = all(tags).filter(({ id }) => tagcodes.split(',').includes(id))
      return ok(null, '标签保存成功！')
    }),
  ]
}
