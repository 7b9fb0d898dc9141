import { financeTabs } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import type { Transfer } from './records'

export default documentList<Transfer>({
  title: '内部转账单',
  searchHint: '按转账单号/原始单号查询',
  pageSize: 7,
  request: documentRequest('/AccInOutBill/GetAccInOutBillList', { strComCode: '' }),
  filters: [financeTabs],
  card: [
    field('转账单号', 'BillNo'),
    field('转账人员', 'StaffName'),
    field('原始单号', 'SCBillNo', { empty: '(无)' }),
    field('品牌', 'ComName'),
    field('转账日期', 'PTime', { date: true }),
    field('转出账户', 'OutCode'),
    field('转入账户', 'InCode'),
    field('账期', 'YM'),
    field('备注', 'Remark', { wide: true }),
  ],
  sums: [field('手续费', 'fee'), field('转账金额', 'PayAmount', { look: 'red' })],
  date: { label: '建立日期', value: 'CreateDate' },
  marks: [locked('ifApprove'), approved('fAcc')],
  opens: ({ BillNo }) => ['InternalTransferDoc_details', { strBillNo: BillNo }],
})
