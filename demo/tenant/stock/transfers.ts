import type {
  ChosenStock,
  MadeStockRow,
  StockRow,
  Transfer as Told,
  TransferLine,
} from '../../../src/modules/transfers/records.ts'
import type { HeldStock, Holder } from '../../../src/modules/transfers/reservations.ts'
import { brands } from '../../business/brands.ts'
import type { Business } from '../../business/business.ts'
import { stillOn } from '../../business/calendar.ts'
import { colours } from '../../business/colours.ts'
import { goodsIn } from '../../business/goods-in.ts'
import { orders } from '../../business/orders.ts'
import { products } from '../../business/products.ts'
import { isSameStock, type Reservation, reservations } from '../../business/reservations.ts'
import { type Staff, staff } from '../../business/staff.ts'
import { claimsOn, promisedLines, type Stock, stockOf, whyShort } from '../../business/stock.ts'
import { piecesOf, type StockLine } from '../../business/stock-papers.ts'
import { type Transfer, transfers } from '../../business/transfers.ts'
import { warehouses } from '../../business/warehouses.ts'
import { byStatus, type DocumentKind, type Sent, type SentRecord } from '../../documents/kind.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { begun } from './begun.ts'
import { costsOf, lineOf, masterOf } from './told.ts'

const told = (paper: Transfer, _: Business, me: Staff): Told & { item: TransferLine[] } => ({
  ...masterOf(paper, me),
  stkMoveNo: paper.id,
  createUser: paper.by.name,
  jobNum: paper.by.id,
  ReasCode: 'MOVE',
  MoveType: paper.reason,
  storeCode: paper.warehouse.id,
  storeCode2: paper.to.id,
  storeName2: paper.to.name,
  finstalljobName: paper.installer?.name ?? '',
  storeOutAddress: paper.warehouse.store?.address ?? '',
  storeInAddress: paper.to.store?.address ?? '',
  storeoutTel: '',
  storeInTel: '',
  fBusApp: paper.reviewed,
  fOver: paper.received,
  item: paper.lines.map((line) => ({
    ...lineOf(line),
    ...costsOf(line, me),
    ...{ stkMoveNo: paper.id, storeCode: paper.warehouse.id, storeCode2: paper.to.id },
    fClrCode: line.colour.id,
    fsendNgQty: line.defective,
    fremark: line.remark,
    so: line.madeFor?.order.id ?? '',
    fid: line.madeFor?.line.id ?? 0,
    fdz: line.madeFor ? 1 : 0,
    SPositionCode2: '',
    YM: '',
    fPchsUP: line.product.purchasePrice,
    fOrderUp: 0,
    fUnit: line.product.unit,
    fAmount: 0,
    fCostNGAmount: 0,
    fBarCode: '',
    fPic: line.product.picture,
    fbrandCode: line.product.brand.name,
    MoveType: paper.reason,
  })),
})

/** What a form sends; a new transfer spells some of it otherwise. */
function takes(paper: Transfer, { master, lines }: Sent, { find }: Business) {
  const [from, to] = [find(warehouses, master.storeCode), find(warehouses, master.storeCode2)]
  if (master.storeCode && !from) throw new Misuse(`there is no warehouse "${master.storeCode}"`)
  Object.assign(paper, {
    warehouse: from ?? paper.warehouse,
    to: to ?? paper.to,
    brand: find(brands, master.ComCode) ?? paper.brand,
    time: stillOn(master.STime ?? master.stime, paper.time),
    by: find(staff, master.jobNum) ?? paper.by,
    installer: 'finstalljobnum' in master ? find(staff, master.finstalljobnum) : paper.installer,
    invoice: master.InvoiceNo,
    partnerNumber: master.SCSendNo,
    remark: master.Remark ?? master.remark,
    lines: (lines.strStkMoveItem ?? []).map((sent: SentRecord, index): StockLine => {
      const product = find(products, sent.ffgcode)
      if (!product) throw new Misuse(`there is no product "${sent.ffgcode}"`)
      const order = find(orders, sent.SO ?? sent.so)
      const line = order?.lines.find(({ id }) => String(id) === String(sent.FID ?? sent.fid))
      return {
        id: index + 1,
        product,
        colour: find(colours, sent.fClrCode) ?? (product.colours[0] as StockLine['colour']),
        quantity: Number(sent.fSendQty ?? sent.fsendQty),
        defective: Number(sent.fSendNGQty ?? sent.fsendNgQty),
        batch: sent.fBatchNo,
        place: from?.places.find(({ id, name }) => [id, name].includes(sent.sPositionCode ?? sent.SPositionCode)),
        madeFor: order && line ? { order, line } : undefined,
        remark: sent.fRemark ?? sent.fremark ?? '',
      }
    }),
  } satisfies Partial<Transfer>)
}

export const transfer: DocumentKind<Transfer> = {
  title: '仓库调拨单',
  key: 'id',
  rows: transfers,
  shows: told,
  list: {
    path: '/StoMove/GetStoMoveMstList',
    methods: ['GET', 'POST'],
    searches: ['id', 'partnerNumber', 'invoice'],
    filters: {
      strtype: {
        unfBusApp: byStatus.unreviewed,
        unLock: byStatus.unlocked,
        Lock: byStatus.locked,
        unFacc: ({ received }) => !received,
        facc: ({ received }) => received,
      },
    },
    counts: {
      Sumunfbusapp: { strtype: 'unfBusApp' },
      SumunLock: { strtype: 'unLock' },
      SumunFacc: { strtype: 'unFacc' },
    },
  },
  detail: { path: '/StoMove/GetStoMoveItemByStkNo', by: 'strStkMoveNo' },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务审核',
      by: 'strStkMoveNo',
      sends: ['fbusAPP'],
      does: '/StoMove/fBusAppStoMove',
      undoes: '/StoMove/fBusAppStoMove',
    },
    {
      flag: 'locked',
      name: '审核',
      by: 'strStkMoveNo',
      does: '/StoMove/ApproveLockStoMove',
      undoes: '/StoMove/UnApproveLockStoMove',
      refuses: (paper, business) => whyShort(business, paper),
    },
    {
      flag: 'received',
      name: '验收',
      by: 'strStkMoveNo',
      sends: ['isacc?'],
      does: '/StoMove/SendAccStoMove',
      undoes: '/StoMove/UnSendAccStoMove',
      after: 'locked',
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strStkMoveNo',
      does: '/StoMove/faccStoMove',
      undoes: '/StoMove/funaccStoMove',
      after: 'received',
    },
  ],
  pictures: { record: { path: '/StoMove/fStoMoveUpLoadImage', by: 'strStkMoveNo', slots: { 0: 0 } } },
  saves: {
    fresh: (business, me: Staff): Transfer => {
      const paper = { ...begun(business, me, transfers, 'DB'), reason: '库存调拨' }
      return { ...paper, to: paper.warehouse, received: false }
    },
    takes,
    refuses: ({ warehouse, to, lines }) =>
      warehouse === to ? '调出仓库和调入仓库不能相同！' : lines.length ? undefined : '调拨产品不能为空！',
    add: { path: '/StoMove/SQLAddStkMove', master: 'strStkMoveMst', lines: { strStkMoveItem: 'lines' } },
    edit: {
      path: '/StoMove/SQLEditStkMove',
      master: 'strStkMoveMst',
      by: 'stkMoveNo',
      lines: { strStkMoveItem: 'lines' },
    },
  },
}

export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  const heldOf = (stock: Stock) =>
    all(reservations).reduce((sum, one) => sum + (isSameStock(one.stock, stock) ? one.quantity : 0), 0)
  const row = (stock: Stock): StockRow => ({
    ffgcode: stock.product.id,
    fClrCode: stock.colour.id,
    ffgName: stock.product.name,
    fClrName: stock.colour.name,
    ffgDesc: stock.product.measures,
    SPositionCode: stock.place?.id ?? '',
    SPositionName: stock.place?.name ?? '',
    fUnit: stock.product.unit,
    fQty: stock.quantity,
    fNgQty: 0,
    fLockQty: heldOf(stock),
    fBrandCode: stock.product.brand.id,
    fRmTypeCode: stock.product.material,
    fBatchNo: stock.batch,
  })
  const at = (sent: Record<'product' | 'colour' | 'store' | 'place' | 'batch', string>) => {
    const stock = stockOf(business, find(products, sent.product)).find(
      (one) =>
        one.colour.id === sent.colour &&
        one.warehouse.id === sent.store &&
        (one.place?.id ?? '') === sent.place &&
        one.batch === sent.batch,
    )
    if (!stock) throw new Misuse(`there is no stock of "${sent.product}" there`)
    return stock
  }
  const told = ({ stock, heldFor, quantity }: Reservation) => {
    const { order, line } = heldFor
    const lying = stockOf(business, stock.product).find((one) => isSameStock(one, stock))
    return {
      ffgCode: stock.product.id,
      fclrCode: stock.colour.id,
      StoreCode: stock.warehouse.id,
      SPositionCode: stock.place?.id ?? '',
      fBatchNo: stock.batch,
      ffgName: stock.product.name,
      so: order.id,
      fID: line.id,
      scso: order.paperNumber,
      comName: order.store.name,
      ffgDesc: stock.product.measures,
      fNeedType: '',
      fQty: lying?.quantity ?? 0,
      LockQty: quantity,
      CanLockQty: (lying?.quantity ?? 0) - (lying ? heldOf(lying) : 0),
      CustName: order.customer.name,
      CustMob: order.customer.mobile,
      CustSendAddress: order.address,
      jobName: order.seller.name,
      fStdUp: line.listPrice,
      fPchsUp: stock.product.purchasePrice,
      fclrName: stock.colour.name,
      frmTypeName: stock.product.material,
      fBrandName: stock.product.brand.name,
      fUnit: stock.product.unit,
      STime: order.due,
      bfPchsUP: 0,
      bshowcust: 1,
    }
  }

  return [
    get('/Query/GetInStoreforOutStore', ['strStore'], ({ strStore }) => {
      const lying = stockOf(business).filter(({ warehouse }) => warehouse.id === strStore)
      return ok({
        Storelist: lying.filter(({ madeFor }) => !madeFor).map(row),
        CuststoreList: lying.flatMap((stock): MadeStockRow[] => {
          const { madeFor } = stock
          if (!madeFor) return []
          const { order, line } = madeFor
          const of = { So: order.id, fID: line.id, CustName: order.customer.name, ffgCust: line.madeTo, fdz: 1 }
          return [{ ...row(stock), ...of }]
        }),
      } satisfies Record<string, (StockRow | ChosenStock)[] | MadeStockRow[]>)
    }),
    post('/storeLock/GetstoreLockList', ['strQuery', 'strstoreCode', 'strbrand', 'pageSize', 'pageIndex'], (asked) => {
      const rows = all(reservations).filter(
        ({ stock, heldFor }) =>
          `${stock.product.name}${heldFor.order.id}`.includes(asked.strQuery) &&
          (!asked.strstoreCode || stock.warehouse.id === asked.strstoreCode) &&
          (!asked.strbrand || stock.product.brand.id === asked.strbrand),
      )
      const from = (Number(asked.pageIndex) - 1) * Number(asked.pageSize)
      return ok({ list: rows.slice(from, from + Number(asked.pageSize)).map(told), total: rows.length })
    }),
    post('/storeLock/SQLDelStoreLock', ['strstorelockItem'], ({ strstorelockItem }) => {
      const { SO, fid, ffgcode } = JSON.parse(strstorelockItem)
      const held = all(reservations)
      const index = held.findIndex(
        ({ stock, heldFor: { order, line } }) =>
          order.id === SO && String(line.id) === fid && stock.product.id === ffgcode,
      )
      if (index < 0) return refused('该库存没有留货！')
      held.splice(index, 1)
      return ok(null, '解锁成功！')
    }),
    post(
      '/storeLock/GetstoreLockItemforlock',
      ['strffgcode', 'strfclrcode', 'strstoreCode', 'strSPositionCode', 'strfBatchNo'],
      (sent) => {
        const stock = at({
          product: sent.strffgcode,
          colour: sent.strfclrcode,
          store: sent.strstoreCode,
          place: sent.strSPositionCode,
          batch: sent.strfBatchNo,
        })
        const held = heldOf(stock)
        const leaving = claimsOn(business, stockOf(business, stock.product)).filter(
          (claim) => claim.move && isSameStock(claim.stock, stock),
        )
        const list: HeldStock[] = [
          {
            Storename: stock.warehouse.name,
            Storecode: stock.warehouse.id,
            ffgName: stock.product.name,
            ffgcode: stock.product.id,
            fClrName: stock.colour.name,
            fClrCode: stock.colour.id,
            funit: stock.product.unit,
            SPositionCode: stock.place?.id ?? '',
            fBatchNo: stock.batch,
            fqty: stock.quantity,
            flockqty: held,
            fBillLockQty: piecesOf({ lines: leaving }),
            fcanlockqty: stock.quantity - held,
            fdescNote: '',
            bshowdescNote: 0,
          },
        ]
        const arrived = all(goodsIn).flatMap(({ locked, lines }) => (locked ? lines : []))
        const Item = promisedLines(business)
          .filter(({ line }) => line.product === stock.product && line.colour === stock.colour)
          .map(({ order, line, quantity }): Holder => {
            const own = all(reservations).find((one) => one.heldFor.line === line && isSameStock(one.stock, stock))
            return {
              so: order.id,
              SCSO: order.paperNumber,
              Fid: line.id,
              CustName: order.customer.name,
              ComName: order.store.name,
              fComQty: stock.quantity,
              fComLockQty: held,
              fEditQty: own?.quantity ?? 0,
              fRestQty: quantity,
              fPchStatus: order.purchase,
              fComUseQty: stock.quantity - held,
              fLockQty: own?.quantity ?? 0,
              STime: order.due,
              fPchsQty: order.purchase === '已采购' ? line.quantity : 0,
              fQty: line.quantity,
              fStoInQty: piecesOf({ lines: arrived.filter(({ madeFor }) => madeFor?.line === line) }),
              fSendQty: line.quantity - quantity,
            }
          })
        return ok({ list, Item })
      },
    ),
    post('/storeLock/SQLEditStoreLock', ['strstorelockMst', 'strstorelockItem'], (sent) => {
      const place = JSON.parse(sent.strstorelockMst)
      const stock = at({
        product: place.ffgcode,
        colour: place.fclrcode,
        store: place.storeCode,
        place: place.SPositionCode,
        batch: place.fBatchNo,
      })
      const lines: { SO: string; fid: string; fLockQty: string }[] = JSON.parse(sent.strstorelockItem)
      if (lines.reduce((sum, { fLockQty }) => sum + Number(fLockQty), 0) > stock.quantity)
        return refused('留货数不能大于库存数！')
      const others = all(reservations).filter((one) => !isSameStock(one.stock, stock))
      const held = lines.flatMap(({ SO, fid, fLockQty }): Reservation[] => {
        const order = find(orders, SO)
        const line = order?.lines.find(({ id }) => String(id) === fid)
        if (!order || !line) throw new Misuse(`there is no line "${fid}" of "${SO}"`)
        return Number(fLockQty) ? [{ stock, heldFor: { order, line }, quantity: Number(fLockQty) }] : []
      })
      all(reservations).splice(0, all(reservations).length, ...held, ...others)
      return ok(null, '留货成功！')
    }),
  ]
}
