/*
 * Describes returns of goods to factories: how they are listed, opened, locked, approved and given
 * pictures. Data goes one way here, from the stored return through told to the app, and the kind
 * has no hooks for saving. The fields shared with other stock papers come from masterOf, lineOf
 * and costsOf, and told adds what is peculiar to a return. Approval is declared to come after
 * locking, and locking has a check of its own against the stock.
 */
import type { FactoryReturnLine, FactoryReturn as Told } from '../../../src/modules/purchasing/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { type FactoryReturn, factoryReturns } from '../../business/factory-returns.ts'
import type { Staff } from '../../business/staff.ts'
import { whyShort } from '../../business/stock.ts'
import { type DocumentKind, stockTabs } from '../../documents/kind.ts'
import { costsOf, lineOf, masterOf } from '../stock/told.ts'

/** The server spells a return in its own way, its lines beside it. */
function told(
  paper: FactoryReturn,
  business: Business,
  me: Staff,
): Told & { ComCode: string; item: FactoryReturnLine[] } {
  // The shared master has the remark in lower case, while a return tells it as Remark, so it is
  // taken out and put back under the other name. Later spreads win over earlier ones, which is why
  // the return's own fields stand last. Both masterOf and costsOf get the person asking, so what
  // they tell can depend on who that is.
  const { remark: Remark, ...master } = masterOf(paper, me)
  return {
    ...master,
    ...approvalOf(business, paper.id),
    StkRetNo: paper.id,
    frettype: paper.reason,
    Remark,
    item: paper.lines.map((line) => ({
      ...lineOf(line),
      ...costsOf(line, me),
      StkRetNo: paper.id,
      fPic: line.product.picture,
      fBrandCode: line.product.brand.name,
      custName: line.madeFor?.order.customer.name ?? null,
      fsendNgQty: line.defective,
      fremark: line.remark,
    })),
  }
}

export const factoryReturn: DocumentKind<FactoryReturn> = {
  title: '工厂退货单',
  key: 'id',
  rows: factoryReturns,
  shows: told,
  list: {
    path: '/StoPchsReturn/GetStoPchsReturnMstList',
    methods: ['GET', 'POST'],
    searches: ['id', 'partnerNumber', 'invoice'],
    filters: {
      strtype: stockTabs('unfacc'),
    },
    counts: { SumunLock: { strtype: 'unLock' }, Sumunfacc: { strtype: 'unfacc' } },
  },
  detail: { path: '/StoPchsReturn/GetStoPchsReturnItemByStkRetNo', by: 'strStkRetNo' },
  toggles: [
    {
      flag: 'locked',
      name: '锁定',
      by: 'strStkRetNo',
      does: '/StoPchsReturn/ApproveLockStoPchsReturn',
      undoes: '/StoPchsReturn/UnApproveLockStoPchsReturn',
      // A reason from whyShort is what refuses the lock.
      refuses: (paper, business) => whyShort(business, paper),
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strStkRetNo',
      does: '/StoPchsReturn/faccStoPchsReturn',
      undoes: '/StoPchsReturn/unfaccStoPchsReturn',
      after: 'locked',
    },
  ],
  pictures: {
    record: { path: '/StoPchsReturn/fStoPchsReturnUpLoadImage', by: 'strStkRetNo', slots: { 0: 0, 1: 1, 2: 2, 3: 3 } },
  },
}
