import type { ArrivingOrder, ArrivingPurchase } from '../../../src/modules/stock-documents/goodsInForm.ts'
import type { OrderedLine } from '../../../src/modules/stock-documents/goodsInLines.ts'
import type { GoodsInLine, GoodsIn as Told } from '../../../src/modules/stock-documents/records.ts'
import { brands } from '../../business/brands.ts'
import type { Business } from '../../business/business.ts'
import { stillOn } from '../../business/calendar.ts'
import { colours } from '../../business/colours.ts'
import { type ArrivedLine, type GoodsIn, goodsIn, toReceive } from '../../business/goods-in.ts'
import { orders } from '../../business/orders.ts'
import { type Partner, partners } from '../../business/partners.ts'
import { products, usualColour } from '../../business/products.ts'
import { purchaseOrders } from '../../business/purchase-orders.ts'
import { type Staff, staff } from '../../business/staff.ts'
import { periodOf } from '../../business/stock-papers.ts'
import { stores } from '../../business/stores.ts'
import { type Warehouse, warehouses } from '../../business/warehouses.ts'
import { type DocumentKind, type SentRecord, stockTabs } from '../../documents/kind.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { begun } from './begun.ts'
import { costsOf, lineOf, masterOf } from './told.ts'

function told(paper: GoodsIn, _: Business, me: Staff): Told & { item: GoodsInLine[] } {
  return {
    ...masterOf(paper, me),
    stkInNo: paper.id,
    createUser: paper.enteredBy.name,
    CSSTime: paper.sent.slice(0, 10),
    fImages1: paper.pictures[1] ?? '',
    fImages2: paper.pictures[2] ?? '',
    fImages3: paper.pictures[3] ?? '',
    storeCode: paper.warehouse.id,
    jobNum: paper.by.id,
    YM: periodOf(paper),
    BranchName: paper.store.name,
    BranchCode: paper.store.id,
    DistName: paper.factory.name,
    DistCode: paper.factory.id,
    fwlName: paper.carrier?.name ?? '',
    SendCompany: paper.carrier?.id ?? '',
    SendTel: paper.carrierPhone,
    SendType: paper.transport,
    fYunFei: paper.freight,
    sendHYDH: paper.waybill,
    sendHYTJ: paper.volume,
    item: paper.lines.map((line) => ({
      ...lineOf(line),
      ...costsOf(line, me),
      stkInNo: paper.id,
      SO: (line.purchase ?? paper.purchase)?.id ?? '',
      CSO: line.madeFor?.order.id ?? '',
      custName: line.madeFor?.order.customer.name ?? null,
      fbrandCode: line.product.brand.name,
      fCSSendQty: line.quantity + line.defective,
      fErrQty: 0,
      fSendedQty: paper.locked ? line.quantity : 0,
      fQty: (line.purchase ?? paper.purchase)?.lines.find(({ id }) => id === line.id)?.quantity ?? 0,
      fpic: line.product.picture,
      fClrCode: line.colour.id,
      fdz: line.madeFor?.line.madeTo ? 1 : 0,
      fUnit: line.product.unit,
      SPositionName: line.place?.name ?? '',
      fsendNgQty: line.defective,
      fremark: line.remark,
      fuserDesctitle1: '材质',
      fUserDesc1: line.product.material,
    })),
  }
}

const headKeys = [
  ...['StkInNo', 'storeCode', 'storeName', 'STime', 'CSSTime', 'JobNum', 'ReasCode', 'InvoiceNo', 'SCSendNo'],
  ...['DistCode', 'SendCompany', 'SendTel', 'SendType', 'fYunFei', 'Remark', 'ComCode', 'ComName', 'ifApprove'],
  ...['Auser', 'ApproveDate', 'CreateUser', 'CreateDate', 'EUser', 'EditDate', 'YM', 'sendHYTJ', 'sendHYDH'],
  ...['BranchCode', 'fAcc', 'fAccUser', 'fAccDate', 'fImages', 'cuser', 'ModifyffgCost', 'ModifyOrderCost'],
]

/** A line as the form sends it: the purchase that it belongs to is known by its number. */
function arrived({ find }: Business, sent: SentRecord, warehouse: Warehouse | undefined): ArrivedLine {
  const product = find(products, sent.ffgcode)
  if (!product) throw new Misuse(`there is no product "${sent.ffgcode}"`)
  const purchase = find(purchaseOrders, sent.SO)
  const bought = purchase?.lines.find(({ id }) => String(id) === sent.fID)
  const order = find(orders, sent.CSO)
  const ordered = order?.lines.find(({ id }) => String(id) === sent.fID)
  return {
    id: Number(sent.fID),
    product,
    colour: find(colours, sent.fClrCode) ?? usualColour(product),
    quantity: sent.fSendQty,
    defective: sent.fSendNgQty,
    place: warehouse?.places.find(({ id, name }) => [id, name].includes(sent.SPositionCode)),
    batch: sent.fBatchNo,
    // Without a purchase the line's number is that of the customer's order.
    madeFor: purchase ? bought?.madeFor : order && ordered && { order, line: ordered },
    purchase,
    remark: sent.fRemark,
  }
}

/** What can arrive, as the form is offered it. */
const offered = ({ purchase, line, quantity }: ReturnType<typeof toReceive>[number]): OrderedLine => ({
  So: purchase.id,
  CSO: line.madeFor?.order.id ?? '',
  SCSO: line.madeFor?.order.paperNumber ?? '',
  fID: line.id,
  CustName: line.madeFor?.order.customer.name ?? '',
  ffgName: line.product.name,
  ffgDesc: line.product.measures,
  fBrandCode: line.product.brand.name,
  frmTypeName: line.product.material,
  fClrCode: line.colour.id,
  fClrName: line.colour.name,
  fDZ: line.madeFor?.line.madeTo ? 1 : 0,
  ffgCust: line.madeFor?.line.madeTo ?? '',
  fQty: quantity,
  SPositionCode: '',
  SPositionName: '',
  fBatchNo: '',
  fRemark: line.remark,
  fpic: line.product.picture,
})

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
      strtype: stockTabs('unFacc'),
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
  saves: {
    fresh: (business, me) => {
      const paper = begun(business, me, goodsIn, 'RK')
      return {
        ...{ ...paper, factory: undefined as unknown as Partner, sent: paper.time, store: me.store, enteredBy: me },
        ...{ carrierPhone: '', transport: '', freight: '', waybill: '', volume: '', lines: [] },
      }
    },
    takes(row, { master, lines }, business) {
      const { all, find } = business
      const warehouse = find(warehouses, master.storeCode)
      Object.assign(row, {
        enteredBy: all(staff).find(({ name }) => name === master.CreateUser) ?? row.enteredBy,
        written: stillOn(master.CreateDate, row.written),
        warehouse,
        factory: find(partners, master.DistCode) ?? row.factory,
        brand: find(brands, master.ComCode) ?? row.brand,
        store: find(stores, master.BranchCode) ?? row.store,
        by: find(staff, master.JobNum) ?? row.by,
        time: stillOn(master.STime, row.time),
        sent: stillOn(master.CSSTime, row.sent),
        partnerNumber: master.SCSendNo,
        invoice: master.InvoiceNo,
        remark: master.Remark,
        carrier: find(partners, master.SendCompany),
        carrierPhone: master.SendTel,
        transport: master.SendType,
        freight: master.fYunFei,
        waybill: master.sendHYDH,
        volume: master.sendHYTJ,
        lines: (lines.strStkInItem ?? []).map((line) => arrived(business, line, warehouse)),
      })
    },
    refuses({ id, lines }, business) {
      const left = new Map(
        toReceive(business, id).map(({ purchase, line, quantity }) => [`${purchase.id} ${line.id}`, quantity]),
      )
      for (const { purchase, ...line } of lines.filter((one) => one.purchase)) {
        const key = `${purchase?.id} ${line.id}`
        const rest = (left.get(key) ?? 0) - line.quantity
        if (rest < 0) return `产品[${line.product.name}]的入库数量超过了采购未入的数量！`
        left.set(key, rest)
      }
    },
    add: {
      path: '/StoIn/SQLAddStoInbyManually',
      master: 'strStkInmst',
      keys: headKeys,
      lines: { strStkInItem: 'lines' },
    },
    edit: {
      path: '/StoIn/StkInEdit',
      master: 'strStkInMst',
      by: 'StkInNo',
      keys: headKeys,
      lines: { strStkInItem: 'lines' },
    },
  },
}

export const endpoints = ({ all, find }: Business): Endpoint[] => [
  post('/StoIn/getPchSObystoin', ['strComName', 'strComCode', 'strDist'], ({ strComCode, strDist }) =>
    ok({
      PchsSOlist: [...new Set(toReceive({ all }).map(({ purchase }) => purchase))]
        .filter(({ brand, factory }) => brand.id === strComCode && ['', factory.id].includes(strDist))
        .map(({ id, written, invoice, factoryNumber }): ArrivingPurchase => {
          return { SO: id, CTime: written, InvoiceNo: invoice, CSSo: factoryNumber }
        }),
    }),
  ),
  post('/StoIn/getpchsSOitembystoinbypchsSO', ['strSO', 'strDist'], ({ strSO }) =>
    ok({
      orderSOlist: toReceive({ all })
        .filter(({ purchase }) => purchase.id === strSO)
        .map((one) => ({ ...offered(one), ffgcode: one.line.product.id })),
    }),
  ),
  post('/StoIn/getSObystoin', ['strcomCode'], ({ strcomCode }) =>
    ok({
      orderSOlist: [
        ...new Set(
          toReceive({ all }).flatMap(({ purchase, line }) =>
            line.madeFor && purchase.brand.id === strcomCode ? line.madeFor.order : [],
          ),
        ),
      ].map(
        ({ id, paperNumber, store, customer }): ArrivingOrder => ({
          SO: id,
          SCSO: paperNumber,
          ComName: store.name,
          ComName2: find(brands, strcomCode)?.name ?? '',
          CustNameSo: customer.name,
        }),
      ),
    }),
  ),
  /** The goods of an order that come from one brand. */
  post('/StoIn/getSOitembystoinbyorderSO', ['strSO', 'strcomcode'], ({ strSO, strcomcode }) =>
    ok({
      orderSOlist: toReceive({ all })
        .filter(({ purchase, line }) => line.madeFor?.order.id === strSO && purchase.brand.id === strcomcode)
        .map((one) => ({ ...offered(one), ffgCode: one.line.product.id })),
    }),
  ),
  post('/Query/GetSPositionCodeList', ['strStore'], ({ strStore }) =>
    ok({
      list: (find(warehouses, strStore)?.places ?? []).map(({ id, name }) => ({
        SPositionCode: id,
        SPositionName: name,
      })),
    }),
  ),
  post('/StoIn/StkUpLoadImage', ['strStkInNo', 'strStkInImage'], ({ strStkInNo, strStkInImage }) => {
    const paper = find(goodsIn, strStkInNo)
    if (!paper) return refused(`工厂入库单[${strStkInNo}]不存在！`)
    paper.pictures[0] = strStkInImage
    return ok(null, '上传成功')
  }),
]
