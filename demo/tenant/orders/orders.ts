import type { OrderRow } from '../../../src/modules/orders/records.ts'
import type { Business } from '../../business/business.ts'
import { daysFrom, period, within } from '../../business/calendar.ts'
import { cents } from '../../business/money.ts'
import { type OrderSplit, orderSplits } from '../../business/order-splits.ts'
import { type Order, orders, orderTotal } from '../../business/orders.ts'
import { paidFor, subsidyDue } from '../../business/receipts.ts'
import type { Staff } from '../../business/staff.ts'
import { byStatus, type DocumentKind, type Filter, type List } from '../../documents/kind.ts'
import { Misuse } from '../../http/endpoints.ts'
import { orderRecord } from './order-record.ts'

/** Sellers see their own orders, everybody else those of all stores. */
export const isFor = (me: Staff, order: Order) => me.role !== 'sales' || order.seller === me
const inStore = (order: Order, code: string) => code === '' || order.store.id === code

/** Due in a period, and not paid in full. */
export const due: Filter<Order> = (order, value, _me, business) => {
  if (value === '') return true
  const now = business.now()
  const time = {
    fweek: period(now, '2', 0),
    fnextweek: period(daysFrom(now, 7), '2', 0),
    fmonth: period(now, '3', 0),
  }[value]
  if (!time) throw new Misuse(`sWhereFilter is "${value}"`)
  return !order.finished && within(order.due, time) && paidFor(business, order, true) < orderTotal(order)
}

/** Receipts count once they are locked. */
function row(order: Order, business: Business): OrderRow {
  const PayedAmount = paidFor(business, order, true)
  return {
    SO: order.id,
    SCSo: order.paperNumber,
    ComCode: order.store.id,
    ComName: order.store.name,
    CustName: order.customer.name,
    CustMob: order.customer.mobile,
    CustCode: order.customer.id,
    fPreCode: order.customer.opportunity,
    StaffName: order.seller.name,
    CTime: order.written,
    Stime: order.due,
    TotalAmount: orderTotal(order),
    PayedAmount,
    PayAmount: cents(paidFor(business, order) - PayedAmount),
    sysPayBillNeedLock: 1,
    GovPayAmount: subsidyDue(business, order),
    CustSendAddress: order.address,
    Remark: order.remark,
    IfApprove: order.locked,
    FAcc: order.approved,
    FAllPayed: order.paid,
    FOver: order.finished,
    ifReApprove: order.submitted,
  }
}

const listed = {
  methods: ['GET'],
  names: ['query', 'pageindex', 'pagesize'],
  searches: ['id', 'paperNumber', ({ customer }) => customer.name, ({ customer }) => customer.mobile],
  shows: row,
} satisfies Partial<List<Order>>

export const customerOrder: DocumentKind<Order> = {
  title: '客户订单',
  key: 'id',
  rows: orders,
  shows: orderRecord,
  list: {
    ...listed,
    path: '/order/getlist',
    filters: {
      comCode: (order, code, me) => isFor(me, order) && inStore(order, code),
      strtype: {
        all: byStatus.all,
        unFover: ({ finished }) => !finished,
        unlock: byStatus.unlocked,
        lock: byStatus.locked,
        fover: ({ finished }) => finished,
        unFacc: byStatus.unapproved,
        facc: byStatus.approved,
        unGov: (order, _value, _me, business) => subsidyDue(business, order) > 0,
      },
      sWhereFilter: due,
    },
    counts: { SumunLock: { strtype: 'unlock' }, SumUnfover: { strtype: 'unFover' } },
  },
  detail: { path: '/order/getdetail', by: 'orderNo', unknownIsEmpty: true },
  pictures: {
    bill: 0,
    record: { path: '/Order/fOrderUpLoadImage', by: 'strSONo', slots: { 1: 1, 2: 2, 3: 3, 4: 4, 5: 5, 6: 6 } },
  },
}

/** Earlier lists asked for one store's orders, or for all. */
const earlier = (filters: List<Order>['filters']): DocumentKind<Order> => ({
  title: '客户订单',
  key: 'id',
  rows: orders,
  list: { ...listed, path: '/order/getlist', filters },
})
export const ordersOfAll = earlier({})
export const ordersOfStore = earlier({ comCode: (order, code, me) => isFor(me, order) && inStore(order, code) })

/** The orders whose credit somebody shares. */
const shared = (path: string, kind: OrderSplit['kind']): DocumentKind<Order> => ({
  title: '客户订单',
  key: 'id',
  rows: orders,
  list: {
    ...listed,
    path,
    filters: {
      comCode: (order, code, me, { all }) =>
        inStore(order, code) &&
        all(orderSplits).some(
          (split) => split.order === order && split.kind === kind && (me.role !== 'sales' || split.member === me),
        ),
    },
  },
})

export const ordersSharedBySellers = shared('/order/getlistbyjobset', 'sale')
export const ordersFromChannels = shared('/order/GetListBychannel', 'channel')
export const ordersWithDesign = shared('/order/GetListBydesign', 'design')
