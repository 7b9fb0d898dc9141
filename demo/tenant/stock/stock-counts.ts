import type {
  CountedLine,
  CountSheet,
  MadeToOrderLine,
  RegularLine,
  StockCount as Told,
} from '../../../src/modules/stock-documents/records.ts'
import type { Business } from '../../business/business.ts'
import type { CountedLine as Line, StockCount } from '../../business/stock-counts.ts'
import { stockCounts } from '../../business/stock-counts.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { type Endpoint, get, Misuse, ok, refused } from '../../http/endpoints.ts'

const tooMany = ({ counted, quantity }: Line) => Math.max(0, counted - quantity)
const tooFew = ({ counted, quantity }: Line) => Math.max(0, quantity - counted)
const sumOf = (lines: Line[], quantity: (line: Line) => number) => lines.reduce((sum, line) => sum + quantity(line), 0)

const headOf = (sheet: StockCount) => ({
  fsso: sheet.id,
  fstoreName: sheet.warehouse.name,
  YM: sheet.time.slice(0, 7).replace('-', ''),
  fCheckUser: sheet.by.name,
  fCheckDate: sheet.time,
  ifScan: sheet.scanning ? '盘点中' : '盘点结束',
  fscanQtyall: sumOf(sheet.lines, ({ scanned }) => scanned),
  ifApprove: sheet.locked,
})

const lineOf = (line: Line): CountedLine => ({
  fid: line.id,
  ffgcode: line.product.id,
  ffgName: line.product.name,
  ffgdesc: line.product.measures,
  fPic: line.product.picture,
  fClrName: line.colour.name,
  fBrandName: line.product.brand.name,
  fRmTypeName: line.product.material,
  fStyleCode: null,
  fQty: line.quantity,
  fpyqty: tooMany(line),
  fpkqty: tooFew(line),
  fScanQty: line.scanned,
  ffgpackpcs: line.product.packages * line.quantity,
  fremark: line.remark,
})

const regularOf = (line: Line): RegularLine => ({
  ...lineOf(line),
  SPositionName: line.place?.name ?? null,
  fBatchNo: line.batch,
  fcheckQty: line.counted - line.defective,
  fcheckNgQty: line.defective,
  fCustqty: 0,
})

const madeToOrderOf = (line: Line): MadeToOrderLine => ({
  ...lineOf(line),
  SO: line.madeFor?.order.id ?? '',
  CustName: line.madeFor?.order.customer.name ?? null,
  ffgCust: line.madeFor?.line.madeTo ?? null,
  fcheckCustqty: line.counted - line.defective,
  fcheckCustNgQty: line.defective,
  fCustNgQty: 0,
  fPYNgQty: line.defective,
  fPKNgQty: 0,
})

export const stockCount: DocumentKind<StockCount> = {
  title: '盘点单',
  key: 'id',
  rows: stockCounts,
  list: {
    path: '/StoCheck/GetStoCheckMstList',
    methods: ['GET', 'POST'],
    searches: ['id'],
    filters: {
      strtype: {
        unlock: ({ locked }) => !locked,
        lock: ({ locked }) => locked,
        unbuilded: ({ settled }) => !settled,
        builded: ({ settled }) => settled,
      },
    },
    counts: { SumunLock: { strtype: 'unlock' }, SumUnBuilded: { strtype: 'unbuilded' } },
    shows: (sheet): Told => ({
      ...headOf(sheet),
      fType: sheet.madeToOrder ? 1 : 0,
      fApprove: sheet.locked ? sheet.by.name : null,
      fApproveDate: sheet.lockedAt || null,
      fremark: sheet.remark,
      ifBuilded: sheet.settled,
    }),
  },
  toggles: [{ flag: 'locked', name: '锁定', by: 'strfsso', does: '/StoCheck/ApproveLockStoCheck' }],
}

export const endpoints = ({ find }: Business): Endpoint[] => [
  get('/StoCheck/GetStoCheckItemByFsso', ['strfsso', 'strType', 'strShowdiff'], (asked) => {
    const sheet = find(stockCounts, asked.strfsso)
    if (!sheet) return refused(`盘点单[${asked.strfsso}]不存在！`)
    if (asked.strType !== (sheet.madeToOrder ? '1' : '0')) throw new Misuse(`strType is "${asked.strType}"`)
    if (!['', 'fShowdiff'].includes(asked.strShowdiff)) throw new Misuse(`strShowdiff is "${asked.strShowdiff}"`)
    const { lines, madeToOrder } = sheet
    const master: CountSheet = {
      ...headOf(sheet),
      fqtyall: sumOf(lines, ({ quantity }) => quantity),
      fCheckQtyall: sumOf(lines, ({ counted }) => counted),
      fPYQtyall: sumOf(lines, tooMany),
      fPKQtyall: sumOf(lines, tooFew),
    }
    const shown = lines.filter((line) => !asked.strShowdiff || line.counted !== line.quantity || line.defective)
    return ok({ list: [master], item: madeToOrder ? shown.map(madeToOrderOf) : shown.map(regularOf) })
  }),
]
