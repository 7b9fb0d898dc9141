/*
 * Describes the delivery note to a customer and serves the requests that prepare and dispatch one.
 * `delivery` declares how notes are listed, locked, approved and saved; a new one goes from
 * `fresh` through `takes` to `refuses`, which compares it with what the order has left and with
 * the stock. The endpoints offer orders and lines still to be delivered, and Setdispatch gives an
 * existing note its state, driver and installer. The lines of a note carry the ids of the order's
 * lines.
 */
import type {
  DeliverableLine,
  DeliverableOrder,
  DeliveryLine,
  DeliveryNote,
  Receipt,
  Delivery as Told,
} from '../../../src/modules/deliveries/records.ts'
import type { Business } from '../../business/business.ts'
import { stillOn } from '../../business/calendar.ts'
import type { Customer } from '../../business/customers.ts'
import { type Delivery, delivered, deliveries, type SendState, toDeliver } from '../../business/deliveries.ts'
import { deliveryReceipts } from '../../business/delivery-receipts.ts'
import { total } from '../../business/money.ts'
import { orders, soldFor } from '../../business/orders.ts'
import { returnVisits } from '../../business/return-visits.ts'
import { sessionOf } from '../../business/scanned.ts'
import { type Staff, staff } from '../../business/staff.ts'
import { whyShort } from '../../business/stock.ts'
import { costOf, piecesOf, type StockLine } from '../../business/stock-papers.ts'
import { warehouseOf, warehouses } from '../../business/warehouses.ts'
import { type DocumentKind, stockTabs } from '../../documents/kind.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { begun } from './begun.ts'
import { receiptOf } from './receipt-told.ts'
import { costsOf, lineOf, masterOf } from './told.ts'

/**
 * Pairs each state with the letter the list rows carry. The keys also serve to check the state a
 * dispatch sets, so a new state has to be entered here before it can be dispatched.
 */
const letters: Record<SendState, string> = {
  未派单: '',
  待配送: 'R',
  配送中: 'S',
  已配送: 'E',
  安装中: 'I',
  已安装: 'J',
}
/**
 * Goes by the Chinese names, not the letters: 待配送 passes, R doesn't.
 */
const isState = (text: string): text is SendState => text in letters

/**
 * Makes the test for a tab of the list; several states may share a tab, as 已配送 and 已安装 do under
 * `over`.
 */
const isIn =
  (...states: SendState[]) =>
  (delivery: Delivery) =>
    states.includes(delivery.state)

/** What is said of a delivery in every list and by itself. */
export const headOf = (one: Delivery) => ({
  stkOutNo: one.id,
  SO: one.order?.id ?? null,
  SCSo: one.order?.paperNumber ?? null,
  custName: one.customer.name,
  CustMob: one.customer.mobile,
  CustSendAddress: one.address,
  SOStaffName: one.order?.seller.name ?? '',
  branchName: (one.order ?? one.customer).store.name,
  storeName: one.warehouse.name,
  CreateDate: one.written,
  stime: one.time,
  TSTime: one.agreed,
  staffName: one.installer?.name ?? '',
  SJName: one.driver,
  remark: one.remark,
  fBusApp: one.reviewed,
  ifapprove: one.locked,
  facc: one.approved,
})

/** What a driver has to know of the load. */
export const loadOf = ({ request, lines }: Delivery) => ({
  YDSendRequest: request || null,
  fSumVol: Math.round(lines.reduce((sum, { product, quantity }) => sum + product.volume * quantity, 0) * 100) / 100,
  fSumPcs: lines.reduce((sum, { product, quantity }) => sum + product.packages * quantity, 0),
})

type Receipts = { item2: Receipt[] }

/**
 * Tells the note in full: the head, the load, the sums and a row per line, with the receipts as
 * item2. A delivery may have no order; then the ordered and sent quantities are 0.
 */
function told(one: Delivery, { all, find }: Business, me: Staff): DeliveryNote & { item: DeliveryLine[] } & Receipts {
  const { order } = one
  const ordered = (id: number) => order?.lines.find((line) => line.id === id)
  // Adds up what the locked deliveries of the same order hold of one order line, this one included
  // once it is locked. Locked notes of 2 and 3 and an unlocked one of 4 make 5.
  const sent = (id: number) =>
    all(deliveries)
      .filter((other) => order && other.order === order && other.locked)
      .flatMap(({ lines }) => lines)
      .reduce((sum, line) => sum + (line.id === id ? line.quantity : 0), 0)
  // Scanned packages that match product and colour count first. If none match, a note marked as
  // checked counts as complete, so 3 pieces of 2 packages each make 6; otherwise the count is 0.
  const { packages } = sessionOf({ all, find }, one.id)
  /** How many packages were scanned. */
  const checked = ({ product, colour, quantity }: StockLine) =>
    packages.filter((scanned) => scanned.product === product && scanned.colour === colour).length ||
    (one.checked ? quantity * product.packages : 0)
  return {
    ...headOf(one),
    ...loadOf(one),
    storeCode: one.warehouse.id,
    fsendqtyAll: piecesOf(one),
    bshowStdup: 1,
    fsendAmount: total(one.lines.map((line) => soldFor(order, line))),
    bshowCostUp: masterOf(one, me).bshowCostUp,
    fCostAmountAll: costOf(one),
    fRevisit: all(returnVisits).filter(({ about }) => about === one.id).length,
    relatedorder: '',
    item: one.lines.map((line) => ({
      ...lineOf(line),
      ...costsOf(line, me),
      fPic: line.product.picture,
      fbrandCode: line.product.brand.name,
      SO: order?.id ?? '',
      storeName: (line.warehouse ?? one.warehouse).name,
      fScanQty: checked(line),
      fSendedQty: sent(line.id),
      fQty: ordered(line.id)?.quantity ?? 0,
      fErrQty: 0,
      fremark: line.remark,
    })),
    item2: all(deliveryReceipts)
      .filter(({ delivery }) => delivery === one)
      .map(receiptOf),
  }
}

/**
 * `shows` at this level tells a note in full, the one under `list` little more than its head.
 */
export const delivery: DocumentKind<Delivery> = {
  title: '客户送货单',
  key: 'id',
  rows: deliveries,
  shows: told,
  list: {
    path: '/StoOut/GetStoOutMstList',
    methods: ['GET', 'POST'],
    searches: ['id', ({ order }) => `${order?.id} ${order?.paperNumber}`],
    filters: {
      strtype: stockTabs('unFacc'),
      strSendState: {
        all: () => true,
        none: isIn('未派单'),
        ready: isIn('待配送'),
        send: isIn('配送中'),
        install: isIn('安装中'),
        over: isIn('已配送', '已安装'),
      },
    },
    counts: {
      SumunLock: { strtype: 'unLock' },
      SumunFacc: { strtype: 'unFacc' },
      sumUnsendJob: { strSendState: 'none' },
      sumsendJob: { strSendState: 'ready' },
      sumsending: { strSendState: 'send' },
    },
    // The fields after the spread win: in the list branchName is the brand's name and replaces the
    // store's name from `headOf`.
    shows: (one): Told => ({
      ...headOf(one),
      branchName: one.brand.name,
      jobNum: one.installer?.id ?? '',
      CarNo: one.car,
      SendState: letters[one.state],
    }),
  },
  detail: { path: '/StoOut/GetStoOutItemByStkNo', by: 'strStkOutNo' },
  toggles: [
    {
      flag: 'reviewed',
      name: '业务核准',
      by: 'strStoOutNo',
      does: '/StoOut/fBusAccStoReturn',
      undoes: '/StoOut/fUnBusAccStoReturn',
    },
    {
      flag: 'locked',
      name: '锁定',
      by: 'strStkOutNo',
      does: '/StoOut/ApproveLockStoOut',
      undoes: '/StoOut/UnApproveLockStoOut',
      // Asked again although the save asked too, since stock can change between saving and
      // locking.
      refuses: (one, business) => whyShort(business, one),
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strStkOutNo',
      sends: ['BfAcc'],
      does: '/StoOut/fAccLockStoOut',
      undoes: '/StoOut/funAccLockStoOut',
      after: 'locked',
    },
  ],
  saves: {
    // Leaves the customer open; the cast only satisfies the type, and `takes` must set a real one
    // before the note is shown.
    fresh: (business, me) => {
      const paper = begun(business, me, deliveries, 'CK')
      return {
        ...{ ...paper, customer: undefined as unknown as Customer, address: '', agreed: paper.time, request: '' },
        ...{ state: '未派单', checked: false, driver: '', car: '', installs: '', installed: '' },
      }
    },
    // Fills the note from what was sent. Customer and brand come from the order, the brand from
    // its first line. An unknown order or line throws; an unknown warehouse or installer is stored
    // as undefined, and `refuses` then turns down a note without a warehouse.
    takes(row, { master, lines }, { find }) {
      const order = find(orders, master.so)
      if (!order) throw new Misuse(`there is no order "${master.so}"`)
      Object.assign(row, {
        order,
        customer: order.customer,
        address: master.CustSendAddress,
        warehouse: find(warehouses, master.storeCode),
        brand: order.lines[0]?.product.brand,
        time: stillOn(master.STime, row.time),
        agreed: stillOn(master.TSTime, row.agreed),
        request: master.YDSendRequest,
        installer: find(staff, master.JobNum),
        driver: master.SJName,
        car: master.CarNo,
        remark: master.Remark,
        lines: (lines.strStoOutItem ?? []).map((sent) => {
          const line = order.lines.find(({ id }) => String(id) === sent.fid)
          if (!line) throw new Misuse(`there is no line ${sent.fid}`)
          // A line may leave from a warehouse of its own; where it has none, `told` shows the
          // note's.
          const warehouse = find(warehouses, sent.StoreCode)
          const note = delivered(order, line, Number(sent.fSendQty))
          return { ...note, warehouse, batch: sent.fBatchNo, remark: sent.fRemark }
        }),
      })
    },
    refuses(one, business) {
      if (!one.warehouse) return '仓库不能为空！'
      // Without an order the map is empty, as `new Map(undefined)` is allowed, so a line with a
      // positive quantity is refused.
      const left = new Map(one.order && toDeliver(business, one.order).map(({ line, quantity }) => [line.id, quantity]))
      for (const { id, product, quantity } of one.lines) {
        // Counts down per order line, since several lines may draw on one, from different
        // warehouses for instance: with 4 left, 3 leaves 1 and a further 2 gives -1, which is
        // refused.
        const rest = (left.get(id) ?? 0) - quantity
        if (rest < 0) return `产品[${product.name}]的送货数量超过了订单未送的数量！`
        left.set(id, rest)
      }
      return whyShort(business, one)
    },
    add: {
      path: '/StoOut/SQLAddStoOut',
      master: 'strStoOutMst',
      keys: [
        ...['StkOutNo', 'storeCode', 'ComCode', 'STime', 'JobNum', 'ReasCode', 'so', 'CustCode', 'CustMob', 'SendType'],
        ...['CustSendAddress', 'TSTime', 'YDSTime', 'YDSendRequest', 'CarNo', 'SJName', 'SJMobil', 'Remark', 'fYunFei'],
      ],
      lines: { strStoOutItem: 'lines' },
      sends: ['strso'],
    },
  },
}

/**
 * Compared as joined text in Setdispatch, so the order counts as well as the names.
 */
const dispatchKeys = ['strStatu', 'strJobNumSet', 'strSJNameSet', 'strCarNoSet', 'installTime', 'endTime']

export const endpoints = ({ all, find }: Business): Endpoint[] => [
  /** Orders of a store that have goods left to deliver. */
  post('/StoOut/GetOrderList', ['comCode'], ({ comCode }) =>
    ok({
      list: all(orders)
        .filter((order) => order.locked && !order.finished && ['全部', order.store.name].includes(comCode))
        .filter((order) => toDeliver({ all }, order).length)
        .map(
          (order): DeliverableOrder => ({
            SO: order.id,
            SCSO: order.paperNumber,
            CustName: order.customer.name,
            CustCode: order.customer.id,
            CustMob: order.customer.mobile,
            custaddress: order.address,
            Remark: order.remark,
            ComName: order.store.name,
            ComCode: order.store.id,
            Stime: order.due,
          }),
        ),
    }),
  ),
  post('/StoOut/fGetSOItemforAdd', ['strSO', 'strStoreCode', 'strStoreName'], ({ strSO, strStoreCode }) => {
    const order = find(orders, strSO)
    if (!order) return refused(`客户订单[${strSO}]不存在！`)
    // A code that isn't known falls back to the warehouse of the order's store.
    const warehouse = find(warehouses, strStoreCode) ?? warehouseOf({ all }, order.store)
    // `quantity` is what is left and is also proposed for sending. Of 10 ordered with 4 left, fQty
    // and fSendQty are 4 and fSendedQty is 10 - 4 = 6.
    return ok({
      list: toDeliver({ all }, order).map(
        ({ line: { product, colour, ...line }, quantity }): DeliverableLine & Record<string, unknown> => ({
          fid: line.id,
          ffgName: product.name,
          ffgcode: product.id,
          fbrandCode: product.brand.name,
          fClrCode: colour.id,
          fClrName: colour.name,
          ffgDesc: product.measures,
          fQty: quantity,
          fSendQty: quantity,
          StoreCode: warehouse.id,
          StoreName: warehouse.name,
          fBatchNo: '',
          frmTypeName: product.material,
          ffgCust: line.madeTo,
          fDZ: line.madeTo ? 1 : 0,
          fUnit: product.unit,
          fStdUp: line.listPrice,
          fOrderUp: line.price,
          fgDiscount: line.discount,
          fSendedQty: line.quantity - quantity,
          flineNo: line.id,
        }),
      ),
    })
  }),
  get('/StoOut/Setdispatch', ['strStoOutNo', 'strdispatchItem'], ({ strStoOutNo, strdispatchItem }) => {
    const dispatch: Record<string, string> = JSON.parse(strdispatchItem)
    if (Object.keys(dispatch).join() !== dispatchKeys.join()) throw new Misuse(`strdispatchItem is ${strdispatchItem}`)
    const { strStatu = '', strJobNumSet = '', strSJNameSet = '', strCarNoSet = '' } = dispatch
    if (!isState(strStatu)) throw new Misuse(`strStatu is "${strStatu}"`)
    const known = find(deliveries, strStoOutNo)
    if (!known) return refused(`客户送货单[${strStoOutNo}]不存在！`)
    // Going back to 未派单 needs nobody; for the other states an installer or a driver has to be
    // named.
    if (strStatu !== '未派单' && !strJobNumSet && !strSJNameSet) return refused('请选择安装师傅或送货司机！')
    // The checks are done by now, so a refusal changes nothing. From here each field is
    // overwritten, and an empty one clears what was there; an installer that isn't found becomes
    // undefined.
    known.state = strStatu
    known.installer = find(staff, strJobNumSet)
    known.driver = strSJNameSet
    known.car = strCarNoSet
    known.installs = dispatch.installTime ?? ''
    known.installed = dispatch.endTime ?? ''
    return ok(null, `客户送货单[${strStoOutNo}]派单成功！`)
  }),
]
