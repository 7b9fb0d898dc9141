import { financeTabs } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import { contractFields } from './contract'
import type { Contract } from './records'

export default documentList<Contract>({
  title: '财务合同单',
  searchHint: '按流水单号/合同编号查询',
  pageSize: 7,
  request: documentRequest('/AccFinancialContract/GetAccFinancialContractList', { strComCode: '' }),
  filters: [financeTabs],
  card: [field('流水单号', 'BillNo'), field('建立人', 'CreateUser'), ...contractFields],
  date: { label: '建立日期', value: 'CreateDate' },
  marks: [locked('ifApprove'), approved('fAcc')],
  opens: ({ BillNo }) => ['FinancialContract_details', { strBillNo: BillNo }],
})
