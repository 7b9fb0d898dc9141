/*
 * Tells the app about display applications in its own field names, and turns a sent form back into
 * a stored row. The exported kind holds the paths, filters and toggles as data, and two hooks for
 * saving: fresh makes an empty row for the person at work, and takes fills a row in place from the
 * sent master fields and lines. Each sent line goes through lineOf, which looks at the row's
 * former lines to keep what was bought and what arrived. A separate endpoint tells whether
 * something was bought for a line, and reads those same counts.
 */
import type { StoredLine, Display as Told } from '../../../src/modules/displays/records.ts'
import { approvalOf } from '../../business/approvals.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { type Colour, colours } from '../../business/colours.ts'
import { type DisplayApplication, type DisplayLine, displayApplications } from '../../business/display-applications.ts'
import { products, usualColour } from '../../business/products.ts'
import { staff } from '../../business/staff.ts'
import { piecesOf } from '../../business/stock-papers.ts'
import { stores } from '../../business/stores.ts'
import { type DocumentKind, type SentRecord, stockTabs } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, Misuse, ok, post } from '../../http/endpoints.ts'

/**
 * The approval fields are spread first, so a key written out below wins if both have it. Pictures
 * are kept by position: the first is fpic, the next four are fImages1 to fImages4, and a gap is
 * told as an empty string. For the lines, ffgpackpcs counts packages and not pieces: a product
 * that comes in 2 packages, asked for 3 times, gives 6. fdz is 1 just when madeTo has text.
 */
const told = (one: DisplayApplication, business: Business): Told & { item: StoredLine[] } => ({
  ...approvalOf(business, one.id),
  billNo: one.id,
  ComCode: one.store.id,
  ComName: one.store.name,
  staffName: one.by.name,
  JobNum: one.by.id,
  CreateUser: one.by.name,
  CreateDate: one.written,
  Ctime: one.written,
  Stime: one.due,
  Remark: one.remark,
  fqtyAll: piecesOf(one),
  PCount: one.printed,
  fpic: one.pictures[0] ?? '',
  fImages1: one.pictures[1] ?? '',
  fImages2: one.pictures[2] ?? '',
  fImages3: one.pictures[3] ?? '',
  fImages4: one.pictures[4] ?? '',
  ifApprove: one.locked,
  fAcc: one.approved,
  item: one.lines.map(({ product, colour, ...line }) => ({
    fid: line.id,
    ffgcode: product.id,
    ffgName: product.name,
    ffgdesc: product.measures,
    fBrandCode: product.brand.name,
    frmTypeName: product.material,
    fClrCode: colour.id,
    fClrName: colour.name,
    fPic: product.picture,
    fStdUp: product.listPrice,
    fQty: line.quantity,
    fPchsQty: line.bought,
    finQty: line.arrived,
    ffgpackpcs: product.packages * line.quantity,
    fdz: line.madeTo ? 1 : 0,
    ffgCust: line.madeTo,
    fRemark: line.remark,
    fdescNote: product.description,
    bshowdescNote: product.description ? 1 : 0,
    fCustQty: 0,
    fGroupCode: '',
    fGroupName: product.group,
    fRmTypeCode: '',
    fRmTypeName: product.material,
    fUnit: product.unit,
    fPchsUP: product.purchasePrice,
    fOrigStdUp: product.listPrice,
    forigPchsUP: product.purchasePrice,
    FactID: 0,
    fPchStatus: 0,
    fPchStatusRemark: 0,
    ffgStatus: 0,
  })),
})

/**
 * parseFloat has to find a finite number in each of these fields of a line. A field that is
 * missing gives NaN and fails like one with letters in it, so the form is turned down before its
 * row is touched.
 */
const amounts = ['FStdUp', 'FOrderUp', 'FQty', 'fCustQty', 'FgDiscount', 'famount', 'fPchsUP', 'fOrigStdUp']

/** A line as the app sends it; it brings no number, and what has become of it stays. */
function lineOf({ find }: Business, sent: SentRecord, id: number, former: DisplayLine[]): DisplayLine {
  // The product must be known, since nearly everything told about a line is read from it. The
  // colour is treated more mildly below.
  const product = find(products, sent.Ffgcode)
  if (!product) throw new Misuse(`there is no product "${sent.Ffgcode}"`)
  for (const name of amounts)
    if (!Number.isFinite(Number.parseFloat(sent[name]))) throw new Misuse(`${name} is "${sent[name]}"`)
  // An unknown or missing colour code is no error: the line gets the product's usual colour, and
  // it is this colour that the search for the former line then uses.
  const colour: Colour = find(colours, sent.FClrCode) ?? usualColour(product)
  const known = former.find((line) => line.product === product && line.colour === colour)
  return {
    id,
    product,
    colour,
    quantity: Number(sent.FQty),
    bought: known?.bought ?? 0,
    arrived: known?.arrived ?? 0,
    madeTo: sent.FDZ ? sent.FfgCust : '',
    remark: sent.FRemark,
  }
}

/**
 * Adding and editing send the same master fields. Of these, takes reads the store and the person
 * by ComCode and JobNum, and leaves the names beside them alone.
 */
const keys = ['billNo', 'ComName', 'ComCode', 'staffName', 'JobNum', 'Ctime', 'Stime', 'Remark'] as const

export const displayApplication: DocumentKind<DisplayApplication> = {
  title: '摆场申请单',
  key: 'id',
  rows: displayApplications,
  shows: told,
  list: {
    path: '/BranchShow/GetBranchShowMstList',
    searches: ['id'],
    filters: {
      strtype: stockTabs('unfacc'),
    },
    counts: { SumunLock: { strtype: 'unLock' }, Sumunfacc: { strtype: 'unfacc' } },
  },
  detail: { path: '/BranchShow/GetBranchShowItemBybillNo', methods: ['POST'], by: 'strBillNo' },
  toggles: [
    {
      flag: 'locked',
      name: '锁定',
      by: 'strBillNo',
      does: '/BranchShow/ApproveLockBranchShow',
      undoes: '/BranchShow/UnApproveLockBranchShow',
    },
    {
      flag: 'approved',
      name: '财务核准',
      by: 'strBillNo',
      does: '/BranchShow/fAccBranchShow',
      undoes: '/BranchShow/UnfAccBranchShow',
      after: 'locked',
    },
  ],
  pictures: {
    record: {
      path: '/BranchShow/fBranchShowUpLoadImage',
      by: 'strbillno',
      slots: { 0: 0, 1: 1, 2: 2, 3: 3, 4: 4 },
    },
  },
  saves: {
    // A row needs every field before takes runs, because takes falls back on the store and person
    // set here and reads the clock time out of written. The id is worked out from the ids of all
    // applications in the business.
    fresh: (business, me) => ({
      id: nextNumber(
        business,
        business.all(displayApplications).map(({ id }) => id),
        'BC',
      ),
      store: me.store,
      by: me,
      written: timeText(business.now()),
      due: timeText(business.now()),
      remark: '',
      printed: 0,
      pictures: [],
      locked: false,
      approved: false,
      lines: [],
    }),
    // The form brings days without a clock time. The day of writing is joined to the time already
    // stored: "2024-05-02" sent for a row written at "2024-05-01T09:30:00" gives
    // "2024-05-02T09:30:00", while the due day starts at midnight. All values are worked out
    // before Object.assign changes the row, so lineOf still sees the former lines. Line numbers
    // run from 1 in the order sent, and a form without lines leaves an empty list.
    takes(row, { master, lines }, business) {
      const { ComCode, JobNum, Ctime, Stime, Remark } = master
      Object.assign(row, {
        store: business.find(stores, ComCode) ?? row.store,
        by: business.find(staff, JobNum) ?? row.by,
        written: `${Ctime}T${row.written.slice(11)}`,
        due: `${Stime}T00:00:00`,
        remark: Remark,
        lines: (lines.strBranchShowItem ?? []).map((line, index) => lineOf(business, line, index + 1, row.lines)),
      })
    },
    add: {
      path: '/BranchShow/SQLAddBranchShow',
      master: 'strBranchShowmst',
      keys,
      lines: { strBranchShowItem: 'lines' },
    },
    edit: {
      path: '/BranchShow/SQLEditBranchShow',
      master: 'strBranchShowmst',
      by: 'billNo',
      keys,
      lines: { strBranchShowItem: 'lines' },
    },
  },
}

export const endpoints = ({ find }: Business): Endpoint[] => [
  /** Whether something has been bought for a line. */
  post(
    '/BranchShow/fCheckbranchShowIsUsed',
    ['strbillNo', 'strfid', 'strffgCode'],
    ({ strbillNo, strfid, strffgCode }) => {
      // Number and product must both fit, since a number can pass to another product when the
      // lines are saved again. The stored number is made text to compare it with the sent one, and
      // a bought count of 0 drops the line.
      const used = find(displayApplications, strbillNo)?.lines.filter(
        ({ id, product, bought }) => String(id) === strfid && product.id === strffgCode && bought,
      )
      // The answer has one entry for each line found. An unknown application gives an empty list,
      // just like a line for which nothing was bought.
      return ok({ torderUsed: (used ?? []).map(() => ({ billNo: strbillNo })) })
    },
  ),
]
