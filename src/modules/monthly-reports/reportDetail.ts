import { field } from '@/kit/card/field'
import { documentDetail } from '@/kit/detail/documentDetail'
import { replaceEmpty } from '@/kit/texts'
import Pencil from '~icons/ph/pencil-simple'
import type { MonthlyReport, ReportText } from './records'
import { mayDelete, mayWrite } from './rights'

const text = (heading: string, key: ReportText) => ({
  heading,
  when: ({ master }: { master: MonthlyReport }) => !!master[key],
  text: (report: MonthlyReport) => replaceEmpty(report[key]),
})

export default documentDetail<MonthlyReport>({
  title: '月报详情',
  number: 'billno',
  load: (billno) => ({ path: '/DailyMonth/GetDailyMonthItembybillno', method: 'GET', fields: { billno } }),
  lead: field('月报流水号', 'billNo'),
  fields: [field('填写人', 'staffName'), field('填写日期', 'CreateDate', { date: true }), field('分店', 'comName')],
  sheets: [
    text('重点工作', 'fworkKey'),
    text('一般工作', 'fwork'),
    text('工作总结', 'fsummary'),
    text('意见及建议', 'fsuggest'),
    text('下月计划', 'fPlan'),
    text('备注', 'remark'),
  ],
  buttons: [
    {
      text: '删除',
      does: [
        { guard: 1000 },
        mayDelete,
        { title: '确认删除当前月报吗？', confirm: '是否删除当前月报', yes: '是', no: '否' },
        {
          send: ({ master }) => ({ path: '/DailyMonth/SQLdelDailyMonth', fields: { strbillno: master.billNo } }),
          lost: '获取数据失败，请联系管理员！',
        },
        { leave: true },
      ],
    },
  ],
  main: {
    text: '修改',
    icon: Pencil,
    does: [
      { guard: 1000 },
      mayWrite,
      { edit: ({ master }) => ['Add_Monthly_add', { hqj_li: false, datacodeA: master }] },
    ],
  },
})
