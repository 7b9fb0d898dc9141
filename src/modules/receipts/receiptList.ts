import { ownStores } from '@/business/lookup/organisation'
import { field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { documentList } from '@/kit/list/documentList'
import { lockTabs, stockRequest } from '@/kit/list/requests'
import type { Receipt } from './records'

export default documentList<Receipt, 'strtype' | 'strComCode'>({
  title: '客户收款单',
  searchHint: '按收款单号/客户查询',
  pageSize: 7,
  request: stockRequest('/Paybill/GetPayBillList'),
  filters: [
    {
      sets: 'strtype',
      start: 'all',
      options: [
        ...lockTabs,
        { label: '未核准', value: 'unFacc', count: 'SumunFacc' },
        { label: '已核准', value: 'facc' },
      ],
    },
    {
      sets: 'strtype',
      start: 'all',
      as: 'chips',
      refreshes: true,
      options: [
        { label: '全部国补', value: 'Gov' },
        { label: '国补未核', value: 'unGov' },
        { label: '国补已核', value: 'GovPayed' },
      ],
    },
    {
      sets: 'strComCode',
      start: 'all',
      as: 'picker',
      label: '全部分店',
      from: { ...ownStores, first: { text: '全部', value: '' } },
    },
  ],
  card: [
    field('收款单号', 'BillNo'),
    field('客户', 'CustName'),
    field('类型', ({ PType, PAType }) => [PType, PAType].filter(Boolean).join(' ')),
    field('收款方式', 'PayCode'),
    field('经手人', 'StaffName'),
    field('分店', 'ComName'),
    field('备注', 'Remark', { wide: true }),
  ],
  sums: [
    field('金额', ({ PType, PayAmount }) => (PType === '退款' ? `-${Math.abs(PayAmount)}` : PayAmount), {
      look: 'strong',
    }),
  ],
  date: { label: '收款日期', value: 'PTime' },
  marks: [locked('ifApprove'), approved('facc')],
  opens: ({ BillNo }) => ['receipt_detail', { strStkMoveInNo: BillNo }],
})
