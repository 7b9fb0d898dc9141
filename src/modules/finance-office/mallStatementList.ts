import { financeTabs } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import type { MallStatement } from './records'

export default documentList<MallStatement>({
  title: '商场对账单',
  searchHint: '按流水单号/合同编号查询',
  pageSize: 7,
  request: documentRequest('/AccMarketPayBill/GetMarketPayBillList', { strComCode: '' }),
  filters: [financeTabs],
  card: [
    field('对账单号', 'BillNo'),
    field('建立人', 'CreateUser'),
    field('单据号', 'SCBillNo'),
    field('收款方式', 'PayCode'),
    field('收款日期', 'PTime', { date: true }),
    field('商场名称', 'MarketName'),
    field('经手人', 'StaffName'),
    field('备注', 'Remark', { wide: true }),
  ],
  sums: [
    field('客户收款', 'CstPay', { look: 'red' }),
    field('商场返现', 'OtherInPay', { look: 'red' }),
    field('费用抵扣', 'FeiPay', { look: 'red' }),
    field('对账金额', 'PayAmount', { look: 'red' }),
  ],
  date: { label: '建立日期', value: 'CreateDate' },
  marks: [locked('ifApprove'), approved('fAcc')],
  opens: ({ BillNo }) => ['MallStatement_details', { strBillNo: BillNo }],
})
