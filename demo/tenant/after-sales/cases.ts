import type {
  AfterSalesOrder,
  AfterSalesProduct,
  AfterSalesRow,
  ReturnForms,
} from '../../../src/modules/after-sales/records.ts'
import { type AfterSalesCase, afterSalesCases } from '../../business/after-sales.ts'
import type { Business } from '../../business/business.ts'
import { stillOn, timeText } from '../../business/calendar.ts'
import { colours } from '../../business/colours.ts'
import { customers } from '../../business/customers.ts'
import { deliveries } from '../../business/deliveries.ts'
import { type Order, type OrderLine, orders, ordersOf } from '../../business/orders.ts'
import { products, usualColour } from '../../business/products.ts'
import { paidFor, receipts, worth } from '../../business/receipts.ts'
import { returnVisits } from '../../business/return-visits.ts'
import { staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { byStatus, type DocumentKind, type Sent } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { namedCustomer } from '../customers/customer-record.ts'

const productOf = (
  { product, colour, quantity }: Pick<OrderLine, 'product' | 'colour' | 'quantity'>,
  request = '',
): AfterSalesProduct => ({
  ffgName: product.name,
  ffgCode: product.id,
  fClrName: colour.name,
  ffgDesc: product.measures,
  fRequest: request || null,
  fqty: quantity,
  fPic: product.picture,
  fdescNote: product.description,
  bshowdescNote: product.description ? 1 : 0,
})

function told(one: AfterSalesCase, business: Business): AfterSalesOrder & { item: AfterSalesProduct[] } {
  const paid = one.order ? paidFor(business, one.order) : 0
  const approvedPayments = business
    .all(receipts)
    .filter(({ order, approved }) => order && order === one.order && approved)
    .reduce((sum, receipt) => sum + worth(receipt), 0)
  return {
    fSSO: one.id,
    fSale: one.seller.name,
    fRequestDate: one.written,
    fCstName: one.customer.name,
    fCstCode: one.customer.id,
    fCstMobile: one.customer.mobile,
    fCstTel: null,
    fCstAddress: one.address,
    fComName: one.store.name,
    fComCode: one.store.id,
    SendOut: one.delivery?.id ?? null,
    fSendDate: one.sent || null,
    OrderSO: one.order?.id ?? null,
    fBuyDate: one.bought || null,
    fqtyall: one.lines.reduce((sum, { quantity }) => sum + quantity, 0),
    fRevisit: business.all(returnVisits).filter(({ about }) => about === one.id).length,
    ComplainantUser: one.complainant,
    ComplainantBranch: one.accused,
    fRequest: one.request,
    fChargeSuggest: one.suggestion,
    fModiUser: null,
    fCharge: null,
    fProcess: one.done,
    fFeedBack: one.feedback,
    fProcessUser: one.handledBy?.name ?? null,
    fProcessDate: one.handled || null,
    fReciveFee: one.taken,
    fPayFee: one.spent,
    fRemark: one.remark,
    PCount: 0,
    PayAmountALL: paid,
    PayAmountALLlock: approvedPayments,
    fBusApp: one.reviewed,
    fIsApproved: one.locked,
    fOver: one.finished,
    item: one.lines.map((line) => productOf(line, line.request)),
  }
}

const row = (one: AfterSalesCase): AfterSalesRow => ({
  fSSO: one.id,
  fSale: one.seller.name,
  fRequestDate: one.written,
  fCstName: one.customer.name,
  fCstAddress: one.address,
  fComName: one.store.name,
  fPayFee: one.spent,
  fReciveFee: one.taken,
  fRequest: one.request,
  fChargeSuggest: one.suggestion,
  fProcess: one.done,
  fBusApp: one.reviewed,
  fIsApproved: one.locked,
  fOver: one.finished,
})

/** Writes down what the forms send; the products come from the order that it is about. */
function takes(one: AfterSalesCase, { master, lines }: Sent, business: Business) {
  const { all, find } = business
  const { fCstCode: CustCode, fCstName: CustName, fCstMobile: CustMob, fCstAddress: CustAddress } = master
  const order = find(orders, master.OrderSO)
  const staffNamed = (name: string) => all(staff).find((member) => member.name === name)
  const seller = staffNamed(master.fSale) ?? one.seller
  Object.assign(one, {
    customer: namedCustomer(business, { CustCode, CustName, CustMob, CustAddress }, seller),
    address: master.fCstAddress,
    store: find(stores, master.fComCode) ?? one.store,
    seller,
    order,
    delivery: find(deliveries, master.SendOut),
    bought: stillOn(master.fBuyDate, one.bought),
    sent: stillOn(master.fSendDate, one.sent),
    request: master.fRequest || null,
    suggestion: master.fChargeSuggest || null,
    complainant: master.ComplainantUser,
    accused: master.ComplainantBranch,
    lines: (lines.strSaleServiceBuyMst ?? []).map((sent) => {
      const product = find(products, sent.ffgCodeB)
      if (!product) throw new Misuse(`there is no product "${sent.ffgCodeB}"`)
      const colour = all(colours).find(({ name }) => name === sent.fClrNameB) ?? usualColour(product)
      return { product, colour, quantity: Number(sent.fqty), request: sent.fRequestB }
    }),
    // A new one says nothing of its handling yet.
    ...(master.fSSO && {
      done: master.fProcess ?? '',
      feedback: master.fFeedBack ?? '',
      handledBy: staffNamed(master.fProcessUser),
      handled: master.fProcessDate ?? '',
      taken: Number(master.fReciveFee),
      spent: Number(master.fPayFee),
      remark: master.fRemark ?? '',
    }),
  })
}

export const afterSalesCase: DocumentKind<AfterSalesCase> = {
  title: '售后处理单',
  key: 'id',
  rows: afterSalesCases,
  shows: told,
  list: {
    path: '/SaleService/GetSaleServiceList',
    searches: ['id'],
    filters: {
      strtype: {
        all: byStatus.all,
        unLock: byStatus.unlocked,
        Lock: byStatus.locked,
        unhandle: ({ done }) => done === '',
        handle: ({ done }) => done !== '',
        Fover: ({ finished }) => finished,
      },
    },
    counts: { SumunLock: { strtype: 'unLock' }, SumUnHandle: { strtype: 'unhandle' } },
    shows: row,
  },
  detail: {
    path: '/SaleService/GetSaleServiceItemByfsso',
    methods: ['GET', 'POST'],
    by: 'strfsso',
    beside({ pictures: [first, second, third, fourth, fifth, sixth] }) {
      const forms: ReturnForms = {
        PicName: first,
        PicName1: second,
        PicName2: third,
        PicName3: fourth,
        PicName4: fifth,
        PicName5: sixth,
      }
      return { billnopic: [forms] }
    },
  },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务审核',
      by: 'strfsso',
      does: '/SaleService/fBussAppSaleService',
      undoes: '/SaleService/fBussunAppSaleService',
    },
    {
      flag: 'locked',
      name: '锁定',
      by: 'strfsso',
      does: '/SaleService/ApproveLockSaleService',
      undoes: '/SaleService/UnApproveLockSaleService',
    },
    {
      flag: 'finished',
      name: '结束',
      by: 'strfsso',
      does: '/SaleService/SqlfoverSaleService',
      undoes: '/SaleService/SqlunfoverSaleService',
    },
  ],
  pictures: { folder: { name: 'SaleService', slots: { 1: 0, 2: 1, 3: 2, 4: 3, 5: 4, 6: 5 } } },
  saves: {
    fresh: (business, me) => ({
      id: nextNumber(
        business,
        business.all(afterSalesCases).map(({ id }) => id),
        'SH',
      ),
      // Only what was sent tells it.
      customer: undefined as unknown as AfterSalesCase['customer'],
      store: me.store,
      seller: me,
      written: timeText(business.now()),
      ...{
        bought: '',
        sent: '',
        address: '',
        lines: [],
        request: null,
        suggestion: null,
        complainant: '',
        accused: '',
      },
      ...{ done: '', feedback: '', handled: '', spent: 0, taken: 0, remark: '', pictures: [] },
      ...{ reviewed: false, locked: false, finished: false },
    }),
    takes,
    add: {
      path: '/SaleService/SQLAddSaleService',
      master: 'strSaleServiceMst',
      lines: { strSaleServiceBuyMst: 'lines' },
    },
    edit: {
      path: '/SaleService/SQLEditSaleService',
      master: 'strSaleServiceMst',
      by: 'fSSO',
      lines: { strSaleServiceBuyMst: 'lines' },
    },
  },
}

/** What the forms ask besides: the customer's documents, their products, and the processing. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  const dates = ({ written, due }: Order) => ({ CTime: written, STime: due })
  return [
    post('/SaleService/GetSendOutOrderSObyCust', ['strCustCode', 'strCustMob'], ({ strCustCode, strCustMob }) => {
      const customer = find(customers, strCustCode) ?? all(customers).find(({ mobile }) => mobile === strCustMob)
      const bought = customer ? ordersOf(business, customer) : []
      return ok({
        listSendOutNo: all(deliveries)
          .filter(({ order }) => order && bought.includes(order))
          .map(({ id, agreed, order, installer }) => ({
            StkOutNo: id,
            TSTime: agreed,
            SO: order?.id ?? '',
            ...(order && { CTime: order.written, STime: agreed }),
            StaffName: installer?.name ?? null,
            JobNum: installer?.id ?? null,
          })),
        listOrderNo: bought.length ? bought.map((order) => ({ SO: order.id, ...dates(order) })) : null,
      })
    }),
    get('/SaleService/GetffgItembySObySendNo', ['strBillNo', 'strbillType'], ({ strBillNo, strbillType }) => {
      const paper = strbillType === 'strSO' ? find(orders, strBillNo) : find(deliveries, strBillNo)
      return ok({ listffgitem: paper?.lines.map((line) => productOf(line)) ?? [] })
    }),
    post('/SaleService/SqlProcessSaleService', ['strSaleServiceMst'], ({ strSaleServiceMst }, me) => {
      const sent = JSON.parse(strSaleServiceMst)
      const one = find(afterSalesCases, sent.fSSO)
      if (!one) return refused('售后处理单不存在！')
      if (one.finished) return refused('售后处理单已结束，不能处理！')
      Object.assign(one, {
        address: sent.fCstAddress,
        done: sent.fProcess,
        feedback: sent.fFeedBack,
        handledBy: all(staff).find(({ name }) => name === sent.fProcessUser) ?? me,
        handled: sent.fProcessDate,
        spent: Number(sent.fPayFee || 0),
        taken: Number(sent.fReciveFee || 0),
        remark: sent.fRemark,
      })
      return ok(null, '处理成功！')
    }),
    get('/query/GetServerToken', [], () => ok({ strToken: 'c2lnbi1vZmY=' })),
  ]
}
