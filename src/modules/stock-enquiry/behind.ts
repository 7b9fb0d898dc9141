/*
 * Holds, for each stock figure of a product, the title and look of the rows that explain it.
 * `behind` is the way in: its keys are the server's names for the figures, and two figures may
 * share one look, as `fstoqty` and `fStoCanQty` do. The keys mix upper and lower case and must
 * match exactly, for an unknown name gives undefined. The entries have different row types, which
 * is why the record is typed with `never`; whoever looks one up must pair it with the right rows.
 */
import { type Field, field } from '@/kit/card/field'
import type { LineLook } from '@/kit/card/looks'
import { locked, type Mark, paid } from '@/kit/card/marks'
import type { HeldGoods, LyingGoods, OrderedGoods, PendingGoods, PurchasedGoods } from './records'

/** What lies behind a figure of a product, and how its rows look. */
export interface Behind<R> {
  /**
   * Stands over the rows, and is all that differs between two figures built by the same function.
   */
  title: string
  look: LineLook<R>
  marks?: Mark<R>[]
}

/**
 * A function rather than a constant, so that each look gets the field for its own row type; any
 * row with an optional `ffgCode` will do.
 */
const code = <R extends { ffgCode?: string }>() => field<R>('产品代号', ({ ffgCode }) => ffgCode)
/**
 * `||` turns both null and '' into undefined, so a row without a wish has one form only: null and
 * '' give undefined, '加高' stays '加高'.
 */
const custom = <R extends { ffgCust: string | null }>() =>
  field<R>('定制要求', ({ ffgCust }) => ffgCust || undefined, { wide: true, look: 'strong' })

/**
 * Shared by both order looks, so that a locked or fully paid order is marked alike in each.
 */
const orderMarks = [locked<OrderedGoods>('ifApprove'), paid<OrderedGoods>('fAllPayed', '已全款', '未全款')]
/**
 * The five figures both order looks begin with; `lockedOrders` adds what was ordered and what
 * arrived behind them.
 */
const orderQuantities: Field<OrderedGoods>[] = [
  field('订单数', 'forderQty', { look: 'red' }),
  field('定制数', 'fCustQty', { look: 'red' }),
  field('已送货', 'fSendQty', { look: 'red' }),
  field('订单未出', 'funSendQty', { look: 'red' }),
  field('订单已留', 'fSOlockqty', { look: 'red' }),
]
/**
 * Leaves out the customer's wish on purpose of order: `lockedOrders` puts batches and position
 * between these fields and the wish, so each look adds `custom()` itself at the end.
 */
const orderFields: Field<OrderedGoods>[] = [
  code(),
  field('流水单号', 'SO', { empty: '(无)' }),
  field('手工单号', 'SCSO', { empty: '(无)' }),
  field('分店', 'ComName'),
  field('销售员', 'StaffName'),
  field('客户名称', 'CustName', { empty: '(无)' }),
  field('开单日期', 'CTime', { date: true }),
  field('仓库', 'fStoreCode'),
  field('送货日期', 'stime', { date: true }),
  field('颜色', 'fClrName', { empty: '(无)' }),
  field('跟单属性', 'ffgdesc'),
]

/**
 * Behind `funorderqty`; the shared fields and figures with nothing between them but the wish.
 */
const openOrders: Behind<OrderedGoods> = {
  title: '订单未锁明细',
  look: { card: [...orderFields, custom()], quantities: orderQuantities },
  marks: orderMarks,
}
/**
 * Behind `forderqty`. It takes the same `OrderedGoods` rows as `openOrders` but also shows the
 * batches, the position and two more figures.
 */
const lockedOrders: Behind<OrderedGoods> = {
  title: '订单明细',
  look: {
    card: [
      ...orderFields,
      field('留货批次', 'fBatchNoPchs'),
      field('仓位', 'SPositionCode'),
      field('采购批次', 'fBatchNo'),
      custom(),
    ],
    quantities: [
      ...orderQuantities,
      field('已下单', 'fpchsQty', { look: 'red' }),
      field('已入库', 'fsndInQty', { look: 'red' }),
    ],
  },
  marks: orderMarks,
}

/**
 * One look for two figures, what lies in stock and what can still go, since each row tells both.
 * Changing it changes both.
 */
const lying: Behind<LyingGoods> = {
  title: '进销存库存明细',
  look: {
    card: [
      code(),
      field('品牌', 'comname'),
      field('仓库', 'storeName'),
      field('颜色', 'fClrName', { empty: '(无)' }),
      field('仓库类别', 'storeType'),
      field('仓位', 'SPositionCode'),
      field('批次号', 'fBatchNo'),
    ],
    quantities: [
      field('库存良品', 'fQty', { look: 'red' }),
      field('库存不良', 'fNgQty', { look: 'red' }),
      field('库存定制', 'fSendQty', { look: 'red' }),
      field('库存已留', 'fCustQty', { look: 'red' }),
      field('库存待出', 'fLockQty', { look: 'red' }),
      field('库存可出', 'fcanQty', { look: 'red' }),
    ],
  },
}

/**
 * Behind `fstolockqty`: each row names the order, the customer and who kept the goods back, and
 * when.
 */
const held: Behind<HeldGoods> = {
  title: '留货明细',
  look: {
    card: [
      code(),
      field('流水单号', 'So'),
      field('分店', 'OrdComName'),
      field('约定送货', 'stime', { date: true }),
      field('销售员', 'StaffName'),
      field('客户', 'custName'),
      field('手机', 'custmob'),
      field('留货时间', 'fDate', { date: true }),
      field('留货人', 'fUsrName'),
      field('仓库', 'StoreName'),
      field('仓库类别', 'storeType'),
      field('仓位', 'SPositionCode'),
      field('批次号', 'fBatchNo'),
      custom(),
    ],
    quantities: [
      field('订单数', 'fOrdQty', { look: 'red' }),
      field('取消数', 'fCancelQty', { look: 'red' }),
      field('已送货', 'fSendQty', { look: 'red' }),
      field('未出数', 'funSendQty', { look: 'red' }),
      field('留货数', 'fQty', { look: 'red' }),
      field('库存数', 'fstoQty', { look: 'red' }),
    ],
  },
}

/**
 * Serves goods gone out and goods come in alike, so only the title tells which is shown. It has no
 * `quantities`; the one figure, `fSendQty`, stands among the card's fields.
 */
const pending = (title: string): Behind<PendingGoods> => ({
  title,
  look: {
    card: [
      code(),
      field('出库单号', 'billNo'),
      field('流水订单号', 'so', { empty: '(无)' }),
      field('单据类型', 'billType'),
      field('单据日期', 'stime', { date: true }),
      field('客户', 'custName'),
      field('销售员', 'StaffName'),
      field('手机', 'CustMob'),
      field('送货日期', 'TSTime', { date: true }),
      field('仓库', 'storeName'),
      field('账期', 'YM'),
      field('颜色', 'fClrCode'),
      field('数量', 'fSendQty', { look: 'red' }),
      field('仓位', 'SPositionCode'),
      field('批次号', 'fBatchNo'),
    ],
  },
})

/**
 * Each call makes a look of its own, so the two purchase figures differ in title but keep the same
 * fields, figures and lock mark.
 */
const purchased = (title: string): Behind<PurchasedGoods> => ({
  title,
  look: {
    card: [
      code(),
      field('订货单号', 'So', { empty: '(无)' }),
      field('工厂订单', 'CSSO', { empty: '(无)' }),
      field('品牌', 'comName2'),
      field('颜色', 'fClrName'),
      field('客户订单', 'CSo'),
      field('客户', 'CustName'),
      field('约定送货日', 'stime', { date: true }),
      field('要求交期', 'MXSTime', { date: true }),
      field('回复日期', 'MxRetDate', { date: true }),
      custom(),
      field('备注', 'fRemark', { wide: true }),
    ],
    quantities: [
      field('订货数', 'fQty', { look: 'red' }),
      field('已收货', 'fSendQty', { look: 'red' }),
      field('未收货', 'funSendQty', { look: 'red' }),
    ],
  },
  marks: [locked('ifApprove')],
})

/** By the names that the server has for them. */
export const behind: Record<string, Behind<never>> = {
  funorderqty: openOrders,
  forderqty: lockedOrders,
  fstoqty: lying,
  fStoCanQty: lying,
  fstolockqty: held,
  fUnAppQty: pending('已出未锁单据明细'),
  fUnInQty: pending('已入未锁单据明细'),
  funpchsqty: purchased('订货未锁明细'),
  fpchsqty: purchased('订单常规明细'),
}
