import type { CustomerReturnLine, CustomerReturn as Told } from '../../../src/modules/stock-documents/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { type CustomerReturn, customerReturns } from '../../business/customer-returns.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'
import { costsOf, lineOf, masterOf } from './told.ts'

function told(paper: CustomerReturn, business: Business): Told & { item: CustomerReturnLine[] } {
  const { order, customer, delivery } = paper
  return {
    ...masterOf(paper),
    ...approvalOf(business, paper.id),
    StkRetNo: paper.id,
    CustSendAddress: paper.address,
    custName: customer.name,
    CustMob: customer.mobile,
    SO: order.id,
    SCSo: order.paperNumber,
    branchName: order.store.name,
    fBusApp: paper.reviewed,
    item: paper.lines.map((line) => ({
      ...lineOf(line),
      ...costsOf(paper, line),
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
  detail: { path: '/StoReturn/GetStoReturnItemByStkRetNo', by: 'strStkRetNo' },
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
}
