import type { FactoryReturnLine, FactoryReturn as Told } from '../../../src/modules/purchasing/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { type FactoryReturn, factoryReturns } from '../../business/factory-returns.ts'
import { costOf, piecesOf } from '../../business/stock-papers.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'

/** The server spells a return in its own way, its lines beside it. */
function told(paper: FactoryReturn, business: Business): Told & { ComCode: string; item: FactoryReturnLine[] } {
  // Who sees no costs on the whole sees none on the lines.
  const bshowCostUp = paper.printed === 1 ? 0 : 1
  return {
    StkRetNo: paper.id,
    staffName: paper.by.name,
    CreateDate: paper.written,
    stime: paper.time,
    ComCode: paper.brand.id,
    ComName: paper.brand.name,
    InvoiceNo: paper.invoice,
    SCSendNo: paper.partnerNumber,
    storeName: paper.warehouse.name,
    frettype: paper.reason,
    fsendqtyAll: piecesOf(paper),
    PCount: paper.printed,
    Remark: paper.remark,
    bshowCostUp,
    fCostAmountAll: costOf(paper),
    ...approvalOf(business, paper.id),
    fpic: paper.pictures[0] ?? '',
    ifapprove: paper.locked,
    facc: paper.approved,
    item: paper.lines.map((line) => ({
      StkRetNo: paper.id,
      fid: line.id,
      ffgcode: line.product.id,
      ffgName: line.product.name,
      ffgdesc: line.product.measures,
      fPic: line.product.picture,
      fBrandCode: line.product.brand.name,
      fClrName: line.colour.name,
      custName: line.madeFor?.order.customer.name ?? null,
      ffgCust: line.madeFor?.line.madeTo ?? null,
      fsendQty: line.quantity,
      fsendNgQty: line.defective,
      ffgpackpcs: line.product.packages * line.quantity,
      SPositionCode: line.place?.name ?? '',
      fBatchNo: line.batch,
      fremark: line.remark,
      fdescNote: line.product.description,
      bshowdescNote: line.product.description ? 1 : 0,
      bshowCostUp,
      fCostUP: line.product.purchasePrice,
      fCostAmount: line.product.purchasePrice * line.quantity,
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
      strtype: {
        all: byStatus.all,
        unLock: byStatus.unlocked,
        Lock: byStatus.locked,
        unfacc: byStatus.unapproved,
        facc: byStatus.approved,
      },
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
