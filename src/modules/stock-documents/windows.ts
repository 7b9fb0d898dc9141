/*
 * Registers this module's windows twice over: as types, saying what each window is opened with and
 * which calls it answers, and as loaders, which import a page only when asked for it. The two
 * halves must agree by name, so a new window needs an entry in both.
 */
import type { PickedLine } from '@/business/products/pickedLine'
import type { WindowRegister } from '@/host/windows'
import type { ArrivingLine } from './goodsInLines'
import type { GoodsIn, GoodsInLine } from './records'

/**
 * Merges into the `Windows` of '@/host/windows' instead of replacing it, so the names here are
 * known wherever that interface is used.
 */
declare module '@/host/windows' {
  interface Windows {
    warehouseentryOrder: { calls: { pulldownRefresh: () => void } }
    /**
     * Though named for a move, this holds the number of the goods-in document.
     */
    warehouseentryOrder_details: { extras: { strStkMoveInNo: string } }
    /** Changes the document in `datacodeA` where `hqj_li` is false, and writes a new one otherwise. */
    StkInMst_Add: {
      extras: { datacodeA?: GoodsIn[] | null; goodItems?: GoodsInLine[] | null; hqj_li?: false }
      calls: { getCode: (lines: PickedLine[]) => void; getData: (line: ArrivingLine) => void }
    }
    customerReturnNote: { calls: { pulldownRefresh: () => void } }
    customerReturnNote_Details: { extras: { strStkRetNo: string } }
    StkCustReturn_Add: object
    StkCustReturn_Modify: { extras: { strStkRetNo: string } }
    miscellaneous: { calls: { pulldownRefresh: () => void } }
    /**
     * Mind the names: this is the detail of the `miscellaneous` list, for goods that came in. The
     * `otherstorage` list, for goods that went out, opens `otherstorageOut_details`.
     */
    otherstorage_details: { extras: { strStkInNo: string } }
    /** Earlier pages for goods that came. */
    'otherstorage/goods-in': object
    'otherstorage_details/earlier': { extras: { strStkInNo: string } }
    otherstorage: { calls: { pulldownRefresh: () => void } }
    otherstorageOut_details: { extras: { strStkOutNo: string } }
    LoanManagement: { calls: { pulldownRefresh: () => void } }
    /** The number is that of the goods that went out. */
    LoanManagement_details: { extras: { strStkInNo: string } }
    ReturnManagement: { calls: { pulldownRefresh: () => void } }
    ReturnManagement_details: { extras: { strStkInNo: string } }
    /**
     * The count sheet calls this on its opener by name when it is left, so renaming it means
     * changing the list's `offers` and the sheet's `leaving` too.
     */
    Warehouse: { calls: { hqj_pulldownRefresh: () => void } }
    /** The sheet's number and type, and whether only differences are shown. */
    Warehouse_detail: { extras: { strStkMoveInNo: string; hqj_instore: string; strShowdiff?: string } }
  }
}

/**
 * One loader under two names: adding and modifying a return share a form, and only the latter is
 * opened with a `strStkRetNo`.
 */
const customerReturnForm = () => import('./customerReturnForm')

/**
 * `satisfies` checks the entries against `WindowRegister` yet keeps their exact type. A loader
 * gives the module itself, except for the two earlier pages, which share a module and so pick
 * `list` or `detail` out of it.
 */
export default {
  warehouseentryOrder: () => import('./goodsInList'),
  warehouseentryOrder_details: () => import('./goodsInDetail'),
  StkInMst_Add: () => import('./goodsInForm'),
  customerReturnNote: () => import('./customerReturnList'),
  customerReturnNote_Details: () => import('./customerReturnDetail'),
  StkCustReturn_Add: customerReturnForm,
  StkCustReturn_Modify: customerReturnForm,
  miscellaneous: () => import('./otherGoodsInList'),
  otherstorage_details: () => import('./otherGoodsInDetail'),
  'otherstorage/goods-in': () => import('./earlier/goodsIn').then(({ list }) => list),
  'otherstorage_details/earlier': () => import('./earlier/goodsIn').then(({ detail }) => detail),
  otherstorage: () => import('./otherGoodsOutList'),
  otherstorageOut_details: () => import('./otherGoodsOutDetail'),
  LoanManagement: () => import('./loanList'),
  LoanManagement_details: () => import('./loanDetail'),
  ReturnManagement: () => import('./loanReturnList'),
  ReturnManagement_details: () => import('./loanReturnDetail'),
  Warehouse: () => import('./stockCountList'),
  Warehouse_detail: () => import('./stockCountDetail'),
} satisfies WindowRegister
