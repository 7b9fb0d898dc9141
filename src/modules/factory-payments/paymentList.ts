import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { stockRequest } from '@/kit/list/requests'
import { toFiexds } from '@/kit/money'
import type { FactoryPayment } from './records'

export default documentList<FactoryPayment>({
  title: '工厂付款单',
  searchHint: '按付款单号/付款人查询',
  pageSize: 7,
  request: stockRequest('/PchsPaybill/GetPchsPayBillList'),
  filters: [
    {
      sets: 'strtype',
      start: 'unlock',
      options: [
        { label: '业务审核', value: 'unfBusApp', count: 'SumUnfBusApp' },
        { label: '未锁定', value: 'unlock', count: 'Sumunlock' },
        { label: '已锁定', value: 'lock' },
        { label: '财务未核', value: 'unfacc', count: 'Sumunfacc' },
        { label: '财务已核', value: 'facc' },
      ],
    },
  ],
  card: [
    field('付款单号', 'BillNo'),
    field('付款人', 'StaffName', { look: 'strong' }),
    field('建立日期', 'CreateDate', { date: true }),
    field('支出单据', 'SCBillNo', { empty: '(无)' }),
    field('付款类型', 'PType'),
    field('付款日期', 'PTime', { date: true }),
    field('付款方式', 'PayCode'),
    field('工厂名称', 'DistName'),
  ],
  sums: [
    field('应付总金额', 'PayTotalAmount'),
    field('手续费', 'fee'),
    field('本次付款比例', ({ PayRate }) => toFiexds(PayRate, 2), { look: 'red' }),
    field('本次付款金额', 'PayAmount', { look: 'red' }),
  ],
  marks: [reviewed('fBusApp'), locked('ifApprove'), approved('fAcc')],
  opens: ({ BillNo }) => ['FactoryPayment_details', { strBillNo: BillNo }],
  add: [
    { guard: 1000 },
    {
      right: 'M06I07I01',
      form: 'frmPchsPayBill',
      method: 'POST',
      refused: '没有[添加工厂付款单]权限,请联系管理员',
    },
    { open: () => ['FactoryPayment_Add', { hqj_li: true }] },
  ],
})
