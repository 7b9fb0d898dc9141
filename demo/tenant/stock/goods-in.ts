import type { GoodsInLine, GoodsIn as Told } from '../../../src/modules/stock-documents/records.ts'
import type { Business } from '../../business/business.ts'
import { type GoodsIn, goodsIn } from '../../business/goods-in.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'
import { type Endpoint, ok, post, refused } from '../../http/endpoints.ts'
import { costsOf, lineOf, masterOf } from './told.ts'

function told(paper: GoodsIn): Told & { item: GoodsInLine[] } {
  return {
    ...masterOf(paper),
    stkInNo: paper.id,
    createUser: paper.by.name,
    CSSTime: paper.sent.slice(0, 10),
    fImages1: paper.pictures[1] ?? '',
    fImages2: paper.pictures[2] ?? '',
    fImages3: paper.pictures[3] ?? '',
    item: paper.lines.map((line) => ({
      ...lineOf(line),
      ...costsOf(paper, line),
      SO: paper.purchase?.id ?? '',
      CSO: line.madeFor?.order.id ?? '',
      custName: line.madeFor?.order.customer.name ?? null,
      fbrandCode: line.product.brand.name,
      fCSSendQty: line.quantity + line.defective,
      fErrQty: 0,
      fSendedQty: paper.locked ? line.quantity : 0,
      fQty: paper.purchase?.lines.find(({ id }) => id === line.id)?.quantity ?? 0,
      fsendNgQty: line.defective,
      fremark: line.remark,
      fuserDesctitle1: '材质',
      fUserDesc1: line.product.material,
    })),
  }
}

export const factoryGoodsIn: DocumentKind<GoodsIn> = {
  title: '工厂入库单',
  key: 'id',
  rows: goodsIn,
  shows: told,
  list: {
    path: '/StoIn/GetStoInMstList',
    methods: ['GET', 'POST'],
    searches: ['id', 'partnerNumber', 'invoice'],
    filters: {
      strtype: {
        all: byStatus.all,
        unLock: byStatus.unlocked,
        Lock: byStatus.locked,
        unFacc: byStatus.unapproved,
        facc: byStatus.approved,
      },
    },
    counts: { SumunLock: { strtype: 'unLock' }, SumunFacc: { strtype: 'unFacc' } },
  },
  detail: { path: '/StoIn/GetStoInItemByStkNo', by: 'strStkInNo' },
  toggles: [
    {
      flag: 'locked',
      name: '锁定',
      by: 'strStkInNo',
      does: '/StoIn/ApproveLockStoIn',
      undoes: '/StoIn/UnApproveLockStoIn',
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strStkInNo',
      sends: ['BfAcc?'],
      does: '/StoIn/fAccLockStoIn',
      undoes: '/StoIn/UnfAccLockStoIn',
      after: 'locked',
    },
  ],
  pictures: { record: { path: '/StoIn/fStoInUpLoadImage', by: 'strStkInNo', slots: { 1: 1, 2: 2, 3: 3 } } },
}

export const endpoints = ({ find }: Business): Endpoint[] => [
  post('/StoIn/StkUpLoadImage', ['strStkInNo', 'strStkInImage'], ({ strStkInNo, strStkInImage }) => {
    const paper = find(goodsIn, strStkInNo)
    if (!paper) return refused(`工厂入库单[${strStkInNo}]不存在！`)
    paper.pictures[0] = strStkInImage
    return ok(null, '上传成功')
  }),
]
