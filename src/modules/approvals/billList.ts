import { field } from '@/kit/card/field'
import { days } from '@/kit/list/days'
import { documentList } from '@/kit/list/documentList'
import type { ApprovalBill } from './records'

type Sets = 'strSuperiorstate' | 'DTStart' | 'DTEnd'

/** What is to be approved, was approved, or waits for others. */
export default documentList<ApprovalBill, Sets>({
  title: '审批单',
  searchHint: '请输入流水单号/关联单号',
  search: { among: ['billno', 'relationNo'] },
  request: ({ search, filters }) => ({
    path: '/superior/GetneedmychecksuperiorList',
    timeout: 10_000,
    fields: { strQuery: search, strbilltype: '', ...filters },
  }),
  filters: [
    {
      sets: 'strSuperiorstate',
      start: 'mywaitAPP',
      options: [
        { label: '待审核', value: 'mywaitAPP', count: 'SumUnAPP' },
        { label: '全部待审', value: 'waitAPPALL' },
        { label: '审核中', value: 'APPing' },
        { label: '已驳回', value: 'Reject' },
        { label: '已审核', value: 'APPed' },
        { label: '我提交的', value: 'my' },
        { label: '抄送我', value: 'sendmy' },
        { label: '全部', value: 'all' },
      ],
    },
  ],
  panel: days('DTStart', 'DTEnd', 30),
  card: [
    field('流水单号', 'billno'),
    field('关联单号', 'relationNo'),
    field('审批类型', 'fmodular'),
    field('申请人', ({ staffName }) => staffName || undefined),
  ],
  opens: ({ billno }) => ['superiorbill_details', { strbillno: billno }],
  add: [{ guard: 1000 }, { open: () => ['superiorbill_add', { hqj_li: true }] }],
  offers: ['loadtotaltotalorderlist'],
})
