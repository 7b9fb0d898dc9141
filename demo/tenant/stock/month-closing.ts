import { type Business, records } from '../../business/business.ts'
import { dayText } from '../../business/calendar.ts'
import type { Customer } from '../../business/customers.ts'
import { monthOf } from '../../business/papers.ts'
import { incoming, outgoing } from '../../business/stock.ts'
import { periodOf, type StockPaper } from '../../business/stock-papers.ts'
import type { Transfer } from '../../business/transfers.ts'
import { type Endpoint, ok, post, refused } from '../../http/endpoints.ts'

/** Whether a month of the warehouses' books is being closed. */
const closing = records<{ open: boolean }>('month closing', () => [{ open: false }])

/** How the months of the warehouses' books are closed. */
export function endpoints({ all, now }: Business): Endpoint[] {
  const state = () => all(closing)[0] as { open: boolean }
  const turn = (open: boolean) => {
    state().open = open
    return ok(null, open ? '开始结转成功！' : '结束结转成功！')
  }

  /** The documents of a warehouse that aren't through yet, with what their kind is called. */
  const open = (sets: typeof incoming, store: string, isOpen: (paper: StockPaper) => boolean) =>
    sets.flatMap(([kind, papers]) =>
      all(papers)
        .filter((paper) => isOpen(paper) && periodOf(paper) <= monthOf(dayText(now())))
        .filter(({ warehouse }) => store === 'all' || warehouse.id === store)
        .map((paper) => ({ kind, paper })),
    )
  /** What has come is to be locked before its month is closed. */
  const arrived = (store: string) => open(incoming, store, ({ locked }) => !locked)
  /** What hasn't left yet, or is on its way to another warehouse, goes on in the next month. */
  const underWay = (store: string) =>
    open(outgoing, store, (paper) => !paper.locked || (paper as Partial<Transfer>).received === false)

  const told = ({ kind, paper }: ReturnType<typeof open>[number]) => ({
    fType: kind,
    YM: periodOf(paper),
    StoreCode: paper.warehouse.id,
    fsNo: paper.id,
    fTime: paper.time,
    fCustName: (paper as { customer?: Customer }).customer?.name ?? '',
    fRemark: paper.remark,
  })
  /** Those of the documents that were sent back. */
  const among = (text: string, papers: ReturnType<typeof open>) => {
    const numbers = (JSON.parse(text) as { fsNo: string }[]).map(({ fsNo }) => fsNo)
    return papers.filter(({ paper }) => numbers.includes(paper.id))
  }

  return [
    post('/StkTrans/GetStoreYMPeriodStatus', [], () =>
      state().open ? refused('仓库正在结转，暂时不能添加或修改出入库单据！') : ok(null, '当前账期已开启'),
    ),
    post('/StkTrans/fsqlStart', [], () => turn(true)),
    post('/StkTrans/fsqlEnd', [], () => turn(false)),
    post('/StkTrans/GetUnLockBill', ['strstore'], ({ strstore }) =>
      ok({ listTrans: underWay(strstore).map(told), listunapp: arrived(strstore).map(told) }),
    ),
    post('/StkTrans/StoTransApplockbill', ['strunAppbillinfo'], ({ strunAppbillinfo }) => {
      for (const { paper } of among(strunAppbillinfo, arrived('all'))) Object.assign(paper, { locked: true })
      return ok(null, '锁定成功！')
    }),
    post('/StkTrans/StoTransallstoreYM', ['strstore', 'strUnAppbill'], ({ strstore, strUnAppbill }) => {
      const waiting = arrived(strstore).length
      if (waiting) return refused(`还有${waiting}张单据未锁定，请先锁定后结转！`)
      const today = now()
      const next = dayText(new Date(today.getFullYear(), today.getMonth() + 1, 1))
      for (const { paper } of among(strUnAppbill, underWay(strstore))) paper.carriedTo = monthOf(next)
      return ok(null, '结转成功！')
    }),
  ]
}
