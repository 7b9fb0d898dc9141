import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { type Contract, contractFields, contractNumber } from './contract'
import { type ByStatus, type FinanceCounts, financeRequest, financeTabs } from './shared'

export default documentList<Contract, ByStatus, FinanceCounts>({
  title: '财务合同单',
  searchHint: '按流水单号/合同编号查询',
  pageSize: 7,
  request: financeRequest('/AccFinancialContract/GetAccFinancialContractList'),
  filters: [financeTabs],
  card: [contractNumber, ...contractFields],
  date: { label: '建立日期：', value: 'CreateDate' },
  marks: [locked('ifApprove'), approved('fAcc')],
  opens: ({ BillNo }) => ['FinancialContract_details', { strBillNo: BillNo }],
})
