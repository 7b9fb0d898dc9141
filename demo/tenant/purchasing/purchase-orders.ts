import type { PurchaseLine as LineTold, PurchaseOrder as Told } from '../../../src/modules/purchasing/records.ts'
import type { Business } from '../../business/business.ts'
import { total } from '../../business/money.ts'
import { type PurchaseOrder, purchaseAmount, purchaseOrders } from '../../business/purchase-orders.ts'
import type { Staff } from '../../business/staff.ts'
import { piecesOf } from '../../business/stock-papers.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'
import { type Endpoint, ok, post } from '../../http/endpoints.ts'

/** Those who buy and those who pay see what goods are bought at. */
export const seesCosts = ({ role }: Staff) => (role === 'manager' || role === 'accountant' ? 1 : 0)

function told(order: PurchaseOrder, _: Business, me: Staff): Told & { item: LineTold[] } {
  const { factory, pictures } = order
  const bfPchsUP = seesCosts(me)
  const goods = total(order.lines.map(({ amount }) => amount))
  const discounted = total([(goods * order.discount) / 100])
  return {
    SO: order.id,
    StaffName: order.by.name,
    JobNum: order.by.id,
    CUser: order.by.name,
    CreateUser: order.by.name,
    CTime: order.written,
    CreateDate: order.written,
    STime: order.due,
    CSSTime: order.due,
    SendType: '物流',
    CSSo: order.factoryNumber,
    InvoiceNo: order.invoice,
    ComCode: order.brand.id,
    ComName: order.brand.name,
    BranchCode: order.store.id,
    BranchName: order.store.name,
    DistCode: factory.id,
    DistName: factory.name,
    DistTel: factory.phone,
    DistAddress: '',
    Account: factory.bank,
    Remark: order.remark,
    fqtyAll: piecesOf(order),
    bfPchsUP,
    OrderAmount: goods,
    Discount: order.discount,
    DisAmount: discounted,
    OtherFei: order.otherFees,
    YunFei: order.freight,
    TotalAmount: purchaseAmount(order),
    RealAmount: discounted,
    PCount: order.printed,
    fsuperior: '',
    PicName: pictures[0] ?? '',
    fImages1: pictures[1] ?? '',
    fImages2: pictures[2] ?? '',
    fImages3: pictures[3] ?? '',
    fBusApp: order.reviewed,
    IfApprove: order.locked,
    FAcc: order.approved,
    item: order.lines.map(({ product, colour, madeFor, ...line }) => ({
      fid: line.id,
      Ffgcode: product.id,
      FfgName: product.name,
      FfgDesc: product.measures,
      fpic: product.picture,
      FClrCode: colour.id,
      FClrName: colour.name,
      CSO: madeFor?.order.id ?? '',
      SCSO: madeFor?.order.paperNumber ?? '',
      CustName: madeFor?.order.customer.name ?? null,
      storeName: order.warehouse.name,
      bfPchsUP,
      fPchsUp: line.price,
      FgDiscount: order.discount,
      forderup: line.price,
      famount: line.amount,
      FQty: line.quantity,
      ffgpackpcs: product.packages * line.quantity,
      fBatchNo: '',
      FDZ: !!madeFor?.line.madeTo,
      FfgCust: madeFor?.line.madeTo ?? '',
      FRemark: line.remark,
      fdescNote: product.description,
      bshowdescNote: product.description ? 1 : 0,
      ...(madeFor?.line.madeTo && { fpchuserDesctitle1: '工厂确认', fPchsUserDesc1: '图纸已回签' }),
    })),
  }
}

export const purchaseOrder: DocumentKind<PurchaseOrder> = {
  title: '工厂订货单',
  key: 'id',
  rows: purchaseOrders,
  shows: told,
  list: {
    path: '/PchsOrder/GetPchsOrderMstList',
    methods: ['GET', 'POST'],
    searches: ['id', 'factoryNumber', 'invoice'],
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
  detail: {
    path: '/PchsOrder/GetPchsOrderItemBySO',
    by: 'strSo',
    beside: ({ pictures: [first] }) => ({ billnopic: [{ PicName: first ?? '' }] }),
  },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务核准',
      by: 'strSo',
      does: '/PchsOrder/fBusAppPchsOrder',
      undoes: '/PchsOrder/funBusAppPchsOrder',
    },
    {
      flag: 'locked',
      name: '锁定',
      by: 'strSo',
      does: '/PchsOrder/ApproveLockPchsOrder',
      undoes: '/PchsOrder/unApproveLockPchsOrder',
      after: 'reviewed',
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strSo',
      sends: ['BfAcc?'],
      does: '/PchsOrder/fAccLockPchsOrder',
      undoes: '/PchsOrder/funAccLockPchsOrder',
      after: 'locked',
    },
  ],
  pictures: {
    folder: { name: 'pchsorder', slots: { 1: 0 } },
    record: { path: '/PchsOrder/fPchsOrderUpLoadImage', by: 'strSO', slots: { 1: 1, 2: 2, 3: 3 } },
  },
}

export const endpoints = (): Endpoint[] => [
  post('/Pchsorder/GetPchsOrderCostAuthor', [], (_, me) => ok({ list: [{ bViewPchsRights: seesCosts(me) }] })),
]
