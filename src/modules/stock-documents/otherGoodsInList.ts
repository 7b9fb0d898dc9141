/*
 * Describes a list of documents for goods that come in for a reason of their own, as plain data
 * handed to `documentList`. The card, date and marks stand apart in the exported `look` and are
 * spread into the list, so a field added to `look` appears in the list as well.
 */
import { field } from '@/kit/card/field'
import type { RecordLook } from '@/kit/card/looks'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest, stockStates } from '@/kit/list/requests'
import type { OtherGoodsIn } from './records'

/** How one of them looks in a list. */
export const look: RecordLook<OtherGoodsIn> = {
  card: [
    field('入库单号', 'stkInNo'),
    field('仓管员', 'staffName'),
    field('发票号', 'InvoiceNo', { empty: '(无)' }),
    field('品牌区域', 'ComName'),
    field('入库仓库', 'storeName'),
    field('单据号', 'SCSendNo', { empty: '(无)' }),
    field('入库原因', 'ReasDesc'),
    field('备注', 'remark', { wide: true }),
  ],
  date: { label: '建立日期', value: 'stime' },
  marks: [locked('ifapprove'), approved('facc')],
}

export default documentList<OtherGoodsIn>({
  title: '其他入库单',
  searchHint: '按入库单号/送货单号/发票单号查询',
  pageSize: 7,
  request: stockRequest('/StoInOther/GetStoInOtherMstList'),
  filters: [stockStates('unfacc', 'Sumunfacc')],
  ...look,
  // The row's `stkInNo` goes along as `strStkInNo`, the extra that windows.ts declares for
  // `otherstorage_details`.
  opens: ({ stkInNo }) => ['otherstorage_details', { strStkInNo: stkInNo }],
  watchesNetwork: true,
})
