import { financeTabs } from '@/business/finance/bills'
import { field } from '@/kit/card/field'
import { approved, locked, type Mark } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { documentRequest } from '@/kit/list/requests'
import type { OtherReceivable } from './records'

export const writtenOff: Mark<OtherReceivable> = { kind: 'paid', flag: 'GovPayed', on: '已核销', off: '未核销' }

export default documentList<OtherReceivable>({
  title: '客户其他应收单据',
  searchHint: '按应收单号/单据号查询',
  pageSize: 7,
  request: documentRequest('/AccOtherPayBill/GetAccOtherPayBillList', { strComCode: '' }),
  filters: [financeTabs],
  card: [
    field('其他应收', 'BillNo'),
    field('销售员', 'StaffName'),
    field('客户单据', 'SCBillNo', { empty: '(无)' }),
    field('品牌', 'ComName'),
    field('单据日期', 'PTime', { date: true }),
    field('客户名称', 'CustName'),
    field('付款方式', 'payCode'),
    field('建立日期', 'CreateDate', { date: true }),
    field('备注', 'Remark', { wide: true }),
  ],
  sums: [field('已收金额', 'PayedAmount', { look: 'red' }), field('本应收金额', 'PayAmount', { look: 'red' })],
  marks: [locked('ifApprove'), approved('fAcc'), writtenOff],
  opens: ({ BillNo }) => ['CustomerPayable_details', { strBillNo: BillNo }],
  add: [
    { guard: 1000 },
    { right: 'M04I04I01', form: 'frmOtherPayBill', refused: '没有[添加客户其他应收单据]权限,请联系管理员' },
    { open: () => ['CustomerPayable_add'] },
  ],
})
