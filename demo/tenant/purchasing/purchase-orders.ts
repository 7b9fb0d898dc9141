/*
 * Describes orders to factories, from the customers' lines that still need buying to the saved and
 * approved purchase. The form first asks GetOrderSOInfo what is to be bought, and sends chosen
 * rows back with the customer's order number and line number; lineOf uses these to tie a purchase
 * line to the very line of that order. On saving, takes fills the row that fresh began, and whyNot
 * is the check that can refuse it. The link made this way is what whyNot compares across all
 * purchases, and what told reads the customer's details from.
 */
import type { OrderedRow } from '../../../src/modules/purchasing/purchaseLines.ts'
import type { PurchaseLine as LineTold, PurchaseOrder as Told } from '../../../src/modules/purchasing/records.ts'
import { type Brand, brands } from '../../business/brands.ts'
import type { Business } from '../../business/business.ts'
import { stillOn, timeText } from '../../business/calendar.ts'
import { colours } from '../../business/colours.ts'
import { cents, total } from '../../business/money.ts'
import { orders } from '../../business/orders.ts'
import { type Partner, partners } from '../../business/partners.ts'
import { products, usualColour } from '../../business/products.ts'
import {
  type PurchaseLine,
  type PurchaseOrder,
  purchaseAmount,
  purchaseOrders,
} from '../../business/purchase-orders.ts'
import { type Staff, staff } from '../../business/staff.ts'
import { toBuy } from '../../business/stock.ts'
import { piecesOf } from '../../business/stock-papers.ts'
import { stores } from '../../business/stores.ts'
import { warehouseOf } from '../../business/warehouses.ts'
import { type DocumentKind, type SentRecord, stockTabs } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'

/** Those who buy and those who pay see what goods are bought at. */
export const seesCosts = ({ role }: Staff) => (role === 'manager' || role === 'accountant' ? 1 : 0)

/**
 * OrderAmount is price times quantity before any discount, while DisAmount and RealAmount add up
 * the stored amounts of the lines. A discount is the percentage still to be paid, so a price of
 * 200 at 85 gives a forderup of 170. A line for no customer's order has no madeFor, so its order
 * fields are empty, its customer is null and its needed quantity is 0. The two fields about the
 * factory's drawing are there only for goods made to a customer's wishes: spreading an empty
 * string or undefined adds nothing.
 */
function told(order: PurchaseOrder, _: Business, me: Staff): Told & { item: LineTold[] } {
  const { factory, pictures } = order
  const bfPchsUP = seesCosts(me)
  const goods = total(order.lines.map(({ price, quantity }) => price * quantity))
  const discounted = total(order.lines.map(({ amount }) => amount))
  return {
    SO: order.id,
    StaffName: order.by.name,
    JobNum: order.by.id,
    CUser: order.by.name,
    CreateUser: order.enteredBy.name,
    CTime: order.written,
    CreateDate: order.entered,
    STime: order.due,
    CSSTime: order.confirmed,
    SendType: order.transport,
    CSSo: order.factoryNumber,
    InvoiceNo: order.invoice,
    ComCode: order.brand.id,
    ComName: order.brand.name,
    BranchCode: order.store.id,
    BranchName: order.store.name,
    DistCode: factory.id,
    DistName: factory.name,
    DistTel: order.phone,
    DistAddress: order.address,
    Account: `${factory.bank} ${factory.account}`,
    Remark: order.remark,
    fqtyAll: piecesOf(order),
    bfPchsUP,
    OrderAmount: goods,
    Discount: order.discount,
    DisAmount: discounted,
    OtherFei: order.otherFees,
    YunFei: order.freight,
    TotalAmount: purchaseAmount(order),
    RealAmount: discounted,
    PCount: order.printed,
    fsuperior: '',
    PicName: pictures[0] ?? '',
    fImages1: pictures[1] ?? '',
    fImages2: pictures[2] ?? '',
    fImages3: pictures[3] ?? '',
    fBusApp: order.reviewed,
    IfApprove: order.locked,
    FAcc: order.approved,
    item: order.lines.map(({ product, colour, madeFor, ...line }) => ({
      fid: line.id,
      Ffgcode: product.id,
      FfgName: product.name,
      FfgDesc: product.measures,
      fpic: product.picture,
      FClrCode: colour.id,
      FClrName: colour.name,
      CSO: madeFor?.order.id ?? '',
      SCSO: madeFor?.order.paperNumber ?? '',
      CustName: madeFor?.order.customer.name ?? null,
      storeName: order.warehouse.name,
      bfPchsUP,
      fPchsUp: line.price,
      FgDiscount: line.discount,
      forderup: cents((line.price * line.discount) / 100),
      famount: line.amount,
      FQty: line.quantity,
      ffgpackpcs: product.packages * line.quantity,
      fBatchNo: line.batch ?? '',
      FDZ: !!madeFor?.line.madeTo,
      FfgCust: madeFor?.line.madeTo ?? '',
      FRemark: line.remark,
      fdescNote: product.description,
      bshowdescNote: product.description ? 1 : 0,
      SO: madeFor?.order.id ?? '',
      orderComName: madeFor?.order.store.name ?? '',
      fUnit: product.unit,
      fOrderNeedPchsQty: madeFor?.line.quantity ?? 0,
      FTJ: false,
      FZP: false,
      ...(madeFor?.line.madeTo && {
        fpchuserDesctitle1: '工厂确认',
        fPchsUserDesc1: order.factoryNumber ? '图纸已回签' : '图纸待回签',
      }),
    })),
  }
}

/**
 * Adding and editing share these fields. The number is spelled "so" here, as the edit path's key
 * is, though told spells it SO.
 */
const headKeys = [
  ...[
    'so',
    'CUser',
    'CTime',
    'CSSo',
    'InvoiceNo',
    'DistCode',
    'DistTel',
    'DistAddress',
    'STime',
    'CSSTime',
    'SendType',
  ],
  ...['YunFei', 'OtherFei', 'Remark', 'JobNum', 'ComCode', 'ComName', 'BranchCode', 'CreateUser', 'CreateDate'],
  ...['OrderAmount', 'DisAmount', 'TotalAmount', 'Discount', 'ModifyffgCost', 'ModifyOrderCost'],
]

/** A line as the form sends it; the customer's order that it is for is known by its number. */
function lineOf({ find }: Business, sent: SentRecord, id: number): PurchaseLine {
  // A purchase line can't do without its product, so an unknown one ends the whole save with an
  // exception.
  const product = find(products, sent.ffgcode)
  if (!product) throw new Misuse(`there is no product "${sent.ffgcode}"`)
  // Here the form has to send real numbers, and the text "5" is turned down. They are stored just
  // as sent, the amount too, which isn't worked out again from price, discount and quantity.
  for (const name of ['fPchsUP', 'fgdiscount', 'fOrderUp', 'fqty', 'fAmount', 'fOrderNeedPchsQty'])
    if (typeof sent[name] !== 'number') throw new Misuse(`${name} is "${sent[name]}"`)
  // Lines bought for stock have no order to be found. Then there is no line either, and madeFor
  // ends up undefined.
  const order = find(orders, sent.CSO)
  // An order may have the same product on several lines, so all of them are gathered first and the
  // number decides among them.
  const same = order?.lines.filter((line) => line.product === product) ?? []
  const line = same.find((one) => String(one.id) === sent.fID) ?? same[0]
  return {
    id,
    product,
    colour: find(colours, sent.fClrCode) ?? usualColour(product),
    quantity: sent.fqty,
    price: sent.fPchsUP,
    discount: sent.fgdiscount,
    amount: sent.fAmount,
    batch: sent.fBatchNo,
    remark: sent.fRemark,
    madeFor: order && line && { order, line },
  }
}

/** Why the server doesn't take a purchase, if it doesn't: what a customer waits for is bought once. */
function whyNot(purchase: PurchaseOrder, { all }: Business) {
  // The factory is undefined when the form's DistCode matched no partner, in spite of what the
  // type says, so this test is needed.
  if (!purchase.factory) return '工厂不能为空！'
  // A form without its list of lines comes here as an empty one, and is refused too.
  if (!purchase.lines.length) return '产品明细不能为空！'
  // The purchase itself is left out, or saving an edited one again would clash with its own
  // earlier lines.
  const others = all(purchaseOrders).filter(({ id }) => id !== purchase.id)
  // The set holds the order lines as objects, so two lines of one order with the same product stay
  // distinct. Purchases for stock put undefined into it, which does no harm because the test below
  // asks for madeFor first.
  const known = new Set(others.flatMap(({ lines }) => lines.map(({ madeFor }) => madeFor?.line)))
  for (const { madeFor, product } of purchase.lines) {
    if (madeFor && known.has(madeFor.line)) return `订单[${madeFor.order.id}]的产品[${product.name}]已经采购！`
    // Adding while going through the lines also catches one purchase that names the same order
    // line twice. If nothing is wrong, the function ends without a value, which means that there
    // is no objection.
    known.add(madeFor?.line)
  }
}

export const purchaseOrder: DocumentKind<PurchaseOrder> = {
  title: '工厂订货单',
  key: 'id',
  rows: purchaseOrders,
  shows: told,
  list: {
    path: '/PchsOrder/GetPchsOrderMstList',
    methods: ['GET', 'POST'],
    searches: ['id', 'factoryNumber', 'invoice'],
    filters: {
      strtype: stockTabs('unFacc'),
    },
    counts: { SumunLock: { strtype: 'unLock' }, SumunFacc: { strtype: 'unFacc' } },
  },
  detail: {
    path: '/PchsOrder/GetPchsOrderItemBySO',
    by: 'strSo',
    // The first picture is told once more beside the lines, as a list with one entry, whose name
    // is empty if there is no picture.
    beside: ({ pictures: [first] }) => ({ billnopic: [{ PicName: first ?? '' }] }),
  },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务核准',
      by: 'strSo',
      does: '/PchsOrder/fBusAppPchsOrder',
      undoes: '/PchsOrder/funBusAppPchsOrder',
    },
    {
      flag: 'locked',
      name: '锁定',
      by: 'strSo',
      does: '/PchsOrder/ApproveLockPchsOrder',
      undoes: '/PchsOrder/unApproveLockPchsOrder',
      after: 'reviewed',
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strSo',
      sends: ['BfAcc?'],
      does: '/PchsOrder/fAccLockPchsOrder',
      undoes: '/PchsOrder/funAccLockPchsOrder',
      after: 'locked',
    },
  ],
  pictures: {
    folder: { name: 'pchsorder', slots: { 1: 0 } },
    record: { path: '/PchsOrder/fPchsOrderUpLoadImage', by: 'strSO', slots: { 1: 1, 2: 2, 3: 3 } },
  },
  saves: {
    // Gives a new purchase its defaults, many of which takes keeps when the form sends a code that
    // isn't known. A discount of 100 means the full price. The written, entered, due and confirmed
    // times all start from the same moment.
    fresh: (business, me) => {
      const now = timeText(business.now())
      // The cast presumes that the business has at least one brand; the first stands in until the
      // form names another.
      const [brand] = business.all(brands) as [Brand]
      const numbers = business.all(purchaseOrders).map(({ id }) => id)
      return {
        ...{ id: nextNumber(business, numbers, 'CG'), by: me, written: now, store: me.store, brand },
        ...{ enteredBy: me, entered: now },
        // Only what was sent tells it.
        ...{ factory: undefined as unknown as Partner, warehouse: warehouseOf(business, me.store), forStock: false },
        ...{ factoryNumber: '', invoice: '', due: now, confirmed: now, transport: '', phone: '', address: '' },
        ...{ remark: '', discount: 100, freight: 0, otherFees: 0, printed: 0, pictures: [], lines: [] },
        ...{ reviewed: false, locked: false, approved: false },
      }
    },
    // Codes for the brand, store and buyer fall back on what the row had, but the factory doesn't:
    // an unknown code clears it, and whyNot then refuses the purchase. The person who entered it
    // is searched for by name, since CreateUser carries a name and not a number. The days pass
    // through stillOn together with the stored times. Discount and fees are made numbers here, and
    // the lines are numbered again from 1 in the order sent.
    takes(row, { master, lines }, business) {
      const { all, find } = business
      Object.assign(row, {
        written: stillOn(master.CTime, row.written),
        enteredBy: all(staff).find(({ name }) => name === master.CreateUser) ?? row.enteredBy,
        entered: stillOn(master.CreateDate, row.entered),
        factoryNumber: master.CSSo,
        invoice: master.InvoiceNo,
        factory: find(partners, master.DistCode),
        brand: find(brands, master.ComCode) ?? row.brand,
        store: find(stores, master.BranchCode) ?? row.store,
        by: find(staff, master.JobNum) ?? row.by,
        due: stillOn(master.STime, row.due),
        confirmed: stillOn(master.CSSTime, row.confirmed),
        transport: master.SendType,
        phone: master.DistTel,
        address: master.DistAddress,
        remark: master.Remark,
        discount: Number(master.Discount),
        freight: Number(master.YunFei),
        otherFees: Number(master.OtherFei),
        lines: (lines.strPchsorderItem ?? []).map((line, index) => lineOf(business, line, index + 1)),
      })
    },
    refuses: whyNot,
    add: {
      path: '/Pchsorder/sqlAddPchsorder',
      master: 'strPchsorderMst',
      keys: headKeys,
      lines: { strPchsorderItem: 'lines' },
    },
    edit: {
      path: '/Pchsorder/sqlEditPchsorder',
      master: 'strPchsorderMst',
      by: 'so',
      keys: headKeys,
      lines: { strPchsorderItem: 'lines' },
    },
  },
}

/**
 * The list is worked out anew at each request. An empty strbranchcode lets the orders of all
 * stores through, otherwise only those of that store, while the brand must always fit. The
 * quantity is the one toBuy gives and not the one on the order's line. SO, CSO and fID name the
 * customer's order and its line, which is how lineOf finds them again when the purchase is sent.
 */
export const endpoints = (business: Business): Endpoint[] => [
  post('/Pchsorder/GetOrderSOInfo', ['strcomcode', 'strbranchcode'], ({ strcomcode, strbranchcode }) =>
    ok({
      list: toBuy(business)
        .filter(({ line }) => line.product.brand.id === strcomcode)
        .filter(({ order }) => ['', order.store.id].includes(strbranchcode))
        .map(
          ({ order, quantity, line: { product, colour, ...line } }): OrderedRow => ({
            SO: order.id,
            CSO: order.id,
            SCSO: order.paperNumber,
            CustName: order.customer.name,
            ComName: order.store.name,
            fID: line.id,
            ffgCode: product.id,
            ffgName: product.name,
            ffgDesc: product.measures,
            fClrCode: colour.id,
            fClrName: colour.name,
            fUnit: product.unit,
            fBatchNo: '',
            fPchsUP: product.purchasePrice,
            fqty: quantity,
            fpic: product.picture,
            FTJ: false,
            FZP: false,
            FDZ: !!line.madeTo,
            ffgCust: line.madeTo,
            fRemark: line.remark,
          }),
        ),
    }),
  ),
  post('/Pchsorder/GetPchsOrderCostAuthor', [], (_, me) => ok({ list: [{ bViewPchsRights: seesCosts(me) }] })),
]
