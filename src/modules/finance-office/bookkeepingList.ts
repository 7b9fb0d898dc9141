import { financeTabs } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import type { Bookkeeping } from './records'

export default documentList<Bookkeeping>({
  title: '财务记账单',
  searchHint: '按记账单号/原始单号查询',
  pageSize: 7,
  request: documentRequest('/AccFinancialAccountsheet/GetAccFinancialAccountsheetList', { strComCode: '' }),
  filters: [financeTabs],
  card: [
    field('记账单号', 'BillNo'),
    field('记账人员', 'StaffName'),
    field('分店', 'BranchName'),
    field('单据摘要', 'SCBillNo'),
    field('开户行', 'fBankName'),
    field('账期', 'YM'),
    field('备注', 'fRemark', { wide: true }),
  ],
  sums: [
    field('期初金额', 'fInitialAmount'),
    field('收入金额', 'InAmount'),
    field('支出金额', 'OutAmount'),
    field('结余金额', 'FinalAmount', { look: 'red' }),
  ],
  date: { label: '记账日期', value: 'PTime' },
  marks: [locked('ifApprove'), approved('fAcc')],
  opens: ({ BillNo }) => ['FinancialAccounting_details', { strBillNo: BillNo }],
})
