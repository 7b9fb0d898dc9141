/*
 * Describes changes to customer orders as a kind of document and answers what the form for them
 * asks for. A change holds the terms of its order before and after, and for each line touched the
 * old and new state. Saving runs `fresh` for a new change and then `takes`, which reads the order
 * anew and checks the form against it. The order itself is changed only by `carryOut`, when the
 * change is executed or forced. The endpoints at the end supply the form with orders, their lines
 * and the sums for discounts.
 */
import type {
  ChangeReply,
  ChangeRow,
  Change as ChangeTold,
  DiscountSummary,
  SourceLine,
  SourceOrder,
  SourceRow,
  StoredLine,
} from '../../../src/modules/order-changes/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { colours } from '../../business/colours.ts'
import { cents, total } from '../../business/money.ts'
import {
  carryOut,
  type LineChange,
  type OrderChange,
  orderChanges,
  type Terms,
  termsOf,
  termsTotal,
} from '../../business/order-changes.ts'
import { type Order, type OrderLine, orders, orderTotal } from '../../business/orders.ts'
import { products } from '../../business/products.ts'
import { paidFor } from '../../business/receipts.ts'
import type { Staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { warehouses } from '../../business/warehouses.ts'
import { byStatus, type DocumentKind, type Sent, type SentRecord } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { isFor } from './orders.ts'
import { ownNamed, ownSent } from './own-fields.ts'

/**
 * The readers of these fields expect 1 and 0 in place of true and false.
 */
const flag = (set: boolean) => (set ? 1 : 0)

/**
 * One row of the list, and also the base on which `told` builds the full record. Fields without a
 * suffix give the terms before, those with `New` the terms after. The difference is after minus
 * before: from 5000 to 4800 it is -200.
 */
function row({ before, after, order, ...change }: OrderChange) {
  return {
    fsNo: change.id,
    SO: order.id,
    SCSo: before.paperNumber,
    CustName: order.customer.name,
    CustMob: order.customer.mobile,
    CreateDate: change.written,
    CTime: order.written,
    ComName: order.store.name,
    StaffName: order.seller.name,
    TotalAmountDiff: cents(termsTotal(after) - termsTotal(before)),
    OrderAmount: before.listed,
    Discount: before.discount,
    DisAmount: before.goods,
    RealAmount: before.charged,
    TotalAmount: termsTotal(before),
    OrderAmountNew: after.listed,
    DiscountNew: after.discount,
    DisAmountNew: after.goods,
    RealAmountNew: after.charged,
    TotalAmountNew: termsTotal(after),
    STime: before.due,
    StimeNew: after.due,
    GDReason: change.reason,
    Remark: after.remark,
    bshowStdUp: 1,
    bshowdiscount: 1,
    fBusApp: change.reviewed,
    IfApprove: change.locked,
    fForceApp: change.forced,
  } satisfies ChangeRow
}

/** What the ordinary goods of an order would come to without a discount. */
const ordinary = ({ lines }: Order) =>
  total(lines.filter(({ special, gift }) => !special && !gift).map(({ listPrice, quantity }) => listPrice * quantity))

/**
 * The fields here and those of `approvalOf` are spread over the row, and a later one wins where
 * names meet. The `item` list carries the lines.
 */
function told(change: OrderChange, business: Business): ChangeTold & { item: ChangeReply['item'] } {
  // Of the pictures, position 0 is `PicName` and 1 to 3 are the numbered images, the same
  // positions as in the picture slots of `orderChange`. An unused position gives an empty text.
  const { before, after, order, pictures } = change
  return {
    ...row(change),
    ...approvalOf(business, change.id),
    scsonew: after.paperNumber,
    fsDate: change.day,
    ComCode: order.store.id,
    CustCode: order.customer.id,
    JobNum: order.seller.id,
    YunFei: before.freight,
    YunFeinew: after.freight,
    OtherFei: before.otherFees,
    OtherFeinew: after.otherFees,
    fTaxation: before.tax,
    fTaxationnew: after.tax,
    fCommission: before.commission,
    fCommissionnew: after.commission,
    SJSfee: before.designFee,
    SJSfeeNew: after.designFee,
    fQAfee: 0,
    OrderAmountDiff: cents(after.listed - before.listed),
    DisAmountDiff: cents(after.goods - before.goods),
    RealAmountDiff: cents(termsTotal(after) - termsTotal(before)),
    fSendAmountSTD: 0,
    fSendAmount: 0,
    bEditStime: 1,
    fnofzpftjOrderAmount: ordinary(order),
    CustSendAddressold: before.address,
    CustSendAddress: after.address,
    Remarkold: before.remark,
    fChangeReason: '',
    PCount: change.printed,
    PicName: pictures[0] ?? '',
    fImages1: pictures[1] ?? '',
    fImages2: pictures[2] ?? '',
    fImages3: pictures[3] ?? '',
    item: change.lines.map((line) => lineTold(change, line)),
  }
}

/**
 * Which sides a line has tells its kind: both mean 修改, only the old one 取消, only the new one 新增.
 * The reader gets that word and never has to compare the sides.
 */
function lineTold({ id }: OrderChange, { before, after }: LineChange): StoredLine {
  // A cancelled line has no new state, so its old one is shown. The cast relies on a line having
  // at least one of the two, which `lineOf` sees to.
  const line = (after ?? before) as OrderLine
  // The fields ending in 3 show the old state. An added line has none and stands in for it itself,
  // so its old and new values are equal and show no difference.
  const former = before ?? line
  const { product, colour } = line
  // Line id 0 marks an added line; it does not clash with a real one, since orders number their
  // lines from 1.
  return {
    fsNo: id,
    fID: before?.id ?? 0,
    fType: before ? (after ? '修改' : '取消') : '新增',
    Ffgcode: product.id,
    FfgName: product.name,
    FfgDesc: product.measures,
    fpic: product.picture,
    fbrandCode: product.brand.name,
    storeName: line.warehouse?.name ?? null,
    fStoreCode: line.warehouse?.id ?? null,
    FClrCode: colour.id,
    FClrName: colour.name,
    FStdUp: line.listPrice,
    FOrderUp: line.price,
    FgDiscount: line.discount,
    FQty: line.quantity,
    famount: line.amount,
    FDZ: line.madeTo !== '',
    FZP: line.gift,
    FTJ: line.special,
    FfgCust: line.madeTo,
    FRemark: line.remark,
    fCustQty: 0,
    fUnit: product.unit,
    fPchsUP: product.purchasePrice,
    fdescNote: product.description,
    bshowdescNote: flag(!!product.description),
    fgDiscount3: former.discount,
    fOrderUp3: former.price,
    fqty3: former.quantity,
    fAmount3: former.amount,
    fDZ3: former.madeTo !== '',
    fZP3: former.gift,
    fTJ3: former.special,
    fOrigStdUp: former.listPrice,
    forigPchsUP: product.purchasePrice,
    ...ownNamed(line),
  }
}

/** A change comes whole; what the order was before it stays as it was read. */
function takes(change: OrderChange, { master, lines }: Sent, { find }: Business) {
  // The order always comes from the form, because a new change arrives here with a mere
  // placeholder from `fresh`.
  const order = find(orders, master.so)
  if (!order) throw new Misuse(`there is no order "${master.so}"`)
  // The store is only checked to exist. It is not kept, as a change shows the store of its order.
  if (!find(stores, master.comCode)) throw new Misuse(`there is no store "${master.comCode}"`)
  // The new terms are taken from the form as they stand. It sends the due date as a bare day,
  // which gets a fixed time of two in the afternoon.
  const after: Terms = {
    paperNumber: master.scsonew,
    due: `${master.StimeNew}T14:00:00`,
    address: master.custSendAddress,
    remark: master.Remark,
    freight: master.YunfeiNew,
    otherFees: master.OtherfeiNew,
    tax: master.fTaxationNew,
    commission: master.fCommissionNew,
    designFee: master.SJSfeeNew,
    listed: master.OrderAmountNew,
    goods: master.disAmountNew,
    charged: master.RealAmountNew,
    discount: master.discountNew,
  }
  // The total is worked out again from the parts and has to equal the sent one exactly. Otherwise
  // saving stops before the change is touched.
  if (termsTotal(after) !== master.TotalAmountNew) throw new Misuse(`the total is ${master.TotalAmountNew}`)
  // Pairs a sent line with the line of the order it changes. The type word and the line id have to
  // agree, or it throws.
  const lineOf = (sent: SentRecord): LineChange => {
    // Line ids are numbers in the order but text in the form, hence the conversion.
    const before = order.lines.find(({ id }) => String(id) === sent.fID)
    if (!before !== (sent.fType === '新增')) throw new Misuse(`there is no line "${sent.fID}"`)
    // Only the old side is kept, and the absence of `after` is what marks the line as cancelled.
    // The product sent with it is not looked at.
    if (sent.fType === '取消') return { before }
    const product = find(products, sent.ffgcode)
    if (!product) throw new Misuse(`there is no product "${sent.ffgcode}"`)
    // The new side is built from the form, except for the id and `purchase`, which are carried
    // over from the old line. An added line gets id 0 and no purchase.
    return {
      before,
      after: {
        id: before?.id ?? 0,
        product,
        colour: find(colours, sent.fClrCode) ?? (product.colours[0] as OrderLine['colour']),
        quantity: sent.fqty,
        listPrice: Number(sent.fStdUp),
        price: Number(sent.fOrderUp),
        discount: Number(sent.fgdiscount),
        amount: Number(sent.fAmount),
        madeTo: sent.ffgCust,
        special: sent.fTJ === 1,
        gift: sent.fZP === 1,
        remark: sent.fRemark,
        warehouse: find(warehouses, sent.fStoreCode),
        own: ownSent(sent),
        purchase: before?.purchase,
      },
    }
  }
  // The whole argument is built before anything is assigned, so a line that throws leaves the
  // change as it was. The terms before are read from the order at each save, not taken from the
  // form. With no lines sent the list is empty, and the change concerns the terms alone.
  Object.assign(change, {
    order,
    day: master.fsDate,
    reason: master.GDReason,
    before: termsOf(order),
    after,
    lines: (lines.strOrderGDItem ?? []).map(lineOf),
  } satisfies Partial<OrderChange>)
}

/**
 * Adding and editing send the same fields and differ only in their path. `as const` keeps the
 * names as literal types for the document kind.
 */
const save = { master: 'strOrderGDMst', by: 'fsNo', lines: { strOrderGDItem: 'lines' } } as const

/**
 * Rows can be searched by the number of the change, of the order, or of the paper order. The two
 * counts use the same filters as the tabs 'unfbus' and 'unlock', so each number fits its list.
 */
export const orderChange: DocumentKind<OrderChange> = {
  title: '客户变更单',
  key: 'id',
  rows: orderChanges,
  shows: told,
  list: {
    path: '/OrderGD/GetList',
    names: ['query', 'pageIndex', 'pageSize'],
    searches: ['id', ({ order }) => order.id, ({ before }) => before.paperNumber],
    shows: row,
    filters: {
      strtype: {
        all: byStatus.all,
        unfbus: byStatus.unreviewed,
        fbus: byStatus.reviewed,
        unlock: byStatus.unlocked,
        lock: byStatus.locked,
      },
    },
    counts: { Sumunfbusapp: { strtype: 'unfbus' }, SumunLock: { strtype: 'unlock' } },
  },
  detail: { path: '/OrderGD/GetDetail', by: 'strfsnO' },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务审核',
      by: 'strfsno',
      does: '/OrderGD/fBussAppSOGD',
      undoes: '/OrderGD/fBussUnAppSOGD',
    },
    {
      flag: 'locked',
      name: '执行',
      by: 'strfsno',
      does: '/OrderGD/ApproveLockSOGD',
      // A text stops the execution and is the message shown; undefined lets it go on.
      refuses: ({ order }) => (order.finished ? `客户订单[${order.id}]已经结束，不能执行！` : undefined),
      // Executing and forcing both carry the change out, but the order must be altered only once.
      // Each therefore looks at the other's flag: after forcing, `forced` is true and executing
      // does no more than set its own flag.
      follows: (change) => change.forced || carryOut(change),
    },
    {
      flag: 'forced',
      name: '强制执行',
      by: 'strfsno',
      does: '/OrderGD/ForceAppSOGD',
      // The counterpart of the check above, for a change that was executed first. Unlike
      // executing, forcing has no `refuses`, so a finished order does not stop it here.
      follows: (change) => change.locked || carryOut(change),
    },
  ],
  pictures: {
    folder: { name: 'ordergd', slots: { 1: 0 } },
    record: { path: '/OrderGD/fOrderGDUpLoadImage', by: 'strfsNo', slots: { 1: 1, 2: 2, 3: 3 } },
  },
  saves: {
    // A change cannot be without an order, so the first one in the table holds the place, with its
    // terms on both sides, until `takes` puts in the one from the form. The table of orders must
    // therefore not be empty. All three flags start false, which makes the change an open one.
    fresh: (business: Business, me: Staff): OrderChange => {
      const order = business.all(orders)[0] as Order
      return {
        id: nextNumber(
          business,
          business.all(orderChanges).map(({ id }) => id),
          'BG',
        ),
        order,
        by: me,
        written: timeText(business.now()),
        day: '',
        reason: '',
        before: termsOf(order),
        after: termsOf(order),
        lines: [],
        pictures: [],
        printed: 0,
        reviewed: false,
        locked: false,
        forced: false,
      }
    },
    takes,
    add: { ...save, path: '/OrderGD/SQLAddOrderGD' },
    edit: { ...save, path: '/OrderGD/SQLEditOrderGD' },
  },
}

/**
 * The number of the first change to this order that has been neither executed nor forced, or an
 * empty text when there is none. A review alone does not close a change.
 */
const open = ({ all }: Business, order: Order) =>
  all(orderChanges).find((change) => change.order === order && !change.locked && !change.forced)?.id ?? ''

/** What somebody asks for who writes a change down. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  // Shared by the endpoints below that name an order. The form picks from orders it was given, so
  // an unknown number is treated as misuse, not as a refusal.
  const found = (strSO: string) => {
    const order = find(orders, strSO)
    if (!order) throw new Misuse(`there is no order "${strSO}"`)
    return order
  }
  // The first list offers the unfinished orders of one store, as far as `isFor` admits them for
  // the person asking. Each comes with the number of its open change, if it has one.
  return [
    post('/OrderGD/GetSOinfoforGD', ['strComCode'], ({ strComCode }, me) =>
      ok({
        list: all(orders)
          .filter((order) => order.store.id === strComCode && !order.finished && isFor(me, order))
          .map(
            (order): SourceRow => ({
              SO: order.id,
              SCSO: order.paperNumber,
              CustName: order.customer.name,
              custMob: order.customer.mobile,
              CustCode: order.customer.id,
              Stime: order.due,
              TotalAmount: orderTotal(order),
              PayedAmount: paidFor(business, order, true),
              fsnoUnAPP: open(business, order),
            }),
          ),
      }),
    ),
    post('/OrderGD/GetSOinfoforGDByStrSO', ['strSO'], ({ strSO }) => {
      const order = found(strSO)
      // The same reading of the order that `takes` stores as the terms before, so the form starts
      // from the values a saved change will record.
      const terms = termsOf(order)
      // Nothing has been changed yet, so the difference is 0 and the reason empty. The due date
      // can be edited only while the order has no delivery note.
      return ok({
        listSO: [
          {
            SO: order.id,
            SCSO: terms.paperNumber,
            CustCode: order.customer.id,
            CustName: order.customer.name,
            custmob: order.customer.mobile,
            JobNum: order.seller.id,
            StaffName: order.seller.name,
            ctime: order.written,
            Stime: terms.due,
            Yunfei: terms.freight,
            Otherfei: terms.otherFees,
            fTaxation: terms.tax,
            fCommission: terms.commission,
            sjsfee: terms.designFee,
            fQAfee: 0,
            discount: terms.discount,
            OrderAmount: terms.listed,
            disAmount: terms.goods,
            RealAmount: terms.charged,
            TotalAmount: orderTotal(order),
            TotalAmountDiff: 0,
            custSendAddress: terms.address,
            Remark: terms.remark,
            GDReason: '',
            fSendAmountSTD: 0,
            fSendAmount: 0,
            // What is under way comes on its day.
            bEditStime: flag(!order.deliveryNote),
            fnofzpftjOrderAmount: ordinary(order),
          } satisfies SourceOrder,
        ],
      })
    }),
    post('/OrderGD/GetSo_ItemByIDForSumDiscount', ['strSO'], ({ strSO }) => {
      const { lines } = found(strSO)
      // Worth at list price, with discounts left aside: 2 at 300 and 1 at 500 come to 1100.
      const listed = (some: OrderLine[]) => total(some.map(({ listPrice, quantity }) => listPrice * quantity))
      // Gifts are summed twice, at list price for their worth and at purchase price for their
      // cost. A line that is both a gift and special also counts among the special goods, which
      // are summed by their actual amount.
      const gifts = lines.filter(({ gift }) => gift)
      return ok({
        listSO: [
          {
            DiscountZPCB: 0,
            TJAmount: total(lines.filter(({ special }) => special).map(({ amount }) => amount)),
            ZPAmount: listed(gifts),
            ZPCBAmount: total(gifts.map(({ product, quantity }) => product.purchasePrice * quantity)),
            AllOrderAmount: listed(lines),
          } satisfies DiscountSummary,
        ],
      })
    }),
    post('/OrderGD/GetSOinfoforGDItemByStrSO', ['strSO', 'stype'], ({ strSO, stype }) => {
      // Both words get the same lines; any other word throws.
      if (stype !== 'edit' && stype !== 'cancel') throw new Misuse(`stype is "${stype}"`)
      return ok({
        listSO: found(strSO).lines.map(
          (line): SourceLine => ({
            fID: line.id,
            ffgcode: line.product.id,
            ffgName: line.product.name,
            ffgDesc: line.product.measures,
            fClrName: line.colour.name,
            fgDiscount: line.discount,
            fAmount: line.amount,
            fStdUp: line.listPrice,
          }),
        ),
      })
    }),
    post('/OrderGD/GetSo_ItemByIDForModify', ['strSO', 'strfid', 'strALL'], ({ strSO, strfid, strALL }) => {
      // The id arrives as text and is compared as such.
      const line = found(strSO).lines.find(({ id }) => String(id) === strfid)
      if (!line || strALL !== '') throw new Misuse(`there is no line "${strfid}"`)
      const { product, colour } = line
      // The names on the left follow the order of the values on the right; swapping one side alone
      // would mix up made to measure, gift and special.
      const [fDZ, fZP, fTJ] = [line.madeTo !== '', line.gift, line.special].map(flag)
      // The fields ending in 3 stand for the old state, as in `lineTold`. Here they repeat the
      // current values, so a line opened for editing begins without any difference.
      return ok({
        listSO: [
          {
            fID: line.id,
            ffgcode: product.id,
            ffgName: product.name,
            ffgDesc: product.measures,
            fClrCode: colour.id,
            fClrName: colour.name,
            fStdUp: line.listPrice,
            fOrderUp: line.price,
            fgDiscount: line.discount,
            fqty: line.quantity,
            famount: line.amount,
            ...{ fDZ, fZP, fTJ, fdz3: fDZ, fZP3: fZP, fTJ3: fTJ },
            ffgCust: line.madeTo,
            fRemark: line.remark,
            fStoreCode: line.warehouse?.id ?? '',
            fUnit: product.unit,
            fPchsUP: product.purchasePrice,
            fgDiscount3: line.discount,
            fOrderUp3: line.price,
            fQty3: line.quantity,
            fAmount3: line.amount,
            fOrigStdUp: line.listPrice,
            forigPchsUP: product.purchasePrice,
            ...ownNamed(line),
          },
        ],
      })
    }),
    post('/OrderGD/fCancelPrintLimitGD', ['strfsno'], ({ strfsno }) => {
      const change = find(orderChanges, strfsno)
      if (!change) return refused(`客户变更单[${strfsno}]不存在！`)
      // Setting the count of prints back to 0 is all it takes to lift the limit; the change itself
      // stays as it is.
      change.printed = 0
      return ok(null, `客户变更单[${strfsno}]撤销打印限制成功！`)
    }),
  ]
}
