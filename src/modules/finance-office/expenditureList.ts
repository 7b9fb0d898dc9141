import { field } from '@/kit/card/field'
import { approved, locked, reviewed } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import type { Expenditure } from './records'

export default documentList<Expenditure>({
  title: '财务支出单',
  searchHint: '按支出单号/单据号查询',
  pageSize: 7,
  request: documentRequest('/AccFeiPayBill/GetAccFeiPayBillList', { strComCode: '' }),
  filters: [
    {
      sets: 'strtype',
      start: 'unlock',
      options: [
        { label: '业务审核', value: 'unfbusapp', count: 'Sumunfbusapp' },
        { label: '未锁定', value: 'unlock', count: 'SumunLock' },
        { label: '已锁定', value: 'lock' },
        { label: '财务未核', value: 'unfacc', count: 'SumunFacc' },
        { label: '财务已核', value: 'facc' },
      ],
    },
  ],
  card: [
    field('支出单号', 'BillNo'),
    field('付款人', 'StaffName'),
    field('建立日期', 'CreateDate', { date: true }),
    field('支出单据', 'SCBillNo', { empty: '(无)' }),
    field('分店', 'BranchName'),
    field('支出日期', 'PTime', { date: true }),
    field('支出类别', 'FeiCode'),
    field('付款方式', 'PayCode'),
    field('支出类别说明', 'FeiDesc'),
    field('备注', 'Remark', { wide: true }),
  ],
  sums: [field('支出金额', 'PayAmount', { look: 'red' })],
  marks: [reviewed('fBusApp'), locked('ifApprove'), approved('fAcc')],
  opens: ({ BillNo }) => ['FinancialExpenditureSheet_details', { strBillNo: BillNo }],
  add: [
    { guard: 1000 },
    {
      right: 'M06I02I01',
      form: 'frmFeiPaybill',
      method: 'POST',
      refused: '没有[添加财务支出单]权限,请联系管理员',
    },
    { open: () => ['FinancialExpenditureSheet_add', { hqj_li: true }] },
  ],
})
