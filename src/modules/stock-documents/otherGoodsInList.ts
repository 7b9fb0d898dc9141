import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { lockTabs, stockRequest } from '@/kit/list/requests'
import type { OtherGoodsIn } from './records'

export default documentList<OtherGoodsIn>({
  title: '其他入库单',
  searchHint: '按入库单号/送货单号/发票单号查询',
  pageSize: 7,
  request: stockRequest('/StoInOther/GetStoInOtherMstList'),
  filters: [
    {
      sets: 'strtype',
      start: 'all',
      options: [
        ...lockTabs,
        { label: '未核准', value: 'unfacc', count: 'Sumunfacc' },
        { label: '已核准', value: 'facc' },
      ],
    },
  ],
  card: [
    field('入库单号:', 'stkInNo'),
    field('仓管员：', 'staffName'),
    field('发票号:', 'InvoiceNo', { empty: '(无)' }),
    field('品牌区域:', 'ComName'),
    field('入库仓库:', 'storeName'),
    field('单据号:', 'SCSendNo', { empty: '(无)' }),
    field('入库原因:', 'ReasDesc'),
    field('备注:', 'remark', { wide: true }),
  ],
  date: { label: '建立日期：', value: 'stime' },
  marks: [locked('ifapprove'), approved('facc')],
  opens: ({ stkInNo }) => ['otherstorage_details', { strStkInNo: stkInNo }],
  watchesNetwork: true,
})
