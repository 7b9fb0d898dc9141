import type { Staff } from '../../business/staff.ts'
import { costOf, piecesOf, type StockLine, type StockPaper } from '../../business/stock-papers.ts'
import { seesCosts } from '../products/catalogue.ts'

/** What the server says of every document that moves goods. */
export const masterOf = (paper: StockPaper, me: Staff) => ({
  staffName: paper.by.name,
  stime: paper.time,
  CreateDate: paper.written,
  ComCode: paper.brand.id,
  ComName: paper.brand.name,
  storeName: paper.warehouse.name,
  SCSendNo: paper.partnerNumber,
  InvoiceNo: paper.invoice,
  remark: paper.remark,
  fsendqtyAll: piecesOf(paper),
  PCount: paper.printed,
  bshowCostUp: seesCosts(me),
  fCostAmountAll: costOf(paper),
  fpic: paper.pictures[0] ?? '',
  ifapprove: paper.locked,
  facc: paper.approved,
})

/** What it says of all goods on one. */
export const lineOf = ({ product, colour, ...line }: StockLine) => ({
  fid: line.id,
  ffgcode: product.id,
  ffgName: product.name,
  ffgdesc: product.measures,
  fClrName: colour.name,
  ffgpackpcs: product.packages * line.quantity,
  fsendQty: line.quantity,
  SPositionCode: line.place?.name ?? '',
  fBatchNo: line.batch,
  ffgCust: line.madeFor?.line.madeTo ?? null,
  fdescNote: product.description,
  bshowdescNote: product.description ? 1 : 0,
})

export const costsOf = ({ product, quantity }: StockLine, me: Staff) => ({
  bshowCostUp: seesCosts(me),
  fCostUP: product.purchasePrice,
  fCostAmount: product.purchasePrice * quantity,
})
