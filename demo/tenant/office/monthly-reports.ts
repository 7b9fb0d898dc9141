/*
 * Describes the monthly report as a kind of document: where it is listed, shown, added, edited and
 * deleted, and under which field names. Nothing here handles a request itself; the functions are
 * handed over in `monthlyReport`. A new report begins as the blank one from `fresh`, `takes`
 * writes the sent fields into it, and `told` turns a stored report into the shape that is read.
 */
import { encodeRemark, replaceEmpty } from '../../../src/kit/texts.ts'
import type { MonthlyReport as Told } from '../../../src/modules/monthly-reports/records.ts'
import { dayText, timeText } from '../../business/calendar.ts'
import { type MonthlyReport, monthlyReports } from '../../business/monthly-reports.ts'
import type { DocumentKind } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'

/**
 * The long texts are encoded on the way out, and `takes` passes them through `replaceEmpty` on the
 * way in. Only the suggestions become null when their encoded text is empty.
 */
const told = (report: MonthlyReport): Told => ({
  billNo: report.id,
  comcode: report.store.id,
  comName: report.store.name,
  fDate: report.day,
  jobnum: report.by.id,
  staffName: report.by.name,
  fworkKey: encodeRemark(report.keyWork),
  fwork: encodeRemark(report.work),
  fsummary: encodeRemark(report.summary),
  fsuggest: encodeRemark(report.suggestions) || null,
  fPlan: encodeRemark(report.plan),
  remark: encodeRemark(report.remark),
  CreateDate: report.written,
})

const master = 'strDailyMonthItem'
/**
 * Shared by adding and editing; editing adds the two fields about the editor.
 */
const keys = [
  ...['billNo', 'comcode', 'comName', 'fDate', 'jobnum'],
  ...['fworkKey', 'fwork', 'fsummary', 'fsuggest', 'fPlan', 'remark'],
  ...['CreateUser', 'CreateDate'],
]

export const monthlyReport: DocumentKind<MonthlyReport> = {
  title: '月报',
  key: 'id',
  rows: monthlyReports,
  shows: told,
  list: {
    path: '/DailyMonth/GetDailyMonthMstList',
    methods: ['GET', 'POST'],
    searches: ['id'],
    filters: { comcode: ({ store }, code) => code === 'all' || store.id === code },
  },
  detail: { path: '/DailyMonth/GetDailyMonthItembybillno', by: 'billno', unknownIsEmpty: true },
  saves: {
    // Gives the report what the form does not decide: its number with the prefix 'YB', its author
    // and the author's store. The texts start empty and wait for `takes`.
    fresh: (business, by) => ({
      id: nextNumber(
        business,
        business.all(monthlyReports).map(({ id }) => id),
        'YB',
      ),
      by,
      store: by.store,
      day: dayText(business.now()),
      written: timeText(business.now()),
      keyWork: '',
      work: '',
      summary: '',
      suggestions: '',
      plan: '',
      remark: '',
    }),
    // Writes into the report in place. Number, author and store are not taken over, although the
    // form sends fields for them. An empty `billNo` marks a new report, which keeps the time that
    // `fresh` gave it.
    takes(report, { master: sent }) {
      Object.assign(report, {
        day: sent.fDate,
        // Of a new one the server sees to it.
        written: sent.billNo ? (sent.CreateDate ?? '') : report.written,
        keyWork: replaceEmpty(sent.fworkKey),
        work: replaceEmpty(sent.fwork),
        summary: replaceEmpty(sent.fsummary),
        suggestions: replaceEmpty(sent.fsuggest),
        plan: replaceEmpty(sent.fPlan),
        remark: replaceEmpty(sent.remark),
      })
    },
    add: { path: '/DailyMonth/SQLAddDailyMonth', master, keys },
    edit: { path: '/DailyMonth/SQLEditDailyMonth', master, by: 'billNo', keys: [...keys, 'EUser', 'EditDate'] },
    delete: { path: '/DailyMonth/SQLdelDailyMonth', by: 'strbillno' },
  },
}
