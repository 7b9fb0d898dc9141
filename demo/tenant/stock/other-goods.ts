/*
 * Two kinds of stock document are described here as data: where their rows are kept, how a paper
 * is turned into the client's record, and which paths list, open, toggle and illustrate it.
 * `shows` starts from `masterOf` and adds the lines through `itemOf`, which puts costs on top of
 * `otherLineOf`. The kind for earlier pages copies the goods-in kind and replaces its list, so a
 * change to the title or to `shows` reaches both.
 */
import type { OtherGoodsIn, OtherGoodsOut, OtherLine } from '../../../src/modules/stock-documents/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import { otherGoodsIn, otherGoodsOut } from '../../business/other-goods.ts'
import type { Staff } from '../../business/staff.ts'
import { whyShort } from '../../business/stock.ts'
import type { StockLine, StockPaper } from '../../business/stock-papers.ts'
import { type DocumentKind, stockTabs } from '../../documents/kind.ts'
import { costsOf, lineOf, masterOf } from './told.ts'

/** Goods that are neither bought nor sold. */
export const otherLineOf = (line: StockLine): OtherLine => ({
  ...lineOf(line),
  fpic: line.product.picture,
  fBrandCode: line.product.brand.name,
  SO: line.madeFor?.order.id ?? '',
  custName: line.madeFor?.order.customer.name ?? null,
  fsendNgQty: line.defective,
  fremark: line.remark,
})

/**
 * The spreads go from general to particular, and a later key replaces an earlier one of the same
 * name. Costs are worked out for `me`, so they can differ with who asks. A line made for no order
 * gets an empty `SCSo`.
 */
const itemOf = (paper: StockPaper, me: Staff): OtherLine[] =>
  paper.lines.map((line) => ({
    ...otherLineOf(line),
    ...costsOf(line, me),
    SCSo: line.madeFor?.order.paperNumber ?? '',
  }))

/**
 * Each name goes with a value of the same `strtype` that the lists filter by. Both lists share the
 * object.
 */
const counts = { SumunLock: { strtype: 'unLock' }, Sumunfacc: { strtype: 'unfacc' } }

/**
 * `approved` names `locked` as the flag it comes after. The document number arrives as
 * `strStkInNo` in some requests and as `strStkInOtherNo` in others, so each `by` has to match its
 * own path.
 */
export const otherIn: DocumentKind<StockPaper> = {
  title: '其他入库单',
  key: 'id',
  rows: otherGoodsIn,
  // `fineno` is the position in the list plus one, so the third line is told as 3 whatever its own
  // id is.
  shows: (paper, _, me): OtherGoodsIn & { item: OtherLine[] } => ({
    ...masterOf(paper, me),
    stkInNo: paper.id,
    ReasDesc: paper.reason,
    item: itemOf(paper, me).map((line, index) => ({ ...line, fineno: index + 1 })),
  }),
  list: {
    path: '/StoInOther/GetStoInOtherMstList',
    methods: ['GET', 'POST'],
    searches: ['id', 'partnerNumber', 'invoice'],
    filters: { strtype: stockTabs('unfacc') },
    counts,
  },
  detail: { path: '/StoInOther/GetStoInItemByStkNo', by: 'strStkInNo' },
  toggles: [
    {
      flag: 'locked',
      name: '锁定',
      by: 'strStkInNo',
      does: '/StoInOther/ApproveLockStoInOther',
      undoes: '/StoInOther/UnApproveLockStoInOther',
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strStkInOtherNo',
      does: '/StoInOther/fAccLockStoInOther',
      undoes: '/StoInOther/fUnAccLockStoInOther',
      after: 'locked',
    },
  ],
  pictures: { record: { path: '/StoInOther/fStoInOtherUpLoadImage', by: 'strStkInOtherNo', slots: { 0: 0 } } },
}

/** Earlier pages ask for all of them. */
export const allOtherIn: DocumentKind<StockPaper> = {
  ...otherIn,
  list: { path: '/StoInOther/GetStoInOtherMstList', methods: ['GET', 'POST'], searches: ['id', 'partnerNumber'] },
  detail: undefined,
  toggles: undefined,
  pictures: undefined,
}

export const otherOut: DocumentKind<StockPaper> = {
  title: '其他出库单',
  key: 'id',
  rows: otherGoodsOut,
  // A picture slot that was never filled is told as an empty text. The lines carry no `fineno`
  // here, unlike those of goods in.
  shows: (paper, business, me): OtherGoodsOut & { item: OtherLine[] } => ({
    ...masterOf(paper, me),
    ...approvalOf(business, paper.id),
    stkOutNo: paper.id,
    ReasDesc: paper.reason,
    fImages1: paper.pictures[1] ?? '',
    fImages2: paper.pictures[2] ?? '',
    fImages3: paper.pictures[3] ?? '',
    fBusApp: paper.reviewed,
    item: itemOf(paper, me),
  }),
  list: {
    path: '/StoOutOther/GetStoOutOtherMstList',
    methods: ['GET', 'POST'],
    searches: ['id', 'partnerNumber', 'invoice'],
    filters: { strtype: stockTabs('unfacc') },
    counts,
  },
  detail: { path: '/StoOutOther/GetStoOutOtherItemByStkNo', by: 'strStkOutNo' },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务审核',
      by: 'strStkOutNo',
      does: '/StoOutOther/fBussAppStoOutOther',
      undoes: '/StoOutOther/fBussunAppStoOutOther',
    },
    {
      flag: 'locked',
      name: '锁定',
      by: 'strStkOutNo',
      does: '/StoOutOther/ApproveLockStoOutOther',
      undoes: '/StoOutOther/UnApproveLockStoOutOther',
      // Goods that leave must be there, so a shortage found by `whyShort` is the reason given
      // against locking. Goods in have no such test.
      refuses: (paper, business) => whyShort(business, paper),
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strStkOutNo',
      does: '/StoOutOther/fAccLockStoOutOther',
      undoes: '/StoOutOther/fUnAccLockStoOutOther',
      after: 'locked',
    },
  ],
  pictures: {
    record: {
      path: '/StoOutOther/fStoOutOtherUpLoadImage',
      by: 'strStkOutNo',
      slots: { 0: 0, 1: 1, 2: 2, 3: 3 },
    },
  },
}
