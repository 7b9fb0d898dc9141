/*
 * Builds two chains of three levels, one for sales and one for payments, each going from stores to
 * people and then to single entries. A level holds its columns and what lies behind it; the row
 * that is opened supplies the value for the next request. Days, page and order status come in once
 * through Asked and go along with each of these requests, so all levels speak of the same
 * selection.
 */
import { getDateTimeByFmt } from '@/kit/dates'
import type { Column } from '@/kit/look/ReportTable.vue'
import { subtract } from '@/kit/money'
import { amountWith, shortAmount } from '@/kit/report/amounts'
import type { Behind, Below, Level } from '@/kit/report/levels'
import { numberIn, textOf } from '@/kit/values'
import type { Payment, Payments, Sales } from './records'

/** Days and orders that all figures of the screen are about. */
export interface Asked {
  /**
   * Sent under the name each path is given below: DtdType, dtdtype or Dtdtype. The spellings
   * differ between requests, so they can't be built from one shared object.
   */
  dtdtype: number
  pageIndex: number
  OrderStatus: 'all' | 'locked'
}

/** What has been sold and not received yet. */
const dueOf = ({ FDisAmount, FPayedAmount }: Sales) =>
  [FDisAmount, FPayedAmount].some((amount) => numberIn(amount) === undefined)
    ? ''
    : subtract(textOf(FDisAmount), textOf(FPayedAmount))

/**
 * Shared by stores and people, and by orders without the sorting. Texts are shortened, but sorting
 * goes by the field or by dueOf. With 12.5 sold and 10 received, 2.5 is due; if either isn't a
 * number, the due amount is an empty text instead of a wrong sum.
 */
const salesFigures: Column<Sales>[] = [
  { head: '单量', value: ({ BillCount }) => BillCount ?? 0, sorts: { by: 'BillCount' } },
  { head: '销售\n(万)', value: ({ FDisAmount }) => shortAmount(FDisAmount), sorts: { by: 'FDisAmount' } },
  {
    head: '已收\n(万)',
    value: ({ FPayedAmount }) => shortAmount(FPayedAmount),
    sorts: { by: 'FPayedAmount', highestFirst: true },
  },
  { head: '尾款\n(万)', value: (row) => shortAmount(dueOf(row)), sorts: { by: dueOf, highestFirst: true } },
  {
    head: '单值\n(万)',
    // Shown as it was sent, with 0 for a missing one; it doesn't pass through shortAmount like its
    // neighbours.
    value: ({ FAVGAmount }) => FAVGAmount ?? 0,
    sorts: { by: 'FAVGAmount', highestFirst: true },
  },
]
const paymentFigures: Column<Payments>[] = [
  { head: '单量', value: ({ BillCount }) => BillCount ?? 0, sorts: { by: 'BillCount' } },
  {
    head: '收款\n(万)',
    value: ({ fpayAmount }) => shortAmount(fpayAmount),
    sorts: { by: 'fpayAmount', highestFirst: true },
  },
  {
    head: '退款\n(万)',
    value: ({ fReturnPayAmount }) => shortAmount(fReturnPayAmount),
    sorts: { by: 'fReturnPayAmount', highestFirst: true },
  },
  { head: '小计\n(万)', value: ({ fpayALLAmount }) => shortAmount(fpayALLAmount), sorts: { by: 'fpayALLAmount' } },
]
/**
 * Makes new columns without sorts, so that salesFigures keeps its own for the other levels.
 */
const withoutSorting = <R>(columns: Column<R>[]) => columns.map(({ sorts, ...column }): Column<R> => column)

/** From the stores over their people to what each has sold. */
export function salesLevels({ dtdtype, pageIndex, OrderStatus }: Asked): Level<Sales> {
  // Built from the last level up, as people needs orders to exist already.
  const orders: Behind<Sales, Sales> = {
    columns: [{ head: '导购', value: ({ staffName }) => staffName }, ...withoutSorting(salesFigures)],
    of: ({ StrComName }) => StrComName,
    // The row is a person here, and StrComName holds what their orders are asked for with.
    request: ({ StrComName }) => ({
      path: '/order/GetOrderCollectByComCodebyJobListItem',
      method: 'GET',
      fields: { ComName: StrComName, DtdType: dtdtype, pageIndex, OrderStatus },
    }),
    heading: personsHeading,
  }
  const people: Behind<Sales, Sales> = {
    columns: [{ head: '导购', value: ({ staffName }) => staffName }, ...salesFigures],
    of: ({ StrComName }) => StrComName,
    behind: orders,
    request: ({ StrComName }) => ({
      path: '/order/GetOrderCollectByComCodebyJobList',
      method: 'GET',
      fields: { comname: StrComName, dtdtype, pageIndex, OrderStatus },
    }),
    // The opened row is a store, so its own name can be the heading.
    heading: ({ row }) => ({ text: storeHeading(row.StrComName) }),
  }
  return { columns: [{ head: '门店', value: 'StrComName' }, ...salesFigures], behind: people }
}

/** From the stores over their people to each receipt. */
export function paymentLevels({ dtdtype, pageIndex, OrderStatus }: Asked): Level<Payments> {
  const receipts: Behind<Payments, Payment> = {
    columns: [
      { head: '经手人', value: 'staffName' },
      { head: '收款日期', value: ({ ptime }) => getDateTimeByFmt(ptime, 'MM-dd') },
      { head: '收款方式', value: 'PayCode' },
      { head: '金额（元）', value: ({ fpayAmount }) => amountWith(fpayAmount, 0) },
    ],
    of: ({ StrComCode }) => StrComCode,
    // Receipts are asked for with StrComCode, unlike the people before them, who are asked for
    // with StrComName.
    request: ({ StrComCode }) => ({
      path: '/order/GetPaybillItembyComCode',
      method: 'GET',
      fields: { ComCode: StrComCode, dtdtype, pageIndex, OrderStatus },
    }),
    heading: personsHeading,
  }
  const people: Behind<Payments, Payments> = {
    columns: [{ head: '导购', value: ({ staffName }) => staffName }, ...paymentFigures],
    of: ({ StrComName }) => StrComName,
    behind: receipts,
    request: ({ StrComName }) => ({
      path: '/order/GetPaybillCollectByComCodebyJobList',
      method: 'GET',
      fields: { ComName: StrComName, Dtdtype: dtdtype, pageIndex, OrderStatus },
    }),
    heading: ({ row }) => ({ text: storeHeading(row.StrComName) }),
  }
  return { columns: [{ head: '门店', value: 'StrComName' }, ...paymentFigures], behind: people }
}

/**
 * This and personsHeading are constants below the functions that use them, so salesLevels and
 * paymentLevels can't be called before the module has loaded. Without a name the brackets stay
 * empty, which also happens when a person has no rows behind them.
 */
const storeHeading = (name: string | null | undefined) => `门店 【${name ?? ''}】`
/** The store of a person stands in what lies behind them. */
const personsHeading = ({ row, rows }: Below<{ staffName?: string | null }, { StrComName: string | null }>) => ({
  text: storeHeading(rows[0]?.StrComName),
  note: textOf(row.staffName),
})
