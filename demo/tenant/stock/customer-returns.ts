/*
 * Describes a customer's return of delivered goods: how it is shown, listed, locked and approved,
 * and how a save fills it. `customerReturn` is a declaration with hooks: `fresh` gives the blank
 * paper, `takes` fills it from the request, `refuses` checks the quantities and `told` turns it
 * into the answer. The lines of a return carry the ids of the order's lines, by which the ordered
 * quantity, the price and what is left are looked up. The endpoints offer the orders and lines
 * that still have something to return.
 */
import type { ReturnableLine, ReturnableOrder } from '../../../src/modules/stock-documents/customerReturnForm.ts'
import type { CustomerReturnLine, CustomerReturn as Told } from '../../../src/modules/stock-documents/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { stillOn } from '../../business/calendar.ts'
import { type CustomerReturn, customerReturns, toReturn } from '../../business/customer-returns.ts'
import { delivered, deliveries } from '../../business/deliveries.ts'
import { type Order, orders } from '../../business/orders.ts'
import { type Staff, staff } from '../../business/staff.ts'
import type { StockLine } from '../../business/stock-papers.ts'
import { warehouses } from '../../business/warehouses.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { begun } from './begun.ts'
import { costsOf, lineOf, masterOf } from './told.ts'

/**
 * Needs order, customer and delivery, which a new paper has only after `takes`. Store, seller and
 * paper number come from the order, while the warehouse is the paper's own.
 */
function told(paper: CustomerReturn, business: Business, me: Staff): Told & { item: CustomerReturnLine[] } {
  const { order, customer, delivery } = paper
  return {
    ...masterOf(paper, me),
    ...approvalOf(business, paper.id),
    StkRetNo: paper.id,
    ComCode: order.store.id,
    storeCode: paper.warehouse.id,
    jobNum: paper.by.id,
    CustCode: customer.id,
    createUser: order.seller.name,
    ReasCode: paper.feeReason,
    fFee: paper.refund,
    fYunFei: paper.freight,
    SendType: paper.transport,
    CustSendAddress: paper.address,
    custName: customer.name,
    CustMob: customer.mobile,
    SO: order.id,
    SCSo: order.paperNumber,
    branchName: order.store.name,
    fBusApp: paper.reviewed,
    item: paper.lines.map((line) => ({
      ...pricesOf(order, line),
      ...lineOf(line),
      ...costsOf(line, me),
      fPic: line.product.picture,
      fbrandCode: line.product.brand.name,
      StkOutNo: delivery.id,
      storeName: paper.warehouse.name,
      fQty: order.lines.find(({ id }) => id === line.id)?.quantity ?? 0,
      fPackageBillno: '',
      fRemark: line.remark,
    })),
  }
}

/** What the order says of goods that come back. */
function pricesOf(order: Order, { id, product, colour }: StockLine) {
  // If the order has no such line, quantity, price and fdz become 0; the list price comes from the
  // product and is there either way.
  const ordered = order.lines.find((line) => line.id === id)
  return {
    fClrCode: colour.id,
    fdz: ordered?.madeTo ? 1 : 0,
    fUnit: product.unit,
    forderQty: ordered?.quantity ?? 0,
    fStdUp: product.listPrice,
    fOrderUp: ordered?.price ?? 0,
  }
}

/**
 * Shared by add and edit. `takes` doesn't read ComCode, ComName or CustCode: store and customer
 * follow from the order named in SO.
 */
const headKeys = [
  ...['StkRetNo', 'SO', 'storeCode', 'STime', 'Jobnum', 'ComName', 'ComCode', 'CustCode', 'Remark', 'CustSendAddress'],
  ...['fYunFei', 'fFeeReason', 'fFee', 'SendType'],
]

/**
 * The counts refer to the keys under `filters.strtype`, so a key can't be renamed in one place
 * alone.
 */
export const customerReturn: DocumentKind<CustomerReturn> = {
  title: '客户退货单',
  key: 'id',
  rows: customerReturns,
  shows: told,
  list: {
    path: '/StoReturn/GetStoReturnMstList',
    methods: ['GET', 'POST'],
    searches: ['id', ({ order }) => `${order.id} ${order.paperNumber}`],
    filters: {
      strtype: {
        unfbusapp: byStatus.unreviewed,
        unLock: byStatus.unlocked,
        Lock: byStatus.locked,
        unFacc: byStatus.unapproved,
        facc: byStatus.approved,
      },
    },
    counts: {
      Sumunfbusapp: { strtype: 'unfbusapp' },
      SumunLock: { strtype: 'unLock' },
      SumunFacc: { strtype: 'unFacc' },
    },
  },
  detail: { path: '/StoReturn/GetStoReturnItemByStkRetNo', methods: ['GET', 'POST'], by: 'strStkRetNo' },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务审核',
      by: 'strStkReturnNo',
      does: '/StoReturn/fBussAppCustReturn',
      undoes: '/StoReturn/fBussunAppCustReturn',
    },
    {
      flag: 'locked',
      name: '锁定',
      by: 'strStkReturnNo',
      does: '/StoReturn/ApproveLockStoReturn',
      undoes: '/StoReturn/UnApproveLockStoReturn',
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strStkReturnNo',
      does: '/StoReturn/fAccLockStoReturn',
      undoes: '/StoReturn/funAccLockStoReturn',
      after: 'locked',
    },
  ],
  pictures: { record: { path: '/StoReturn/fStoReturnUpLoadImage', by: 'strStkReturnNo', slots: { 0: 0 } } },
  saves: {
    fresh: (business, me) => {
      // Only what was sent tells whose goods come back.
      const unknown = {} as Pick<CustomerReturn, 'order' | 'customer' | 'delivery'>
      // Spreading `unknown` adds nothing at run time; order, customer and delivery stay undefined
      // until `takes` sets them.
      return {
        ...{ ...begun(business, me, customerReturns, 'TH'), ...unknown },
        ...{ address: '', refund: 0, freight: 0, feeReason: '', transport: '' },
      }
    },
    // Fills the row from what was sent. An unknown order or line throws, while an unknown delivery
    // or person leaves what the row had.
    takes(row, { master, lines }, { find }) {
      const order = find(orders, master.SO)
      if (!order) throw new Misuse(`there is no order "${master.SO}"`)
      const warehouse = find(warehouses, master.storeCode)
      // No lines sent counts as an empty list; the delivery, read from the first line, then stays
      // as it was.
      const sent = lines.strStoReturnItem ?? []
      // The whole object is built before a field is assigned, so a line that throws leaves the row
      // unchanged.
      Object.assign(row, {
        order,
        customer: order.customer,
        delivery: find(deliveries, sent[0]?.StkOutNo) ?? row.delivery,
        address: master.CustSendAddress,
        warehouse,
        by: find(staff, master.Jobnum) ?? row.by,
        time: stillOn(master.STime, row.time),
        remark: master.Remark,
        refund: Number(master.fFee),
        freight: Number(master.fYunFei),
        feeReason: master.fFeeReason,
        transport: master.SendType,
        lines: sent.map((one) => {
          const line = order.lines.find(({ id }) => String(id) === one.fID)
          if (!line) throw new Misuse(`there is no line ${one.fID}`)
          // Places are looked up by name within the chosen warehouse; an unknown warehouse or name
          // leaves the line without one.
          const place = warehouse?.places.find(({ name }) => name === one.SPositionCode)
          const back = delivered(order, line, Number(one.fsendQty))
          return { ...back, place, batch: one.fBatchNo, remark: one.fRemark }
        }),
      })
    },
    // Checks that no more comes back than is left to return. The result is the text to refuse
    // with, or undefined when the quantities fit.
    refuses({ id, order, lines }, business) {
      const left = new Map(toReturn(business, order, id).map(({ line, quantity }) => [line.id, quantity]))
      for (const line of lines) {
        // What is left is counted down per order line, as two lines may draw on the same one: with
        // 5 left, a first 3 leaves 2 and a second 3 gives -1, which is refused. An id not in
        // `left` has 0, so a single piece is already too many.
        const rest = (left.get(line.id) ?? 0) - line.quantity
        if (rest < 0) return `产品[${line.product.name}]的退货数量超过了已送数量！`
        left.set(line.id, rest)
      }
    },
    add: {
      path: '/StoReturn/SQLAddStoReturn',
      master: 'strStoReturnMst',
      keys: headKeys,
      lines: { strStoReturnItem: 'lines' },
    },
    edit: {
      path: '/StoReturn/SQLEditStoReturn',
      master: 'strStoReturnMst',
      by: 'StkRetNo',
      keys: headKeys,
      lines: { strStoReturnItem: 'lines' },
    },
  },
}

export const endpoints = ({ all, find }: Business): Endpoint[] => [
  /** Orders of a store that have been delivered; a name or a number narrows them down. */
  post('/StoReturn/fGetSOforCustReturn', ['strComName', 'strCust'], ({ strComName, strCust }) =>
    ok({
      torderUsed: all(orders)
        .filter(({ store, customer }) => store.name === strComName && customer.mobile.includes(strCust))
        .filter((order) => toReturn({ all }, order).length)
        .map(
          ({ id, paperNumber, customer, address }): ReturnableOrder => ({
            so: id,
            SCSO: paperNumber,
            CustName: customer.name,
            CustCode: customer.id,
            CustMob: customer.mobile,
            CustAddress: address,
          }),
        ),
    }),
  ),
  post('/StoReturn/fGetSOItemforCustReturn', ['strSO'], ({ strSO }) => {
    const order = find(orders, strSO)
    if (!order) return refused(`客户订单[${strSO}]不存在！`)
    return ok({
      torderUsed: toReturn({ all }, order).map(({ delivery, line, quantity }): ReturnableLine => {
        // The answer spells the field fDZ, so fdz is taken out and put back under that name. fqty
        // is the ordered quantity, fsendqty what `toReturn` gives for the line.
        const { fdz, ...prices } = pricesOf(order, line)
        return {
          ...prices,
          fDZ: fdz,
          fID: line.id,
          ffgName: line.product.name,
          ffgcode: line.product.id,
          ffgDesc: line.product.measures,
          fClrName: line.colour.name,
          fPic: line.product.picture,
          fqty: prices.forderQty,
          fsendqty: quantity,
          StkOutNo: delivery.id,
        }
      }),
    })
  }),
]
