import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { dayKey } from '@/kit/dates'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { kept } from '@/kit/form/kept'
import { encodeRemark, replaceEmpty } from '@/kit/texts'
import { currentUser } from '@/server/session'
import type { MonthlyReport, ReportText } from './records'

type ReportForm = Omit<MonthlyReport, ReportText | 'CreateDate'> &
  Record<ReportText, string> & { stored?: MonthlyReport }

const texts = ['fworkKey', 'fwork', 'fsummary', 'fsuggest', 'fPlan', 'remark'] as const
/** The six texts of a report as people read them, or as they travel. */
const textsAs = (change: (text: string) => string, report?: Record<ReportText, string | null>) =>
  Object.fromEntries(texts.map((key) => [key, change(report?.[key] ?? '')])) as Record<ReportText, string>

/** A report belongs to whoever writes it, and to their store. */
function newReport() {
  const me = currentUser()
  return {
    billNo: '',
    comcode: me?.UserComCode ?? '',
    comName: me?.UserAdress ?? '',
    fDate: dayKey(),
    jobnum: me?.UserID ?? '',
    staffName: me?.UserName ?? '',
  }
}

const text = (label: string, key: ReportText, hint: string) => ({ label, key, hint, as: 'area' as const })

export default documentForm<ReportForm, Extras<'Add_Monthly_add'>>({
  title: (adds) => (adds ? '添加月报' : '修改月报'),
  adds: ({ hqj_li }) => hqj_li,
  start({ hqj_li, datacodeA }) {
    const report = hqj_li ? newReport() : datacodeA
    return report && { ...report, ...textsAs(replaceEmpty, datacodeA), stored: hqj_li ? undefined : datacodeA }
  },
  facts: [field('', 'staffName'), field('', 'comName'), field('月报日期', 'fDate', { date: true })],
  rows: [
    [{ ...text('重点工作', 'fworkKey', '请输入重点工作内容'), required: true }],
    [
      text('一般工作', 'fwork', '请输入一般工作内容'),
      text('工作总结', 'fsummary', '请输入工作总结内容'),
      text('意见及建议', 'fsuggest', '请输入意见及建议内容'),
      text('下月计划', 'fPlan', '请输入下月计划内容'),
      text('备注', 'remark', '请输入备注'),
    ],
  ],
  checks: [{ stop: ({ form }) => !form.fworkKey && '重点工作内容不能为空！' }],
  save: ({ form, adds }) => ({
    path: adds ? '/DailyMonth/SQLAddDailyMonth' : '/DailyMonth/SQLEditDailyMonth',
    fields: asJson({
      strDailyMonthItem: {
        billNo: form.billNo,
        comcode: form.comcode,
        comName: form.comName,
        fDate: form.fDate,
        jobnum: form.jobnum,
        ...textsAs(encodeRemark, form),
        ...kept(form.stored, { CreateUser: '', CreateDate: null }),
        ...(!adds && { EUser: currentUser()?.UserName, EditDate: dayKey() }),
      },
    }),
  }),
  saves: '立即提交',
  tells({ adds }) {
    if (!adds) callWindow('Add_Monthly_detail', 'refresh')
    callWindow('Add_Monthly', 'pulldownRefresh')
  },
})
