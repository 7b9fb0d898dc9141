import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest } from '@/kit/list/requests'
import { statesOfLoans } from './lentGoods'
import type { LentGoods } from './records'

export default documentList<LentGoods>({
  title: '还货管理',
  searchHint: '按入库单号/单据号/发票号查询',
  pageSize: 10,
  request: stockRequest('/StoLend/GetStoInLendMstList'),
  filters: [statesOfLoans('Sumunfcc')],
  card: [
    field('入库单号', 'stkInNo'),
    field('仓管员', 'staffName'),
    field('建立日期', 'stime', { date: true }),
    field('发票号', 'InvoiceNo', { empty: '(无)' }),
    field('品牌区域', 'ComName'),
    field('入库仓库', 'storeName'),
    field('单据号', 'SCSendNo', { empty: '(无)' }),
    field('入库原因', 'ReasDesc'),
    field('备注', 'remark', { wide: true }),
  ],
  marks: [reviewed('fBusApp'), locked('ifapprove'), approved('facc')],
  opens: ({ stkInNo = '' }) => ['ReturnManagement_details', { strStkInNo: stkInNo }],
})
