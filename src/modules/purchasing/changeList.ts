import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest, stockStates } from '@/kit/list/requests'
import { changedAmounts, cost, formerCost } from './costs'
import type { PurchaseChangeRow } from './records'

export default documentList<PurchaseChangeRow>({
  title: '订货变更单',
  searchHint: '按变更单号/手工单号/发票单号查询',
  pageSize: 7,
  request: stockRequest('/PchsOrderGD/GetPchsOrderGDMstList', 10_000),
  filters: [stockStates('unFacc', 'SumunFacc')],
  card: [
    field('变更单号', 'fsno'),
    field('下单人', 'StaffName'),
    field('订货单号', 'CSSo'),
    field('品牌', 'ComName'),
    field('工厂', 'DistName'),
    field('送货日期', 'STime', { date: true }),
    field('变更日期', 'CTime', { date: true }),
    ...changedAmounts,
    formerCost('原实收金额', 'RealAmount2'),
    cost('改实收金额', 'RealAmount', 'red'),
    field('备注', 'Remark', { wide: true }),
  ],
  date: { label: '建立日期', value: 'CreateDate' },
  marks: [locked('IfApprove'), approved('FAcc')],
  opens: ({ fsno }) => ['PurchaseChangeOrderdetails', { strSo: fsno }],
  watchesNetwork: true,
})
