import { financeTabs } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import type { Payable } from './records'

export default documentList<Payable>({
  title: '工厂其他应付单据',
  searchHint: '按应付单号/单据号查询',
  pageSize: 7,
  request: documentRequest('/AccPchsOtherNeedPay/GetAccPchsOtherNeedPayList', { strComCode: '' }),
  filters: [financeTabs],
  card: [
    field('其他应付', 'BillNo'),
    field('销售员', 'StaffName'),
    field('工厂单据', 'SCBillNo', { empty: '(无)' }),
    field('分店', 'ComName'),
    field('单据日期', 'PTime', { date: true }),
    field('工厂名称', 'DistName'),
    field('付款方式', 'PayCode'),
    field('备注', 'Remark', { wide: true }),
  ],
  sums: [field('手续费', 'fee'), field('支出金额', 'PayAmount', { look: 'red' })],
  date: { label: '建立日期', value: 'CreateDate' },
  marks: [locked('ifApprove'), approved('fAcc')],
  opens: ({ BillNo }) => ['OtherPayables_details', { strBillNo: BillNo }],
})
