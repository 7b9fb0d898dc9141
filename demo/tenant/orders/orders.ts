import type { Business } from '../../business/business.ts'
import { daysFrom, period, within } from '../../business/calendar.ts'
import { customers, designerOf } from '../../business/customers.ts'
import { type OrderSplit, orderSplits } from '../../business/order-splits.ts'
import { type Order, orders, orderTotal, paidFor, receipts } from '../../business/orders.ts'
import type { Staff } from '../../business/staff.ts'
import type { DocumentKind, Filter, List } from '../../documents/kind.ts'
import { type Endpoint, get, Misuse, ok, refused } from '../../http/endpoints.ts'

const searches: List<Order>['searches'] = ['SO', 'SCSo', 'CustName', 'CustMob']
const names: List<Order>['names'] = ['query', 'pageindex', 'pagesize']

/** Sellers see their own orders, everybody else those of all stores. */
export const isFor = (me: Staff, order: Order) => me.role !== 'sales' || order.JobNum === me.UserID
const inStore = (order: Order, code: string) => code === '' || order.ComCode === code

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
  return !order.FOver && within(order.Stime, time) && paidFor(business, order.SO) < orderTotal(order)
}

/** What the list and the detail tell of an order's money. Receipts count once they are locked. */
function money(business: Business, order: Order) {
  const received = (locked: boolean) =>
    business
      .all(receipts)
      .filter((receipt) => receipt.SO === order.SO && receipt.ifApprove === locked)
      .reduce((sum, receipt) => sum + receipt.PayAmount, 0)
  return { TotalAmount: orderTotal(order), PayedAmount: received(true), PayAmount: received(false) }
}

function header(order: Order, business: Business) {
  const customer = business.all(customers).find((one) => one.CustCode === order.CustCode)
  const designer = designerOf(business.all(customers), order.CustCode)
  const sums = money(business, order)
  return {
    ...sums,
    TailMoney: sums.TotalAmount - sums.PayedAmount,
    OrderAmount: order.item.reduce((sum, line) => sum + line.FStdUp * line.FQty, 0),
    DisAmount: sums.TotalAmount,
    Discount: order.item[0]?.FgDiscount ?? 100,
    SettleFee: 0,
    YunFei: 0,
    OtherFei: 0,
    fCommission: 0,
    SJSfee: 0,
    fTaxation: 0,
    SCON: '',
    CUser: order.StaffName,
    SendType: '送货上门',
    SendRequest: '',
    STime: order.Stime,
    Stime: undefined,
    CustLink: '',
    CustLinkName: '',
    SJSLink: designer?.CustCode ?? '',
    SJSName: designer?.CustName ?? '',
    fOrderType: customer?.CustFrom ?? '',
    fprovince: '广东省',
    fcity: '深圳市',
    fCounty: '',
    fXQ: customer?.FXQ ?? '',
    fLevel: customer?.CustGrade ?? '',
    Birthday: '',
    fBDateType: '',
    CustTel: '',
    CreateDate: order.CTime,
    CreateUser: order.StaffName,
    fsuperiorbill: '',
    bshowreapp: true,
    bshowunreapp: true,
    bshowdiscount: 1,
    bModCust: 1,
    bEditJobNum: 1,
    fPchStatus: '',
    fPchStatusRemark: '',
    sendStatus: '',
    fOrderImage1: '',
    fOrderImage2: '',
    fOrderImage3: '',
    fOrderImage4: '',
    fOrderImage5: '',
    fOrderImage6: '',
  }
}

const splitsOf = ({ all }: Business, order: Order, kind: OrderSplit['kind']) =>
  all(orderSplits).filter((split) => split.SO === order.SO && split.kind === kind)

export const customerOrder: DocumentKind<Order> = {
  title: '客户订单',
  key: 'SO',
  rows: orders,
  derives: header,
  list: {
    path: '/order/getlist',
    methods: ['GET'],
    names,
    searches,
    filters: {
      comCode: (order, code, me) => isFor(me, order) && inStore(order, code),
      strtype: {
        all: () => true,
        unFover: (order) => !order.FOver,
        unlock: (order) => !order.IfApprove,
        lock: (order) => order.IfApprove,
        fover: (order) => order.FOver,
        unFacc: (order) => !order.FAcc,
        facc: (order) => order.FAcc,
        unGov: (order) => order.GovPayAmount > 0,
      },
      sWhereFilter: due,
    },
    derives: ({ Stime }) => ({ Stime, STime: undefined, sysPayBillNeedLock: 1 }),
    counts: { SumunLock: { strtype: 'unlock' }, SumUnfover: { strtype: 'unFover' } },
  },
  detail: {
    path: '/order/getdetail',
    by: 'orderNo',
    unknownIsEmpty: true,
    beside: (order, business) => {
      const shares = splitsOf(business, order, 'sale')
      return {
        billnopic: order.IfApprove ? [{ PicName: 'doc.jpg' }] : [],
        jobset: shares,
        branchset: shares.slice(0, 1).map(({ branchcode: comCode, BranchName: ComName, fFDAmountAll }) => ({
          comCode,
          ComName,
          fFDAmount: fFDAmountAll,
          fFDAmountAll,
        })),
        Marketset: splitsOf(business, order, 'channel'),
        jobSJset: splitsOf(business, order, 'design'),
      }
    },
  },
}

/** The orders whose credit somebody shares. */
const shared = (path: string, kind: OrderSplit['kind']): DocumentKind<Order> => ({
  title: '客户订单',
  key: 'SO',
  rows: orders,
  derives: header,
  list: {
    path,
    methods: ['GET'],
    names,
    searches,
    filters: {
      comCode: (order, code, me, business) =>
        inStore(order, code) &&
        splitsOf(business, order, kind).some((split) => me.role !== 'sales' || split.JobNum === me.UserID),
    },
    derives: customerOrder.list?.derives,
  },
})

export const ordersSharedBySellers = shared('/order/getlistbyjobset', 'sale')
export const ordersFromChannels = shared('/order/GetListBychannel', 'channel')
export const ordersWithDesign = shared('/order/GetListBydesign', 'design')

export function endpoints({ all }: Business): Endpoint[] {
  return [
    /** Whether a customer has paid something in advance: every third who has bought did. */
    get('/paybill/GetExistPrePaybillByCustcode', ['strcustcode'], ({ strcustcode }) => {
      const index = all(customers).findIndex((one) => one.CustCode === strcustcode && one.CustType === '-1')
      return index >= 0 && index % 3 === 0 ? ok() : refused('该客户没有预收款！')
    }),
  ]
}
