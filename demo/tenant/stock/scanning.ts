/*
 * Texts of scanned labels become bookings here. `readScans` turns a text into packages, which then
 * go one of two ways: counts and delivery checks keep them in a session under the document's
 * number, while goods in, transfers, deliveries and position moves add them up with
 * `piecesScanned` and book the resulting lines. The groups of endpoints share `business` and the
 * helpers through the enclosing function. A count has to be started before its scans are taken,
 * and where goods leave a warehouse or a position, `missing` is asked before anything is booked.
 */
import type { PackageLabel } from '../../../src/kit/scan/label.ts'
import type { OpenOrder } from '../../../src/modules/scanning/delivery.ts'
import type { OpenGoodsIn } from '../../../src/modules/scanning/goodsIn.ts'
import { goodsInMaster } from '../../../src/modules/scanning/goodsInMaster.ts'
import type { OpenLine } from '../../../src/modules/scanning/pickUpByHand.ts'
import type { CheckRecord, CountRecord } from '../../../src/modules/scanning/records.ts'
import type { CountSheet } from '../../../src/modules/scanning/stocktake.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { type Delivery, delivered, deliveries, toDeliver } from '../../business/deliveries.ts'
import { type GoodsIn, goodsIn } from '../../business/goods-in.ts'
import { labelsOf, labelsOn } from '../../business/labels.ts'
import { type Order, type OrderLine, orders } from '../../business/orders.ts'
import { positionMoves } from '../../business/position-moves.ts'
import { products } from '../../business/products.ts'
import { piecesScanned, readScans, type ScannedPackage, sessionOf } from '../../business/scanned.ts'
import type { Staff } from '../../business/staff.ts'
import { stockOf } from '../../business/stock.ts'
import { type StockCount, stockCounts } from '../../business/stock-counts.ts'
import type { StockLine } from '../../business/stock-papers.ts'
import { type Transfer, transfers } from '../../business/transfers.ts'
import { type Place, type Warehouse, warehouses } from '../../business/warehouses.ts'
import { type Endpoint, get, Misuse, ok, post, type Reply, refused } from '../../http/endpoints.ts'
import { begun } from './begun.ts'
import { factoryGoodsIn } from './goods-in.ts'

/** Everything that is booked by scanning the labels on packages. */
export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  const now = () => timeText(business.now())

  /** The first of some goods that a warehouse lacks, in words. */
  function missing(lines: StockLine[], warehouse: Warehouse | undefined, place?: Place) {
    // Callers hand over whatever `find` gave them, so an unknown warehouse ends here. Their later
    // casts to `Warehouse` rely on this answer.
    if (!warehouse) return '请先选择仓库！'
    // The search stops at the first line that is short, so the message names one product even if
    // several are lacking.
    const short = lines.find(({ product, colour, madeFor, quantity }) => {
      // Warehouse, colour, order line and place are compared as objects, not by id, so they must
      // come from the same records. Goods made for an order match only that order's line, and
      // goods made for nobody match only lines without one. Without a place the whole warehouse
      // counts.
      const lying = stockOf(business, product).filter(
        (stock) =>
          stock.warehouse === warehouse &&
          stock.colour === colour &&
          stock.madeFor?.line === madeFor?.line &&
          (!place || stock.place === place),
      )
      // Goods may lie in several entries, so these are added up first. Entries of 2 and 3 cover a
      // quantity of 5 but not of 6, and no entry at all gives 0.
      return lying.reduce((sum, stock) => sum + stock.quantity, 0) < quantity
    })
    // If nothing is short this is undefined, which is why callers simply test whether there is a
    // reason.
    return short && `产品[${short.product.name}]不在${place ? `仓位[${place.name}]` : `仓库[${warehouse.name}]`}！`
  }
  // Each warehouse gives its matching place or nothing, and the first match is taken. An unknown
  // code gives undefined, which `move` relies on for its refusals.
  const placeCalled = (code: string) =>
    all(warehouses).flatMap(({ places }) => places.find(({ id }) => id === code) ?? [])[0]

  // The functions called here are declared after this return. That works because function
  // declarations are hoisted, whereas a `const` arrow function placed down there would not be
  // ready yet.
  return [
    post('/stocheck/fUploadCache', ['strfssobarCodelist', 'strtype', 'billno'], ({ strfssobarCodelist, strtype }) => {
      const types = ['frmcheckstore', 'frmsendin', 'frmstkMove', 'frmsendout', 'frmsendoutcheck', 'Displacement']
      // The comparison is exact, capitals included. A type outside the list is a mistake in the
      // calling program rather than something a user can put right, so it throws instead of
      // refusing.
      if (![...types, 'SPositionCodebyBarcode'].includes(strtype)) throw new Misuse(`strtype is "${strtype}"`)
      // The packages that are read aren't kept by this endpoint. The later submit sends its own
      // list of labels.
      readScans(business, strfssobarCodelist)
      return ok(null, '上传成功')
    }),
    ...counting(),
    ...checking(),
    ...arriving(),
    ...leaving(),
    ...moving(),
    ...printing(),
  ]

  // The new scans go in front as a block and keep their own order: a and b added to a session
  // holding c give a, b, c. Each package is copied before the person, time and position are put on
  // it.
  function remember(id: string, scanned: ScannedPackage[], by: Staff, position: string) {
    sessionOf(business, id).packages.unshift(...scanned.map((one) => ({ ...one, by, time: now(), position })))
  }
  // Serves both count sheets and delivery notes, as both keep their packages in a session under
  // their number.
  function forget(id: string, text: string): Reply {
    const { packages } = sessionOf(business, id)
    const record = JSON.parse(text)
    // All three label fields must be equal in value and type. Only the first match is taken out,
    // so of two equal scans one stays.
    const at = packages.findIndex(({ label }) => label.A === record.A && label.D === record.D && label.F === record.F)
    if (at < 0) return refused('该条扫码记录不存在！')
    const gone = packages.splice(at, 1)
    const sheet = find(stockCounts, id)
    // A delivery note isn't found among the counts, so only its session changes. For a sheet the
    // package must already be out of the session at this point, because `recount` adds up what is
    // left there.
    if (sheet) recount(sheet, gone)
    return ok(null, '删除成功')
  }

  /** What a sheet says of goods after some packages were scanned or forgotten; what isn't in the books is added. */
  function recount({ id, lines, warehouse }: StockCount, some: ScannedPackage[]) {
    // Goods belong to the same line only if the batch agrees too. A label without `C` counts as
    // the empty batch, and a number is compared as text, so 7 matches '7'.
    const lineOf = ({ product, colour, madeFor, label }: ScannedPackage) =>
      lines.find(
        (line) =>
          line.product === product &&
          line.colour === colour &&
          line.madeFor?.line === madeFor?.line &&
          line.batch === String(label.C ?? ''),
      )
    const { packages } = sessionOf(business, id)
    // Only the first total is taken, so this suits packages that all belong to one line. No
    // packages give 0.
    const pieces = (scanned: ScannedPackage[]) => piecesScanned(scanned)[0]?.quantity ?? 0
    for (const { product, colour, madeFor, label } of some.filter((one) => !lineOf(one)))
      lines.push({
        ...{ id: lines.length + 1, warehouse, product, colour, madeFor, batch: String(label.C ?? ''), quantity: 0 },
        ...{ counted: 0, defective: 0, scanned: 0, remark: '' },
      })
    // The set makes sure that a line is worked out once even if several packages point to it. The
    // figures come from all its packages in the session, not just from `some`, so the same code
    // serves for adding and for removing.
    for (const line of new Set(some.flatMap((one) => lineOf(one) ?? []))) {
      const own = packages.filter((one) => lineOf(one) === line)
      line.scanned = pieces(own)
      // A higher figure that is already there is kept: 5 counted and 3 scanned stay 5, while 7
      // scanned make it 7.
      line.counted = Math.max(line.counted, line.scanned)
      // Only packages whose `L` is a number other than zero count as defective. A missing or empty
      // `L` gives NaN or 0 and is left out.
      line.defective = Math.max(line.defective, pieces(own.filter(({ label: { L } }) => Number(L))))
    }
  }

  /** Sheets on which a warehouse's goods are counted. */
  function counting(): Endpoint[] {
    return [
      get('/StoCheck/GetCheckMstbyStore', ['store', 'strtype'], ({ store, strtype }) => {
        if (strtype !== 'unlock') throw new Misuse(`strtype is "${strtype}"`)
        // Locked sheets are left out, and having none left is answered with a refusal instead of
        // an empty list.
        const open = all(stockCounts).filter(({ warehouse, locked }) => warehouse.id === store && !locked)
        if (!open.length) return refused('该仓库没有未锁定的盘点单')
        return ok({ list: open.map(({ id, madeToOrder }): CountSheet => ({ fsso: id, fType: madeToOrder ? 1 : 0 })) })
      }),
      post('/StoCheck/startCheckStoCheck', ['strfsso'], ({ strfsso }) => {
        const sheet = find(stockCounts, strfsso)
        if (!sheet) return refused(`盘点单[${strfsso}]不存在！`)
        if (sheet.scanning) return refused('已经是盘点状态')
        // The flag is set on the sheet itself. Submitting scans and ending the count both look at
        // it, so neither works before this step.
        sheet.scanning = true
        return ok(null, '开始盘点')
      }),
      post('/StoCheck/fEndCheckStoCheck', ['strfsso'], ({ strfsso }) => {
        const sheet = find(stockCounts, strfsso)
        // One test covers both a sheet that doesn't exist and one that was never started or has
        // already ended.
        if (!sheet?.scanning) return refused('盘点单不是盘点状态！')
        sheet.scanning = false
        return ok(null, '完成盘点')
      }),
      post(
        '/stocheck/submitBarcodeList',
        ['strBarCodeList', 'strCheckNo', 'strSPositionCode', 'strStore', 'strType'],
        ({ strBarCodeList, strCheckNo, strSPositionCode }, me) => {
          const sheet = find(stockCounts, strCheckNo)
          const scanned = readScans(business, strBarCodeList)
          if (!scanned.length) return refused('没有扫码记录！')
          if (!sheet?.scanning) return refused('盘点单不是盘点状态！')
          // The order matters: `recount` reads the session, so the new packages must be in it
          // first or they would be missing from the totals.
          remember(strCheckNo, scanned, me, strSPositionCode)
          recount(sheet, scanned)
          return ok(null, '实盘记录提交成功')
        },
      ),
      post('/StoCheck/GetCheckBarCodeList', ['strfsso', 'strType'], ({ strfsso }) =>
        ok({
          list: sessionOf(business, strfsso).packages.map(
            ({ label, product, colour, madeFor, by, time, position }): CountRecord => ({
              ...label,
              ffgName: product.name,
              fPic: product.picture,
              fbrandCode: product.brand.name,
              fClrName: colour.name,
              ffgdesc: product.measures,
              SPositionName: position,
              fScanUser: by.name,
              fScanDate: time,
              ffgCust: madeFor?.line.madeTo ?? '',
            }),
          ),
        }),
      ),
      post('/StoCheck/delStoCheckBarCode', ['strfsso', 'strBarCodeList'], ({ strfsso, strBarCodeList }) =>
        forget(strfsso, strBarCodeList),
      ),
    ]
  }

  /** Delivery notes whose goods are checked before they leave. */
  function checking(): Endpoint[] {
    return [
      post('/StoOut/startCheckStoOut', ['strStkOutNo', 'strType'], ({ strStkOutNo, strType }) => {
        if (!find(deliveries, strStkOutNo)) return refused(`客户送货单[${strStkOutNo}]不存在！`)
        const session = sessionOf(business, strStkOutNo)
        // '0' starts a check and '1' ends it. A check that is open can't be started again, and one
        // without any package can't be ended.
        if (strType === '0' && session.open) return refused('已经是扫码检货状态')
        if (strType === '1' && !session.packages.length) return refused('还没有检货记录，不能完成检货！')
        session.open = strType === '0'
        return ok(null, session.open ? '开始检货' : '检货完成')
      }),
      post(
        '/StoOut/submitBarcodeList',
        ['strBarCodeList', 'strOutNo', 'strSPositionCode', 'strStore'],
        ({ strBarCodeList, strOutNo, strSPositionCode }, me) => {
          const note = find(deliveries, strOutNo)
          const scanned = readScans(business, strBarCodeList)
          if (!scanned.length) return refused('没有扫码记录！')
          // Only the product is compared, not the colour or the quantity. If the note doesn't
          // exist, every product counts as a stranger, so the refusal below covers that case too.
          const stranger = scanned.find(({ product }) => !note?.lines.some((line) => line.product === product))
          if (stranger) return refused(`产品[${stranger.product.name}]不在送货单[${strOutNo}]中！`)
          remember(strOutNo, scanned, me, strSPositionCode)
          return ok(null, '扫码检货提交成功')
        },
      ),
      post('/StoOut/GetStoOutBarCodeList', ['strStkOutNo'], ({ strStkOutNo }) =>
        ok({
          list: sessionOf(business, strStkOutNo).packages.map(
            ({ label, product, colour, madeFor }): CheckRecord => ({
              ...label,
              ffgcode: product.id,
              ffgName: product.name,
              fPic: product.picture,
              fbrandCode: product.brand.name,
              fClrName: colour.name,
              ffgdesc: product.measures,
              ffgcust: madeFor?.line.madeTo ?? '',
            }),
          ),
        }),
      ),
      post('/StoOut/delStoOutBarCode', ['strStkOutNo', 'strBarCodeList'], ({ strStkOutNo, strBarCodeList }) =>
        forget(strStkOutNo, strBarCodeList),
      ),
    ]
  }

  /** Goods from factories, and those that go from one warehouse to another. */
  function arriving(): Endpoint[] {
    return [
      get('/StoIn/GetCheckstoinMstbyscan', ['store', 'strtype'], ({ store }) =>
        ok({
          list: all(goodsIn)
            .filter(({ warehouse, locked }) => warehouse.id === store && !locked)
            .map(
              (paper): OpenGoodsIn => ({
                stkInNo: paper.id,
                InvoiceNo: paper.invoice,
                SCSendNo: paper.partnerNumber,
                ComName: paper.brand.name,
                ComCode: paper.brand.id,
                stime: paper.time,
              }),
            ),
        }),
      ),
      post('/StoIn/SQLAddStoInbyBarcode', ['strStkInmst', 'strStkInItem'], ({ strStkInmst, strStkInItem }, me) => {
        const master = JSON.parse(strStkInmst)
        // The expected keys are taken from `goodsInMaster` itself, so the two can't drift apart.
        // Joining them compares the order as well as the names: 'a,b' is not 'b,a', and a field
        // that is added, dropped or moved throws.
        const keys = Object.keys(goodsInMaster({} as never)).join()
        if (Object.keys(master).join() !== keys) throw new Misuse(`strStkInmst is ${strStkInmst}`)
        const scanned = readScans(business, strStkInItem)
        if (!scanned.length) return refused('没有扫码记录！')
        // A number that isn't found isn't an error: it leads on to a new document at the end.
        const known = find(goodsIn, master.stkInNo)
        if (known?.locked) return refused('工厂入库单已锁定！')
        // What bears the document's own labels stands on it already.
        const lines = piecesScanned(scanned.filter(({ label }) => !known || label.G !== known.id))
        if (known) {
          // New lines are numbered on from those already there: with 3 lines on the document, two
          // more get 4 and 5. The ids are worked out before `push` changes the length. If all
          // labels were the document's own, nothing is added and the reply says that the goods
          // were checked.
          known.lines.push(...lines.map((line, at) => ({ ...line, id: known.lines.length + at + 1 })))
          return ok(null, `入库单[${known.id}]${lines.length ? `已添加 ${lines.length} 种产品` : '的产品已核对'}`)
        }
        const fresh = factoryGoodsIn.saves?.fresh(business, me) as GoodsIn
        // The master fields are filled in with no lines, because the lines come from the scans and
        // replace those of `fresh` when the document is stored.
        factoryGoodsIn.saves?.takes?.(fresh, { master, lines: {} }, business)
        all(goodsIn).unshift({ ...fresh, lines })
        return ok(null, `入库单[${fresh.id}]添加成功`)
      }),
      post(
        '/StoMove/SQLAddStkMovebyBarcode',
        ['strStkMoveMst', 'strStkMoveItem', 'strStkMovebarCodeItem'],
        ({ strStkMoveMst, strStkMoveItem, strStkMovebarCodeItem }, me) => {
          const master = JSON.parse(strStkMoveMst)
          const [from, to] = [find(warehouses, master.storeCode), find(warehouses, master.storeCode2)]
          const lines = piecesScanned(readScans(business, strStkMovebarCodeItem))
          const sent: unknown[] = JSON.parse(strStkMoveItem)
          // What is booked comes from the barcodes. The list of items sent along only has to be
          // non-empty.
          if (!lines.length || !sent.length) return refused('没有扫码记录！')
          if (!to || to === from) return refused('调入仓库不能为空，也不能与调出仓库相同！')
          // This also refuses an unknown warehouse of origin, so the cast of `from` below holds.
          const why = missing(lines, from)
          if (why) return refused(why)
          // `received` starts as false, which the month closing reads as goods still on their way,
          // even when the transfer is locked.
          const fresh: Transfer = {
            ...{ ...begun(business, me, transfers, 'DB'), reason: '库存调拨', warehouse: from as Warehouse, to, lines },
            ...{ invoice: master.InvoiceNo, partnerNumber: master.SCSendNo, remark: master.Remark, received: false },
          }
          all(transfers).unshift(fresh)
          return ok(null, `调拨单[${fresh.id}]添加成功`)
        },
      ),
    ]
  }

  /** A delivery whose goods have left, as its scans or lines say. */
  function send(
    order: Order,
    lines: StockLine[],
    warehouse: Warehouse,
    me: Staff,
    state: Delivery['state'],
    { checked = false, remark = '' },
  ) {
    const paper = begun(business, me, deliveries, 'CK')
    // Later spreads win over what `begun` gave. The note is born reviewed and locked because the
    // goods have already left. The brand is that of the order's first line, so the order must have
    // one.
    const fresh: Delivery = {
      ...{ ...paper, order, customer: order.customer, address: order.address, warehouse, lines, state },
      ...{ brand: (order.lines[0] as OrderLine).product.brand, agreed: paper.time, request: '', remark, checked },
      ...{ driver: '', car: '', installs: '', installed: '', reviewed: true, locked: true },
    }
    all(deliveries).unshift(fresh)
    return ok(null, `送货单[${fresh.id}]已出库`)
  }

  /** Goods that go to customers. */
  function leaving(): Endpoint[] {
    // An order is offered only while it is locked, not finished and has something left to deliver.
    const open = (order: Order) => order.locked && !order.finished && toDeliver(business, order).length > 0
    return [
      get('/StoOut/fGetSOforCustSend', ['strComName', 'strCust'], ({ strComName }) =>
        ok({
          torderUsed: all(orders)
            .filter((order) => order.store.id === strComName && open(order))
            .map(
              ({ id, paperNumber, customer, due, address }): OpenOrder => ({
                so: id,
                SCSO: paperNumber,
                CustName: customer.name,
                CustMob: customer.mobile,
                CustCode: customer.id,
                Stime: due,
                CustAddress: address,
              }),
            ),
        }),
      ),
      post(
        '/StoOut/StoOutNowBarcode',
        ['strBarCodeList', 'strSo', 'strStore', 'strType'],
        ({ strBarCodeList, strSo, strStore, strType }, me) => {
          if (!['store', 'branch'].includes(strType)) throw new Misuse(`strType is "${strType}"`)
          const order = find(orders, strSo)
          const warehouse = find(warehouses, strStore)
          if (!order) return refused('请选择客户订单！')
          const pieces = piecesScanned(readScans(business, strBarCodeList))
          if (!pieces.length) return refused('没有扫码记录！')
          const lines: StockLine[] = []
          for (const piece of pieces) {
            // A single order line must cover the whole total of a product and colour: 3 pieces are
            // refused if the order has two lines with 2 left on each.
            const wanted = toDeliver(business, order).find(
              ({ line, quantity }) =>
                line.product === piece.product && line.colour === piece.colour && quantity >= piece.quantity,
            )
            if (!wanted) return refused(`产品[${piece.product.name}]不在订单[${strSo}]的未送产品中！`)
            lines.push(delivered(order, wanted.line, piece.quantity))
          }
          // The stock is tested with the lines `delivered` made, not with the raw pieces. A
          // missing warehouse is refused here as well, which the cast below depends on.
          const why = missing(lines, warehouse)
          return why
            ? refused(why)
            : send(order, lines, warehouse as Warehouse, me, strType === 'store' ? '配送中' : '已配送', {
                checked: true,
              })
        },
      ),
      post('/Order/getsendffg', ['strso'], ({ strso }) => {
        const order = find(orders, strso)
        if (!order) return refused(`客户订单[${strso}]不存在！`)
        // `FQty` is the quantity on the order line and `fSendQty` what `toDeliver` gives for it: 5
        // ordered with 2 left are told as 5 and 2.
        return ok({
          torderUsed: toDeliver(business, order).map(
            ({ line, quantity }): OpenLine => ({
              fid: line.id,
              Ffgcode: line.product.id,
              FfgName: line.product.name,
              FClrCode: line.colour.id,
              FClrName: line.colour.name,
              FfgDesc: line.product.measures,
              fbrandCode: line.product.brand.name,
              FfgCust: line.madeTo,
              FStdUp: line.listPrice,
              FOrderUp: line.price,
              famount: line.amount,
              FQty: line.quantity,
              fUnit: line.product.unit,
              fCustQty: 0,
              FgDiscount: line.discount,
              FRemark: line.remark,
              fSendQty: quantity,
              fLockQty: 0,
              fInQty: 0,
              fPchsQty: 0,
              ffgStatus: 0,
              FDZ: line.madeTo ? 1 : 0,
              FZP: line.gift ? 1 : 0,
              FTJ: line.special ? 1 : 0,
            }),
          ),
        })
      }),
      post(
        '/StoOut/StoOutItemNow',
        ['strSo', 'strStkoutItem', 'strStore', 'strremark'],
        ({ strSo, strStkoutItem, strStore, strremark }, me) => {
          const order = find(orders, strSo)
          const warehouse = find(warehouses, strStore)
          if (!order || !warehouse) return refused('请选择仓库！')
          const sent: Record<string, string>[] = JSON.parse(strStkoutItem)
          const left = toDeliver(business, order)
          // Ids are compared as text because they are sent as text. A line that isn't open on the
          // order throws, even with a quantity of zero. A quantity of '0' or one that isn't a
          // number drops the line, so a request with nothing but such lines ends in the refusal
          // below.
          const lines = sent.flatMap(({ fid, fSendQty, fStoreCode, fBatchNo = '' }) => {
            const wanted = left.find(({ line }) => String(line.id) === fid)
            if (!wanted) throw new Misuse(`there is no line ${fid}`)
            const from = find(warehouses, fStoreCode)
            return Number(fSendQty)
              ? [{ ...delivered(order, wanted.line, Number(fSendQty)), warehouse: from, batch: fBatchNo }]
              : []
          })
          if (!lines.length) return refused('没有要现提的产品！')
          // Each line can leave from its own warehouse, so each is tested separately. One without
          // a warehouse of its own falls back to that of the request.
          for (const line of lines) {
            const why = missing([line], line.warehouse ?? warehouse)
            if (why) return refused(why)
          }
          return send(order, lines, warehouse, me, '已配送', { remark: strremark })
        },
      ),
    ]
  }

  /** Goods that are put elsewhere in their warehouse. */
  function moving(): Endpoint[] {
    // An argument that is left out means that this side plays no part, as when goods are only put
    // down or only taken away. An empty or unknown code is different: it was asked for but not
    // found, and is refused.
    function move(text: string, from?: string, to?: string): Reply {
      const [out, into] = [placeCalled(from ?? ''), placeCalled(to ?? '')]
      if (from !== undefined && !out) return refused('调出仓位不能为空！')
      if (to !== undefined && !into) return refused('调入仓位不能为空！')
      // Callers give at least one side, so after the two refusals one place is certain. The place
      // being left comes first and decides the warehouse.
      const place = (out ?? into) as Place
      const warehouse = all(warehouses).find(({ places }) => places.includes(place)) as Warehouse
      const lines = piecesScanned(readScans(business, text))
      if (!lines.length) return refused('没有扫码记录！')
      // Without a place to leave, `out` is undefined and the goods only have to be somewhere in
      // the warehouse.
      const why = missing(lines, warehouse, out)
      if (why) return refused(why)
      const moves = lines.map(({ product, colour, madeFor, quantity }) => ({
        ...{ warehouse, product, colour, madeFor, quantity, from: out, to: into },
      }))
      all(positionMoves).push(...moves)
      return ok(null, '提交成功')
    }
    // These paths do the same and differ only in the name under which the labels are sent. That
    // name is used both to declare the parameter and to read it.
    const into = (
      path: string,
      labels: 'strStkInItem' | 'strStkMoveInItem' | 'strStkReturnItem' | 'strStoInLendItem',
    ) => post(path, ['strSPosition', labels], (sent) => move(sent[labels], undefined, sent.strSPosition))
    return [
      post(
        '/StoMove/SQLStoMoveSPositionbyBarcode',
        ['strSPositionout', 'strSPositionIn', 'strStkMoveItem'],
        ({ strSPositionout, strSPositionIn, strStkMoveItem }) => move(strStkMoveItem, strSPositionout, strSPositionIn),
      ),
      post(
        '/StoMove/SQLStoMoveInSPositionbyBarcode',
        ['strSPositionIn', 'strStkMoveItem'],
        ({ strSPositionIn, strStkMoveItem }) => move(strStkMoveItem, undefined, strSPositionIn),
      ),
      post(
        '/StoMove/SQLStoMoveOutSPositionbyBarcode',
        ['strSPositionOut', 'strStkMoveItem'],
        ({ strSPositionOut, strStkMoveItem }) => move(strStkMoveItem, strSPositionOut),
      ),
      into('/StoIn/SQLAddStoInSPositionCodebyBarcode', 'strStkInItem'),
      into('/Stomove/SQLAddStoMoveInSPositionCodebyBarcode', 'strStkMoveInItem'),
      into('/Storeturn/SQLAddStoReturnSPositionCodebyBarcode', 'strStkReturnItem'),
      into('/StoLend/SQLAddStoInLendSPositionCodebyBarcode', 'strStoInLendItem'),
    ]
  }

  /** Labels for packages that have none, or have lost it. */
  function printing(): Endpoint[] {
    return [
      post(
        '/StoIn/GetBarCodeString',
        ['strStkInNo', 'strSO', 'strCSO', 'strfID', 'strffgcode', 'strfClrCode', 'strSPositionCode', 'strfBatchNo'],
        ({ strStkInNo, strfID, strffgcode }) => {
          const paper = find(goodsIn, strStkInNo)
          // The line number and the product must both agree, so a number that belongs to other
          // goods on the document gets no labels.
          const line = paper?.lines.find(({ id, product }) => String(id) === strfID && product.id === strffgcode)
          return paper && line ? ok({ list: labelsOf(paper, line) }) : refused('没有找到产品的包件！')
        },
      ),
      post('/Query/GetBarCodeString', ['strStoreCode', 'strffgcode'], ({ strStoreCode, strffgcode }) => {
        const lying = stockOf(business, find(products, strffgcode)).filter(
          ({ warehouse }) => warehouse.id === strStoreCode,
        )
        // At most as many labels are given as packages lie there: 3 pieces of a product in 2
        // packages allow 6. Goods made for no order are told with null as their customer.
        const list = lying.flatMap((stock) =>
          labelsOn(business, stock)
            .slice(0, stock.quantity * stock.product.packages)
            .map((label): PackageLabel & Record<string, unknown> => ({
              ...label,
              ffgName: stock.product.name,
              fClrName: stock.colour.name,
              ffgCust: stock.madeFor?.line.madeTo ?? null,
            })),
        )
        return list.length ? ok({ list }) : refused('该仓库没有此产品的包件！')
      }),
      get('/query/GetStoreListbyffgCode', ['ffgcode'], ({ ffgcode }) => {
        // The same product can lie in several entries of one warehouse, and the set names that
        // warehouse once. If none holds it, the reply is an empty list, not a refusal.
        const holding = new Set(stockOf(business, find(products, ffgcode)).map(({ warehouse }) => warehouse))
        return ok([...holding].map(({ id, name }) => ({ ComCode: id, ComName: name })))
      }),
    ]
  }
}
