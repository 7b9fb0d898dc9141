import { financeTabs } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import type { Income } from './records'

export default documentList<Income>({
  title: '财务收入单',
  searchHint: '按收入单号/单据号查询',
  pageSize: 7,
  request: documentRequest('/AccInPayBill/GetAccInPayBillList', { strComCode: '' }),
  filters: [financeTabs],
  card: [
    field('收入单号', 'BillNo'),
    field('收入单据', 'SCBillNo', { empty: '(无)' }),
    field('分店', 'ComName'),
    field('收入日期', 'PTime', { date: true }),
    field('收入类别', 'FeiCode'),
    field('付款方式', 'PayCode'),
    field('付款人', 'StaffName'),
    field('收入金额说明', 'FeiDesc', { wide: true }),
    field('备注', 'Remark', { wide: true }),
  ],
  sums: [field('收入金额', 'PayAmount', { look: 'red' })],
  date: { label: '建立日期', value: 'CreateDate' },
  marks: [locked('ifApprove'), approved('fAcc')],
  opens: (row) => ['FinancialIncome_details', { strBillNo: row.BillNo }],
})
