import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest, stockStates } from '@/kit/list/requests'
import type { FactoryReturn } from './records'

export default documentList<FactoryReturn>({
  title: '工厂退货单',
  searchHint: '按退货单号/手工单号/发票单号查询',
  pageSize: 7,
  request: stockRequest('/StoPchsReturn/GetStoPchsReturnMstList'),
  filters: [stockStates('unfacc', 'Sumunfacc')],
  card: [
    field('退货单号', 'StkRetNo'),
    field('退货人', 'staffName'),
    field('发票单号', 'InvoiceNo', { empty: '(无)' }),
    field('品牌区域', 'ComName'),
    field('退货仓库', 'storeName'),
    field('工厂退货单号', 'SCSendNo', { empty: '(无)', wide: true }),
    field('备注', 'Remark', { wide: true }),
  ],
  date: { label: '建立日期', value: 'stime' },
  marks: [locked('ifapprove'), approved('facc')],
  opens: ({ StkRetNo }) => ['returndetails_details', { strStkRetNo: StkRetNo }],
  watchesNetwork: true,
})
