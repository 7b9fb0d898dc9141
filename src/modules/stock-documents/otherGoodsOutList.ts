/*
 * Describes the list of documents for goods that went out, as data for `documentList`. Searching
 * and filtering go through the shared stock request and its states, and a tap on a row leads to
 * the detail page.
 */
import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest, stockStates } from '@/kit/list/requests'
import type { OtherGoodsOut } from './records'

export default documentList<OtherGoodsOut>({
  title: '其他出库单',
  searchHint: '按出库单号/送货单号/发票单号查询',
  pageSize: 7,
  request: stockRequest('/StoOutOther/GetStoOutOtherMstList'),
  filters: [stockStates('unfacc', 'Sumunfacc')],
  card: [
    field('出库单号', 'stkOutNo'),
    field('经手人', 'staffName'),
    field('建立日期', 'stime', { date: true }),
    field('发票单号', 'InvoiceNo', { empty: '(无)' }),
    field('品牌区域', 'ComName'),
    field('出库仓库', 'storeName'),
    field('单据号', 'SCSendNo', { empty: '(无)' }),
    field('出库原因', 'ReasDesc'),
    field('备注', 'remark', { wide: true }),
  ],
  marks: [reviewed('fBusApp'), locked('ifapprove'), approved('facc')],
  // The key must be `strStkOutNo`, since the detail page loads its document by that name.
  opens: ({ stkOutNo }) => ['otherstorageOut_details', { strStkOutNo: stkOutNo }],
  watchesNetwork: true,
})
