/*
 * Turns orders, stock, claims, moves and purchases into flat rows, with one function for each kind
 * of row, and changes none of them. ordered and lies take the claims first and return the function
 * that makes a row, so one set of claims serves a whole list. They find the claims that concern
 * them by comparing objects, not ids, so claims and rows must come from the same records.
 */
import type {
  HeldGoods,
  LyingGoods,
  OrderedGoods,
  PendingGoods,
  PurchasedGoods,
} from '../../../src/modules/stock-enquiry/records.ts'
import type { Order } from '../../business/orders.ts'
import type { PurchaseLine, PurchaseOrder } from '../../business/purchase-orders.ts'
import type { Claim, Move, Promised, Stock } from '../../business/stock.ts'
import { periodOf, piecesOf } from '../../business/stock-papers.ts'
import type { Warehouse } from '../../business/warehouses.ts'

/* Orders, goods and documents as the rows behind a product's figures tell of them. */

const kindOf = ({ store }: Warehouse) => (store ? '店面仓' : '主仓库')

/**
 * The quantity beside the line is what is still to be sent: 4 open of a line of 10 gives fSendQty
 * 6 and funSendQty 4. Only a locked order has the last five fields; spreading false adds nothing.
 */
export const ordered =
  (claims: Claim[]) =>
  ({ order, line, quantity }: Promised): OrderedGoods => ({
    ffgCode: line.product.id,
    SO: order.id,
    SCSO: order.paperNumber,
    ComName: order.store.name,
    StaffName: order.seller.name,
    CustName: order.customer.name,
    CTime: order.written,
    fStoreCode: line.warehouse?.name ?? '',
    stime: order.due,
    fClrName: line.colour.name,
    ffgdesc: line.product.measures,
    forderQty: line.quantity,
    fCustQty: line.madeTo ? line.quantity : 0,
    fSendQty: line.quantity - quantity,
    funSendQty: quantity,
    fSOlockqty: piecesOf({ lines: claims.filter(({ heldFor }) => heldFor?.line === line) }),
    ffgCust: line.madeTo || null,
    ifApprove: order.locked,
    fAllPayed: order.paid,
    ...(order.locked && {
      fpchsQty: order.purchase === '已采购' ? line.quantity : 0,
      fsndInQty: 0,
      fBatchNoPchs: '',
      SPositionCode: '',
      fBatchNo: '',
    }),
  })

export const lies =
  (claims: Claim[]) =>
  (stock: Stock): LyingGoods => {
    const { product, warehouse, colour, madeFor, quantity } = stock
    const own = claims.filter((claim) => claim.stock === stock)
    // A claim with heldFor keeps pieces for an order line; one with a move is about to take them
    // out. They are summed apart because they go to different columns.
    const held = piecesOf({ lines: own.filter(({ heldFor }) => heldFor) })
    const leaving = piecesOf({ lines: own.filter(({ move }) => move) })
    // Of 10 pieces with 3 held and 2 leaving, fQty is 10 and fcanQty 5. If the same 10 were made
    // for somebody, they would appear as fSendQty, with fQty and fcanQty both 0, as nobody else
    // can have them.
    return {
      ffgCode: product.id,
      comname: product.brand.name,
      storeName: warehouse.name,
      storeType: kindOf(warehouse),
      fClrName: colour.name,
      fQty: madeFor ? 0 : quantity,
      fNgQty: 0,
      fSendQty: madeFor ? quantity : 0,
      fCustQty: held,
      fLockQty: leaving,
      fcanQty: madeFor ? 0 : quantity - held - leaving,
      SPositionCode: stock.place?.name ?? '',
      fBatchNo: stock.batch,
    }
  }

/**
 * Gives a list of one row or none, so that flatMap over claims drops those that hold nothing for
 * an order.
 */
export const held = ({ stock, quantity, heldFor }: Claim): HeldGoods[] => {
  if (!heldFor) return []
  const { order, line } = heldFor
  return [
    {
      So: order.id,
      OrdComName: order.store.name,
      stime: order.due,
      StaffName: order.seller.name,
      custName: order.customer.name,
      custmob: order.customer.mobile,
      fOrdQty: line.quantity,
      fCancelQty: 0,
      fSendQty: 0,
      funSendQty: line.quantity,
      fQty: quantity,
      fDate: order.written,
      fUsrName: order.enteredBy.name,
      StoreName: stock.warehouse.name,
      storeType: kindOf(stock.warehouse),
      SPositionCode: stock.place?.name ?? '',
      fstoQty: stock.quantity,
      fBatchNo: stock.batch,
      ffgCust: line.madeTo || null,
    },
  ]
}

export const pending = ({ kind, paper, line, warehouse }: Move): PendingGoods => {
  // Not every paper belongs to an order. Without one, so is null, the customer's fields are empty,
  // and the staff name is that of whoever made the paper.
  const { order } = paper as { order?: Order }
  // YM is the period without its hyphen, as in 202405 for 2024-05. fClrCode carries the colour's
  // name here, not its id.
  return {
    ffgCode: line.product.id,
    billNo: paper.id,
    so: order?.id ?? null,
    billType: kind,
    stime: paper.time,
    custName: order?.customer.name ?? '',
    StaffName: order?.seller.name ?? paper.by.name,
    CustMob: order?.customer.mobile ?? '',
    TSTime: order?.due ?? '',
    storeName: warehouse.name,
    YM: periodOf(paper).replace('-', ''),
    fClrCode: line.colour.name,
    fSendQty: line.quantity,
    SPositionCode: line.place?.name ?? '',
    fBatchNo: line.batch,
  }
}

/** A line of a purchase with how many pieces of it are still to come, or to be checked. */
export interface Purchased {
  order: PurchaseOrder
  line: PurchaseLine
  quantity: number
}

/**
 * As with orders, quantity is the open part: 4 of 10 leaves 6 as fSendQty. A line made for no
 * order has empty order, customer and date fields and null for ffgCust. MxRetDate stays empty
 * until the purchase is locked.
 */
export const purchased = ({ order, line, quantity }: Purchased): PurchasedGoods => ({
  ffgCode: line.product.id,
  So: order.id,
  CSSO: order.factoryNumber,
  comName2: order.brand.name,
  fClrName: line.colour.name,
  CSo: line.madeFor?.order.id ?? '',
  CustName: line.madeFor?.order.customer.name ?? '',
  stime: line.madeFor?.order.due ?? '',
  MXSTime: order.due,
  MxRetDate: order.locked ? order.due : '',
  fQty: line.quantity,
  fSendQty: line.quantity - quantity,
  funSendQty: quantity,
  ffgCust: line.madeFor?.line.madeTo || null,
  fRemark: line.remark,
  ifApprove: order.locked,
})
