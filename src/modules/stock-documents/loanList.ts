import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest } from '@/kit/list/requests'
import { statesOfLoans } from './lentGoods'
import type { LentGoods } from './records'

export default documentList<LentGoods>({
  title: '借货管理',
  searchHint: '按出库单号/单据号/发票号查询',
  pageSize: 10,
  request: stockRequest('/StoBorrow/GetStoOutBorrowMstList'),
  filters: [statesOfLoans('Sumunfacc')],
  card: [
    field('出库单号', 'stkOutNo'),
    field('仓管员', 'staffName'),
    field('建立日期', 'stime', { date: true }),
    field('发票号', 'InvoiceNo', { empty: '(无)' }),
    field('品牌区域', 'ComName'),
    field('出库仓库', 'storeName'),
    field('单据号', 'SCSendNo', { empty: '(无)' }),
    field('出库原因', 'ReasDesc'),
    field('备注', 'remark', { wide: true }),
  ],
  marks: [reviewed('fBusApp'), locked('ifapprove'), approved('facc')],
  opens: ({ stkOutNo = '' }) => ['LoanManagement_details', { strStkInNo: stkOutNo }],
})
