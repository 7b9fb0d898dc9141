import { financeTabs } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import type { Advance } from './records'

export default documentList<Advance>({
  title: '预收款冲账处理',
  searchHint: '按客户/单据号查询',
  pageSize: 7,
  request: documentRequest('/AccPrePayForOrder/GetAccPrePayForOrderList', { strComCode: '' }),
  filters: [financeTabs],
  card: [
    field('流水单号', 'BillNo'),
    field('销售员', 'StaffName'),
    field('客户单据', 'SCBillNo', { empty: '(无)' }),
    field('分店', 'comName'),
    field('单据日期', 'PTime', { date: true }),
    field('客户名称', 'CustName'),
    field('收款方式', 'PayCode'),
    field('备注', 'Remark', { wide: true }),
  ],
  sums: [
    field('收款金额', ({ PType, PayAmount }) => (PType === '退款' ? undefined : PayAmount)),
    field('退款金额', ({ PType, PayAmount }) => (PType === '退款' ? PayAmount : undefined), { look: 'red' }),
    field('冲账金额', 'SOAmount'),
    field('未冲账金额', 'fBalance', { look: 'strong' }),
  ],
  date: { label: '建立日期', value: 'CreateDate' },
  marks: [locked('ifApprove'), approved('fAcc', '财务已核', '财务未核')],
  opens: ({ BillNo }) => ['PrePayForOrder_details', { strBillNo: BillNo }],
  add: [{ guard: 1000 }, { open: () => ['PrePayForOrder_add'] }],
})
