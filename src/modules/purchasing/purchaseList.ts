import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest, stockStates } from '@/kit/list/requests'
import type { PurchaseRow } from './records'

export default documentList<PurchaseRow>({
  title: '工厂订货单',
  searchHint: '按订货单号/手工单号/发票单号查询',
  pageSize: 7,
  request: stockRequest('/PchsOrder/GetPchsOrderMstList', 10_000),
  filters: [stockStates('unFacc', 'SumunFacc')],
  card: [
    field('订货单号', 'SO'),
    field('经手人', 'StaffName'),
    field('品牌区域', 'ComName'),
    field('发票单号', 'InvoiceNo', { empty: '(无)' }),
    field('手工单号', 'CSSo', { empty: '(无)' }),
    field('备注', 'Remark', { wide: true }),
  ],
  marks: [reviewed('fBusApp', '业务已核', '业务未核'), locked('IfApprove'), approved('FAcc')],
  date: { label: '建立日期', value: 'CTime' },
  opens: ({ SO }) => ['PchsOrderdetails', { strSo: SO }],
  add: [
    { guard: 1000 },
    {
      right: 'M10I01I01',
      form: 'frmPchsOrder',
      method: 'POST',
      refused: '没有[添加工厂订货单]权限,请联系管理员',
    },
    { open: () => ['PchsOrder_Add', { hqj_li: true }] },
  ],
  watchesNetwork: true,
})
