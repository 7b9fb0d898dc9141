/*
 * Describes changes to purchases that were already ordered, each holding pairs of a line before
 * and after. For the app, told sets the old and new figures side by side, with the old ones mostly
 * under names that end in 2. Until a change is locked, the purchase keeps its lines; locking puts
 * the new lines into the purchase itself. Sums are therefore built from the pairs and the
 * untouched lines, so that they can be told before and after that step.
 */
import type { PurchaseChangeLine as LineTold, PurchaseChange as Told } from '../../../src/modules/purchasing/records.ts'
import type { Business } from '../../business/business.ts'
import { total } from '../../business/money.ts'
import { type ChangedLine, type PurchaseChange, purchaseChanges } from '../../business/purchase-changes.ts'
import type { PurchaseLine } from '../../business/purchase-orders.ts'
import type { Staff } from '../../business/staff.ts'
import { type DocumentKind, stockTabs } from '../../documents/kind.ts'
import { seesCosts } from './purchase-orders.ts'

/**
 * A line gets one label even if several things changed, and the order of the tests decides which.
 * From 5 pieces at 100 to 3 pieces at 90 is a change of quantity, as the price is looked at only
 * when the quantities are equal.
 */
function kindOf({ before, after }: ChangedLine) {
  // A new quantity of 0 means that the line is cancelled, so this has to come before the
  // comparison of quantities, which would also be true for it.
  if (!after.quantity) return '取消'
  if (after.quantity !== before.quantity) return '改数量'
  // With quantity and price both unchanged, the colour is taken to be what differs; the colours
  // themselves aren't compared.
  return after.price === before.price ? '改颜色' : '改价格'
}

function told(change: PurchaseChange, _: Business, me: Staff): Told & { item: LineTold[] } {
  // The purchase is the live order and not a copy, so its fees, discount and due day are told as
  // they are now. A change has none of its own, which is why those fields have the same value on
  // both sides.
  const { purchase, lines } = change
  const { freight, otherFees, discount } = purchase
  const bfPchsUP = seesCosts(me)
  const worth = (all: PurchaseLine[]) => total(all.map(({ amount }) => amount))
  // Lines that the change doesn't touch count on both sides. With lines worth 100 and 200, and a
  // change of the second to 150, before is 300 and after is 250; the fees are added to each for
  // the totals. Leaving out the purchase's own version of a changed line keeps it from being
  // counted twice.
  const others = purchase.lines.filter(({ id }) => !lines.some((line) => line.before.id === id))
  const before = worth([...others, ...lines.map((line) => line.before)])
  const after = worth([...others, ...lines.map((line) => line.after)])
  return {
    fsno: change.id,
    SO: purchase.id,
    CSSo: purchase.factoryNumber,
    InvoiceNo: purchase.invoice,
    StaffName: change.by.name,
    CreateDate: change.written,
    CTime: change.written,
    fsDate: change.written,
    STime: purchase.due,
    ComName: purchase.brand.name,
    DistName: purchase.factory.name,
    BranchName: purchase.store.name,
    fSumQty: lines.reduce((sum, line) => sum + line.after.quantity, 0),
    Remark: change.remark,
    bfPchsUP,
    OrderAmount2: before,
    OrderAmount: after,
    Discount2: discount,
    Discount: discount,
    DisAmount2: before,
    DisAmount: after,
    RealAmount2: before,
    RealAmount: after,
    OtherFei2: otherFees,
    OtherFei: otherFees,
    YunFei2: freight,
    YunFei: freight,
    TotalAmount2: total([before, freight, otherFees]),
    TotalAmount: total([after, freight, otherFees]),
    fImages: change.pictures[0] ?? '',
    IfApprove: change.locked,
    FAcc: change.approved,
    item: lines.map((line): LineTold => {
      // What a change can't alter, such as the product and the customer's order, is read from the
      // line before. Goods bought for no customer's order have no madeFor, and then the customer
      // is null and the other texts of the order are empty.
      const { product, madeFor, id } = line.before
      return {
        fid: id,
        ftype: kindOf(line),
        Ffgcode: product.id,
        FfgName: product.name,
        FfgDesc: product.measures,
        fpic: product.picture,
        SO: purchase.id,
        CSO: madeFor?.order.paperNumber ?? '',
        CustName: madeFor?.order.customer.name ?? null,
        SoStime: purchase.due,
        FClrName: line.before.colour.name,
        FClrName2: line.after.colour.name,
        bfPchsUP,
        FStdUp2: product.purchasePrice,
        FStdUp: product.purchasePrice,
        FgDiscount2: discount,
        FgDiscount: discount,
        fPchsUp2: line.before.price,
        fPchsUp: line.after.price,
        famount2: line.before.amount,
        famount: line.after.amount,
        FQty2: line.before.quantity,
        FQty: line.after.quantity,
        fBatchNo2: '',
        fBatchNo: '',
        FfgCust: madeFor?.line.madeTo ?? '',
        Remark: line.after.remark,
        OrderRemark: madeFor?.order.remark ?? '',
      }
    }),
  }
}

export const purchaseChange: DocumentKind<PurchaseChange> = {
  title: '订货变更单',
  key: 'id',
  rows: purchaseChanges,
  shows: told,
  list: {
    path: '/PchsOrderGD/GetPchsOrderGDMstList',
    methods: ['GET', 'POST'],
    searches: ['id', ({ purchase }) => purchase.factoryNumber, ({ purchase }) => purchase.invoice],
    filters: {
      strtype: stockTabs('unFacc'),
    },
    counts: { SumunLock: { strtype: 'unLock' }, SumunFacc: { strtype: 'unFacc' } },
  },
  detail: { path: '/PchsOrderGD/GetPchsOrderItemGDByfsno', methods: ['POST'], by: 'strfsno' },
  toggles: [
    {
      flag: 'locked',
      name: '执行',
      by: 'strfsno',
      does: '/PchsOrderGD/ApproveLockPchsOrderGD',
      // Carrying out the change swaps each line that it names for its new version, in the same
      // place, and leaves the others. Lines are matched by the number of the old version. A
      // cancelled line isn't removed: it stays in the purchase with quantity 0. This toggle names
      // no path for undoing.
      follows({ purchase, lines }) {
        purchase.lines = purchase.lines.map((line) => lines.find(({ before }) => before.id === line.id)?.after ?? line)
      },
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strfsno',
      does: '/PchsOrderGD/fAccLockPchsOrderGD',
      undoes: '/PchsOrderGD/funAccLockPchsOrderGD',
      after: 'locked',
    },
  ],
  pictures: { record: { path: '/PchsOrderGD/fPchsOrderGDUpLoadImage', by: 'strfsno', slots: { 0: 0 } } },
}
