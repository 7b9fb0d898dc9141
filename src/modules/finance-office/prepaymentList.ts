import { financeTabs } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import type { Prepayment } from './records'

export default documentList<Prepayment>({
  title: '财务预付单',
  searchHint: '按应收单号/单据号查询',
  pageSize: 7,
  request: documentRequest('/AccPrePayForPayout/GetAccPrePayForPayoutList', { strComCode: '' }),
  filters: [financeTabs],
  card: [
    field('流水单号', 'fpreBillNo'),
    field('销售员', 'StaffName'),
    field('客户单据', 'SCBillNo', { empty: '(无)' }),
    field('品牌', 'ComName'),
    field('单据日期', 'PTime', { date: true }),
    field('往来单位', 'CustName'),
    field('付款方式', 'payCode'),
    field('款项类别', 'PayAttributes'),
    field('待审状态', 'fAppstatus'),
    field('待审人', 'WaitAuser'),
    field('备注', 'Remark', { wide: true }),
  ],
  sums: [
    field('预付金额', 'PayAmount', { look: 'red' }),
    field('已冲账', 'frelationAmount'),
    field('未冲账', 'fbalanceAmount'),
  ],
  date: { label: '建立日期', value: 'CreateDate' },
  marks: [locked('ifApprove'), approved('fAcc')],
  opens: ({ fpreBillNo }) => ['PrePayForPayout_details', { strBillNo: fpreBillNo }],
})
